// When missions begin anew, and what is left of their counters.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "wire/types/Levels.h"
#include "wire/types/Quests.h"

#include <optional>

namespace inn::CommonCalculator {

// The next midnight, and the midnight before the next Sunday.
UTCDateTime NextDailyMissionStartTime(UTCDateTime now);
UTCDateTime NextWeeklyMissionStartTime(UTCDateTime now);

// Counters of what an account has reached in all go on when a mission is cleared; others begin at 0.
int RemainMissionCountAfterClear(QuestMissionTypes missionType, int currentValue);

// The counter that holds the level of a floor. The game room has none.
std::optional<QuestMissionTypes> MissionTypeOfFloor(LevelType floor);

} // namespace inn::CommonCalculator
