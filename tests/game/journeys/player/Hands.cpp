/*
 * Runs the game frame by frame while a simulated player taps, swipes and waits. Touch, Open, Watch
 * and DismissUntil rest on WatchUntil, which skips stories, tests a condition and throws when time
 * runs out. DismissUntil adds the Back key, CloseWindows uses it to reach a resting screen, and
 * GoTo swipes from there.
 */
#include "tests/game/journeys/player/Hands.h"

#include "app/GlobalObjectHolder.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/topbar/MainTopPanel.h"
#include "shop/gacha/GachaPresentationManager.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

namespace {

constexpr double longFrame = 1.0 / 15;

ScreenType CurrentView() { return MainUiConnector::Instance->CurrentView; }

} // namespace

// --- Fingers

void Hands::Touch(const char* name) {
    // Gives up waiting after 20 s, before WatchUntil's own limit of 30 s would throw, so that the
    // tap is tried in any case.
    double waited = 0;
    WatchUntil([&] { return IsInReach(name) || (waited += longFrame) > 20; });
    TapAndSettle(name); // which says what lies over it
}

void Hands::Touch(const Object& thing) { TapOn(thing); }

Object& Hands::RowAt(AdvenceListContent& list, int index) {
    list.SetIndex(index);
    Advance(0.05);
    return list.FindRow<BaseListItem>([=](BaseListItem& row) { return row.itemIndex == index; })->Owner();
}

// --- Ways

void Hands::GoTo(ScreenType view) {
    CloseWindows();
    for (int swipes = 0; CurrentView() != view; ++swipes) {
        if (swipes == 2)
            GiveUp("No swipe leads to the view " + ToText(view));
        // Views are compared by their enum order. For a later view the finger starts at x 250 and
        // moves by -480, for an earlier one the other way round.
        const float way = view > CurrentView() ? -1 : 1;
        Swipe({-250 * way, 300}, {480 * way, 0});
        CloseWindows();
    }
}

void Hands::Open(const char* category, const char* item) {
    GoTo(ScreenType::Inn);
    Touch(Format("MenuCategory_{0}/Button", category).c_str());
    if (item) {
        Watch(0.6);
        Touch(Format("MenuItem_{0}/BackgroundSprite", item).c_str());
    }
    WatchUntil([this] { return IsOnTop<UiWindow>(); });
}

bool Hands::IsAtRest() const {
    return !TopWindow() && !SceneObjects().InnEventCameraControl->IsEventOpen() &&
           !MainViewTargetGroupController::Instance->IsViewChanging() &&
           !MainTopPanel::Instance->LockButtons &&
           (CurrentView() != ScreenType::Inn || IsInReach("MailButton"));
}

void Hands::CloseWindows() {
    constexpr int quietFrames = 4; // one window may lead to the next
    int quiet = 0;
    // Five frames at rest in a row are needed, and one restless frame starts the count again.
    DismissUntil([&] { return (quiet = IsAtRest() ? quiet + 1 : 0) > quietFrames; });
}

void Hands::DismissUntil(const std::function<bool()>& holds) {
    WatchUntil(
        [&] {
            if (SceneObjects().GachaPresentationManager->IsStarted()) // its cards are still to come
                return false;
            // Asked before Back is pressed, or the very window that is waited for would be closed.
            if (holds())
                return true;
            if (IsOnTop<UiWindow>())
                Type({Key::Back});
            return false;
        },
        60);
    Settle();
}

// --- Time

void Hands::WatchUntil(const std::function<bool()>& holds, double seconds) {
    for (double watched = 0;; watched += longFrame) {
        // Stories come first, so the condition is not asked in a frame that skips one.
        if (IsOnTop<UiWinStoryPlayer>() && IsInReach("SkipButton"))
            TapAndSettle("SkipButton");
        else if (holds())
            return;
        if (watched > seconds || !givenUp.empty())
            GiveUp(Format("Nothing has come of {0} s of waiting. {1}", seconds, givenUp));
        Clock().Advance(longFrame);
        engine.Frame(longFrame);
    }
}

void Hands::Watch(double seconds) {
    // Lets at least the given time pass: for 0.3 s the sixth call is the first below -1/15, after
    // five frames or 0.33 s. Skipping a story does not count down, hence the 10 s to spare.
    WatchUntil([left = seconds]() mutable { return (left -= longFrame) < -longFrame; }, seconds + 10);
}

void Hands::Wait(double hours) {
    Settle();
    // The clock jumps while the game is paused, so the hours cost no frames.
    engine.Pause(true);
    Clock().Advance(hours * 3600);
    engine.Pause(false);
    Watch(2); // countdowns look at the clock once a second
    Settle();
}

void Hands::GiveUp(const std::string& reason) {
    const Ref<UiWindow> top = TopWindow();
    throw std::runtime_error(Format("{0}\nOn top is {1} {2}", reason,
                                    top ? std::string(top->Class().Name()) : "no window", Message()));
}

} // namespace inn
