// Selling parts of many stacks at once, or turning them into gemstones. A tap picks one more, a held finger
// goes on picking, and the icon's minus takes one back.
#pragma once

#include "engine/core/Component.h"
#include "items/ItemRequests.h"
#include "items/panels/ItemSaleController.h"

namespace inn {

class InventoryControllerConsumable;

// While it is on, taps pick and take back whole stacks: UI2/Item/SelectPackageButton.
class UiWinSelectPackageButton : public Component {
public:
    Ref<Object> CheckSprite;

    bool IsChecked() const { return CheckSprite->IsSelfActive(); }
    void SetChecked(bool isChecked) { CheckSprite->SetActive(isChecked); }
    void OnClicked() { SetChecked(!IsChecked()); }
};

class MiscItemSaleController : public ItemSaleController {
public:
    // The button may be none.
    MiscItemSaleController(InventoryControllerConsumable& miscListController,
                           Ref<UiWinSelectPackageButton> packageSelectionButton);

    void Begin() override;
    void Clear() override;
    int GetTotalSelectedCount() const;

    void CheckItemsAndSaleItem(Action successCallback) override;
    void SaleItem(Action successCallback);
    void CheckItemsAndGemstoneTransform(Action successCallback);
    void GemstoneTransform(Action successCallback); // it ends once the player has read the result

    void OnIconClicked(const ItemContext& iconContext, bool isLongPress);
    void DecreaseSellCountClicked(const ItemContext& iconContext, bool isLongPress);

    // Food, potions and evolution stones are kept until the player can get more of them. True refuses, and
    // has said why.
    static bool CheckItemsContainsCannotSell(const ItemCounts& items);
    static bool CheckItemsContainsCake(const ItemCounts& items);
    static bool CheckItemsContainsPotion(const ItemCounts& items);
    static bool CheckItemsContainsEvolutionStone(const ItemCounts& items);

private:
    void Step(const ItemContext& context, int direction);
    void RebuildList();
    ItemCounts PickedCounts() const;

    Ref<InventoryControllerConsumable> miscListController;
    Ref<UiWinSelectPackageButton> packageSelectionButton;
};

} // namespace inn
