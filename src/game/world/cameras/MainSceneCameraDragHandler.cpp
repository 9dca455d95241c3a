#include "world/cameras/MainSceneCameraDragHandler.h"

#include "app/account/PlayerData.h"
#include "app/constants/ClientConstants.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "ui/main/MainViewTargetGroupController.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelDataManager.h"

#include <algorithm>

namespace inn {

BINDABLE(MainSceneCameraDragHandler, PanelDragHandler);

namespace {

constexpr float heightOfScreen = 26.25f; // in units of the world: three floors and a half

constexpr float springBack = 0.3f; // of the way, in each frame

// Shares of the screen's width
constexpr float deadZone = 0.03f;
constexpr float changesView = 0.45f;
constexpr float changesViewAtOnce = 0.3f; // in one frame

MainViewTargetGroupController& Views() { return *MainViewTargetGroupController::Instance; }
ScreenType CurrentView() { return MainUiConnector::Instance->CurrentView; }
CameraManager& Cameras() { return *CameraManager::Instance; }

struct Range {
    float Min, Max;
};
// Between the deepest dungeon and the sky over the roof.
Range CameraHeights() {
    const LevelDataManager& levels = *Player().LevelManager;
    return {static_cast<float>(levels.EventLevelCount() + 2) * -ClientConstants::DungeonLevelHeight,
            Cameras().InnLvBase->Position().y +
                static_cast<float>(levels.InnLevelCount() + 3) * ClientConstants::InnLevelHeight};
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

bool MainSceneCameraDragHandler::CanMove() const {
    return Cameras().CameraMoveControl->IsCameraMoveAllowed && !Views().IsViewChanging() &&
           !IsCustomViewChanging;
}

void MainSceneCameraDragHandler::OnUpdate() {
    if (!Views().IsPlaying())
        return;
    BaseUpdate();
    const bool isFree = DraggingState() == DragState::None || DraggingState() == DragState::DampingVertical;
    if (isFree && CurrentView() == ScreenType::Inn && Cameras().CameraMoveControl->IsCameraMoveAllowed) {
        Object& camera = Cameras().InnCamera->Owner();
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
    const float highest = std::max(lowest, heights.Max - 2.5f * pitch);
    const float end = std::clamp(y, lowest, highest);
    if (y == end)
        return y;
    if (DraggingState() == DragState::DampingVertical)
        StopDamping();
    return std::abs(end - y) < close ? end : y + (end - y) * ratio;
}

// --- The finger

void MainSceneCameraDragHandler::OnVerticalDrag(float value) {
    if (!CanMove())
        return;
    // TODO(work): on the exploration's view, ExplorationView->OnDragVerticalEvent(value)
    if (CurrentView() != ScreenType::Inn)
        return;
    // TODO(world): AdjustSoundsExplicitly() of the inn's level sounds
    isVirtualPressing = false;
    const float unitsInPixel =
        heightOfScreen / static_cast<float>(Engine::Current().Platform().Screen->Height());
    Object& camera = Cameras().InnCamera->Owner();
    const Range heights = CameraHeights();
    SetHeight(camera, std::clamp(camera.Position().y - value * unitsInPixel, heights.Min, heights.Max));
    Views().HideBottomMenu();
}

void MainSceneCameraDragHandler::OnHorizontalDrag(float value) {
    if (!CanMove() || !Cameras().CameraMoveControl->IsCameraHorizontalMoveAllowed || !isVirtualPressing)
        return;
    const auto screenWidth = static_cast<float>(Engine::Current().Platform().Screen->Width());
    if (horizontalDragAmount == 0 && std::abs(value) <= deadZone * screenWidth)
        return;
    horizontalDragAmount += value;
    const auto goesFarEnough = [&](float direction) {
        return horizontalDragAmount * direction >= changesView * screenWidth ||
               value * direction >= changesViewAtOnce * screenWidth;
    };
    if (const bool toRight = goesFarEnough(-1); toRight || goesFarEnough(1)) {
        isVirtualPressing = false;
        horizontalDragAmount = 0;
        toRight ? Views().ChangeToNextRightView(true) : Views().ChangeToNextLeftView(true);
    } else
        Views().HorizontalMovementTemporally(value);
    Views().HideBottomMenu();
}

void MainSceneCameraDragHandler::OnPressed(bool isDown) {
    isVirtualPressing = isDown;
    horizontalDragAmount = 0;
    if (!isDown)
        Views().RevertHorizontalMovement();
}

void MainSceneCameraDragHandler::OnClicked(Vec2 /*position*/) {
    if (!IsCustomViewChanging && !Views().IsViewChanging())
        Views().ShowBottomMenu();
}

} // namespace inn
