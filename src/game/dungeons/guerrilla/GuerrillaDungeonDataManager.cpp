/*
 * Holds the open guerrilla stages, each with a stack count, and the clears left for the day. Init
 * fills both from the account info; later changes to the stages raise OnDungeonListChanged, and
 * the clear count refills itself through a daily timer event.
 */
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/LimitedEvents.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/stages/StageSpecManagers.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"

#include <algorithm>

namespace inn {

bool GuerrillaDungeonDataManager::IsPeriod() { return IsEventOn(LimitedEventType::GuerrillaDungeon); }
bool GuerrillaDungeonDataManager::IsHotTime() { return IsEventOn(LimitedEventType::GuerrillaGoldBoost); }

// ClearCountInfo is empty until this runs. Running it again builds a new control, and listeners on
// the old one's event go with it.
void GuerrillaDungeonDataManager::Init(const AccountInfo& info) {
    guerrillaDungeonOpenInfo = info.GuerrillaDungeonOpenInfo;
    ClearCountInfo.emplace(info);
}

void GuerrillaDungeonDataManager::AddDungeon(const Text& stageName, int count) {
    if (stageName.IsEmpty())
        return;
    const GuerrillaDungeonOpenInfo* const held = guerrillaDungeonOpenInfo.Find(stageName);
    // Stacks add up: 2 held and 3 more give 5, while a new name starts at 3.
    guerrillaDungeonOpenInfo.Set(stageName, {stageName, count + (held ? held->StackCount : 0)});
    OnDungeonListChanged();
}

void GuerrillaDungeonDataManager::RemoveDungeon(const Text& stageName) {
    if (stageName.IsEmpty())
        return;
    // Counts down in place and drops the entry at zero: 2 becomes 1 and stays, 1 becomes 0 and
    // goes. Thus HasDungeon needs to look only for the name.
    if (GuerrillaDungeonOpenInfo* const held = guerrillaDungeonOpenInfo.Find(stageName);
        held && --held->StackCount < 1)
        guerrillaDungeonOpenInfo.Remove(stageName);
    OnDungeonListChanged();
}

std::vector<GuerrillaDungeonOpenInfo> GuerrillaDungeonDataManager::GetSortedOpenedStageList() const {
    std::vector<GuerrillaDungeonOpenInfo> held;
    for (const auto& [name, dungeon] : guerrillaDungeonOpenInfo)
        held.push_back(dungeon);
    // Sorts the copy by each spec's StageIndex, so every held name must be known to the stage
    // specs.
    std::ranges::sort(held, {}, [](const GuerrillaDungeonOpenInfo& dungeon) {
        return Specs().GuerrillaDungeonStageSpec->FindByName(dungeon.StageSpecName).StageIndex;
    });
    return held;
}

// --- The day's count

GuerrillaDungeonClearCountControl::GuerrillaDungeonClearCountControl(const AccountInfo& info)
    : guerrillaDungeonClearLimitCount(info.GuerrillaDungeonClearLimitCount) {
    // Counted from the account's time stamp, which must be loaded before Init.
    const UTCDateTime midnight = TimeManager::GetMidnightAfter(Player().AccountData.APIKeyTimeStamp);
    SceneObjects().RealTimeEventManager->RegisterPermanentEvent(
        midnight, TimeSpan::FromDays(1), Bind(this, &GuerrillaDungeonClearCountControl::OnMidnight));
    LoggerYelt::Log("Register Guerrilla Clear Count Reset Time : {0}", midnight);
}

void GuerrillaDungeonClearCountControl::OnMidnight() {
    // Set before the event, because listeners read ClearCount again when called.
    guerrillaDungeonClearLimitCount = VornhollowConstants.MaxGuerrillaDungeonClearCount;
    OnResetTimeCallback();
}

} // namespace inn
