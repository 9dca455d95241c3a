/*
 * Turns presses and movements into a click or into drag values along one axis. A press arms the
 * state, OnDrag picks the axis once the finger has gone far enough, and a release with speed left
 * hands over to OnUpdate, which shrinks the speed frame by frame until StopDamping.
 */
#include "ui/main/PanelDragHandler.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Touch.h"

namespace inn {

BINDABLE(PanelDragHandler, Component, DampingFactor, MinAccelator);

void PanelDragHandler::OnPress(bool down) {
    if (down) {
        // Also ends a run-out from an earlier drag, since OnUpdate acts only in the damping
        // states.
        state = DragState::Ready;
        speed = 0;
        moved = {0, 0};
        isSafeClickRangeBroken = false;
        downPosition = Touches().Position();
    } else {
        if (!isSafeClickRangeBroken)
            OnClickedEvent(downPosition);
        if (speed != 0)
            state = state == DragState::Vertical ? DragState::DampingVertical : DragState::DampingHorizontal;
    }
    OnPressEvent(down);
}

void PanelDragHandler::OnDrag(Vec2 delta) {
    if (!isSafeClickRangeBroken) {
        moved += delta;
        // Measured for each axis on the sum since the press: two steps of 3 pixels pass the limit
        // of 5. Once passed, it stays so until the next press, and no click follows.
        isSafeClickRangeBroken = std::abs(moved.x) >= safeClickRange || std::abs(moved.y) >= safeClickRange;
        if (!isSafeClickRangeBroken)
            return;
    }
    // Only the movement that passed the limit decides, not the sum; a tie goes to horizontal.
    if (state == DragState::Ready)
        state = std::abs(delta.x) >= std::abs(delta.y) ? DragState::Horizontal : DragState::Vertical;
    if (state == DragState::Horizontal)
        Raise(speed = delta.x);
    else if (state == DragState::Vertical)
        Raise(speed = delta.y);
}

void PanelDragHandler::OnUpdate() {
    if (state != DragState::DampingHorizontal && state != DragState::DampingVertical)
        return;
    // Applied per frame, not per second: a speed of 10 becomes 9.8, then 9.604.
    speed *= DampingFactor;
    if (std::abs(speed) < MinAccelator)
        StopDamping();
    else
        Raise(speed);
}

void PanelDragHandler::StopDamping() {
    state = DragState::None;
    speed = 0;
}

void PanelDragHandler::Raise(float value) {
    const bool isVertical = state == DragState::Vertical || state == DragState::DampingVertical;
    (isVertical ? OnDragVerticalEvent : OnDragHorizontalEvent)(value);
}

} // namespace inn
