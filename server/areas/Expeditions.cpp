// Parties that explore a spot of the map for a fixed time. What they find is drawn as they come home. Until
// the first has come home, which the tutorial shows, they cost nothing.
#include "data/SpecManagers.h"
#include "data/formulas/Exploration.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemSpecs.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "server/game/Routes.h"
#include "server/rules/Missions.h"
#include "server/rules/Rewards.h"
#include "server/rules/Work.h"
#include "wire/Facilities.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;
using CommonCalculator::SpotOf;

// Keeps each running expedition as an entry in the account's PartiesInExploration. Start checks
// the spot, employs the party under a new id, takes the gold and the help item, and adds the
// entry. Finish and Cancel both go through CallHome, which removes the entry and dismisses the
// party. Finish then settles the gem offer, draws the finds from what the entry recorded at the
// start, and grants them.
const ExplorationSpec& AreaOf(int index) {
    const auto areas = Need(Specs().ExplorationSpec).GetAllSpecs();
    const auto area = std::ranges::find(areas, index, &ExplorationSpec::UniqueIndex);
    Require(area != areas.end(), Failure::NoSpec);
    return *area;
}

// No help item means a rate of 0, and the index is tested before ItemSpec would look it up.
// Otherwise the rate is that of level 0 of the item's passive skill. An expedition stores the
// item's index and not the rate, so DrawFinds asks here again at the end.
float FindBonusRate(int helpItem) {
    if (helpItem == ItemGenBaseSpec::InvalidIndex)
        return 0;
    return Need(Need(Specs().PassiveSkillSpec).GetSpecByIdAndLevel(ItemSpec(helpItem).HasPassiveID, 0))
        .FindBonusRate;
}

void UseHelpItem(Account& account, int index) {
    if (index == ItemGenBaseSpec::InvalidIndex)
        return;
    // The index comes straight from the request, so this check keeps items of other subcategories
    // from being used up here.
    Require(ItemSpec(index).ItemSubCategory == ItemSubCategory::ExplorationConsumable, Failure::NoSpec);
    TakeItems(account, index, 1);
    // An item whose skill gives no find bonus is still taken, but it does not count as a deed.
    if (FindBonusRate(index) > 0)
        ReportDeed(account, {PubRareRequestMissionType::UsePotion, "Exploration"});
}

ExplorationInfo Start(Player& player, const StartExplorationRequestInfo& request) {
    Account& account = player.Account;
    const ExplorationSpec& area = AreaOf(request.ExplorationId);
    // Both checks below go by spot and not by area, so a second party is refused even if it asks
    // for another area of the same spot.
    const int spot = SpotOf(area.UniqueIndex);
    Require(account.Info.UnlockedExplorationRegions.Contains(spot), Failure::LockedExploration);
    for (const ExplorationInfo& running : account.Info.PartiesInExploration)
        Require(SpotOf(running.ExplorationIndex) != spot, Failure::LockedExploration);

    // The id is made before the party is employed because Employ needs it. It also becomes the
    // InstanceID by which Finish and Cancel find the expedition.
    const std::int64_t id = NewInstanceId(account);
    const Workers party =
        Employ(account, request.PartyMembers, id, Failure::InvalidExplorationPartyMemberCount);
    // The cost is 0 until a first Finish sets the flag. After that it depends on the area, the
    // size of the party and the level of the Lobby floor.
    const int gold = account.Info.IsExplorationTutoCleared
                         ? CommonCalculator::ExplorationGoldCost(area, static_cast<int>(party.size()),
                                                                 OwnFloor(account, LevelType::Lobby).Level)
                         : 0;
    Pay(account, CostType::Gold, gold);
    UseHelpItem(account, request.HelpItemIndex);

    // Read once, so that EndTime lies exactly RunningTimeMin after StartedTime: 30 minutes from
    // 12:00 gives 12:30.
    const UTCDateTime now = UTCDateTime::Now();
    // TotalProdPower is fixed here. What happens to the heroes while they are away does not change
    // how much they find.
    const ExplorationInfo expedition{.InstanceID = id,
                                     .ExplorationIndex = area.UniqueIndex,
                                     .PartyMembers = IdsOf(party),
                                     .StartedTime = now,
                                     .EndTime = now.AddMinutes(area.RunningTimeMin),
                                     .TotalProdPower = ProductionPower(party, HeroMasteryType::Exploration),
                                     .HelpItemIndex = request.HelpItemIndex,
                                     .UsedGold = gold};
    account.Info.PartiesInExploration.Add(expedition);
    return expedition;
}

ExplorationInfo CallHome(Account& account, std::int64_t id) {
    auto& running = account.Info.PartiesInExploration.Edit();
    const auto found = std::ranges::find(running, id, &ExplorationInfo::InstanceID);
    Require(found != running.end(), Failure::NoExplorationInfo);
    // Moved out before the erase, which ends the life of the element that found points to. Dismiss
    // and the caller work on this value.
    ExplorationInfo expedition = std::move(*found);
    running.erase(found);
    Dismiss(account, expedition.PartyMembers);
    return expedition;
}

Reward DrawFinds(const ExplorationInfo& expedition) {
    const ExplorationSpec& area = AreaOf(expedition.ExplorationIndex);
    const int draws = CommonCalculator::ExplorationFinds(area, expedition.TotalProdPower,
                                                         FindBonusRate(expedition.HelpItemIndex));
    // Each draw adds one to the count of the item drawn: three draws of A, B and A give two of A
    // and one of B.
    Reward finds{.Items = Empty};
    for (int draw = 0; draw < draws; ++draw)
        ++finds.Items[Need(Specs().ItemDropSetManager).SelectRandomDropInfo(area.DropSetID).itemId];
    return finds;
}

ExplorationResultInfo Finish(Player& player, const FinishExplorationRequestInfo& request) {
    Account& account = player.Account;
    const ExplorationInfo expedition = CallHome(account, request.ExplorationId);
    // The exchange sets the flag and returns what it was. The first Finish therefore skips the
    // payment, and later ones settle the client's gem offer against EndTime.
    if (std::exchange(account.Info.IsExplorationTutoCleared, true))
        PayOfferToFinish(account, expedition.EndTime, request.GemCost);
    const Granted granted = Grant(account, DrawFinds(expedition));
    ReportDeed(account, Deed::OfSpot(expedition.ExplorationIndex));
    CountMission(account, QuestMissionTypes::CompletedExplorationCount);
    return {granted.Items};
}

// The returned entry is dropped, so neither gold nor help item comes back. The tutorial flag stays
// as it was: if the first expedition is cancelled, the next one is free as well.
void Cancel(Player& player, const CancelExplorationRequestInfo& request) {
    CallHome(player.Account, request.ExplorationId);
}

const Routes expeditions{
    {&services::Exploration::Start, &Start},
    {&services::Exploration::Finish, &Finish},
    {&services::Exploration::Cancel, &Cancel},
};

} // namespace

} // namespace inn::server
