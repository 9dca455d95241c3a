#include "foundation/time/TimeSpan.h"

#include <cmath>
#include <stdexcept>

namespace inn {

TimeSpan TimeSpan::From(double amount, std::int64_t ticksPerUnit) {
    const double ticks = std::round(amount * static_cast<double>(ticksPerUnit));
    if (!(std::abs(ticks) < 0x1p63))
        throw std::out_of_range("A time span of " + std::to_string(amount) + " units is too long.");
    return TimeSpan(static_cast<std::int64_t>(ticks));
}

} // namespace inn
