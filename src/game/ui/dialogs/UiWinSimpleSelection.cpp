/*
 * Builds a dialog with two named choices and a way out. Each of the three handlers is stored on
 * the window and reached through Answer, so one choice closes the dialog and rules out the others.
 */
#include "ui/dialogs/UiWinSimpleSelection.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiWinSimpleSelection, UiDialog, LeftText, RightText, OnClicked_Left, OnClicked_Right,
         OnClicked_Cancle);

Ref<UiWinSimpleSelection>
UiWinSimpleSelection::CreateB2(std::string_view title, std::string_view message, std::string_view leftText,
                               CallbackDelegate leftHandler, std::string_view rightText,
                               CallbackDelegate rightHandler, CallbackDelegate cancleHandler) {
    const auto window = Push<UiWinSimpleSelection>("UI2/Window/WinSimpleSelection");
    window->Say(Or(title, ConstString.Confirm), message);
    // Only the title has a usual word to fall back on; an empty text here leaves its button blank.
    window->LeftText->Text = leftText;
    window->RightText->Text = rightText;
    window->LeftHandler = std::move(leftHandler);
    window->RightHandler = std::move(rightHandler);
    window->CancleHandler = std::move(cancleHandler);
    window->Show();
    return window;
}

} // namespace inn
