// Lengths of time as the shop and the duration labels show them.
#pragma once

#include "foundation/time/TimeSpan.h"

#include <string>
#include <string_view>

namespace inn {

// Other languages have other ones.
struct TimeUnits {
    std::string_view Days = "{0}d", Hours = "{0}h", Minutes = "{0}m", Seconds = "{0}s";
};

struct TimeStringBuilder {
    // "1d 5m", "3h 7s": the parts above zero; "0" where there is none.
    static std::string MakeFrom(TimeSpan timespan, const TimeUnits& units = {});
};

} // namespace inn
