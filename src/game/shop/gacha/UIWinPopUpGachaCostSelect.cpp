/*
 * Offers two specs of a draw, one for gems and one for gold, and gives the chosen one to the
 * handler of the button pressed. A click on a row goes through Choose, which moves the selection
 * mark; OK and Cancel both go through Tell. Create selects the gems before it shows the window, so
 * there is a choice from the start.
 */
#include "shop/gacha/UIWinPopUpGachaCostSelect.h"

#include "data/shop/CashShopSpecs.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "items/payment/UISelectBoxListItem.h"

namespace inn {

BINDABLE(UIWinPopUpGachaCostSelect, UiDialog, UseGemItem, UseGoldItem, OnClicked_UseGem, OnClicked_UseGold,
         OnClicked_OK, OnClicked_Cancel);

Ref<UIWinPopUpGachaCostSelect> UIWinPopUpGachaCostSelect::Create(const CashShopSpec& gemSpec,
                                                                 const CashShopSpec& goldSpec,
                                                                 CallbackDelegate okHandler,
                                                                 CallbackDelegate cancelHandler) {
    const auto window = Push<UIWinPopUpGachaCostSelect>("UI2/Window/CashShop/WinPopUpGachaCostSelect");
    // Only the addresses are kept, so both specs must outlive the window.
    window->gemSpec = &gemSpec;
    window->goldSpec = &goldSpec;
    window->OkHandler = std::move(okHandler);
    window->CancelHandler = std::move(cancelHandler);
    window->MessageLabel->Text = gemSpec.ProductType == CashShopProductType::HeroGacha
                                     ? ConstString.UI_Cashshop_CostSelectHeroMsg
                                     : ConstString.UI_Cashshop_CostSelectEquipMsg;
    window->UseGemItem->Init(CostType::Gem, gemSpec.Price);
    window->UseGoldItem->Init(CostType::Gold, goldSpec.Price);
    // Needs gemSpec and both rows in place. Without this call chosen would still be null when Tell
    // dereferences it.
    window->OnClicked_UseGem();
    window->Show();
    return window;
}

void UIWinPopUpGachaCostSelect::Choose(const CashShopSpec* spec, UISelectBoxListItem& row,
                                       UISelectBoxListItem& otherRow) {
    chosen = spec;
    row.SetSelectedIcon();
    otherRow.ResetSelectedIcon();
}

// The closure has its own copies of the handler and the chosen pointer, so it reads nothing from
// the window when it runs. An empty handler is skipped, yet the dialog is still answered.
void UIWinPopUpGachaCostSelect::Tell(const CallbackDelegate& handler) {
    Answer([handler, spec = chosen] {
        if (handler)
            handler(*spec);
    });
}

} // namespace inn
