// Selling many pieces of equipment at once. They are picked by tapping, or by grade and quality in a picker,
// UI2/Item/SaleGradePicker; what is worn, locked or with the blacksmith can't be.
#pragma once

#include "engine/records/List.h"
#include "items/panels/ItemSaleController.h"
#include "items/sorting/FilteringTypeExtentions.h"

#include <set>

namespace inn {

class InventoryControllerEquip;
class WinFilterController;
class WinFilterItem;

class EquipmentItemSaleController : public ItemSaleController {
public:
    EquipmentItemSaleController(InventoryControllerEquip& equipListController,
                                WinFilterController& filterController);

    void Begin() override;
    void Clear() override;
    void CheckItemsAndSaleItem(Action successCallback) override;
    void SaleItem(Action successCallback);

    void OnIconClicked(const ItemContext& iconContext, bool isLongPress);
    // The first grade brings all qualities with it, the last takes them away.
    void OnEquipFilteringChanged(WinFilterItem& entry, EquipFilteringType type, bool isChecked);

private:
    void SetAllQualities(bool isPicked);
    void PickByGrade();
    void DropLockedPicks();
    ItemList PickedItems() const;

    Ref<InventoryControllerEquip> equipListController;
    Ref<WinFilterController> filterController;
    List<EquipFilteringType> filteringList; // the list's own, put aside meanwhile
    std::set<Rarity> gradeFilter;
    std::set<ItemInnerGrade> innerGradeFilter;
};

} // namespace inn
