// A row of the table of tunable numbers.
#pragma once

#include <string>

namespace inn {

struct VornhollowConstantSpec {
    std::string UniqueName;   // the name of a field of VornhollowConstants
    std::string Type;         // "int", "long", "float" or "double"
    std::string DefaultValue; // in decimal
};

} // namespace inn
