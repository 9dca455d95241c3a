/*
 * Turns the finger's drags, presses and clicks on the main scene into camera moves, view changes
 * and picks, and decides which levels are drawn. OnStart binds the events. OnPressed arms the
 * horizontal drag through isVirtualPressing, and a vertical drag in the inn or a change of view
 * disarms it until the next press. OnUpdate pulls the inn's camera back when it stands past its
 * ends, and OnAfterUpdate then sets the visible levels from the height that results.
 */
#include "world/cameras/MainSceneCameraDragHandler.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/SoundControl.h"
#include "battle/kick/FingerKickProcedure.h"
#include "constants/ClientConstants.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "facilities/exploration/ExplorationView.h"
#include "foundation/log/LoggerYelt.h"
#include "ui/procedures/UiProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/picking/FingerProcedure.h"
#include "world/scene/LevelActor.h"
#include "world/sound/LevelsSoundManager.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

BINDABLE(MainSceneCameraDragHandler, PanelDragHandler);

namespace {

constexpr float heightOfScreen = 26.25f; // in units of the world: three floors and a half

constexpr float springBack = 0.3f; // of the way, in each frame

// Shares of the screen's width
constexpr float deadZone = 0.03f;
// Of the whole drag since the press, while the next one is for a single event.
constexpr float changesView = 0.45f;
constexpr float changesViewAtOnce = 0.3f; // in one frame

MainViewTargetGroupController& Views() { return *MainViewTargetGroupController::Instance; }
ScreenType CurrentView() { return MainUiConnector::Instance->CurrentView; }
CameraManager& Cameras() { return *SceneObjects().CameraManager; }

struct Range {
    float Min, Max;
};
// Between the deepest dungeon and the sky over the roof.
Range CameraHeights() {
    // With 3 event levels the lowest point is 5 dungeon heights below zero, and with 4 inn levels
    // the highest is 7 floors above InnLvBase. These are the hard limits of a drag; SnapCameraY
    // rests within narrower ones.
    const LevelDataManager& levels = *Player().LevelManager;
    return {static_cast<float>(levels.EventLevelCount() + 2) * -ClientConstants::DungeonLevelHeight,
            Cameras().InnLvBase->Position().y +
                static_cast<float>(levels.InnLevelCount() + 3) * ClientConstants::InnLevelHeight};
}

void AdjustLevelSounds() {
    if (SceneObjects().SoundControl)
        SceneObjects().SoundControl->innLevelManager->AdjustSoundsExplicitly();
}

void SetLevelsVisible(ScreenType view, bool isVisible) {
    // Levels of other screens are left as they are, so showing one view does not hide another.
    Player().LevelManager->ForEachLevelData([=](LevelData& level) {
        if (level.IsMyScreen(view))
            level.SetIsMainCamVisible(isVisible);
    });
}

void SetHeight(Object& camera, float height) {
    const Vec3 place = camera.Position();
    camera.SetPosition({place.x, height, place.z});
}

} // namespace

void MainSceneCameraDragHandler::OnStart() {
    OnDragVerticalEvent += Bind(this, &MainSceneCameraDragHandler::OnVerticalDrag);
    OnDragHorizontalEvent += Bind(this, &MainSceneCameraDragHandler::OnHorizontalDrag);
    OnPressEvent += Bind(this, &MainSceneCameraDragHandler::OnPressed);
    OnClickedEvent += Bind(this, &MainSceneCameraDragHandler::OnClicked);
}

// The finger is ignored while moving is forbidden or a view is changing.
bool MainSceneCameraDragHandler::CanMove() const {
    return Cameras().CameraMoveControl->IsCameraMoveAllowed && !Views().IsViewChanging() &&
           !IsCustomViewChanging;
}

void MainSceneCameraDragHandler::OnUpdate() {
    if (!Views().IsPlaying())
        return;
    BaseUpdate();
    // While the finger drags, the camera may stay past its ends. The pull works only when nothing
    // is dragged or a vertical fling is running out.
    const bool isFree = DraggingState() == DragState::None || DraggingState() == DragState::DampingVertical;
    if (isFree && CurrentView() == ScreenType::Inn && Cameras().CameraMoveControl->IsCameraMoveAllowed) {
        Object& camera = Cameras().InnCamera->Owner();
        // The share is taken in each frame whatever its length, so the return is quicker at a
        // higher frame rate.
        SetHeight(camera, SnapCameraY(camera.Position().y, springBack));
    }
}

// Back towards where the inn ends, by a share of the way.
float MainSceneCameraDragHandler::SnapCameraY(float y, float ratio) {
    constexpr float close = 0.1f;
    const float pitch = CurrentView() == ScreenType::Inn ? ClientConstants::InnLevelHeight
                                                         : ClientConstants::DungeonLevelHeight;
    const Range heights = CameraHeights();
    const float lowest = heights.Min + 1.5f * pitch;
    // The range could turn over when there are few levels, and std::clamp needs its lower bound
    // not to be above the upper one.
    const float highest = std::max(lowest, heights.Max - 2.5f * pitch);
    const float end = std::clamp(y, lowest, highest);
    // Within the range nothing happens, and a fling runs on undisturbed. Past it the fling is
    // stopped, as it would work against the pull.
    if (y == end)
        return y;
    if (DraggingState() == DragState::DampingVertical)
        StopDamping();
    // With a ratio of 0.3 a distance of 1 becomes 0.7, then 0.49, and below 0.1 the end is taken
    // exactly, since shares alone would never reach it. A ratio of 1 goes there at once.
    return std::abs(end - y) < close ? end : y + (end - y) * ratio;
}

// --- The finger

void MainSceneCameraDragHandler::OnVerticalDrag(float value) {
    if (!CanMove())
        return;
    // The exploration scrolls its own view and gets the value in pixels. The dungeon takes no
    // vertical drag here.
    if (CurrentView() == ScreenType::Exploration)
        Views().ExplorationView->OnDragVerticalEvent(value);
    if (CurrentView() != ScreenType::Inn)
        return;
    // From here on the drag counts as vertical, and OnHorizontalDrag ignores it until the next
    // press.
    isVirtualPressing = false;
    // On a screen 1050 pixels high one pixel is 0.025 units, so a value of 100 lowers the camera
    // by 2.5 units.
    const float unitsInPixel =
        heightOfScreen / static_cast<float>(Engine::Current().Platform().Screen->Height());
    Object& camera = Cameras().InnCamera->Owner();
    const Range heights = CameraHeights();
    // These limits lie 1.5 floors or more outside the resting range, so the camera can be drawn
    // past an end and then springs back.
    SetHeight(camera, std::clamp(camera.Position().y - value * unitsInPixel, heights.Min, heights.Max));
    AdjustLevelSounds();
    Views().HideBottomMenu();
}

void MainSceneCameraDragHandler::OnHorizontalDrag(float value) {
    if (!CanMove() || !Cameras().CameraMoveControl->IsCameraHorizontalMoveAllowed || !isVirtualPressing)
        return;
    const auto screenWidth = static_cast<float>(Engine::Current().Platform().Screen->Width());
    // On a screen 1000 pixels wide the first value must exceed 30. Once the sum is not 0, smaller
    // ones count too, so a slow drag goes on after it has begun.
    if (horizontalDragAmount == 0 && std::abs(value) <= deadZone * screenWidth)
        return;
    horizontalDragAmount += value;
    // At 1000 pixels a sum of 450 or a single value of 300 is enough. The direction gives the
    // sign, so a negative drag leads to the view on the right.
    const auto goesFarEnough = [&](float direction) {
        return horizontalDragAmount * direction >= changesView * screenWidth ||
               value * direction >= changesViewAtOnce * screenWidth;
    };
    if (const bool toRight = goesFarEnough(-1); toRight || goesFarEnough(1)) {
        // Disarmed before the change, so that the rest of the same drag cannot turn a second view.
        isVirtualPressing = false;
        horizontalDragAmount = 0;
        toRight ? Views().ChangeToNextRightView(true) : Views().ChangeToNextLeftView(true);
    } else
        Views().HorizontalMovementTemporally(value);
    Views().HideBottomMenu();
}

void MainSceneCameraDragHandler::OnPressed(bool isDown) {
    // A press on another area has not ended the fling yet, which would pull at the views.
    if (const DragState state = DraggingState();
        isDown && (state == DragState::DampingHorizontal || state == DragState::DampingVertical))
        StopDamping();
    // Each press and each release starts the sum anew, so one drag never adds to the last.
    isVirtualPressing = isDown;
    horizontalDragAmount = 0;
    // Takes back the shift of a drag that did not go far enough to change the view.
    if (!isDown)
        Views().RevertHorizontalMovement();
}

void MainSceneCameraDragHandler::OnClicked(Vec2 position) {
    if (IsCustomViewChanging)
        return;
    try {
        Pick(position);
        // The pick may itself have started a change of view, and then the menu is not brought up.
        if (!Views().IsViewChanging())
            Views().ShowBottomMenu();
    } catch (const std::exception& error) {
        LoggerYelt::Error("ClickException : {0}", error.what());
        Pick(position);
    }
}

void MainSceneCameraDragHandler::Pick(Vec2 position) {
    constexpr float reach = 100;
    if (!Views().IsPlaying())
        return;
    // The position is on the screen, but the world is drawn into a texture, so the ray is made for
    // that texture. In the exploration the hits are not used.
    const auto hits = HitsAlong(UiProcedure::CreateRayForMainRenderTexture(position), reach);
    if (CurrentView() == ScreenType::Inn)
        FingerProcedure::CheckInnClick(hits);
    else if (CurrentView() == ScreenType::ScenarioDungeon)
        FingerKickProcedure::CheckFingerKick(hits);
}

// Shows the view of a level and moves that view's camera to it. The action is handed on to the
// camera's move and so runs after it. Without a level, or for one that has no rendering, nothing
// happens and the action is not called.
void MainSceneCameraDragHandler::TriggerViewChangeToLevel(const std::shared_ptr<LevelData>& lvData,
                                                          const std::function<void()>& action, bool snapY,
                                                          float yOffset, float tweenDuration) {
    if (!lvData || !lvData->LvRendering)
        return;
    const ScreenType target = ScreenTypeProcedure::GetScreenType(lvData.get());
    // A drag that is still going on must not turn the view away again.
    isVirtualPressing = false;
    const float height =
        lvData->LvRendering->Owner().Position().y + 1.5f * ClientConstants::InnLevelHeight + yOffset;
    // A ratio of 1 gives the resting height itself, so the camera is not sent to a place from
    // which it would spring back.
    const float end = snapY ? SnapCameraY(height, 1) : height;
    if (target != CurrentView())
        Views().ChangeViewTo(target);
    // The camera is the target view's, not that of the view being left.
    Cameras().CameraMoveControl->MoveCameraHeight(target, end, tweenDuration, action);
}

// --- Which levels are drawn

void MainSceneCameraDragHandler::OnAfterUpdate() {
    // Runs after the updates, so the levels fit the height that the camera has in this frame.
    if (Views().IsPlaying())
        CheckVisibleLevelsForMainCamera(false);
}

void MainSceneCameraDragHandler::CheckVisibleLevelsForMainCamera(bool isForced) {
    if (!SceneObjects().CameraManager)
        return;
    const float y = Cameras().GetCurrentViewCamera()->Owner().Position().y;
    // The exchange stands first, so the new height is stored even when the check is forced. An
    // unmoved camera costs no pass over the levels, except while views change.
    if (std::exchange(lastKnownCameraPosY, y) == y && !isForced && !Views().IsViewChanging())
        return;
    if (DebugTurnOffLevelClipping)
        Player().LevelManager->ForEachLevelData([](LevelData& level) { level.SetIsMainCamVisible(true); });
    else
        SetViewVisible(CurrentView());
}

void MainSceneCameraDragHandler::SetViewVisible(ScreenType view) {
    // Only the inn is cut to what is near its camera. Other views show all their levels.
    view == ScreenType::Inn ? SetInnViewVisible() : SetLevelsVisible(view, true);
}

void MainSceneCameraDragHandler::SetViewInvisible(ScreenType view) { SetLevelsVisible(view, false); }

void MainSceneCameraDragHandler::TurnOffLevelUIsOnly(ScreenType) {
    Player().LevelManager->ForEachLevelData(&LevelData::TurnOffLevelUIOnly);
}

void MainSceneCameraDragHandler::SetInnViewVisible() {
    // More than half of heightOfScreen, which is 13.125, so levels appear before they come into
    // the picture.
    constexpr float window = 15; // above the camera and below
    const float y = Cameras().InnCamera->Owner().Position().y;
    Player().LevelManager->ForEachLevelData([y](LevelData& level) {
        if (!level.LvRendering)
            return;
        // Such a level is drawn whatever its screen or height, so this must come before both
        // checks.
        if (level.LvRendering->IsForceEnableRender)
            return level.SetIsMainCamVisible(true);
        if (!level.IsMyScreen(ScreenType::Inn))
            return;
        const float base = level.LvRendering->Owner().Position().y;
        const bool reachesUp = level.Spec->Type == LevelType::InnOwnerRoom; // it is seen from the sky
        // With the camera at 20 a level is drawn if its base is at 35 or lower and its top at 5 or
        // higher. The owner's room needs only the first, so it stays drawn when the camera is far
        // above it.
        level.SetIsMainCamVisible(base <= y + window &&
                                  (reachesUp || base + ClientConstants::InnLevelHeight >= y - window));
    });
}

} // namespace inn
