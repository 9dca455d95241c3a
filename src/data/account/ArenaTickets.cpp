/*
 * Sets both ticket counts to their configured maximum, whatever was left of them.
 */
#include "data/account/ArenaTickets.h"

#include "data/constants/VornhollowConstants.h"

namespace inn {

void ArenaTickets::FillUp(int& arena, int& honorArena) {
    arena = VornhollowConstants.MaxArenaTicket;
    honorArena = VornhollowConstants.MaxHonorArenaTicket;
}

void ArenaTickets::CatchUp(int& arena, int& honorArena, UTCDateTime& nextRefill, UTCDateTime now) {
    const TimeSpan overdue = now - nextRefill;
    if (overdue <= TimeSpan())
        return;
    FillUp(arena, honorArena);
    // Overdue by 2 days and 3 hours, this adds 3 days, so the next refill lies 21 hours ahead.
    nextRefill = nextRefill.AddDays(overdue.Days() + 1);
}

} // namespace inn
