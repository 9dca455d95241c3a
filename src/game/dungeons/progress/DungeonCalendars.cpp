#include "dungeons/progress/DungeonCalendars.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/progress/StageProgress.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "quests/advent/AdventQuestDataManager.h"
#include "wire/AccountInfo.h"

#include <utility>

namespace inn {

void WeeklyDungeonDataManager::Init(const AccountInfo& info) {
    weeklyDungeonClearedTime = info.WeeklyDungeonClearedTime;
    weeklyDungeonClearedCount = info.WeeklyDungeonClearedCount;
    weeklyDungeonListRefreshed = info.WeeklyDungeonListRefreshed;
}

void WeeklyDungeonDataManager::CheckDayChange() {
    if ((TimeManager::Now() - weeklyDungeonClearedTime).TotalHours() <= 24 &&
        TimeManager::IsTheSameDay(weeklyDungeonClearedTime, TimeManager::Today()))
        return;
    weeklyDungeonClearedCount = 0;
    weeklyDungeonListRefreshed = false;
}

int WeeklyDungeonDataManager::WeeklyDungeonClearedCount() {
    CheckDayChange();
    return weeklyDungeonClearedCount;
}

bool WeeklyDungeonDataManager::WeeklyDungeonListRefreshed() {
    CheckDayChange();
    return weeklyDungeonListRefreshed;
}

void WeeklyDungeonDataManager::SetCleared(int count, UTCDateTime lastTime) {
    CheckDayChange(); // by the time of the victory before
    weeklyDungeonClearedCount = count;
    weeklyDungeonClearedTime = lastTime;
}

std::vector<const WeeklyDungeonStageSpec*> WeeklyDungeonDataManager::GetStageSpecsOfTheDay() {
    std::vector<const WeeklyDungeonStageSpec*> stages;
    const DayOfWeek today = TimeManager::Today();
    for (const WeeklyDungeonStageSpec& stage : Specs().WeeklyDungeonStageSpec->GetAllSpecs())
        if (stage.Week == today)
            stages.push_back(&stage);
    return stages;
}

void AdventDungeonDataManager::Init(const AccountInfo& info) {
    phase = Specs().AdventSpecManager->AdventDungeonStatus();
    // An account that was sent between two advents still has all of the last one.
    if (info.AdventQuestInfo->GroupID != -1)
        adventEnd = Specs().AdventSpecManager->FinishDungeonTime();
    ForgetWhatIsOver();
    SceneObjects().RealTimeEventManager->RegisterPermanentEvent(
        TimeManager::Now(), TimeSpan::FromSeconds(1), Bind(this, &AdventDungeonDataManager::FollowCalendar));
}

void AdventDungeonDataManager::FollowCalendar() {
    ForgetWhatIsOver();
    const AdventStatus now = Specs().AdventSpecManager->AdventDungeonStatus();
    if (std::exchange(phase, now) != now)
        PhaseBegun(now);
}

void AdventDungeonDataManager::ForgetWhatIsOver() {
    if (UTCDateTime::Now() <= adventEnd)
        return;
    if (!std::exchange(areQuestsForgotten, true))
        Player().AdventQuestDataManager->Clear();
    const AdventSpecManager& advents = *Specs().AdventSpecManager;
    if (!advents.CurrentSpec())
        return;
    areQuestsForgotten = false;
    adventEnd = advents.FinishDungeonTime();
    Player().AccountData.AdventPoint = 0;
    Game().StageClearInfoManager->CloseAdventStages();
}

} // namespace inn
