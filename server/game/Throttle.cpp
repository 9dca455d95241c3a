/*
 * Counts the failed tries at a target and sets the time of its next one.
 */
#include "server/game/Throttle.h"

#include <algorithm>
#include <cmath>

namespace inn::server {

bool Throttle::Allows(std::int64_t target) const {
    const auto found = byTarget.find(target);
    return found == byTarget.end() || found->second.NextTry <= UTCDateTime::Now();
}

void Throttle::CountFailure(std::int64_t target) {
    constexpr int freeTries = 5;
    constexpr double firstWait = 10, longestWait = 3600; // seconds
    Failures& failures = byTarget[target];
    if (++failures.Count >= freeTries) {
        // The fifth failure costs 10 seconds, the sixth 20, the thirteenth 2560; from the
        // fourteenth on it is 3600.
        const double wait = std::min(std::ldexp(firstWait, failures.Count - freeTries), longestWait);
        failures.NextTry = UTCDateTime::Now().AddSeconds(wait);
    }
}

} // namespace inn::server
