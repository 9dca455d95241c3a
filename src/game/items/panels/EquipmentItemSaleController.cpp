#include "items/panels/EquipmentItemSaleController.h"

#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "items/ItemRequests.h"
#include "items/lists/ItemLists.h"
#include "items/windows/ItemDetailWindows.h"
#include "items/windows/SaleWindows.h"
#include "items/windows/SortFilterControls.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

template <class T> static void SetMember(std::set<T>& set, T value, bool isMember) {
    if (isMember)
        set.insert(value);
    else
        set.erase(value);
}

EquipmentItemSaleController::EquipmentItemSaleController(InventoryControllerEquip& equipListController,
                                                         WinFilterController& filterController)
    : equipListController(equipListController), filterController(filterController) {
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

    filterController->Init(List<EquipFilteringType>(Empty), false);
    for (const Ref<WinFilterItem>& entry : filterController->FilterItems) {
        entry->OnEquipFilteringChanged.Clear();
        entry->OnEquipFilteringChanged += Bind(this, &EquipmentItemSaleController::OnEquipFilteringChanged);
    }
    StatusChanged();
}

void EquipmentItemSaleController::Clear() {
    InventoryControllerEquip& list = *equipListController;
    if (std::exchange(IsRunning, false)) {
        list.Filter.Remove(filterToken);
        list.SetFilteringTypes(filteringList);
    }
    DropPicks();
    gradeFilter.clear();
    innerGradeFilter.clear();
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

void EquipmentItemSaleController::OnEquipFilteringChanged(WinFilterItem& entry, EquipFilteringType type,
                                                          bool isChecked) {
    if (!IsRunning)
        return;
    const ItemInnerGrade quality = FilteringTypeExtentions::ToInnerGrade(type);
    if (type >= EquipFilteringType::Grade1 && type <= EquipFilteringType::Grade5) {
        SetMember(gradeFilter, FilteringTypeExtentions::ToRarity(type), isChecked);
        if (isChecked || gradeFilter.empty())
            SetAllQualities(isChecked);
    } else if (quality != ItemInnerGrade::Invalid) {
        if (isChecked && gradeFilter.empty())
            return entry.OnCheckButtonClicked(); // no quality without a grade
        SetMember(innerGradeFilter, quality, isChecked);
    }
    PickByGrade();
}

// By tapping their entries, which comes back to the handler above.
void EquipmentItemSaleController::SetAllQualities(bool isPicked) {
    for (const Ref<WinFilterItem>& entry : filterController->FilterItems) {
        const ItemInnerGrade quality = FilteringTypeExtentions::ToInnerGrade(entry->EquipFilteringType);
        if (quality != ItemInnerGrade::Invalid && innerGradeFilter.contains(quality) != isPicked)
            entry->OnCheckButtonClicked();
    }
}

void EquipmentItemSaleController::PickByGrade() {
    for (const ItemContext& context : equipListController->IconDataList) {
        const ItemInstance& item = *context->TargetData;
        const bool matches =
            gradeFilter.contains(item.ItemRarity()) && innerGradeFilter.contains(item.InnerGrade);
        SetCount(context, matches && IsSpare(item) ? 1 : 0);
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
