// A place in the queue for a path search. Whoever gets one back keeps it and asks again in a later frame.
#pragma once

#include <cstdint>
#include <optional>

namespace inn {

struct PathFinderTicket {
    std::int64_t ID = 0;
};

// None: nothing is pending.
using PathTicket = std::optional<PathFinderTicket>;

} // namespace inn
