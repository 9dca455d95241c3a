/*
 * Keeps the table of parties that are out, keyed by InstanceID, together with the work state of
 * their heroes. Entries come in through RegisterExploration, at login or when a party sets out,
 * and leave through Take, when it finishes or is cancelled. The map's spots read the table to
 * decide what to show, so it has to be changed before their animations run. The second class holds
 * the plain list of spot indices that are open.
 */
#include "facilities/exploration/ExplorationManager.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Exploration.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationResult.h"
#include "facilities/labor/TimedWork.h"
#include "guild/GuildDataManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/effects/EffectProcedure.h"

namespace inn {

void ExplorationManager::LoadFromServer(const AccountInfo& info) {
    for (const ExplorationInfo& running : info.PartiesInExploration)
        RegisterExploration(running);
}

// An id that is already in the table returns before Engage, so its heroes are not put to work a
// second time.
void ExplorationManager::RegisterExploration(const ExplorationInfo& explorationInfo) {
    if (PartiesInExploration.Contains(explorationInfo.InstanceID))
        return;
    PartiesInExploration.Set(explorationInfo.InstanceID, explorationInfo);
    WorkerProcedure::Engage(explorationInfo.PartyMembers, HeroActionType::Exploration,
                            explorationInfo.InstanceID);
}

// Both sides go through SpotOf, so a party is found whichever difficulty it chose. The result
// points into the table: copy it before anything can remove the entry.
const ExplorationInfo* ExplorationManager::FindDungeonPartyInfo(int explorationIndex) const {
    for (const auto& [id, running] : PartiesInExploration)
        if (CommonCalculator::SpotOf(running.ExplorationIndex) == CommonCalculator::SpotOf(explorationIndex))
            return &running;
    return nullptr;
}

// The parameters are taken by value because a coroutine's frame must own them across the wait.
Routine ExplorationManager::StartExploration(ExplorationInfo newExplorationInfo, PartyAnimation pushParty) {
    if (Player().AccountData.IsExplorationTutoCleared)
        AccountProcedure::Pay(CostType::Gold, newExplorationInfo.UsedGold);
    RegisterExploration(newExplorationInfo);
    for (const std::shared_ptr<HeroData>& hero : WorkerProcedure::Find(newExplorationInfo.PartyMembers)) {
        if (hero->Actor) {
            EffectProcedure::CreateDisappearEffect(hero->Actor->Owner().Position());
            HeroProcedure::RemoveHeroActorOnly(*hero);
        }
    }
    // Comes after RegisterExploration, since the spot's push animation looks its party up in the
    // table and dereferences what it finds.
    co_await pushParty();
}

// Copies the entry before removing it, as the caller still needs its members and spot.
ExplorationInfo ExplorationManager::Take(std::int64_t explorationId) {
    const ExplorationInfo ended = PartiesInExploration.At(explorationId);
    PartiesInExploration.Remove(explorationId);
    return ended;
}

void ExplorationManager::FinishExplorationAndShowResultWindow(std::int64_t explorationId,
                                                              const ExplorationResultInfo& result,
                                                              PartyAnimation returnParty,
                                                              PartyAnimation pushParty) {
    const ExplorationInfo ended = Take(explorationId);
    const ExplorationSpec& spec = Specs().ExplorationSpec->GetSpec(ended.ExplorationIndex);
    Deeds::Tell(spec);
    UiWinPopUpExplorationResult::Create(result, spec, ended.PartyMembers, std::move(returnParty),
                                        std::move(pushParty));
}

// Ids of heroes the player no longer has are dropped first, so only those still in HeroManager are
// released. The erasing works on a copied list.
void ExplorationManager::CancelExploration(std::int64_t explorationId) {
    List<std::int64_t> members = Take(explorationId).PartyMembers.Copy();
    std::erase_if(members.Edit(), [](std::int64_t id) { return !Player().HeroManager->ContainsId(id); });
    WorkerProcedure::Release(WorkerProcedure::Find(members), HeroActionType::Exploration);
}

int ExplorationManager::RequireExplorationPoint(int masteryPoint) {
    const GuildFloorStatusInfo* const status =
        Player().GuildDataManager->Info()->FloorStatus.Find(GuildFloorType::ExplorationManage);
    if (!status)
        return masteryPoint;
    const GuildReinforceSpec* const floor = Specs().GuildReinforceSpecManager->FindByFloorTypeAndLevel(
        GuildFloorType::ExplorationManage, status->Level);
    // Integer arithmetic, rounded down: with a ReinforceValue of 15, 250 points become 85 * 250 /
    // 100 = 212. Without the floor or its spec the points stay as they are.
    return floor ? (100 - static_cast<int>(floor->ReinforceValue)) * masteryPoint / 100 : masteryPoint;
}

void ExplorationRegionDataManager::LoadFromServer(const AccountInfo& info) {
    unlockedExplorationRegions = info.UnlockedExplorationRegions.Copy();
}

// The check keeps each index in the list once, however often it is unlocked.
void ExplorationRegionDataManager::UnlockRegion(int index) {
    if (!IsUnlocked(index))
        unlockedExplorationRegions.Add(index);
}

} // namespace inn
