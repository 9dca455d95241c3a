#include "ui/dialogs/UiWinSimpleNotification.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiWinSimpleNotification, UiDialog, ButtonLabel, OnClicked_OK);

Ref<UiWinSimpleNotification> UiWinSimpleNotification::CreateA1(std::string_view title,
                                                               std::string_view message,
                                                               std::string_view buttonLabel,
                                                               CallbackDelegate handler, bool hideBack) {
    const auto window = Push<UiWinSimpleNotification>("UI2/Window/PopUp/WinSimpleNotification", hideBack);
    window->Say(Or(title, ConstString.UI_PopUp_NotificationTitle), message);
    window->ButtonLabel->Text = Or(buttonLabel, ConstString.Confirm);
    window->OkHandler = std::move(handler);
    window->AnswerBackKey([&window = *window] { window.OnClicked_OK(); });
    window->Show();
    return window;
}

} // namespace inn
