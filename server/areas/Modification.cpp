// Heroes at the blacksmith's workbenches draw the options of a piece anew, but for those that are fixed.
#include "data/SpecManagers.h"
#include "data/formulas/Blacksmith.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/RoomSpecManagers.h"
#include "engine/records/Clone.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"
#include "server/rules/Work.h"

#include <set>

namespace inn::server {

namespace {

using Failure = ServerFailureType;
using Option = ItemGenOptionSpec;

void CheckWorkbench(const Account& account, int bench, int floorLevel) {
    const BlacksmithSpec& room = Need(Need(Specs().BlacksmithSpecManager).GetSpecOfLevel(floorLevel),
                                      Failure::Blacksmith_NoSpecForSuchLevel);
    Require(bench >= 0 && bench < room.ConcurrentWorkLimit, Failure::ItemModify_NotEnoughBenchCount);
    for (const auto& [id, work] : account.Info.BlacksmithWorkInfo)
        Require(work.WorkbenchIndex != bench, Failure::ItemModify_OccupiedWorkbench);
}

// Refuses a fixed place that is empty, and a work that would leave nothing to draw.
int CountFixed(const ItemInstance& item, const List<bool>& fixed) {
    Require(item.HasOption(), Failure::NoOption);
    Require(fixed.Count() == item.Options.Count(), Failure::ItemOptionFix_InvalidStatus);
    int count = 0;
    for (int place = 0; place < fixed.Count(); ++place) {
        Require(!fixed[place] || item.Options[place] != Option::InvalidOptionIndex,
                Failure::ItemOptionFix_InvalidStatus);
        count += fixed[place];
    }
    Require(count < item.OptionCount(), Failure::ItemOptionFix_InvalidCount);
    return count;
}

ModifyWorkInfo Begin(Player& player, const ModifyWorkBeginRequestInfo& request) {
    Account& account = player.Account;
    const int floorLevel = OwnFloor(account, LevelType::Blacksmith).Level;
    CheckWorkbench(account, request.WorkbenchIndex, floorLevel);
    Require(!WearerOf(account, request.ItemInstanceID), Failure::MaterialAlreadyOwnByHero);
    ItemInfo& piece = OwnEquipment(account, request.ItemInstanceID);
    Require(!std::exchange(piece.IsModifying, true), Failure::InvalidTarget);
    const int fixedCount = CountFixed(*ItemInstance::Unpack(piece), request.OptionFixedStatus);

    const ItemGenBaseSpec& kind = ItemSpec(piece.BaseItemIndex);
    const ItemGenModifySpec& spec = Specs().ItemGenSpec->FindModifySpec(kind.Rarity, kind.IsHonor);
    const std::int64_t id = NewInstanceId(account);
    const Workers workers = Employ(account, request.WorkersID, id);
    const WorkEstimate estimate = Estimate(CommonCalculator::GetModificationTerms(spec, floorLevel), workers,
                                           HeroMasteryType::Blacksmith);
    Require(!estimate.TakesLongerThan(MaxModificationDays), Failure::ItemModify_NotEnoughBlacksmithPoint);

    const int gold = estimate.totalGoldCost + CommonCalculator::GetOptionFixCost(spec, fixedCount);
    Pay(account, CostType::Gold, gold);
    for (const auto& [material, count] : spec.Materials)
        TakeItems(account, material, count);
    CountMission(account, QuestMissionTypes::EquipmentModificationPlayCount);

    const UTCDateTime now = UTCDateTime::Now();
    return Clone(account.Info.BlacksmithWorkInfo[id] = {
                     .InstanceID = id,
                     .UsedGold = gold,
                     .ItemInstanceID = request.ItemInstanceID,
                     .OptionFixedStatus = request.OptionFixedStatus.Copy(),
                     .WorkersID = IdsOf(workers),
                     .Rarity = kind.Rarity,
                     .IsHonor = kind.IsHonor,
                     .WorkDurationInSecond = estimate.totalDurationInSec,
                     .StartTime = now,
                     .FinishTime = now.AddSeconds(estimate.totalDurationInSec),
                     .WorkbenchIndex = request.WorkbenchIndex,
                 });
}

// Frees its bench, its piece and its workers.
ModifyWorkInfo EndWork(Account& account, std::int64_t id) {
    const ModifyWorkInfo work =
        Need(account.Info.BlacksmithWorkInfo.Find(id), Failure::ItemModify_NoSuchWork);
    account.Info.BlacksmithWorkInfo.Remove(id);
    OwnEquipment(account, work.ItemInstanceID).IsModifying = false;
    Dismiss(account, work.WorkersID);
    return work;
}

// The piece keeps as many options as it has, and no two of them raise the same value.
void RedrawOptions(ItemInstance& item, const List<bool>& fixed) {
    const ItemGenSpecManager& specs = *Specs().ItemGenSpec;
    std::set<ParamType> taken;
    for (int place = 0; place < fixed.Count(); ++place)
        if (const Option* const kept = fixed[place] ? specs.FindOption(item.Options[place]) : nullptr)
            taken.insert(kept->ParamType);

    for (int place = 0; place < fixed.Count(); ++place) {
        if (fixed[place] || item.Options[place] == Option::InvalidOptionIndex)
            continue;
        auto candidates = specs.GetAvailableOptionList(ItemSourceType::Modify, item.BaseSpec());
        std::erase_if(candidates, [&](const Option* option) { return taken.contains(option->ParamType); });
        Require(!candidates.empty(), Failure::NoOption);
        const Option& drawn = *DrawTable(candidates, &Option::Frequency).SelectRandomItem();
        ItemGenSpecManager::SetOption(item, place, drawn);
        taken.insert(drawn.ParamType);
    }
}

ModifyWorkCompletePermitInfo Complete(Player& player, const ModifyWorkCompleteRequestInfo& request) {
    Account& account = player.Account;
    const ModifyWorkInfo work = EndWork(account, request.WorkID);
    const int gems = PayToFinish(account, work.FinishTime, request.UseGem);

    ItemInfo& piece = OwnEquipment(account, work.ItemInstanceID);
    const auto item = ItemInstance::Unpack(piece);
    RedrawOptions(*item, work.OptionFixedStatus);
    piece.Options = item->Options;
    piece.OptionValues = item->OptionValues;
    piece.OptionFixed = List<bool>(List<bool>::Items(piece.Options.Count()));
    ReportDeed(account, {PubRareRequestMissionType::Blacksmith, BlacksmithWork::Modify});
    return {.Modified = Clone(piece), .OldOptionFixedInfo = work.OptionFixedStatus, .UsedGem = gems};
}

// Nothing is paid back.
void Cancel(Player& player, const ModifyWorkCancelRequestInfo& request) {
    EndWork(player.Account, request.WorkID);
}

const Routes modification{
    {&services::Item::ModifyBegin, &Begin},
    {&services::Item::ModifyDone, &Complete},
    {&services::Item::ModifyCancel, &Cancel},
};

} // namespace

} // namespace inn::server
