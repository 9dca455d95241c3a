// Tables write "none", in any letter case, where a text says that there is nothing.
#pragma once

#include "foundation/text/Unicode.h"

#include <string_view>

namespace inn {

struct SpecItemStringNullChecker {
    static bool isNone(std::string_view item) { return item.empty() || IsWord(item, "none"); }
};

} // namespace inn
