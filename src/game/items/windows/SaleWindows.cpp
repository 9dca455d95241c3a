#include "items/windows/SaleWindows.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/lists/ItemLists.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(ItemConfirmation, UiDialog, SellPriceLabel, InventoryControllerEquip, InventoryControllerConsumable,
         OnConfirmButtonClicked, OnCancelButtonClicked);
BINDABLE(UiWinPopUpItemSale, ItemConfirmation);
BINDABLE(UiWinPopUpGemstoneTransform, ItemConfirmation);

static std::int64_t PriceOf(const ItemList& items) {
    std::int64_t price = 0;
    for (const ItemPtr& item : items)
        price += std::int64_t{item->SellPrice()} * item->StackCount();
    return price;
}

// One for each kind, however high.
static ItemList StacksOf(const ItemCounts& counts) {
    ItemList stacks;
    for (const auto& [index, count] : counts)
        if (const ItemPtr stack = Specs().ItemGenSpec->GenerateItemFromIndex(index))
            stacks.emplace_back(stack)->SetStackCountBeyondMaxStack(count);
    return stacks;
}

template <class T> Ref<T> ItemConfirmation::Open(std::string_view templatePath, const ItemList& items,
                                                 std::int64_t amount, CallbackDelegate action) {
    if (items.empty()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoItemToSale);
        return {};
    }
    const auto window = Push<T>(templatePath);
    window->confirmAction = std::move(action);
    window->SellPriceLabel->Text = Format("{0:n0}", amount);

    const bool isEquipment = ItemGenSpecManager::IsEquipment(items.front()->BaseSpec());
    window->InventoryControllerEquip->Owner().SetActive(isEquipment);
    window->InventoryControllerConsumable->Owner().SetActive(!isEquipment);
    if (isEquipment)
        window->InventoryControllerEquip->CreateListContentsForSale(items, false, false, true);
    else
        window->InventoryControllerConsumable->CreateListContents(items, false, false, true);
    window->Show();
    return window;
}

Ref<UiWinPopUpItemSale> UiWinPopUpItemSale::CreateForEquip(const ItemList& saleItems,
                                                           CallbackDelegate action) {
    return Create(saleItems, std::move(action));
}

Ref<UiWinPopUpItemSale> UiWinPopUpItemSale::CreateForMisc(const ItemCounts& saleItems,
                                                          CallbackDelegate action) {
    return Create(StacksOf(saleItems), std::move(action));
}

Ref<UiWinPopUpItemSale> UiWinPopUpItemSale::Create(const ItemList& items, CallbackDelegate action) {
    return Open<UiWinPopUpItemSale>("UI2/Window/HeroManagement/WinPopUpItemSale", items, PriceOf(items),
                                    std::move(action));
}

Ref<UiWinPopUpGemstoneTransform>
UiWinPopUpGemstoneTransform::Create(const ItemCounts& saleItems, int totalCount, CallbackDelegate action) {
    const ItemList items = StacksOf(saleItems);
    const auto window = Open<UiWinPopUpGemstoneTransform>(
        "UI2/Window/HeroManagement/WinPopUpGemstoneTransform", items, totalCount, std::move(action));
    if (window)
        window->MessageLabel->Text = Format(ConstString.UI_GemstoneTransformWarning, PriceOf(items));
    return window;
}

} // namespace inn
