// A question that is answered with yes or no. The back key means no where somebody wants to hear it, and
// otherwise closes the question without an answer.
#pragma once

#include "ui/dialogs/UiDialog.h"

namespace inn {

class UiWinSimpleConfirm : public UiDialog {
public:
    static Ref<UiWinSimpleConfirm> CreateB1(std::string_view message, CallbackDelegate okHandler = {},
                                            CallbackDelegate cancelHandler = {});
    static constexpr auto CreateLogoutPopup = &CreateB1;
    // Offers the way to the shop.
    static Ref<UiWinSimpleConfirm> CreateNotEnoughGemPopUp();
    static void ShowBuyGemPage();

    void SetMessageColor(Colour color) { MessageLabel->Tint = color; }

    Ref<Label> ConfirmButtonLabel;
    Ref<Label> CancelButtonLabel;
    CallbackDelegate OkHandler;
    CallbackDelegate CancelHandler;

    void OnClicked_OK() { Answer(OkHandler); }
    void OnClicked_Cancel() { Answer(CancelHandler); }
};

} // namespace inn
