#include "ui/dialogs/WinHighGradeIncludedNotification.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(WinHighGradeIncludedNotification, UiDialog, GradeIncludedMessageLabel, ConfirmButtonLabel,
         CancelButtonLabel, OnClicked_OK, OnClicked_Cancel);

Ref<WinHighGradeIncludedNotification>
WinHighGradeIncludedNotification::Create(std::string_view notiMessage, std::string_view confirmMessage,
                                         CallbackDelegate okHandler, CallbackDelegate cancelHandler) {
    const auto window = Push<WinHighGradeIncludedNotification>(
        "UI2/Window/PopUp/WinHighGradeIncludedNotification/WinHighGradeIncludedNotification");
    window->TitleLabel->Text = ConstString.UI_PopUp_NotificationTitle;
    window->GradeIncludedMessageLabel->Text = notiMessage;
    window->MessageLabel->Text = confirmMessage;
    window->ConfirmButtonLabel->Text = ConstString.Confirm;
    window->CancelButtonLabel->Text = ConstString.Cancel;
    window->OkHandler = std::move(okHandler);
    window->CancelHandler = std::move(cancelHandler);
    window->Show();
    return window;
}

} // namespace inn
