#include "ui/windows/ExternalInputController.h"

#include "app/GameInstance.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Touch.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/start/GameInitializer.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "world/effects/EffectProcedure.h"
#include "world/effects/UiEffectCameraManager.h"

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

static bool IsBackKeyHeard() {
    const Ref<GameInitializer> startUp = GameInitializer::Instance;
    const bool areWindowsHidden =
        !MainUiConnector::Instance->WindowStack->Owner().IsActive(); // by a cut-scene
    return (!startUp || startUp->IsInitialized) && !TutorialManager::IsPlaying() && !areWindowsHidden;
}

void ExternalInputController::OnUpdate() {
    const InputState& input = Touches().Input();
    if (input.Fingers.size() == 1 && input.Fingers[0].Phase == FingerPhase::Pressed)
        CreateTouchEffect(input.Fingers[0].Position.x, input.Fingers[0].Position.y);
    if (input.Has(Key::Back) && IsBackKeyHeard())
        OnEscapeKeyPressed();
}

void ExternalInputController::CreateTouchEffect(float x, float y) {
    if (UiEffectCameraManager::Instance)
        EffectProcedure::CreateTouchEffect(GetUiPosOfInputPos(x, y));
}

Vec3 ExternalInputController::GetUiPosOfInputPos(float x, float y) {
    const Vec3 place = MainUiConnector::Instance->UiRoot->FromScreen({x, y});
    return {place.x, place.y, 0};
}

void ExternalInputController::OnEscapeKeyPressed() {
    UiWindowStack& stack = *MainUiConnector::Instance->WindowStack;
    if (window.IsLost() || (window && window->Owner().IsMarkedForDestruction()))
        ResetEscapeKeyEvent();
    else if (window && window == stack.Peek()) {
        const auto answer = action; // it closes its window, which forgets it
        answer();
    } else
        GameInstance::OnEscapeKeyPressed();
}

} // namespace inn
