// What the blacksmith does at once: crafting, taking apart, reinforcing, and drawing a new quality.
#include "data/formulas/Blacksmith.h"

#include "data/SpecManagers.h"
#include "data/formulas/Items.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/MainQuestSpecs.h"
#include "engine/records/Clone.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"
#include "server/rules/QuestItems.h"
#include "server/rules/Work.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// The player's account, which must have the room.
Account& Customer(Player& player) {
    Require(FindFloor(player.Account, LevelType::Blacksmith), Failure::NoLevel);
    return player.Account;
}

const PubQuestItemRequestSpec* QuestItems(const Account& account, std::string_view work) {
    const auto* const items = QuestItemsFor(account, PubRareRequestMissionType::Blacksmith);
    return items && items->MissionTarget == work ? items : nullptr;
}

void Report(Account& account, std::string_view work, QuestMissionTypes mission, int count) {
    CountMission(account, mission, count);
    ReportDeed(account, {PubRareRequestMissionType::Blacksmith, work});
}

// Worn or not.
ItemInfo& FreePiece(Account& account, std::int64_t id) {
    ItemInfo& piece = OwnEquipment(account, id);
    Require(!piece.IsModifying, Failure::InvalidTarget);
    return piece;
}

int Draw(int dropSet) { return Need(Specs().ItemDropSetManager).SelectRandomDropInfo(dropSet).itemId; }

ItemInfo Craft(Player& player, std::int64_t recipe) {
    Account& account = Customer(player);
    Require(std::in_range<int>(recipe), Failure::ItemCraft_NoScroll);
    const ItemCraftSpec& spec =
        Need(Need(Specs().ItemGenSpec).FindCraftSpec(static_cast<int>(recipe)), Failure::ItemCraft_NoScroll);
    NeedRoom(account, InventoryType::Equipment);
    Pay(account, CostType::Gold, spec.GoldCost);
    TakeItems(account, CommonCalculator::GetCraftMaterials(spec, QuestItems(account, BlacksmithWork::Craft)));
    TakeItems(account, spec.RecipeIndex, 1);
    Report(account, BlacksmithWork::Craft, QuestMissionTypes::EquipmentCraftPlayCount, 1);
    return Grant(account, NewItem(Draw(spec.DropSetID)));
}

// Two draws for each of its stars, and half of the ore that has reinforced it.
void AddRemains(Map<int, int>& materials, const ItemInfo& piece) {
    const ItemGenBaseSpec& kind = ItemSpec(piece.BaseItemIndex);
    for (int draws = 2 * (static_cast<int>(kind.Rarity) + 1); draws > 0; --draws)
        if (const int material = Draw(kind.DisassembleBonusDropSetId))
            ++materials[material];
    if (const int ore =
            CommonCalculator::GetUsedMaterialsForReinforcementByLevel(kind, piece.ReinforceLevel) / 2)
        materials[Specs().ItemGenSpec->GetReinforceSpec(kind, 1).Material1] += ore;
}

DisassembledEquipmentsInfo Disassemble(Player& player, const DisassembleEquipmentsRequestInfo& request) {
    Account& account = Customer(player);
    Map<int, int> materials = Empty;
    for (const ItemInfo& piece : TakeSpareEquipment(account, request.DisassembleEquipmentIdList))
        AddRemains(materials, piece);
    for (const auto& [material, count] : materials)
        Grant(account, NewItem(material, count));
    Report(account, BlacksmithWork::Disassemble, QuestMissionTypes::EquipmentDisassemblyPlayCount,
           request.DisassembleEquipmentIdList.Count());
    return {materials};
}

bool AgreesWith(const Map<int, int>& offered, const Map<int, int>& needed) {
    return std::ranges::all_of(needed, [&](const auto& need) {
        const int* const count = offered.Find(need.first);
        return (count ? *count : 0) == need.second;
    });
}

ReinforceEquipmentPermitInfo Reinforce(Player& player, const ReinforceEquipmentRequestInfo& request) {
    Account& account = Customer(player);
    ItemInfo& piece = FreePiece(account, request.EquipmentId);
    const int level = request.NewReinforceLevel;
    Require(level > piece.ReinforceLevel && level <= MaxItemReinforceLevel,
            Failure::ItemReinforce_InvalidLevel);

    Map<int, int> materials = Empty;
    const int gold = CommonCalculator::GetItemReinforceRequiredGoldAndMaterials(
        piece.ReinforceLevel, level, ItemSpec(piece.BaseItemIndex), materials,
        QuestItems(account, BlacksmithWork::Reinforce));
    // The client deducts what it has named.
    Require(AgreesWith(request.UsedMaterials, materials) && AgreesWith(materials, request.UsedMaterials),
            Failure::ItemReinforce_InvalidMaterialCount);
    TakeItems(account, materials);
    Pay(account, CostType::Gold, gold);
    Report(account, BlacksmithWork::Reinforce, QuestMissionTypes::EquipmentReinforcingPlayCount,
           level - std::exchange(piece.ReinforceLevel, level));
    return {.UseGold = gold, .ReulstItem = Clone(piece)};
}

ItemInfo Reclassify(Player& player, const ReclassifyRequestInfo& request) {
    Account& account = Customer(player);
    const ItemGenBaseSpec& catalyst = ItemSpec(request.CatalystSpecIndex);
    Require(catalyst.ItemSubCategory == ItemSubCategory::Catalyst, Failure::InvalidMaterial);
    TakeItems(account, catalyst.UniqueIndex, 1);
    ItemInfo& piece = FreePiece(account, request.ItemInstanceID);
    piece.InnerGrade = Specs().ItemGenSpec->SelectRandomInnerGradeByCatalyst(catalyst.Rarity);
    return Clone(piece);
}

const Routes blacksmith{
    {&services::Item::Craft, &Craft},
    {&services::Item::Disassemble, &Disassemble},
    {&services::Item::Reinforce, &Reinforce},
    {&services::Item::Reclassify, &Reclassify},
};

} // namespace

} // namespace inn::server
