#include "world/views/PanelDragHandler.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Touch.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(PanelDragHandlerBase, Component);
BINDABLE(PanelDragHandler, PanelDragHandlerBase, DampingFactor, MinAccelator);
BINDABLE(ViewDragHandler, PanelDragHandler);

// --- Tap or drag

bool PanelDragHandlerBase::IsMultiTouch() { return Touches().Input().Fingers.size() > 1; }

void PanelDragHandlerBase::OnPress(bool down) {
    if (down) {
        moved = {0, 0};
        isSafeClickRangeBroken = false;
        downPosition = Touches().Position();
    } else if (!isSafeClickRangeBroken)
        OnClickedEvent(downPosition);
    OnPressedHandler(down);
    OnPressEvent(down);
}

void PanelDragHandlerBase::OnDrag(Vec2 delta) {
    if (!isSafeClickRangeBroken) {
        moved += delta;
        isSafeClickRangeBroken = std::abs(moved.x) >= SafeClickRange || std::abs(moved.y) >= SafeClickRange;
        if (!isSafeClickRangeBroken)
            return;
    }
    OnDragHandler(delta);
    OnDraggingEvent();
}

// --- Axis and fling

void PanelDragHandler::OnPressedHandler(bool isDown) {
    if (isDown) {
        state = DragState::DragReady;
        speed = 0;
    } else if (speed != 0 && state == DragState::DraggingVertical)
        state = DragState::DampingVertical;
    else if (speed != 0 && state == DragState::DraggingHorizontal)
        state = DragState::DampingHorizontal;
}

void PanelDragHandler::OnDragHandler(Vec2 delta) {
    if (state == DragState::DragReady)
        state = std::abs(delta.x) >= std::abs(delta.y) ? DragState::DraggingHorizontal
                                                       : DragState::DraggingVertical;
    if (state == DragState::DraggingHorizontal)
        DoDragH(speed = delta.x);
    else if (state == DragState::DraggingVertical)
        DoDragV(speed = delta.y);
}

void PanelDragHandler::BaseUpdate() {
    if (state != DragState::DampingHorizontal && state != DragState::DampingVertical)
        return;
    speed *= DampingFactor;
    if (std::abs(speed) < MinAccelator)
        StopDamping();
    else if (state == DragState::DampingVertical)
        DoDragV(speed);
    else
        DoDragH(speed);
}

void PanelDragHandler::StopDamping() {
    state = DragState::None;
    speed = 0;
    if (const Ref<MainViewTargetGroupController> views = MainViewTargetGroupController::Instance)
        views->ShowBottomMenu();
}

// --- Passing it on

void ViewDragHandler::OnStart() {
    MainSceneCameraDragHandler* const camera = &*MainUiConnector::Instance->CameraDragHandler;
    OnDragHorizontalEvent += Bind(camera, &MainSceneCameraDragHandler::DoHorizontalDragFromOutside);
    OnPressEvent += Bind(camera, &MainSceneCameraDragHandler::OnPressed);
}

} // namespace inn
