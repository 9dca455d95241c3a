// The three views of the main screen, side by side below its object, which moves so that the current one is
// in the middle.
//
//     MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::Exploration);
//
// A change takes half a second, and what is asked for meanwhile is dropped. MainUiConnector::CurrentView
// says which view is shown.
#pragma once

#include "engine/core/Bind.h"
#include "ui/windows/MainUiConnector.h"
#include "world/views/ViewListManager.h"

#include <functional>

namespace inn {

class ExplorationView;
class InnView;
class ScenarioDungeonView;
struct LevelData;

class MainViewTargetGroupController : public Component {
public:
    static inline Ref<MainViewTargetGroupController> Instance; // the running scene's

    Ref<inn::ExplorationView> ExplorationView;
    Ref<inn::InnView> InnView;
    Ref<inn::ScenarioDungeonView> ScenarioDungeonView;

    // Shows the inn. Once, when the game can be played.
    void InitViewsOnPlay();
    bool IsPlaying() const { return isPlaying; }

    static constexpr int BaseScreenWidth = ViewBase::Width;
    static int Width() { return BaseScreenWidth; }
    static int Height() { return ViewBase::Height(); }

    // --- Changing the view
    void ChangeViewTo(ScreenType to, bool usingTransition = true); // the shorter way round
    void ChangeToNextRightView(bool usingTransition) { ChangeToNextView(true, usingTransition); }
    void ChangeToNextLeftView(bool usingTransition) { ChangeToNextView(false, usingTransition); }
    void ReturnToInn(); // the way that the player came
    bool IsInnOnRight() const { return isInnOnRight; }
    void BlockSwipe() { isViewChangeBlocked = true; }
    void UnblockSwipe() { isViewChangeBlocked = false; }
    bool IsViewChanging() const { return isViewChanging; }

    // After each change, also one to the view that is there already.
    Event<ScreenType> OnViewChangedHandler;
    // After the next change only, and before the others.
    void AddViewChangedVolatileCallback(std::function<void(ScreenType)> callback) {
        onViewChangedVolatile = std::move(callback);
    }

    // When the current view is set, also at the start; before all others. It replaces the one before it.
    void SetAction_ScreenTargetChanged(std::function<void(ScreenType)> action) {
        screenTargetChanged = std::move(action);
    }

    // --- Its views
    ViewBase& GetView(ScreenType type) const;
    ViewBase& GetCurrnetView() const { return GetView(MainUiConnector::Instance->CurrentView); }
    // The widgets that show them, below which marks and numbers take their place.
    Ref<PictureWidget> GetViewTexture(ScreenType type) const { return GetView(type).Texture; }
    Ref<PictureWidget> GetCurrnetViewTexture() const { return GetCurrnetView().Texture; }
    void ResetViewTexture(const std::shared_ptr<const CameraPicture>& newTexture, ScreenType screenType) {
        GetView(screenType).SetViewTexture(newTexture);
    }

    // The menu along the lower edge, where the current view has one.
    void ShowBottomMenu();
    void HideBottomMenu();

    // --- While a finger pulls at them: by so many pixels of the screen, and let go.
    void HorizontalMovementTemporally(float value);
    void RevertHorizontalMovement();

    void OnCreate() override;

    // --- Not used by the game yet
    // After all others, with the view itself.
    void ChatBarButtonAction(std::function<void(ViewBase&)> action) { afterViewChanged += std::move(action); }
    Ref<PictureWidget> GetViewTextureOfLevel(const LevelData* lvData) const;

private:
    void ChangeToNextView(bool toRight, bool usingTransition);
    void ChangeView(ViewBase& to, bool toRight, bool usingTransition);
    void OnViewChanged(ViewBase& view);
    void Announce(ScreenType current) const;
    void TurnOffAllBut(const ViewBase& view);
    void Glide(const ViewBase& view, float seconds, std::function<void()> then);

    ViewListManager views;
    std::function<void(ScreenType)> onViewChangedVolatile;
    std::function<void(ScreenType)> screenTargetChanged;
    Event<ViewBase&> afterViewChanged;
    bool isPlaying = false;
    bool isViewChangeBlocked = false;
    bool isViewChanging = false;
    bool isPulled = false;
    bool isInnOnRight = false; // of the map that the player sees
};

} // namespace inn
