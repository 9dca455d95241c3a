// Rounding for results that must not be wrong in silence.
#pragma once

#include "foundation/Rounding.h"

#include <cstdint>
#include <stdexcept>
#include <utility>

namespace inn {

// To the nearest, halves to the even one. Throws beyond 32 bits.
inline int RoundedOrFail(double value) {
    const auto whole = Rounded<std::int64_t>(value);
    if (!std::in_range<int>(whole))
        throw std::overflow_error("A result is too large for a whole number.");
    return static_cast<int>(whole);
}

} // namespace inn
