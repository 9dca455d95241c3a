// The kinds of steps that tutorials are written in. Each completes once.
//
//     return {{
//         ShowScriptAndWaitComplete("Tutorial_Scenario_24"),
//         PointAt<UiWinPub>("MoreInfoButton", &UiWinPub::OnMoreInfoButtonClicked),
//         WaitFor<UiWinMoreInfo>(),
//     }};
//
// A pause is the seconds that pass between the end of a step and the next.
#pragma once

#include "quests/tutorial/TutorialManager.h"
#include "ui/windows/UiWindowStack.h"
#include "wire/types/Levels.h"

#include <functional>
#include <string_view>

namespace inn {

class InventoryControllerHero;
class MainViewTargetGroupController;
class MenuCategory;
class MenuControl;
class MenuItem;

namespace steps {

using Action = std::function<void()>;
using Step = std::function<void()>;
using Condition = std::function<bool()>;

// --- What steps work with
TutorialManager& Manager();
MainViewTargetGroupController& Views();
MenuControl& BottomMenu();
UiWindowStack& Windows();
Ref<UiWindow> OpenTopWindow(); // none while it still opens
template <class T> T* Top() {  // null, too, where it is of another class
    const Ref<UiWindow> top = OpenTopWindow();
    return top ? As<T>(*top) : nullptr;
}

void Complete();
void When(Condition holds, Action action); // inside the call, where it holds already
void LockTopPanel();
void HideInnControls(); // locks the top panel, and hides what stands over the inn
void CloseAllWindows();
void ShowInn();
void SetCameraPosToLevel(LevelType dstLevelType, float offsetY);
void PrepareCloseUpOfThePub();
void LeaveCloseUp(); // the interface comes back, over the same picture
// With the name that the server has answered. Without one, the main quest takes over.
void StartNextTutorial(std::string_view name);

// --- Plain steps
Step Do(Action action);
Step Prepared(Action first, Step step);
Step Unless(Condition isSkipped, Step step);
Step Pause(float seconds);
Step WaitUntil(Condition holds);
template <class T> Step WaitFor() {
    return [] { Manager().WaitForWindowShowing<T>(); };
}
void SwipeLeft();
void SwipeRight();

// --- Stories. A tap anywhere shows the next line.
enum class Clock { Stopped, Runs };
Step Dialog(std::string_view script, Clock clock = Clock::Stopped, Action whenClosed = Complete);
Step Dialog(std::string_view script, float pause);
Step ShowScriptAndWaitComplete(std::string_view script); // also waits for any story that follows it

// --- Pointers. They appear once their target is there, and the action stands in for its own.
using Target = std::function<Ref<Object>()>;
Ref<Object> ActiveChild(const Object& root, std::string_view name);
Step PointAt(Target target, Action action, float pause = 0);

// At a control of the top window. The action gets that window, whatever has opened above it since.
template <class T>
Step PointAt(std::string_view child, std::type_identity_t<std::function<void(T&)>> action, float pause = 0) {
    return PointAt([child] { return Top<T>() ? ActiveChild(Top<T>()->Owner(), child) : nullptr; },
                   [action] { action(*Windows().FindWindow<T>()); }, pause);
}
// At an icon of a list's first row. Without that hero the step is over.
void CreateClickShieldForHeroInPartyModification(InventoryControllerHero& heroes, std::size_t index);
// The category stays open until its item is tapped.
Step OpenCategory(std::string_view name, Ref<MenuCategory> (MenuControl::*category)() const);
Step ChooseItem(std::string_view name, Ref<MenuItem> (MenuControl::*item)() const);

} // namespace steps

} // namespace inn
