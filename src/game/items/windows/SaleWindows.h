// The last question before items leave the inventory: it shows them, with what they bring. The action follows
// a yes. Where there are no items, a notice says so and nothing opens.
#pragma once

#include "items/ItemRequests.h"
#include "ui/dialogs/UiDialog.h"

namespace inn {

class InventoryControllerConsumable;
class InventoryControllerEquip;

class ItemConfirmation : public UiDialog {
public:
    Ref<Label> SellPriceLabel;
    Ref<inn::InventoryControllerEquip> InventoryControllerEquip;
    Ref<inn::InventoryControllerConsumable> InventoryControllerConsumable;

    void OnConfirmButtonClicked() { Answer(confirmAction); }
    void OnCancelButtonClicked() { Answer({}); }

protected:
    template <class T> static Ref<T> Open(std::string_view templatePath, const ItemList& items,
                                          std::int64_t amount, CallbackDelegate action);

private:
    CallbackDelegate confirmAction;
};

class UiWinPopUpItemSale : public ItemConfirmation {
public:
    static Ref<UiWinPopUpItemSale> CreateForEquip(const ItemList& saleItems, CallbackDelegate action);
    static Ref<UiWinPopUpItemSale> CreateForMisc(const ItemCounts& saleItems, CallbackDelegate action);

private:
    static Ref<UiWinPopUpItemSale> Create(const ItemList& items, CallbackDelegate action);
};

class UiWinPopUpGemstoneTransform : public ItemConfirmation {
public:
    static Ref<UiWinPopUpGemstoneTransform> Create(const ItemCounts& saleItems, int totalCount,
                                                   CallbackDelegate action);
};

} // namespace inn
