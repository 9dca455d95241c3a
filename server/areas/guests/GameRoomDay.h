// The game room's machines and its clearing house begin a new day when the client asks for it, each by
// itself.
#pragma once

#include "data/formulas/Missions.h"
#include "server/game/Refuse.h"

#include <algorithm>

namespace inn::server {

// Moves the time of the next new day on to the coming midnight. Refuses while it has not come.
inline void BeginGameRoomDay(UTCDateTime& initTime, ServerFailureType tooEarly) {
    const TimeSpan clockSlack = TimeSpan::FromSeconds(5); // by which a client may be ahead
    const UTCDateTime now = UTCDateTime::Now();
    Require(initTime <= now + clockSlack, tooEarly);
    initTime = CommonCalculator::NextDailyMissionStartTime(std::max(now, initTime));
}

} // namespace inn::server
