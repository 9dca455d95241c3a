// The stack that was tapped in the list of other items, UI2/Item/MiscInfoPanel: it is used and sold here,
// or taken to the blacksmith.
#pragma once

#include "engine/ui/Label.h"
#include "items/panels/ItemInfoPanel.h"

namespace inn {

class InventoryControllerConsumable;
class StandardIconDefaultHolder;
class UiEquipSalePriceHelper;

class MiscInfoPanel : public ItemInfoPanel {
public:
    Ref<StandardIconDefaultHolder> IconHolder;
    Ref<Label> ItemNameLabel, ItemUseLabel;
    Ref<UiEquipSalePriceHelper> EquipSalePriceHelper;
    Ref<Object> UseButton, UseAllButton, ItemCraftButton, SaleButton;
    OptionalRef<InventoryControllerConsumable> MiscListController; // the window's to set

    void SelectItemIconOfItemData(int baseIndex); // the first stack of that kind

    void HandleUseButtonClicked(bool useAll);
    void OnCraftButtonClicked();
    void OnCrafted(); // the blacksmith may have used up what is selected
    void OnSaleButtonClicked() { CheckItemsAndSaleItem({}); }
    void CheckItemsAndSaleItem(Action successCallback);
    void SaleItem(Action successCallback);

private:
    void Fill(const ItemPtr& item) override;
    ItemContext FindContext(const ItemPtr& item) const override;
    AdvenceListContent& HostList() const override;
    void ShowWhatIsLeftOf(const ItemPtr& stack);
    void ClearAndRebuild();
};

} // namespace inn
