// Fills VornhollowConstants from its table. Throws where a number is missing or not of its
// field's type: a 0 in its place would quietly spoil battles and prices.
#pragma once

#include <string_view>

namespace inn {

class VornhollowConstantSpecManager {
public:
    explicit VornhollowConstantSpecManager(std::string_view table);
};

} // namespace inn
