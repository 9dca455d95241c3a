/*
 * Finds when daily and weekly missions begin again, what a counter keeps after a clear, and which
 * counter belongs to a floor.
 */
#include "data/formulas/Missions.h"

namespace inn::CommonCalculator {

UTCDateTime NextDailyMissionStartTime(UTCDateTime now) { return now.MakeYMD().AddDays(1); }

UTCDateTime NextWeeklyMissionStartTime(UTCDateTime now) {
    // With Sunday as 0, a Wednesday (3) adds 4 days and a Sunday a full 7.
    return now.MakeYMD().AddDays(7 - static_cast<int>(now.DayOfWeek()));
}

int RemainMissionCountAfterClear(QuestMissionTypes missionType, int currentValue) {
    using enum QuestMissionTypes;
    switch (missionType) {
    case AcquiredMileageAmount:
    case AcquiredGoldAmount:
    case ClearedScenarioDungeonStageIndex:
    case MaxLevelFloorCount:
    case ClearedMainQuestIndex: return currentValue;
    // The range test relies on the floor counters standing together in the enumeration, from
    // InnLevel to TrainingRoomLevel.
    default: return missionType >= InnLevel && missionType <= TrainingRoomLevel ? currentValue : 0;
    }
}

// Both enumerations list the floors in the same order.
std::optional<QuestMissionTypes> MissionTypeOfFloor(LevelType floor) {
    if (floor > LevelType::TrainingRoom)
        return {};
    return static_cast<QuestMissionTypes>(static_cast<int>(QuestMissionTypes::LobbyLevel) +
                                          static_cast<int>(floor));
}

} // namespace inn::CommonCalculator
