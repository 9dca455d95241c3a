/*
 * Shows an amount of goods with icon and count. The overloads for a CostType look up the
 * currency's icon and name and build on the one that takes an icon name. The handler runs from
 * OnClosingEvent, not from the button.
 */
#include "ui/dialogs/WinAmountOfGoodsGained.h"

#include "app/account/Currencies.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

namespace inn {

BINDABLE(WinAmountOfGoodsGained, UiDialog, CountLabel, NameLabel, GoodsIcon, OnClicked_OK);

Ref<WinAmountOfGoodsGained> WinAmountOfGoodsGained::Create(std::string_view message,
                                                           std::string_view iconName, int count,
                                                           CallbackDelegate okHandler) {
    const auto window = Push<WinAmountOfGoodsGained>("UI2/Window/PopUp/WinAmountOfGoodsGained");
    window->MessageLabel->Text = message;
    window->GoodsIcon->Name = iconName;
    // Groups the thousands: 12345 is shown as 12,345.
    window->CountLabel->Text = Format("{0:#,##0}", count);
    window->okHandler = std::move(okHandler);
    window->Show();
    return window;
}

Ref<WinAmountOfGoodsGained> WinAmountOfGoodsGained::Create(std::string_view message, CostType type, int count,
                                                           CallbackDelegate okHandler) {
    const Currency& currency = CurrencyOf(type);
    const auto window = Create(message, currency.Icon, count, std::move(okHandler));
    // Name points to a member of ConstString and may be null; the label then keeps the template's
    // text.
    if (currency.Name)
        window->NameLabel->Text = ConstString.*currency.Name;
    return window;
}

Ref<WinAmountOfGoodsGained> WinAmountOfGoodsGained::Create(CostType type, int count) {
    return Create(ConstString.UI_SellItem_Result, type, count);
}

// OnClicked_OK passes an empty handler to Answer, so okHandler is called from here and not a
// second time by the button.
void WinAmountOfGoodsGained::OnClosingEvent() {
    if (okHandler)
        okHandler();
}

} // namespace inn
