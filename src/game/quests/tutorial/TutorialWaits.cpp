// What a step may wait for, and how it points at what the player is to do.
#include "quests/tutorial/TutorialManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "dungeons/results/ResultWindows.h"
#include "engine/core/Time.h"
#include "engine/world/Collider.h"
#include "quests/banners/UiSysMsgLevelUp.h"
#include "quests/tutorial/guides/TutorialHeroSkillActivator.h"
#include "quests/tutorial/guides/TutorialSwipe.h"
#include "social/mail/MailBox.h"
#include "ui/windows/MainUiConnector.h"
#include "world/views/MainViewTargetGroupController.h"

#include <optional>
#include <stdexcept>

namespace inn {

namespace {

Ref<UiWindow> TopWindow() { return MainUiConnector::Instance->WindowStack->Peek(); }

Routine WaitUntilFalse(std::function<bool()> checker) {
    // The check comes before the first wait: a condition that is already false ends this without a
    // frame passing.
    while (checker())
        co_await NextFrame();
}

// The frame of the call counts.
Routine WaitUntilSeconds(float waitInS) {
    // With frames of 0.1 s and a wait of 0.25 s, elapsed goes 0.1, 0.2, 0.3 and two frames are
    // waited for. Zero or less waits for none.
    for (float elapsed = Time().Delta(); elapsed < waitInS; elapsed += Time().Delta())
        co_await NextFrame();
}

// Brings three kinds of touch area into one form, in the object's own units. An object without a
// collider gives an empty result, so that a search can go on; a collider of another kind throws.
std::optional<ColliderTransform> TouchAreaOf(Object& object) {
    if (const Ref<TouchBox> box = object.Get<TouchBox>())
        return ColliderTransform{{box->Area().Centre(), 0}, {box->Area().Size(), 0}, object};
    if (const Ref<BoxCollider> box = object.Get<BoxCollider>())
        return ColliderTransform{box->Centre, box->Size, object};
    if (const Ref<CapsuleCollider> capsule = object.Get<CapsuleCollider>()) {
        // The capsule is boxed as seen from the front: its height along its own axis, its diameter
        // across. Height 100 and Radius 20 give 100 by 40 for axis X, and 40 by 40 for axis Z.
        const auto along = [&](CapsuleAxis axis) {
            return capsule->Axis == axis ? capsule->Height : 2 * capsule->Radius;
        };
        return ColliderTransform{capsule->Centre, {along(CapsuleAxis::X), along(CapsuleAxis::Y), 0}, object};
    }
    if (object.Get<Collider>())
        throw std::invalid_argument("Not supported collider type");
    return {};
}

} // namespace

// --- Waits

void TutorialManager::CurrentSequenceActionCompleteWhenFalse(std::function<bool()> checker) {
    CompleteAfter(WaitUntilFalse(std::move(checker)));
}

void TutorialManager::CurrentSequenceActionCompleteAfterSeconds(float waitInS) {
    CompleteAfter(WaitUntilSeconds(waitInS));
}

void TutorialManager::WaitForWindowShowing(const ComponentClass& type) {
    // The condition says what still keeps the step waiting, so it ends once the top window is of
    // the type, is open and has its first panel at alpha 1. The type is captured by reference and
    // must outlive the wait.
    CurrentSequenceActionCompleteWhenFalse([&type] {
        const Ref<UiWindow> top = TopWindow();
        return !top || !top->Class().IsA(type) || top->CurrentState() != UiWindow::WindowState::Open ||
               top->PanelsInDepth.at(0)->Alpha != 1;
    });
}

void TutorialManager::WaitLeftSwipe() {
    SwipeController->ShowLeftSwipeUI();
    WaitForSwipe(DragHandler->OnLeftSwipeEventAction, true);
}

void TutorialManager::WaitRightSwipe() {
    SwipeController->ShowRightSwipeUI();
    WaitForSwipe(DragHandler->OnRightSwipeEventAction, false);
}

void TutorialManager::WaitForSwipe(std::function<void()>& action, bool isLeftward) {
    action = Bind(this, [this, &action, isLeftward] {
        action = {};
        SwipeController->Hide();
        const Ref<MainViewTargetGroupController> views = MainViewTargetGroupController::Instance;
        isLeftward ? views->ChangeToNextRightView(true) : views->ChangeToNextLeftView(true);
        // The step completes only when the change of view has ended, so the next one can point at
        // a view that rests.
        CurrentSequenceActionCompleteWhenFalse([views] { return views->IsViewChanging(); });
    });
}

void TutorialManager::ShowLevelUpMsgAndWaitUntilMsgHidden(int level) {
    UiSysMsgLevelUp::CreateAndPushMessage(
        level, Bind(&*SceneObjects().TutorialManager, &TutorialManager::CurrentSequenceActionCompleted));
    Player().MailBox->UpdateNow();
}

void TutorialManager::DoSomethingComplexUntilUiWinPopUpScenarioDungeonResultIsClosed() {
    Start([this]() -> Routine {
        // Other windows may lie over the result, so each is pointed at in turn until the result
        // itself is on top.
        for (;;) {
            co_await Until([] { return static_cast<bool>(TopWindow()); });
            const Ref<UiWindow> top = TopWindow();
            if (const Ref result = As<UiWinPopUpScenarioDungeonResult>(*top)) {
                CreateIndicatorWithClickShield(top->Owner(), "ExitButton", [this, result](bool) {
                    CurrentSequenceActionCompleted();
                    result->OnClickedWorldMap();
                });
                co_return;
            }
            CreateIndicatorWithClickShield(top->Owner(), "OKButton",
                                           [top](bool) { top->OnButtonClicked_Base_Close(); });
            // Without this wait the loop would point at the same window again. An empty top means
            // that the window is gone.
            co_await Until([top] { return !top || TopWindow() != top; });
        }
    });
}

// --- Pointing

ColliderTransform TutorialManager::GetColliderTransform(Object& root, bool includeInactive) {
    std::optional<ColliderTransform> first;
    // The visitor says true at the first touch area, and Visit has to stop there, since a later
    // object would overwrite first.
    root.Visit(includeInactive ? Search::All : Search::ActiveOnly,
               [&](Object& object) { return (first = TouchAreaOf(object)).has_value(); });
    if (!first)
        throw std::invalid_argument("No collider in the object");
    return *first;
}

void TutorialManager::CreateIndicatorWithClickShield(Object& rootButton, TapAction callback) {
    // The area is looked up before Init replaces the old target, so a button without an active
    // touch area throws and leaves that target as it was.
    ClickIndicatorOnUI->Init(rootButton, GetColliderTransform(rootButton, false), std::move(callback));
}

void TutorialManager::CreateIndicatorWithClickShield(Object& rootUIWindow, std::string_view rootButtonName,
                                                     TapAction callback) {
    // If no active object has the name, nothing is shown and the callback is dropped, so it will
    // never run.
    if (const Ref<Object> button = rootUIWindow.Find(rootButtonName, Match::Exact, Search::ActiveOnly))
        CreateIndicatorWithClickShield(*button, std::move(callback));
}

void TutorialManager::CreateFirstSkillActivatorWithClickShield(
    ModuleDungeonHeroSkillButton& skillButton, std::function<void()> callbackAfterSkillActivated) {
    ClickShieldFader->Visible = true;
    HeroSkillActivator->ShowSkillActivator(skillButton, std::move(callbackAfterSkillActivated));
}

} // namespace inn
