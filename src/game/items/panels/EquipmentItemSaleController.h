// Selling many pieces of equipment at once. They are picked by tapping, or by grade and quality in a picker,
// UI2/Item/GradePicker; what is worn, locked or with the blacksmith can't be.
#pragma once

#include "engine/records/List.h"
#include "items/panels/ItemSaleController.h"
#include "items/sorting/FilteringTypeExtentions.h"

namespace inn {

class GradePicker;
class InventoryControllerEquip;

class EquipmentItemSaleController : public ItemSaleController {
public:
    EquipmentItemSaleController(InventoryControllerEquip& equipListController, GradePicker& gradePicker);

    void Begin() override;
    void Clear() override;
    void CheckItemsAndSaleItem(Action successCallback) override;
    void SaleItem(Action successCallback);

    void OnIconClicked(const ItemContext& iconContext, bool isLongPress);

private:
    void PickByGrade();
    void DropLockedPicks();
    ItemList PickedItems() const;

    Ref<InventoryControllerEquip> equipListController;
    Ref<GradePicker> gradePicker;
    List<EquipFilteringType> filteringList; // the list's own, put aside meanwhile
};

} // namespace inn
