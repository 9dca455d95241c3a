// From real numbers to whole ones, the same on every machine: prices, times and battles are
// computed here and on the server. A value beyond the target's range gives its nearest end, and
// what is not a number gives 0.
#pragma once

#include "foundation/Names.h"

#include <cmath>
#include <concepts>
#include <limits>

namespace inn {

// Towards zero.
template <std::integral T = int> T Truncated(double value) {
    using Limits = std::numeric_limits<T>;
    if (std::isnan(value))
        return 0;
    if (value <= static_cast<double>(Limits::min()))
        return Limits::min();
    if (value >= static_cast<double>(Limits::max()))
        return Limits::max();
    return static_cast<T>(value);
}

// To the nearest, halves to the even one.
template <std::integral T = int> T Rounded(double value) { return Truncated<T>(std::nearbyint(value)); }

} // namespace inn
