// Slows down the guessing of a secret. After a few wrong tries at one target, each further one must
// wait twice as long as the one before, up to an hour.
#pragma once

#include "foundation/time/UTCDateTime.h"

#include <cstdint>
#include <map>

namespace inn::server {

class Throttle {
public:
    bool Allows(std::int64_t target) const;
    void CountFailure(std::int64_t target);
    void Forget(std::int64_t target) { byTarget.erase(target); }

private:
    struct Failures {
        int Count = 0;
        UTCDateTime NextTry;
    };
    std::map<std::int64_t, Failures> byTarget;
};

} // namespace inn::server
