#include "items/windows/SortFilterWindows.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "items/lists/InventoryControllerHero.h"
#include "items/lists/ItemLists.h"
#include "items/windows/SortFilterControls.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(SortFilterWindow, UiWindow, SortController, FilterController, OnConfirmButtonClicked);
BINDABLE(UIWinPopUpEquipSortFilter, SortFilterWindow);
BINDABLE(UIWinPopUpMiscSortFilter, SortFilterWindow);
BINDABLE(UIWinPopUpHeroSortFilter, SortFilterWindow);
BINDABLE(SortAndFilterButton, Component, HeroInventory, EquipInventory, MiscInventory, MaxCount,
         OnButtonClicked);

void SortFilterWindow::OnConfirmButtonClicked() {
    if (FilterController->IsEmpty()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoFilterSelectedMsg);
        return;
    }
    Hide();
    Apply();
}

Ref<UIWinPopUpEquipSortFilter> UIWinPopUpEquipSortFilter::Create(InventoryControllerEquip& list) {
    const auto window = Push<UIWinPopUpEquipSortFilter>("UI2/Window/SortAndFilter/WinPopUpEquipSortFilter");
    window->inventoryController = list;
    window->SortController->Init(list.GetCurrentSortingType());
    window->FilterController->Init(list.CurrentFilteringTypes(), true);
    window->Show();
    return window;
}

void UIWinPopUpEquipSortFilter::Apply() {
    if (!inventoryController)
        return;
    InventoryControllerEquip& list = *inventoryController;
    list.SetCurrentSortingType(SortController->CurrentEquipSortingType);
    list.SetFilteringTypes(FilterController->CurrentEquipFilteringTypes);
    list.CreateListContents(nullptr, list.IsInventory, false, true);
}

Ref<UIWinPopUpMiscSortFilter> UIWinPopUpMiscSortFilter::Create(InventoryControllerConsumable& list) {
    const auto window = Push<UIWinPopUpMiscSortFilter>("UI2/Window/SortAndFilter/WinPopUpMiscSortFilter");
    window->inventoryController = list;
    window->SortController->Init(list.GetCurrentSortingType());
    window->FilterController->Init(list.CurrentFilteringTypes());
    window->Show();
    return window;
}

void UIWinPopUpMiscSortFilter::Apply() {
    if (!inventoryController)
        return;
    InventoryControllerConsumable& list = *inventoryController;
    list.SetCurrentSortingType(SortController->CurrentMiscSortingType);
    list.SetFilteringTypes(FilterController->CurrentMiscFilteringTypes);
    list.CreateListContents(list.IsInventory, false, true);
}

Ref<UIWinPopUpHeroSortFilter> UIWinPopUpHeroSortFilter::Create(InventoryControllerHero& list, int maxCount) {
    const auto window = Push<UIWinPopUpHeroSortFilter>("UI2/Window/SortAndFilter/WinPopUpHeroSortFilter");
    window->inventoryController = list;
    window->maxCount = maxCount;
    window->SortController->Init(list.GetCurrentSortingType());
    window->FilterController->Init(list.CurrentFilteringTypes());
    window->Show();
    return window;
}

void UIWinPopUpHeroSortFilter::Apply() {
    if (!inventoryController)
        return;
    InventoryControllerHero& list = *inventoryController;
    list.SetCurrentSortingType(SortController->CurrentHeroSortingType);
    list.ShowSortTargetPoint(list.GetParamTypeFromSortingType(SortController->CurrentHeroSortingType));
    list.SetFilteringTypes(FilterController->CurrentHeroFilteringTypes);
    list.CreateListContents(list.CheckedHeroList, list.IsInventory);
    HeroInventoryControllerCommonProcedure::UpdateSameHeroStatus(list.CheckedHeroList, list, maxCount);
}

void SortAndFilterButton::OnButtonClicked() {
    if (!HeroInventory && !EquipInventory && !MiscInventory) {
        HeroInventory = Owner().GetInParents<InventoryControllerHero>();
        EquipInventory = Owner().GetInParents<InventoryControllerEquip>();
        MiscInventory = Owner().GetInParents<InventoryControllerConsumable>();
    }
    if (HeroInventory)
        UIWinPopUpHeroSortFilter::Create(*HeroInventory, MaxCount);
    else if (EquipInventory)
        UIWinPopUpEquipSortFilter::Create(*EquipInventory);
    else if (MiscInventory)
        UIWinPopUpMiscSortFilter::Create(*MiscInventory);
}

} // namespace inn
