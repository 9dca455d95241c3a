// The tickets of both arenas. All of them are there again once a day.
#pragma once

#include "foundation/time/UTCDateTime.h"

namespace inn::ArenaTickets {

void FillUp(int& arena, int& honorArena);
// Where that time has come, which then moves on. Days without a look at them bring no more than one does.
void CatchUp(int& arena, int& honorArena, UTCDateTime& nextRefill, UTCDateTime now);

} // namespace inn::ArenaTickets
