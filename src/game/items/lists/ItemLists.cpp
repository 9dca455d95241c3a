#include "items/lists/ItemLists.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Button.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "items/icons/ItemIconControls.h"
#include "items/sorting/SortingTypeExtentions.h"
#include "ui/controls/ClickOnDragViewHandler.h"
#include "ui/icons/StandardIconHandler.h"

#include <unordered_set>

namespace inn {

BINDABLE(InventoryControllerEquip, Component, ListContents, InvenSize, InvenSizeMax, EmptyLabel,
         OnClickedExtendInventorySize);
BINDABLE(InventoryControllerConsumable, Component, ListContents, InvenSize, InvenSizeMax, EmptyLabel,
         OnClickedExtendInventorySize);

static void AddWornEquipment(ItemList& items) {
    std::unordered_set<ItemPtr> listed(items.begin(), items.end());
    for (const auto& hero : Player().HeroManager->AllHiredHeroes)
        for (const ItemPtr& worn : hero->Equipments)
            if (worn && listed.insert(worn).second)
                items.push_back(worn);
}

// --- Equipment

void InventoryControllerEquip::CreateListContents(ItemContext clickedItem, bool isInventory, bool isAscending,
                                                  bool resetScroll) {
    lastBuild = {clickedItem, isInventory, isAscending};
    IsInventory = isInventory;
    const int capacity = Player().AccountData.EquipItemInventorySize;
    ItemList items = Player().InventoryData->EquipItemList;
    SetInvenSizeText(capacity, static_cast<int>(items.size()));
    AddWornEquipment(items);
    ApplyFilters(items);
    SortEquipList(items, GetCurrentSortingType(), isAscending);
    ShowSortTargetPoint(GetParamTypeFromSortingType(GetCurrentSortingType()));
    ShowEntries(items, capacity, resetScroll);

    CheckedItemList.clear();
    if (!clickedItem)
        return;
    CheckedItemList.push_back(clickedItem->TargetData);
    if (const ItemContext chosen = FindContext(clickedItem->TargetData))
        chosen->SetChosen(true);
}

void InventoryControllerEquip::CreateListContentsForSale(ItemList saleItems, bool isInventory,
                                                         bool isAscending, bool resetScroll) {
    IsInventory = isInventory;
    lastBuild.IsAscending = isAscending;
    const int capacity = Player().AccountData.EquipItemInventorySize;
    SetInvenSizeText(capacity, static_cast<int>(saleItems.size()));
    SortEquipList(saleItems, GetCurrentSortingType(), isAscending);
    CheckedItemList.clear();
    ShowEntries(saleItems, capacity, resetScroll);
}

void InventoryControllerEquip::Refresh() {
    CreateListContents(lastBuild.ClickedItem, lastBuild.IsInventory, lastBuild.IsAscending, false);
}

void InventoryControllerEquip::Clear() {
    InventoryController::Clear();
    CheckedItemList.clear();
    autoStatusLabel = true;
    autoBlindIconByActionTypeStatus = false;
}

EquipSortingType InventoryControllerEquip::GetCurrentSortingType() {
    return Player().InventoryData->EquipSorting;
}

void InventoryControllerEquip::SetCurrentSortingType(EquipSortingType type) {
    Player().InventoryData->EquipSorting = type;
}

ParamType InventoryControllerEquip::GetParamTypeFromSortingType(EquipSortingType sortingType) {
    return SortingTypeExtentions::ShownStatOf(sortingType);
}

void InventoryControllerEquip::ShowSortTargetPoint(ParamType paramType) {
    sortType = paramType;
    if (const auto key = SortingTypeExtentions::EquipKeyShowing(paramType); key != EquipSortingType::Invalid)
        SetCurrentSortingType(key);
}

void InventoryControllerEquip::ShowSuperiorMarkCompareToTargetItem(ItemPtr item) {
    comparisonTargetItem = std::move(item);
    showSuperiorMark = true;
}

void InventoryControllerEquip::SetUpIcon(Icon& icon) {
    EquipmentStandardIconControl& control = *icon.IconHandler->EquipmentIconControl;
    if (autoStatusLabel)
        control.SetUpdatingStateLabelForEquipment();
    if (autoBlindIconByActionTypeStatus)
        control.SetUpdatingBlindByEquipmentState();
    if (showSuperiorMark)
        control.SuperiorMark->EnableSuperiorMark(comparisonTargetItem);
    control.SetSortType(sortType);
}

// --- Stacks

void InventoryControllerConsumable::CreateListContents(bool isInventory, bool isAscending, bool resetScroll) {
    CreateListContents(Player().InventoryData->MiscItemList, isInventory, isAscending, resetScroll);
}

void InventoryControllerConsumable::CreateListContents(ItemList miscItemList, bool isInventory,
                                                       bool isAscending, bool resetScroll) {
    IsInventory = isInventory;
    const int count = static_cast<int>(miscItemList.size());
    const int capacity = isInventory ? Player().AccountData.MiscItemInventorySize : count;
    SetInvenSizeText(capacity, count);
    ApplyFilters(miscItemList);
    SortMiscList(miscItemList, GetCurrentSortingType(), isAscending);
    ShowEntries(miscItemList, capacity, resetScroll);
}

MiscSortingType InventoryControllerConsumable::GetCurrentSortingType() {
    return Player().InventoryData->MiscSorting;
}

void InventoryControllerConsumable::SetCurrentSortingType(MiscSortingType type) {
    Player().InventoryData->MiscSorting = type;
}

static void RepeatTapWhileHeld(StandardIconHandler& icon) {
    icon.Owner().Get<ClickOnDragViewHandler>()->SetEnabled(false);
    Button& button = icon.Owner().Add<Button>();
    button.Clicked += Bind(&icon, &StandardIconHandler::OnClicked);
    button.Repeated += Bind(&icon, &StandardIconHandler::OnClicked);
}

void InventoryControllerConsumable::SetUpIcon(Icon& icon) {
    if (repeatsWhileHeld)
        RepeatTapWhileHeld(*icon.IconHandler);
    icon.DecreaseSellCountClicked += Bind(this, [this](Icon& tapped, bool isLongPress) {
        if (const ItemContext context = tapped.CurrentIconContext)
            DecreaseSellCountClicked(context, isLongPress);
    });
}

} // namespace inn
