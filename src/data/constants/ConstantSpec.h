// A row of the table of tunable numbers.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"

namespace inn {

struct VornhollowConstantSpec {
    Text UniqueName;   // the name of a field of VornhollowConstants
    Text Type;         // "int", "long", "float" or "double"
    Text DefaultValue; // in decimal
};

} // namespace inn
