#pragma once

#include "foundation/text/Unicode.h"

#include <string_view>

namespace inn {

// Tables leave the cell of an effect empty, or say "None" in any case.
inline bool NamesAnEffect(std::string_view name) { return !name.empty() && !IsWord(name, "none"); }

} // namespace inn
