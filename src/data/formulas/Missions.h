// When missions begin anew, and what is left of their counters.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "wire/types/Quests.h"

namespace inn::CommonCalculator {

// The next midnight, and the midnight before the next Sunday.
UTCDateTime NextDailyMissionStartTime(UTCDateTime now);
UTCDateTime NextWeeklyMissionStartTime(UTCDateTime now);

// Counters of what an account has reached in all go on when a mission is cleared; others begin at 0.
int RemainMissionCountAfterClear(QuestMissionTypes missionType, int currentValue);

} // namespace inn::CommonCalculator
