/*
 * Makes the steps of the tutorials: closures that start something and later report its end to
 * TutorialManager, which then goes on to the next. Windows, menu and camera are looked up when a
 * step runs and not when it is made. Prepared puts an action before a step, When waits for a
 * condition, and the dialogs and pointers are put together from these with Pause and WaitUntil. A
 * step that does not report its end leaves the tutorial standing where it is.
 */
#include "shell/tutorials/TutorialSteps.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/presentation/StorySpecManagers.h"
#include "items/lists/InventoryControllerHero.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "quests/tutorial/guides/TutorialSwipe.h"
#include "shell/menu/MenuCategory.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuItem.h"
#include "shell/menu/MenuPanel.h"
#include "shell/topbar/MainTopPanel.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/CameraManager.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn::steps {

// Seconds between a tap in the menu and the next step, which looks for something that the tap has
// brought up.
constexpr float menuUnfolding = 0.5f;

// --- What steps work with

TutorialManager& Manager() { return *SceneObjects().TutorialManager; }
MainViewTargetGroupController& Views() { return *MainViewTargetGroupController::Instance; }
MenuControl& Menu() { return *As<MenuControl>(*SceneObjects().InnBottomMenu); }
UiWindowStack& Windows() { return *MainUiConnector::Instance->WindowStack; }

Ref<UiWindow> OpenTopWindow() {
    const Ref<UiWindow> top = Windows().Peek();
    // Only the top of the stack counts. A window beneath another is not found, even if it is open
    // itself.
    return top && top->CurrentState() == UiWindow::WindowState::Open ? top : nullptr;
}

void Complete() { Manager().CurrentSequenceActionCompleted(); }

void When(Condition holds, Action action) {
    // The routine reads both captures from the closure each time it resumes, so the closure itself
    // is handed over. Calling it here and passing on only its Routine would leave them dangling.
    Manager().Start([holds = std::move(holds), action = std::move(action)]() -> Routine {
        co_await Until(holds);
        action();
    });
}

void LockTopPanel() { MainTopPanel::Instance->LockButtons = true; }

void HideInnControls() {
    LockTopPanel();
    MenuPanel::Instance->SetShowInnMenu(false);
}

void CloseAllWindows() { Windows().CloseAllWindowStack(); }

void ShowInn() {
    if (MainUiConnector::Instance->CurrentView != ScreenType::Inn)
        Views().ChangeViewTo(ScreenType::Inn);
}

// Changes only the height and keeps x and z: a level at y 12 with an offset of 3 puts the camera
// at 15. For a level that the player lacks, the inn is shown but the camera stays.
void SetCameraPosToLevel(LevelType dstLevelType, float offsetY) {
    ShowInn();
    const auto level = Player().LevelManager->FindLevel(dstLevelType);
    if (!level)
        return;
    Object& camera = SceneObjects().CameraManager->GetViewCamera(ScreenType::Inn)->Owner();
    Vec3 place = camera.Position();
    place.y = level->LvRendering->Owner().Position().y + offsetY;
    camera.SetPosition(place);
}

void PrepareCloseUpOfThePub() {
    constexpr float aboveTheFloor = 4;
    InnEventCameraControl& rig = *SceneObjects().InnEventCameraControl;
    // The event camera's local height is taken off beforehand. If that is 1, the view camera goes
    // 3 above the pub, and 3 + 1 gives the 4 wanted.
    SetCameraPosToLevel(LevelType::Pub, aboveTheFloor - rig.InnEventCamera->Owner().LocalPosition().y);
    rig.ReadyForEvent(false);
}

void LeaveCloseUp() {
    InnEventCameraControl& rig = *SceneObjects().InnEventCameraControl;
    // Copied before the event closes, so that the inn camera already stands in place when it takes
    // over.
    rig.InnCamera->Owner().SetPosition(rig.InnEventCamera->Owner().Position());
    rig.CloseEventForTutorial();
}

void StartNextTutorial(std::string_view name) { Manager().StartTutorial(name); }

// --- Plain steps

Step Do(Action action) { return Prepared(std::move(action), Complete); }

// Only the step reports the end. The action put first must not call Complete, or the end would be
// reported twice.
Step Prepared(Action first, Step step) {
    return [first = std::move(first), step = std::move(step)] {
        first();
        step();
    };
}

Step Unless(Condition isSkipped, Step step) {
    // Tested once, when the step starts. A condition that comes true later does not cut the step
    // short.
    return [isSkipped = std::move(isSkipped), step = std::move(step)] { isSkipped() ? Complete() : step(); };
}

Step Pause(float seconds) {
    return [seconds] { Manager().CurrentSequenceActionCompleteAfterSeconds(seconds); };
}

Step WaitUntil(Condition holds) {
    // The manager waits for something to become false, hence the negation.
    return
        [holds = std::move(holds)] { Manager().CurrentSequenceActionCompleteWhenFalse(std::not_fn(holds)); };
}

void SwipeLeft() { Manager().WaitLeftSwipe(); }
void SwipeRight() { Manager().WaitRightSwipe(); }

// --- Stories

Step Dialog(std::string_view script, Clock clock, Action whenClosed) {
    // The script is kept as a view, so its text must outlive the step, as a literal does. The same
    // holds for the names given to the pointers.
    return [script, clock, whenClosed = std::move(whenClosed)] {
        // Both the player and the watcher below may call this. Copies of the function share one
        // flag, made anew for each run of the step, so whenClosed runs once.
        const Action close = [whenClosed, isClosed = std::make_shared<bool>()] {
            if (!std::exchange(*isClosed, true))
                whenClosed();
        };
        const Ref<UiWinStoryPlayer> player = UiWinStoryPlayer::Create(
            Specs().StoryScriptManager->GetScriptList(script, StoryEntryPoint::Beginning), close,
            clock == Clock::Stopped);
        if (!player)
            return;
        Manager().DragHandler->OnClickedEventAction = Bind(&*player, [player](Vec2) { player->Skip(); });
        When([player] { return !player; }, close); // a window below may take it along without a word
    };
}

Step Dialog(std::string_view script, float pause) { return Dialog(script, Clock::Stopped, Pause(pause)); }

Step ShowScriptAndWaitComplete(std::string_view script) {
    return Dialog(script, Clock::Stopped, WaitUntil([] {
                      // Peek also sees a story that is still opening, which OpenTopWindow would
                      // report as none. An empty stack ends the wait as well.
                      const Ref<UiWindow> top = Windows().Peek();
                      return !top || !As<UiWinStoryPlayer>(*top);
                  }));
}

// --- Pointers

Ref<Object> ActiveChild(const Object& root, std::string_view name) {
    return root.Find(name, Match::Exact, Search::ActiveOnly);
}

Step PointAt(Target target, Action action, float pause) {
    const auto isThere = [target] {
        const Ref<Object> found = target();
        return found && found->IsActive();
    };
    // The action comes first, then the pause, whose end completes the step.
    const auto tapped = [goOn = Prepared(std::move(action), Pause(pause))](bool) { goOn(); };
    // The target is asked for again when the pointer is made, right after the poll that found it.
    return [=] { When(isThere, [=] { Manager().CreateIndicatorWithClickShield(*target(), tapped); }); };
}

void CreateClickShieldForHeroInPartyModification(InventoryControllerHero& heroes, std::size_t index) {
    const auto& rows = heroes.ListContents->getItemList();
    const InventoryRowHero* const row = rows.empty() ? nullptr : As<InventoryRowHero>(*rows.front());
    // The index counts within the first row only. An empty list, a row of another class or an
    // index of 5 in a row of five heroes completes the step at once.
    if (!row || index >= row->ConnectedData.IconDataList.size())
        return Complete();
    const Ref<InventoryIconHero> icon = row->Icons.at(index);
    Manager().CreateIndicatorWithClickShield(icon->Owner(), "StandardIcon(Clone)",
                                             [list = Ref(heroes), icon](bool) {
                                                 // The tap comes after this call has returned, so
                                                 // list and icon are held by Ref and not through the
                                                 // parameter.
                                                 list->InvokeClickedHandlerForTutorial(*icon, false);
                                                 Complete();
                                             });
}

Step OpenCategory(std::string_view name, Ref<MenuCategory> (MenuControl::*category)() const) {
    // Null until both the category and its button are active, which keeps the pointer waiting.
    const auto button = [name] {
        const Ref<Object> found = ActiveChild(Menu().Owner(), name);
        return found ? ActiveChild(*found, "Button") : nullptr;
    };
    return Prepared(
        [] { Menu().IsMyTutorialGoing = true; },
        PointAt(button, [category] { (Menu().*category)()->OnClickCategorySelectButton(); }, menuUnfolding));
}

Step ChooseItem(std::string_view name, Ref<MenuItem> (MenuControl::*item)() const) {
    const auto choose = [item] {
        // Cleared before the click. Until then the flag from OpenCategory stands, so an
        // OpenCategory needs a ChooseItem after it.
        Menu().IsMyTutorialGoing = false;
        (Menu().*item)()->OnClickedSelf();
    };
    return PointAt([name] { return ActiveChild(Menu().Owner(), name); }, choose, menuUnfolding);
}

} // namespace inn::steps
