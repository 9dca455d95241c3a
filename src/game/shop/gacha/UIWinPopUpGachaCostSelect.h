// Asks whether a draw is paid in gems or in gold. Either answer is told the product that was chosen last.
#pragma once

#include "ui/dialogs/UiDialog.h"

namespace inn {

class UISelectBoxListItem;
struct CashShopSpec;

class UIWinPopUpGachaCostSelect : public UiDialog {
public:
    using CallbackDelegate = std::function<void(const CashShopSpec&)>;
    static Ref<UIWinPopUpGachaCostSelect> Create(const CashShopSpec& gemSpec, const CashShopSpec& goldSpec,
                                                 CallbackDelegate okHandler, CallbackDelegate cancelHandler);

    Ref<UISelectBoxListItem> UseGemItem, UseGoldItem;

    void OnClicked_UseGem() { Choose(gemSpec, *UseGemItem, *UseGoldItem); }
    void OnClicked_UseGold() { Choose(goldSpec, *UseGoldItem, *UseGemItem); }
    void OnClicked_OK() { Tell(OkHandler); }
    void OnClicked_Cancel() { Tell(CancelHandler); }

private:
    void Choose(const CashShopSpec* spec, UISelectBoxListItem& row, UISelectBoxListItem& otherRow);
    void Tell(const CallbackDelegate& handler);

    CallbackDelegate OkHandler, CancelHandler;
    const CashShopSpec *gemSpec = nullptr, *goldSpec = nullptr, *chosen = nullptr;
};

} // namespace inn
