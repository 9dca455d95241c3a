// The two lists of items: UI2/Item/EquipList and UI2/Item/MiscList. All lists of one kind are sorted alike.
#pragma once

#include "items/lists/InventoryController.h"
#include "wire/types/Heroes.h"

namespace inn {

// Equipment and runes, with what the hired heroes wear.
class InventoryControllerEquip : public InventoryController<EquipListTraits> {
public:
    ItemList CheckedItemList; // the one that the last build showed as chosen

    // The item of the context, if there is one, is shown as chosen.
    void CreateListContents(ItemContext clickedItem, bool isInventory, bool isAscending, bool resetScroll);
    // These items, without any filter.
    void CreateListContentsForSale(ItemList saleItems, bool isInventory, bool isAscending, bool resetScroll);
    void Refresh(); // builds it as the last time, and leaves it where it is scrolled to
    void RefreshLockState(const ItemPtr& item) { Redraw(item); }
    void Clear() override;

    static EquipSortingType GetCurrentSortingType();
    static void SetCurrentSortingType(EquipSortingType type);
    static ParamType
    GetParamTypeFromSortingType(EquipSortingType sortingType); // Invalid where icons show none

    // --- Options, from the next build on
    void ShowSortTargetPoint(ParamType paramType); // and sorts by it
    void SetAutoStatusLabel() { autoStatusLabel = true; }
    void SetAutoBlindIcon() { autoBlindIconByActionTypeStatus = true; }
    void ShowSuperiorMarkCompareToTargetItem(ItemPtr item);

    // --- Not used by the game yet
    void ClearAutoBlindIcon() { autoBlindIconByActionTypeStatus = false; }

private:
    void SetUpIcon(Icon& icon) override;
    void ShowWholeInventory() override { CreateListContents(nullptr, true, false, true); }

    struct {
        ItemContext ClickedItem;
        bool IsInventory = false, IsAscending = false;
    } lastBuild;
    bool autoStatusLabel = false;
    bool autoBlindIconByActionTypeStatus = false;
    bool showSuperiorMark = false;
    ItemPtr comparisonTargetItem;
    ParamType sortType = ParamType::Invalid;
};

// Stacks. Their icons can show how many of each are marked for sale.
class InventoryControllerConsumable : public InventoryController<MiscListTraits> {
public:
    static constexpr std::string_view PrefabPath = "UI2/ItemListController"; // the list without its tool bar

    InventoryIconContextDelegate<ItemPtr> DecreaseSellCountClicked;

    void CreateListContents(bool isInventory, bool isAscending, bool resetScroll);
    // These items; null entries come last, as empty slots.
    void CreateListContents(ItemList miscItemList, bool isInventory, bool isAscending, bool resetScroll);
    void RefreshCountLabel(const ItemPtr& item) { Redraw(item); }
    // From the next build on, a held finger taps again and again in place of a long press.
    void SetRepeatWhileHeld(bool repeats) { repeatsWhileHeld = repeats; }

    static MiscSortingType GetCurrentSortingType();
    static void SetCurrentSortingType(MiscSortingType type);

private:
    void SetUpIcon(Icon& icon) override;
    void ShowWholeInventory() override { CreateListContents(true, false, true); }

    bool repeatsWhileHeld = false;
};

} // namespace inn
