#include "world/views/PanelDragHandler.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/ui/Touch.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>
#include <cmath>

namespace inn {

BINDABLE(PanelDragHandlerBase, Component);
BINDABLE(PanelDragHandler, PanelDragHandlerBase, DampingFactor, MinAccelator);
BINDABLE(ViewDragHandler, PanelDragHandler);

// --- Tap or drag

static bool IsInSafeClickRange(Vec2 way) {
    constexpr float range = 5;
    return std::abs(way.x) < range && std::abs(way.y) < range;
}

bool PanelDragHandlerBase::IsMultiTouch() { return Touches().Input().Fingers.size() > 1; }

void PanelDragHandlerBase::OnPress(bool down) {
    if (down) {
        moved = {0, 0};
        isSafeClickRangeBroken = false;
    } else if (IsInSafeClickRange(Touches().Farthest()) && !Touches().IsDrag())
        OnClickedEvent(Touches().PressedAt());
    OnPressedHandler(down);
    OnPressEvent(down);
}

void PanelDragHandlerBase::OnDrag(Vec2 delta) {
    if (!isSafeClickRangeBroken) {
        moved += delta;
        isSafeClickRangeBroken = !IsInSafeClickRange(moved);
        if (!isSafeClickRangeBroken)
            return;
    }
    OnDragHandler(delta);
    OnDraggingEvent();
}

// --- Axis and fling

// Sixtieths of a second since the last frame.
static float Sixtieths() { return Time().RealDelta() * 60; }

void PanelDragHandler::OnPressedHandler(bool isDown) {
    constexpr double rest = 0.1; // a finger that has stopped lets go of what it has brought into view
    if (isDown) {
        state = DragState::DragReady;
        speed = 0;
        return;
    }
    if (Time().RealNow() - lastMove > rest)
        speed = 0;
    if (state == DragState::DraggingVertical)
        state = DragState::DampingVertical;
    else if (state == DragState::DraggingHorizontal)
        state = DragState::DampingHorizontal;
}

void PanelDragHandler::OnDragHandler(Vec2 delta) {
    if (state == DragState::DragReady)
        state = std::abs(delta.x) >= std::abs(delta.y) ? DragState::DraggingHorizontal
                                                       : DragState::DraggingVertical;
    if (state == DragState::DraggingHorizontal)
        Drag(delta.x);
    else if (state == DragState::DraggingVertical)
        Drag(delta.y);
}

void PanelDragHandler::Drag(float way) {
    speed = way / std::max(Sixtieths(), 1.f);
    lastMove = Time().RealNow();
    state == DragState::DraggingHorizontal ? DoDragH(way) : DoDragV(way);
}

void PanelDragHandler::BaseUpdate() {
    if (state != DragState::DampingHorizontal && state != DragState::DampingVertical)
        return;
    speed *= std::pow(DampingFactor, Sixtieths());
    if (std::abs(speed) < MinAccelator)
        StopDamping();
    else if (state == DragState::DampingVertical)
        DoDragV(speed * Sixtieths());
    else
        DoDragH(speed * Sixtieths());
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
    OnDragVerticalEvent += Bind(camera, &MainSceneCameraDragHandler::DoVerticalDragFromOutside);
    // No fling runs out here, which would bring back the menu, and the inn from beyond its ends. A view that
    // is on its way has its own menu.
    OnPressEvent += Bind(this, [this, camera](bool) {
        const bool wasDragged =
            DraggingState() == DragState::DampingHorizontal || DraggingState() == DragState::DampingVertical;
        if (wasDragged && !MainViewTargetGroupController::Instance->IsViewChanging())
            camera->StopDamping();
    });
    OnPressEvent += Bind(camera, &MainSceneCameraDragHandler::OnPressed);
}

} // namespace inn
