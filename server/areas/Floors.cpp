// Builders raise a floor by one level. A cancelled work gives nothing back.
#include "data/MaterialColumns.h"
#include "data/quests/QuestGoals.h"
#include "data/rooms/RoomSpecManagers.h"
#include "engine/records/Clone.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Money.h"
#include "server/rules/QuestItems.h"
#include "server/rules/Quests.h"
#include "server/rules/Work.h"
#include "wire/Facilities.h"

#include <algorithm>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// Raises a floor through a work record that is kept under the floor's instance id. Start checks
// the floor, the target level and the InnOwnerRoom level, then employs builders, takes materials
// and gold, and stores the record. Complete and Cancel both call End, which removes the record and
// dismisses the builders. The floor's level changes only in Complete, which also settles the gem
// offer and counts the result for missions and deeds.
const InnManagementSpecManager& Steps() { return Need(Specs().InnManagementSpecManager); }

void TakeMaterials(Account& account, const InnManagementSpec& step) {
    Map<int, int> needed = Empty;
    const auto* const quest = QuestItemsFor(account, PubRareRequestMissionType::FloorReinforce);
    // A quest that names this very floor replaces the step's own materials with its items; the two
    // are not added together.
    if (quest && QuestGoals::FloorNamed(quest->MissionTarget) == step.FloorLevelType)
        AddMaterials(needed, quest->QuestItemIDs, quest->QuestItemCounts);
    else
        for (const InnManagementMaterial& material : step.Materials)
            needed[material.MaterialItemIndex] += material.Amount;
    TakeItems(account, needed);
}

FloorReinforceStatusInfo Start(Player& player, const InnCustomizeReinforceStartRequestInfo& request) {
    Account& account = player.Account;
    // The type comes from the request, so floors that cannot be raised are turned away before the
    // account is searched for them.
    Require(std::ranges::count(ReinforcedFloors, request.LevelType) > 0, Failure::InnCustomize_NoSpec);
    const LevelInfo& floor = OwnFloor(account, request.LevelType);
    // The record's key is the floor's id, so there is room for one work per floor. A second one
    // would displace the record that names the first builders.
    Require(!account.Info.FloorReinforceStatus.Contains(floor.InstanceID),
            Failure::AlreadyFloorReinforceBegan);
    // Levels go up one at a time: a floor at level 3 accepts 4 and nothing else. This also refuses
    // a client whose idea of the level is out of date.
    Require(request.TargetLevel == floor.Level + 1, Failure::InnCustomize_InvalidEnhanceLevel);
    const InnManagementSpec& step =
        Need(Steps().TryGet(request.TargetLevel, request.LevelType), Failure::InnCustomize_NoSpec);
    Require(
        Need(Specs().InnOwnerRoomSpecManager).Allows(step, OwnFloor(account, LevelType::InnOwnerRoom).Level),
        Failure::LowInnOwnerRoomReinforceLevel);

    // The builders come before the estimate, since both gold and duration are worked out from
    // them.
    const Workers builders = Employ(account, request.Heroes, floor.InstanceID);
    const WorkEstimate estimate = Estimate(WorkTerms::Of(step), builders, HeroMasteryType::Build);
    TakeMaterials(account, step);
    Pay(account, CostType::Gold, estimate.totalGoldCost);

    const UTCDateTime now = UTCDateTime::Now();
    // SpecIndex lets Complete find the floor's type again, which the record does not hold itself.
    const FloorReinforceStatusInfo work{.BeginTime = now,
                                        .EndTime = now.AddSeconds(estimate.totalDurationInSec),
                                        .LevelID = floor.InstanceID,
                                        .HeroIdList = IdsOf(builders),
                                        .UsedGold = estimate.totalGoldCost,
                                        .TotalSecondsInSpec = estimate.totalDurationInSec,
                                        .SpecIndex = step.UniqueID};
    account.Info.FloorReinforceStatus.Set(work.LevelID, Clone(work));
    return work;
}

// Off the account, with its builders free again.
FloorReinforceStatusInfo End(Account& account, std::int64_t floorId) {
    const auto work =
        Need(account.Info.FloorReinforceStatus.Find(floorId), Failure::CannotFindReinforceStatus);
    account.Info.FloorReinforceStatus.Remove(floorId);
    Dismiss(account, work.HeroIdList);
    return work;
}

void Complete(Player& player, const InnCustomizeReinforceCompleteRequestInfo& request) {
    Account& account = player.Account;
    const FloorReinforceStatusInfo work = End(account, request.LevelInstanceID);
    PayOfferToFinish(account, work.EndTime, request.UseGem);
    const LevelType type = Need(Steps().FindByID(work.SpecIndex)).FloorLevelType;
    const int level = ++OwnFloor(account, type).Level;
    // No step beyond the new level means that the floor is at its top. If the steps end at 10,
    // reaching 10 looks for 11, finds none and counts the mission.
    if (!Steps().TryGet(level + 1, type))
        CountMission(account, QuestMissionTypes::MaxLevelFloorCount);
    CountFloorLevel(account, type, level);
    ReportDeed(account, PubRareRequestMissionType::FloorReinforce);
}

// Since End removes the record that Start looks for, the same floor can be started again at once.
void Cancel(Player& player, const std::int64_t& floorId) { End(player.Account, floorId); }

const Routes floors{
    {&services::InnCustomize::StartFloorReinforce, &Start},
    {&services::InnCustomize::CompleteFloorReinforce, &Complete},
    {&services::InnCustomize::CancelFloorReinforce, &Cancel},
};

} // namespace

} // namespace inn::server
