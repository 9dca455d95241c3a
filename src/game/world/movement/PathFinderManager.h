// Grants path searches in the order in which they were asked for, and only so many at once. One in the scene.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "world/movement/PathFinderTicket.h"

#include <deque>

namespace inn {

class PathFinderManager : public Component {
public:
    static constexpr int MaxCalcCount = 32;

    void Init();
    // None: search now, and call EndCalc after it. Or else the ticket with which to ask again.
    PathTicket CheckAvailability(PathTicket ticket);
    void EndCalc() { --globalCalcCount; }

private:
    std::int64_t globalTicketIndex = 0;
    int globalCalcCount = 0;
    std::deque<std::int64_t> ticketQ;
};

} // namespace inn
