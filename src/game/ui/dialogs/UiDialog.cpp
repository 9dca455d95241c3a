/*
 * Fills in a dialog's texts and passes on its answer. Subclasses route their buttons, and the back
 * key if they bind it, through Answer.
 */
#include "ui/dialogs/UiDialog.h"

#include "engine/core/Bindable.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/windows/ExternalInputController.h"

namespace inn {

BINDABLE(UiDialog, UiWindow, TitleLabel, MessageLabel);

void UiDialog::Say(std::string_view message) {
    MessageLabel->Text = message;
    BBCodeProcedure::ReconfigureBBCodeWithinColor(*MessageLabel);
}

void UiDialog::Say(std::string_view title, std::string_view message) {
    TitleLabel->Text = title;
    Say(message);
}

void UiDialog::Answer(const CallbackDelegate& handler) {
    // A second tap finds the dialog in another state and is dropped, so no handler runs twice.
    const bool isAsking = CurrentState() == WindowState::Opening || CurrentState() == WindowState::Open;
    if (!isAsking || Owner().IsMarkedForDestruction())
        return;
    Leave();
    // An empty handler is allowed: the dialog then just closes.
    if (handler)
        handler();
}

void UiDialog::AnswerBackKey(std::function<void()> answer) {
    ExternalInputController::Instance->SetEscapeKeyEvent(*this, std::move(answer));
}

} // namespace inn
