#include "ui/windows/ExternalInputController.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Touch.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(ExternalInputController, Component);

void ExternalInputController::SetEscapeKeyEvent(UiWindow& window, std::function<void()> action) {
    this->window = window;
    this->action = std::move(action);
}

void ExternalInputController::ResetEscapeKeyEvent() {
    window = nullptr;
    action = nullptr;
}

void ExternalInputController::ForgetEscapeKeyEvent(UiWindow& window) {
    if (this->window == &window)
        ResetEscapeKeyEvent();
}

void ExternalInputController::OnUpdate() {
    if (Touches().Input().Has(Key::Back))
        OnEscapeKeyPressed();
}

static void CloseTopOrAskToLeave(UiWindowStack& stack) {
    if (stack.IsLoadingIndicatorShown())
        return;
    const Ref<UiWindow> top = stack.Peek();
    if (!top)
        UiWinSimpleConfirm::CreateB1(ConstString.UI_ApplicationExitMsg, [] { Engine::Current().Quit(); });
    else if (top->ClosesByBackKey())
        stack.CloseTopWindow();
}

void ExternalInputController::OnEscapeKeyPressed() {
    UiWindowStack& stack = *MainUiConnector::Instance->WindowStack;
    if (window.IsLost() || (window && window->Owner().IsMarkedForDestruction()))
        ResetEscapeKeyEvent();
    else if (window && window == stack.Peek()) {
        const auto answer = action; // it closes its window, which forgets it
        answer();
    } else
        CloseTopOrAskToLeave(stack);
}

} // namespace inn
