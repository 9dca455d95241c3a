#include "items/panels/EquipmentItemSaleController.h"

#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "items/ItemRequests.h"
#include "items/lists/ItemLists.h"
#include "items/windows/GradePicker.h"
#include "items/windows/ItemDetailWindows.h"
#include "items/windows/SaleWindows.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

EquipmentItemSaleController::EquipmentItemSaleController(InventoryControllerEquip& equipListController,
                                                         GradePicker& gradePicker)
    : equipListController(equipListController), gradePicker(gradePicker) {
    equipListController.Clicked += Bind(this, &EquipmentItemSaleController::OnIconClicked);
}

void EquipmentItemSaleController::Begin() {
    InventoryControllerEquip& list = *equipListController;
    IsRunning = true;
    filteringList = list.CurrentFilteringTypes();
    list.SetFilteringTypes({});
    filterToken = list.Filter += &Filter;

    list.Clear();
    list.SetAutoStatusLabel();
    list.SetAutoBlindIcon();
    list.CreateListContents(nullptr, true, false, true);
    list.ListContents->SetMargin(ListMargin);
    for (const ItemContext& context : list.IconDataList)
        if (context->TargetData->OwnerHeroInstanceId != 0)
            context->IsButtonColorActive = false;

    gradePicker->Reset(Bind(this, &EquipmentItemSaleController::PickByGrade));
    StatusChanged();
}

void EquipmentItemSaleController::Clear() {
    InventoryControllerEquip& list = *equipListController;
    if (std::exchange(IsRunning, false)) {
        list.Filter.Remove(filterToken);
        list.SetFilteringTypes(filteringList);
    }
    DropPicks();
    StatusChanged();
    list.Clear();
    list.CreateListContents(nullptr, true, false, true);
}

// --- Picking

void EquipmentItemSaleController::OnIconClicked(const ItemContext& iconContext, bool isLongPress) {
    if (!IsRunning || !iconContext)
        return;
    const ItemPtr& item = iconContext->TargetData;
    if (item->OwnerHeroInstanceId != 0 || item->IsLocked)
        return;
    if (isLongPress) {
        UiWinPopUpEquipDetail::Create(item)->OnLockStateChanged += Bind(this, [this](const ItemPtr& changed) {
            equipListController->RefreshLockState(changed);
            DropLockedPicks();
        });
    } else if (!item->IsModifying()) {
        SetCount(iconContext, iconContext->IsSellTarget() ? 0 : 1);
        StatusChanged();
    }
}

void EquipmentItemSaleController::PickByGrade() {
    if (!IsRunning)
        return;
    for (const ItemContext& context : equipListController->IconDataList) {
        const ItemInstance& item = *context->TargetData;
        SetCount(context, gradePicker->Matches(item) && IsSpare(item) ? 1 : 0);
    }
    StatusChanged();
}

// An item's details, which open from the list and from the confirmation, can lock one that is picked.
void EquipmentItemSaleController::DropLockedPicks() {
    for (const ItemContext& context : std::vector(selectedIconList))
        if (!IsSpare(*context->TargetData))
            SetCount(context, 0);
    StatusChanged();
}

// --- Selling

ItemList EquipmentItemSaleController::PickedItems() const {
    ItemList items;
    for (const ItemContext& context : selectedIconList)
        items.push_back(context->TargetData);
    return items;
}

void EquipmentItemSaleController::CheckItemsAndSaleItem(Action successCallback) {
    DropLockedPicks();
    UiWinPopUpItemSale::CreateForEquip(PickedItems(), Bind(this, [=, this] { SaleItem(successCallback); }));
}

void EquipmentItemSaleController::SaleItem(Action successCallback) {
    DropLockedPicks();
    if (selectedIconList.empty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_Shop_SelectItemText);
    else
        SellEquipment(PickedItems(), {.Done = Finish(std::move(successCallback))});
}

} // namespace inn
