/*
 * Starts, completes and cancels the raising of floors, and applies the server's answers to the
 * account. A start stores the status, takes the payment and puts the builders to work; completing
 * and cancelling both pass through EndWork, and completing then raises the level. MakeHeroesWork
 * rebuilds the same working state from stored statuses. Callers name a floor by its LevelType,
 * while statuses and labor parties are kept under the floor's instance id, so FloorOf stands
 * between the two.
 */
#include "facilities/floors/FloorReinforce.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/Telling.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/SpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "facilities/floors/InnCustomManager.h"
#include "facilities/floors/windows/FloorReinforceLevelUI.h"
#include "facilities/labor/HeroLaborEventParty.h"
#include "facilities/labor/WorkMaterials.h"
#include "heroes/HeroProcedure.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestProcedure.h"
#include "quests/missions/MissionManager.h"
#include "wire/Facilities.h"
#include "world/actors/ActorControl.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActorManager.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

AccountData& Account() { return Player().AccountData; }
std::shared_ptr<LevelData> FloorOf(LevelType type) { return Player().LevelManager->FindLevel(type); }

// The row is found by the floor's present level: for a floor at level 3, zero above asks for row 3
// and one above for row 4. It is null if the floor is not built or the table has no such row.
const InnManagementSpec* StepOf(LevelType type, int levelsAbove) {
    const auto floor = FloorOf(type);
    return floor ? Specs().InnManagementSpecManager->TryGet(floor->Level + levelsAbove, type) : nullptr;
}

// Never empty: without any built floor it holds a single 0, because the minimum and maximum of an
// empty range are undefined.
std::vector<int> BuiltLevels() {
    std::vector<int> levels;
    for (const LevelType type : ReinforcedFloors)
        if (const auto floor = FloorOf(type))
            levels.push_back(floor->Level);
    return levels.empty() ? std::vector{0} : levels;
}

// A step that uses quest items takes those in place of its materials, not in addition to them.
void ConsumeResources(const InnManagementSpec& step) {
    if (MainQuestQuestItemChecker::IsUseQuestItem(step))
        return RemoveQuestItems();
    for (const InnManagementMaterial& material : step.Materials)
        Player().InventoryData->RemoveMiscItem(material.MaterialItemIndex, material.Amount);
}

WorkerList EngageBuilders(const FloorReinforceStatusInfo& work) {
    return WorkerProcedure::Engage(work.HeroIdList, HeroActionType::FloorReinforcing, work.LevelID);
}

// A work without builders gets no labor party, so a status may exist with no party beside it.
// EndWork allows for that.
void ShowAtWork(const WorkerList& builders, std::int64_t floorId) {
    if (builders.IsEmpty())
        return;
    const auto party = HeroLaborEventParty::Create(builders, HeroLaborEventType::FloorReinforce,
                                                   Player().LevelManager->FindById(floorId));
    Account().FloorReinforceLaborParties[floorId] = party;
    SceneObjects().ActorController->Start(party->StartWorking());
}

// The gold paid is the sum in the server's answer, while the materials come from the step that was
// requested.
void OnStarted(const FloorReinforceStatusInfo& work, const InnManagementSpec& step) {
    Account().FloorReinforceStatus.Set(work.LevelID, work);
    AccountProcedure::Pay(CostType::Gold, work.UsedGold);
    ConsumeResources(step);
    const WorkerList builders = EngageBuilders(work);
    for (const auto& hero : builders)
        HeroProcedure::RemoveHeroActorOnly(*hero);
    ShowAtWork(builders, work.LevelID);
}

void EndWork(std::int64_t floorId) {
    // extract takes the party out of the map and hands it over in one go; the handle is empty if
    // the floor had none, as with work already finished at login.
    if (const auto party = Account().FloorReinforceLaborParties.extract(floorId))
        party.mapped()->FreeFromLabor();
    // The builders are known only from the status, so they are released before it is removed. The
    // status must still exist here.
    WorkerProcedure::Release(WorkerProcedure::Find(Account().FloorReinforceStatus.At(floorId).HeroIdList),
                             HeroActionType::FloorReinforcing);
    Account().FloorReinforceStatus.Remove(floorId);
}

FailoverActions DropUnknownWork(ServerFailureType failure) {
    return Telling({{ServerFailureType::CannotFindReinforceStatus}})(failure);
}

} // namespace

// --- Questions

const InnManagementSpec* FloorReinforce::GetCurrentReinforceSpec(LevelType levelType) {
    return StepOf(levelType, 0);
}

const InnManagementSpec* FloorReinforce::GetNextReinforceSpec(LevelType levelType) {
    return StepOf(levelType, 1);
}

// A null step is answered before the owner's room is looked up. For a real step that room has to
// be built, as its level is read unchecked.
bool FloorReinforce::IsReinforceable(const InnManagementSpec* step) {
    return step && Specs().InnOwnerRoomSpecManager->Allows(*step, FloorOf(LevelType::InnOwnerRoom)->Level);
}

bool FloorReinforce::IsAllMaterialSatisfy(const InnManagementSpec& spec) {
    // A step that lists no materials counts as satisfied.
    return std::ranges::all_of(spec.Materials, [](const InnManagementMaterial& material) {
        return IsMaterialSatisfy(material.MaterialItemIndex, material.Amount);
    });
}

bool FloorReinforce::IsMaterialSatisfy(int baseItemIndex, int count) {
    return Player().InventoryData->GetMiscItemTotalCount(baseItemIndex) >= count;
}

const FloorReinforceStatusInfo* FloorReinforce::FindStatus(LevelType levelType) {
    const auto floor = FloorOf(levelType);
    return floor ? Account().FloorReinforceStatus.Find(floor->InstanceID) : nullptr;
}

WorkTime FloorReinforce::TimeOf(const FloorReinforceStatusInfo& status) {
    return {status.BeginTime, status.EndTime};
}

int FloorReinforce::GetMinFloorLevelOfTavern() { return std::ranges::min(BuiltLevels()); }
int FloorReinforce::GetMaxFloorLevelOfTavern() { return std::ranges::max(BuiltLevels()); }

// --- Requests

void FloorReinforce::BeginFloorReinforce(LevelType levelType, const WorkerList& builders,
                                         Action successCallback) {
    // The answer uses this same step, so the materials taken belong to the level asked for. With
    // no next step nothing is sent and the callback does not come.
    const InnManagementSpec* const step = GetNextReinforceSpec(levelType);
    if (!step)
        return;
    Game().Network().InnCustomize.StartFloorReinforce(
        {.LevelType = levelType, .TargetLevel = step->Class, .Heroes = WorkerProcedure::IdsOf(builders)},
        [step, successCallback](const FloorReinforceStatusInfo& work) {
            // The account is brought up to date before the callback, which can therefore already
            // read the new status.
            OnStarted(work, *step);
            if (successCallback)
                successCallback();
            AnalyticsEvent::FloorReinforced();
        });
}

void FloorReinforce::CompleteFloorReinforce(LevelType levelType, int useGem, Action successCallback) {
    // The shared pointer is captured, so the floor's data lives until the answer arrives. The
    // floor must be built, since it is dereferenced for the request.
    const auto floor = FloorOf(levelType);
    const auto onCompleted = [=] {
        EndWork(floor->InstanceID);
        AccountProcedure::Pay(CostType::Gem, useGem);
        // Comes after EndWork, so the floor no longer counts as being raised when its level
        // changes.
        IncreaseFloorLevel(*floor, levelType);
        if (successCallback)
            successCallback();
    };
    Game().Network().InnCustomize.CompleteFloorReinforce({floor->InstanceID, useGem}, onCompleted,
                                                         DropUnknownWork);
}

void FloorReinforce::CancelFloorReinforce(LevelType levelType, Action successCallback) {
    // The id is enough here, as the level stays the same. The work ends as in completing, but no
    // gem is paid.
    const std::int64_t floorId = FloorOf(levelType)->InstanceID;
    const auto onCancelled = [=] {
        EndWork(floorId);
        if (successCallback)
            successCallback();
    };
    Game().Network().InnCustomize.CancelFloorReinforce(floorId, onCancelled, DropUnknownWork);
}

void FloorReinforce::IncreaseFloorLevel(LevelData& levelData, LevelType levelType) {
    constexpr int levelsOfOneSign = 3;
    // Three levels share a sign. Going from 3 to 4 leaves a remainder of 1 and changes it; 5 and 6
    // keep it, and 7 changes it again.
    if (++levelData.Level % levelsOfOneSign == 1)
        LevelActorManager::AddOrChangeLevelSignDeco(levelData);
    // Looks up the floor by its type and reads the level just raised, so levelData must be that
    // very floor. No further step means that the highest level has now been reached, which counts
    // for the mission.
    if (!GetNextReinforceSpec(levelType))
        Player().MissionManager->AddMissionCount(QuestMissionTypes::MaxLevelFloorCount, 1);
    InnCustomManager::AfterAddOrEnhanceLevel(levelData);
    Deeds::Tell(PubRareRequestMissionType::FloorReinforce);
}

void FloorReinforce::MakeHeroesWork() {
    Account().FloorReinforceLaborParties.clear();
    for (const auto& [floorId, work] : Account().FloorReinforceStatus) {
        const WorkerList builders = EngageBuilders(work);
        // Finished work still keeps its builders engaged until it is collected, but they are no
        // longer shown working. The gauge below appears in both cases.
        if (!TimeOf(work).IsFinished())
            ShowAtWork(builders, floorId);
        FloorReinforceLevelUI::Of(*Player().LevelManager->FindById(floorId)).Show();
    }
}

} // namespace inn
