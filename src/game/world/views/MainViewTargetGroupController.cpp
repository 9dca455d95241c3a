#include "world/views/MainViewTargetGroupController.h"

#include "app/GlobalObjectHolder.h"
#include "app/sound/SoundControl.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "facilities/exploration/ExplorationView.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "shell/menu/MenuPanel.h"
#include "ui/menu/MainMenu.h"
#include "ui/procedures/UiProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "world/views/InnView.h"

namespace inn {

BINDABLE(MainViewTargetGroupController, Component, ExplorationView, InnView, ScenarioDungeonView,
         ReturnToInn);

void MainViewTargetGroupController::OnCreate() {
    Instance = this;
    for (const ScreenType type : {ScreenType::Exploration, ScreenType::Inn, ScreenType::ScenarioDungeon})
        views.AddView(GetView(type));
}

void MainViewTargetGroupController::InitViewsOnPlay() {
    isPlaying = true;
    InnView->ShowView();
    InnView->TurnOnView();
    InnView->TurnOnUI();
    Announce(ScreenType::Inn);
    TurnOffAllBut(*InnView);
}

void MainViewTargetGroupController::Announce(ScreenType current) const {
    if (SceneObjects().SoundControl)
        SceneObjects().SoundControl->OnSwipeInEnd(current);
    if (screenTargetChanged)
        screenTargetChanged(current);
}

ViewBase& MainViewTargetGroupController::GetView(ScreenType type) const {
    switch (type) {
    case ScreenType::Exploration: return *ExplorationView;
    case ScreenType::ScenarioDungeon: return *ScenarioDungeonView;
    default: return *InnView;
    }
}

Ref<PictureWidget> MainViewTargetGroupController::GetViewTextureOfLevel(const LevelData* lvData) const {
    return GetViewTexture(ScreenTypeProcedure::GetScreenType(lvData));
}

// --- Changing the view

void MainViewTargetGroupController::ChangeViewTo(ScreenType to, bool usingTransition) {
    ViewBase& target = GetView(to);
    ChangeView(target, views.IsTargetViewOnRight(GetCurrnetView(), target), usingTransition);
}

void MainViewTargetGroupController::ChangeToNextView(bool toRight, bool usingTransition) {
    ChangeView(views.GetRightNextView(GetCurrnetView(), toRight), toRight, usingTransition);
}

void MainViewTargetGroupController::ReturnToInn() { ChangeView(*InnView, isInnOnRight, true); }

void MainViewTargetGroupController::ChangeView(ViewBase& to, bool toRight, bool usingTransition) {
    if (isViewChangeBlocked || isViewChanging)
        return;
    ViewBase& from = GetCurrnetView();
    if (&from == &to) {
        OnViewChanged(to);
        return;
    }
    if (&from == InnView.Get())
        isInnOnRight = !toRight;
    views.GetRightNextView(from, toRight).TurnOnView(); // it may lie on the way
    to.TurnOnView();
    to.TurnOnUI();
    from.TurnOffUI();
    views.OpenWay(from, toRight);
    Glide(to, usingTransition ? 0.5f : 0, Bind(this, [this, to = Ref(to)] {
              TurnOffAllBut(*to);
              OnViewChanged(*to);
              if (SceneObjects().SoundControl)
                  SceneObjects().SoundControl->AdjustLevelSounds();
          }));
}

void MainViewTargetGroupController::OnViewChanged(ViewBase& view) {
    ScreenType type = ScreenType::Inn;
    for (const ScreenType each : {ScreenType::Exploration, ScreenType::ScenarioDungeon})
        if (&GetView(each) == &view)
            type = each;
    MainUiConnector& interface = *MainUiConnector::Instance;
    interface.CurrentView = type;
    Announce(type);
    if (type != ScreenType::Inn) {
        MainQuestDialogProcedure::ShowDialog(type == ScreenType::Exploration
                                                 ? MainQuestDescType::QuestVisitExploration
                                                 : MainQuestDescType::QuestWorldMap);
        MenuPanel::Instance->InnMenuController->HideAllMenu();
    }
    ShowBottomMenu();
    if (const auto callback = std::exchange(onViewChangedVolatile, {}))
        callback(type);
    OnViewChangedHandler(type);
    afterViewChanged(view);
}

void MainViewTargetGroupController::TurnOffAllBut(const ViewBase& view) {
    for (const Ref<ViewBase>& each : views.Views())
        if (each != &view)
            each->TurnOffView();
}

// Brings a view into the middle.
void MainViewTargetGroupController::Glide(const ViewBase& view, float seconds, std::function<void()> then) {
    isPulled = false;
    Vec3 end = Owner().LocalPosition();
    end.x = -view.Owner().LocalPosition().x;
    if (seconds == 0) {
        Owner().SetLocalPosition(end);
        then();
        return;
    }
    isViewChanging = true;
    MoveLocalTo(Owner(), end, seconds).Ease(Easing::ExpoOut).Then(Bind(this, [this, then = std::move(then)] {
        isViewChanging = false;
        then();
    }));
}

static void SetShown(BottomMenu& menu, bool isShown) {
    if (menu.MenuStatus() != isShown)
        isShown ? menu.ShowBottomMenu() : menu.HideBottomMenu();
}

void MainViewTargetGroupController::ShowBottomMenu() {
    const MainUiConnector& interface = *MainUiConnector::Instance;
    SetShown(*SceneObjects().InnBottomMenu, interface.CurrentView == ScreenType::Inn);
    SetShown(*SceneObjects().DungeonBottomMenu, interface.CurrentView == ScreenType::ScenarioDungeon);
}

void MainViewTargetGroupController::HideBottomMenu() {
    SetShown(*SceneObjects().InnBottomMenu, false);
    SetShown(*SceneObjects().DungeonBottomMenu, false);
}

// --- While a finger pulls at them

void MainViewTargetGroupController::HorizontalMovementTemporally(float value) {
    if (isViewChangeBlocked)
        return;
    isPulled = true;
    if (&GetCurrnetView() == InnView.Get())
        isInnOnRight = value > 0;
    views.BringNext(GetCurrnetView(), value < 0).TurnOnView();
    const auto screenWidth = static_cast<float>(Engine::Current().Platform().Screen->Width());
    Owner().SetLocalPosition(Owner().LocalPosition() + Vec3(ViewBase::Width * value / screenWidth, 0, 0));
}

void MainViewTargetGroupController::RevertHorizontalMovement() {
    if (isPulled)
        Glide(GetCurrnetView(), 0.2f, Bind(this, [this] { TurnOffAllBut(GetCurrnetView()); }));
}

} // namespace inn
