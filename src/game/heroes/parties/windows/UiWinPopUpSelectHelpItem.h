// Lets the player pick one of the potions of a kind. It changes no inventory: the caller uses the potion.
#pragma once

#include "items/lists/ItemLists.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class StandardIconDefaultHolder;

class UiWinPopUpSelectHelpItem : public UiWindow {
public:
    // With null where nothing is chosen. Cancelling calls nobody.
    using Callback = std::function<void(const ItemGenBaseSpec* chosen)>;
    // The first stack of the item's kind, if one is given, is chosen already.
    static Ref<UiWinPopUpSelectHelpItem> Create(Callback onSelected, ItemSubCategory subCategory,
                                                const ItemPtr& item = nullptr);

    Ref<Object> EmptyGroup, DescGroup; // one of the two is shown
    Ref<StandardIconDefaultHolder> PotionIcon;
    Ref<Label> PotionName, PotionDesc;
    Ref<Sprite> ConfirmButton;
    Ref<InventoryControllerConsumable> ConsumableController;

    void OnConfirmButtonClicked();

private:
    void Init(ItemSubCategory subCategory, const ItemPtr& item);
    void OnIconClicked(const ItemContext& entry, bool isLongPress);
    void Choose(ItemContext entry); // null for none
    void Describe(const ItemPtr& item);

    Callback onSelectedCallback;
    ItemContext selectedItemCtx;
};

} // namespace inn
