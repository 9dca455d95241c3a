#include "ui/windows/ExternalInputController.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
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
    std::erase_if(answers, [&](const Answer& old) { return !old.Window || old.Window == &window; });
    answers.push_back({window, std::move(action)});
}

static bool IsBackKeyHeard() {
    const Ref<GameInitializer> startUp = SceneObjects().GameInitializer;
    return (!startUp || startUp->IsInitialized) && !TutorialManager::IsPlaying() &&
           MainUiConnector::Instance->WindowStack->IsInReach();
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
    const Ref<UiWindow> top = MainUiConnector::Instance->WindowStack->Peek();
    for (const auto& [window, action] : answers)
        if (top && window == top) {
            const auto answer = action; // which may set another one
            return answer();
        }
    GameInstance::OnEscapeKeyPressed();
}

} // namespace inn
