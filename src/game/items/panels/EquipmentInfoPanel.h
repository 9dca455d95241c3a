// The piece that was tapped in the list of equipment, UI2/Item/EquipmentInfoPanel: it is locked and sold
// here, or taken to the blacksmith.
#pragma once

#include "engine/ui/Sprite.h"
#include "items/panels/ItemInfoPanel.h"
#include "wire/types/Items.h"

namespace inn {

class InventoryControllerEquip;
class UiEquipSalePriceHelper;
class UiEquipableClassHelper;
class UiWinPopUpEquipDetailItemInfo;

class EquipmentInfoPanel : public ItemInfoPanel {
public:
    Ref<UiWinPopUpEquipDetailItemInfo> ItemInfo;
    Ref<UiEquipableClassHelper> EquipableClassHelper;
    Ref<UiEquipSalePriceHelper> EquipSalePriceHelper;
    Ref<Object> ReinforceButton, ReclassifyButton, SaleButton;
    Ref<Sprite> LockButtonSprite;
    OptionalRef<InventoryControllerEquip> EquipListController; // the window's to set

    std::int64_t SelectedItemInstanceID() const; // 0 for none
    ItemCategory SelectedItemCategory() const;   // Invalid for none

    void OnLockButtonClicked();
    void OnReinforceButtonClicked();
    void OnReclassifyButtonClicked();
    void OnSaleButtonClicked() { CheckItemsGradeFirstAndSaleItem({}); }
    void CheckItemsGradeFirstAndSaleItem(Action successCallback);

private:
    void Fill(const ItemPtr& item) override;
    ItemContext FindContext(const ItemPtr& item) const override;
    AdvenceListContent& HostList() const override;
    void ShowLockOf(const ItemPtr& item);
    void OnBackFromBlacksmith();
    void SaleItem(Action successCallback);
};

} // namespace inn
