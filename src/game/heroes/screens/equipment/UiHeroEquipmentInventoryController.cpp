/*
 * Ties an item list to one slot of one hero. The constructor hooks the controller's filter and
 * click handler into the list; a tap then changes SelectedItemId and raises StatusChanged, so that
 * others can read PickedItem. Only the id of the pick is kept, and the two refresh methods differ
 * in whether it outlives the rebuilding of the list.
 */
#include "heroes/screens/equipment/UiHeroEquipmentInventoryController.h"

#include "app/account/PlayerData.h"
#include "data/constants/SharedConstants.h"
#include "data/formulas/Items.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "heroes/HeroData.h"
#include "items/ItemInventoryData.h"
#include "items/ItemRules.h"
#include "items/lists/ItemLists.h"
#include "items/windows/ItemDetailWindows.h"

namespace inn {

// Slots 0 to 2 are equipment, 3 to 5 runes and the rest relics. AnySlot is -1 and so gets the
// equipment text.
static const Text& NothingFitsText(int slot) {
    return slot < 3   ? ConstString.UI_NoAvailableEquipments
           : slot < 6 ? ConstString.UI_NoAvailableRunes
                      : ConstString.UI_NoAvailableRelics;
}

UiHeroEquipmentInventoryController::UiHeroEquipmentInventoryController(InventoryControllerEquip& list,
                                                                       std::shared_ptr<HeroData> heroData,
                                                                       int slotIndex)
    : SelectedSlot(slotIndex), targetHeroData(std::move(heroData)), equipmentInventory(list) {
    list.ShowSuperiorMarkCompareToTargetItem(WornItem());
    list.SetAutoStatusLabel();
    list.SetAutoBlindIcon();
    // The list keeps this filter and may call it after the controller is gone. The Ref is then
    // empty, and the filter lets each item through instead of reaching into a dead object.
    list.Filter +=
        [self = Ref(this)](const ItemInstance& item) { return !self || self->itemCandidateFilter(item); };
    list.Clicked += Bind(this, &UiHeroEquipmentInventoryController::OnClickedCandidateIcon);
    list.CreateListContents(nullptr, false, false, true);
    list.SetEmptyLabel(NothingFitsText(slotIndex));
}

ItemPtr UiHeroEquipmentInventoryController::WornItem() const {
    // The test also keeps -1 from being used as an index.
    return SelectedSlot == AnySlot ? nullptr : targetHeroData->Equipments[SelectedSlot];
}

ItemPtr UiHeroEquipmentInventoryController::PickedItem() const {
    return SelectedItemId == 0 ? nullptr : Player().InventoryData->FindEquipmentItem(SelectedItemId);
}

bool UiHeroEquipmentInventoryController::itemCandidateFilter(const ItemInstance& item) const {
    if (SelectedSlot == AnySlot)
        return true;
    const ItemSlotType slot = SharedConstants::HeroEquipmentSlotTypeInfo.at(SelectedSlot);
    return item.BaseSpec().ItemSubCategory == ItemSlotTypeHelper::ToSubCategory(slot) &&
           CommonCalculator::CanWear(targetHeroData->HeroSpec->HeroClassType, item.BaseSpec());
}

void UiHeroEquipmentInventoryController::OnClickedCandidateIcon(const ItemContext& iconContext,
                                                                bool isLongPress) {
    const ItemPtr item = iconContext ? iconContext->TargetData : nullptr;
    // A long press only opens the details; the pick stays as it is.
    if (item && isLongPress)
        UiWinPopUpEquipDetail::Create(item);
    if (!item || isLongPress || item->IsModifying())
        return;
    // The old icon must lose its mark before SelectedItemId changes, since PickedItem looks up the
    // item by that id.
    if (const ItemContext before = equipmentInventory->FindContext(PickedItem()))
        before->SetChosen(false);
    // A second tap takes the pick back: with item 7 picked, a tap on 7 leaves 0, and a tap on 9
    // leaves 9.
    const bool isPicked = item->InstanceID != SelectedItemId;
    SelectedItemId = isPicked ? item->InstanceID : 0;
    iconContext->SetChosen(isPicked);
    StatusChanged();
}

void UiHeroEquipmentInventoryController::Refresh() {
    SelectedItemId = 0;
    equipmentInventory->ShowSuperiorMarkCompareToTargetItem(WornItem());
    equipmentInventory->Refresh();
}

void UiHeroEquipmentInventoryController::RefreshKeepingPick() {
    // Read before Refresh, which sets the id to 0. With no pick left, the click below picks the
    // item again rather than dropping it, and raises StatusChanged. Where the list has no icon for
    // it any more, the click does nothing.
    const ItemPtr picked = PickedItem();
    Refresh();
    if (picked)
        OnClickedCandidateIcon(equipmentInventory->FindContext(picked), false);
}

} // namespace inn
