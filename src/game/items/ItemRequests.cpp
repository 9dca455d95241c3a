#include "items/ItemRequests.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/items/Gemstone.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "foundation/ListOf.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/WinAmountOfGoodsGained.h"

namespace inn {

namespace {

template <class Request> Request RequestFor(const ItemCounts& counts) {
    Request request;
    for (const auto& [index, count] : counts) {
        request.MiscItemUniqueIndexList.Add(index);
        request.MiscItemCountList.Add(count);
    }
    return request;
}

void Remove(const ItemCounts& counts) {
    for (const auto& [index, count] : counts)
        Player().InventoryData->RemoveMiscItem(index, count);
}

void Remove(const List<std::int64_t>& ids) {
    for (const std::int64_t id : ids)
        if (const ItemPtr item = Player().InventoryData->FindEquipmentItem(id))
            Player().InventoryData->RemoveItem(item);
}

template <class Sold> auto ApplySale(Sold sold, SaleSteps steps) {
    return [sold, steps](const SaleInventoryResultInfo& answer) {
        const int gold = answer.TotalSellPrice;
        if (steps.IsGoldFirst)
            AccountProcedure::IncreaseGold(gold, true);
        Remove(sold);
        if (steps.AfterRemoval)
            steps.AfterRemoval();
        if (!steps.IsGoldFirst)
            AccountProcedure::IncreaseGold(gold, true);
        if (steps.ShowsGain)
            WinAmountOfGoodsGained::Create(ConstString.UI_SellItem_Result, CostType::Gold, gold);
        if (steps.Done)
            steps.Done();
    };
}

} // namespace

bool IsSpare(const ItemInstance& equipment) {
    return equipment.OwnerHeroInstanceId == 0 && !equipment.IsLocked && !equipment.IsModifying();
}

void SellEquipment(const ItemList& items, SaleSteps steps) {
    const auto ids = ListOf(items, &ItemInstance::InstanceID);
    Game().Network().Inventory.SaleEquipments({.EquipItemInstanceIdList = ids},
                                              ApplySale(ids, std::move(steps)));
}

void SellMiscItems(const ItemCounts& counts, SaleSteps steps) {
    Game().Network().Inventory.SaleMiscItems(RequestFor<SaleInventoryMiscItemsRequestInfo>(counts),
                                             ApplySale(counts.Copy(), std::move(steps)));
}

void TransformIntoGemstones(const ItemCounts& counts, std::function<void(int)> onTransformed) {
    Game().Network().Inventory.GemstoneTransform(
        RequestFor<GemstoneTransformRequestInfo>(counts),
        [given = counts.Copy(), onTransformed](const GemstoneTransformResultInfo& answer) {
            Remove(given);
            int gemstones = 0;
            for (int place = 0; place < std::min(answer.ResultItemIndex.Count(), answer.ResultCount.Count());
                 ++place) {
                const int index = answer.ResultItemIndex[place], count = answer.ResultCount[place];
                if (index > 0 && count > 0)
                    Player().InventoryData->AddMiscItem(index, count);
                if (index == GemstoneItemIndex)
                    gemstones = count;
            }
            onTransformed(gemstones);
        });
}

void ToggleLock(const ItemPtr& equipment, std::function<void()> onChanged) {
    Game().Network().Inventory.LockEquipment(
        {.InstanceID = equipment->InstanceID, .IsLocked = !equipment->IsLocked},
        [equipment, onChanged](const LockItemResultInfo& answer) {
            if (answer.InstanceID != equipment->InstanceID)
                return;
            equipment->IsLocked = answer.IsLocked;
            // A result window shows a copy.
            if (const ItemPtr owned =
                    Player().InventoryData->FindEquipmentItemWithHeroInventory(answer.InstanceID))
                owned->IsLocked = answer.IsLocked;
            onChanged();
        });
}

} // namespace inn
