// The colours that texts use. In a label "[32FF00]" begins one and "[-]" ends it.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <string_view>

namespace inn {

NAMED_ENUM(BBCodeType, Lemon, Yellow, Blue, Orange, Green, Red, SkyBlue, DarkRed);

// The six digits; empty for anything else.
std::string_view GetBBCode(BBCodeType type);

} // namespace inn
