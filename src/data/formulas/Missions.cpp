#include "data/formulas/Missions.h"

namespace inn::CommonCalculator {

UTCDateTime NextDailyMissionStartTime(UTCDateTime now) { return now.MakeYMD().AddDays(1); }

UTCDateTime NextWeeklyMissionStartTime(UTCDateTime now) {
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
    default: return missionType >= InnLevel && missionType <= TrainingRoomLevel ? currentValue : 0;
    }
}

} // namespace inn::CommonCalculator
