#include "tests/game/journeys/JourneyFixture.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/login/windows/UiWindowCreateNickName.h"
#include "quests/main/windows/UIWinOpenContentConfirm.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "quests/tutorial/TutorialManager.h"
#include "quests/tutorial/guides/TutorialHeroSkillActivator.h"
#include "quests/tutorial/guides/TutorialSwipe.h"

#include <cstdlib>

namespace inn {

namespace {

template <class T> bool IsOpen(const Ref<UiWindow>& window) {
    return window && As<T>(*window) && window->CurrentState() == UiWindow::WindowState::Open;
}

std::string Whereabouts(const TutorialManager& tutorials) {
    return Format("{0}-{1}", tutorials.CurrentTutorialName(), tutorials.SequenceIndex() + 1);
}

} // namespace

TutorialManager& JourneyFixture::Tutorials() { return *SceneObjects().TutorialManager; }

bool JourneyFixture::FollowGuide() {
    const TutorialManager& tutorials = Tutorials();
    std::function<void()> answer;
    if (IsOpen<UiWinStoryPlayer>(TopWindow()) && IsInReach("PanelAboveTutorialPanel/Background"))
        answer = [this] { Tap("PanelAboveTutorialPanel/Background"); };
    else if (tutorials.ClickIndicatorOnUI->Indicator->IsRunning() &&
             IsInReach("ClickIndicatorOnUI/Indicator"))
        answer = [this] { Tap("ClickIndicatorOnUI/Indicator"); };
    else if (tutorials.HeroSkillActivator->IsRunning())
        answer = [this] { Tap("HeroSkillActivator"); };
    else if (tutorials.SwipeController->LeftSwipeSprite->Alpha > 0)
        answer = [this] { Swipe({150, 0}, {-300, 0}); };
    else if (tutorials.SwipeController->RightSwipeSprite->Alpha > 0)
        answer = [this] { Swipe({-150, 0}, {300, 0}); };
    else if (IsOpen<UiWindowCreateNickName>(TopWindow()))
        answer = [this] {
            Tap("UserIDText");
            Type({}, playerName);
            TapAndSettle("ConfirmButton");
        };
    else
        return false;
    TakePicture();
    answer();
    return true;
}

void JourneyFixture::FollowGuidesUntil(const std::function<bool()>& holds) {
    constexpr int patience = 120 * 60; // frames in one step: a whole fight
    std::string step;
    for (int waited = 0; !holds(); ++waited) {
        if (std::exchange(step, Whereabouts(Tutorials())) != Whereabouts(Tutorials()))
            waited = 0;
        if (waited > patience || HasFailure()) {
            Screenshot("stuck");
            throw std::runtime_error("The game shows no way on at " + step + ". " + givenUp);
        }
        if (waited % 180 == 50)
            TakePicture();
        if (!FollowGuide())
            Frame();
    }
}

void JourneyFixture::FollowTutorials() {
    FollowGuidesUntil([this] {
        return !Tutorials().Owner().IsActive() && !(TopWindow() && As<UiWinStoryPlayer>(*TopWindow()));
    });
}

void JourneyFixture::AcceptMainQuest() {
    FollowTutorials(); // it may introduce itself
    Tap("MenuCategory_Inn/Button");
    Advance(0.6);
    TapAndSettle("MenuItem_Pub/BackgroundSprite");
    TapAndSettle("MainQuestController/StartButton");
    TapAndSettle("OKButton");
    if (IsOpen<UIWinOpenContentConfirm>(TopWindow())) {
        AdvanceUntil([this] { return IsInReach("ConfirmButton"); });
        TapAndSettle("ConfirmButton");
    }
    FollowGuidesUntil([this] { return !(TopWindow() && As<UiWinStoryPlayer>(*TopWindow())); });
    AdvanceUntil([] { return Tutorials().IsPlayingTutorial() || !Tutorials().Owner().IsActive(); });
}

void JourneyFixture::TakePicture() {
    if (std::getenv("INN_SHOTS"))
        Screenshot(Format("{0}-{1}", 1000 + ++pictures, Whereabouts(Tutorials())));
}

} // namespace inn
