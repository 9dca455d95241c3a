/*
 * Builds a confirmation with two texts, one about the grade and one that asks the question. Create
 * stores both handlers before it shows the window, and the buttons reach them through Answer.
 */
#include "ui/dialogs/WinHighGradeIncludedNotification.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(WinHighGradeIncludedNotification, UiDialog, GradeIncludedMessageLabel, OnClicked_OK,
         OnClicked_Cancel);

Ref<WinHighGradeIncludedNotification>
WinHighGradeIncludedNotification::Create(std::string_view notiMessage, std::string_view confirmMessage,
                                         CallbackDelegate okHandler, CallbackDelegate cancelHandler) {
    const auto window = Push<WinHighGradeIncludedNotification>(
        "UI2/Window/PopUp/WinHighGradeIncludedNotification/WinHighGradeIncludedNotification");
    // Both labels are set directly, not through Say, so colour codes in these texts are not
    // reconfigured.
    window->GradeIncludedMessageLabel->Text = notiMessage;
    window->MessageLabel->Text = confirmMessage;
    window->OkHandler = std::move(okHandler);
    window->CancelHandler = std::move(cancelHandler);
    window->Show();
    return window;
}

} // namespace inn
