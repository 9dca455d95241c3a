/*
 * Builds a yes-or-no question and, from it, the offer to buy gems. CreateB1 sets the message and
 * handlers before it shows the window; both buttons then go through Answer, which closes the
 * question before it calls a handler.
 */
#include "ui/dialogs/UiWinSimpleConfirm.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "shop/cashshop/windows/ShopWindows.h"

namespace inn {

BINDABLE(UiWinSimpleConfirm, UiDialog, ConfirmButtonLabel, CancelButtonLabel, OnClicked_OK, OnClicked_Cancel);

Ref<UiWinSimpleConfirm> UiWinSimpleConfirm::CreateB1(std::string_view message, CallbackDelegate okHandler,
                                                     CallbackDelegate cancelHandler) {
    const auto window = Push<UiWinSimpleConfirm>("UI2/Window/PopUp/WinSimpleConfirm");
    window->Say(message);
    window->OkHandler = std::move(okHandler);
    window->CancelHandler = std::move(cancelHandler);
    // Bound only if there is a cancel handler; the key then takes the same way as the cancel
    // button.
    if (window->CancelHandler)
        window->AnswerBackKey([&window = *window] { window.OnClicked_Cancel(); });
    window->Show();
    return window;
}

Ref<UiWinSimpleConfirm> UiWinSimpleConfirm::CreateNotEnoughGemPopUp() {
    // No cancel handler is given, so a no merely closes the question.
    return CreateB1(ConstString.UI_NotEnoughGemSoThenWouldYouWantToBuyGemMsg, &ShowBuyGemPage);
}

void UiWinSimpleConfirm::ShowBuyGemPage() { UiWinCashShop::Create(ShopPageType::GemChargeShop); }

} // namespace inn
