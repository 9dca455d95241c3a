// Lengths of time as the shop and the duration labels show them.
#pragma once

#include "foundation/time/TimeSpan.h"

#include <string>
#include <string_view>

namespace inn {

struct TimeStringBuilder {
    // "1d 5m", "3h 7s": the parts above zero; "0" where there is none.
    static std::string MakeFrom(TimeSpan timespan, std::string_view formats = "{0}d|{0}h|{0}m|{0}s");
};

} // namespace inn
