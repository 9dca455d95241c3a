/*
 * A caller without a ticket joins the queue before the test, so at the front, with a slot free, it
 * passes in the same call.
 */
#include "world/movement/PathFinderManager.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(PathFinderManager, Component);

void PathFinderManager::Init() {
    globalTicketIndex = globalCalcCount = 0;
    ticketQ.clear();
}

PathTicket PathFinderManager::CheckAvailability(PathTicket ticket) {
    if (!ticket) {
        ticket = PathFinderTicket{globalTicketIndex++};
        ticketQ.push_back(ticket->ID);
    }
    if (globalCalcCount >= MaxCalcCount || ticketQ.empty() || ticketQ.front() != ticket->ID)
        return ticket;
    ticketQ.pop_front();
    // Stays taken until the caller's EndCalc.
    ++globalCalcCount;
    return {};
}

} // namespace inn
