// What a finger does to an area of the screen. Values are pixels of the screen.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

// Tells a tap from a drag.
class PanelDragHandlerBase : public Component {
public:
    Event<float> OnDragHorizontalEvent;
    Event<float> OnDragVerticalEvent;
    Event<> OnDraggingEvent; // along any axis
    Event<bool> OnPressEvent;
    Event<Vec2> OnClickedEvent; // where the finger came down

    // As if a finger had moved so, whatever the real one does.
    void DoDragH(float value) { OnDragHorizontalEvent(value); }
    void DoDragV(float value) { OnDragVerticalEvent(value); }

    void OnPress(bool down) override;
    void OnDrag(Vec2 delta) override;

    // --- Not used by the game yet
    static bool IsMultiTouch();

protected:
    // Each before its event.
    virtual void OnPressedHandler(bool /*isDown*/) {}
    virtual void OnDragHandler(Vec2 /*delta*/) {}

private:
    Vec2 moved{0, 0}; // by all fingers since the last press, until that makes a drag
    bool isSafeClickRangeBroken = false;
};

// Keeps a drag on the axis of its first movement. Where a derived class calls BaseUpdate in each frame, one
// that is let go while it moves runs on, ever slower, and no further where frames take longer.
class PanelDragHandler : public PanelDragHandlerBase {
public:
    enum class DragState {
        None,
        DragReady,
        DraggingHorizontal,
        DraggingVertical,
        DampingHorizontal,
        DampingVertical
    };

    // By sixtieths of a second
    float DampingFactor = 0.98f; // what each leaves of the speed
    float MinAccelator = 0.05f;  // pixels in each at which it stops

    DragState DraggingState() const { return state; }
    // Brings the current view's bottom menu back, too.
    void StopDamping();

    // --- Not used by the game yet
    float DragAccelator() const { return speed; }

    // For areas that lie above this one and pass on what they don't need.
    void OnDragEventFromOutside(Vec2 delta) { OnDragHandler(delta); }
    void OnPressedEventFromOutside(bool isDown) { OnPress(isDown); }

protected:
    void BaseUpdate();
    void OnPressedHandler(bool isDown) override;
    void OnDragHandler(Vec2 delta) override;

private:
    void Drag(float way);

    DragState state = DragState::None;
    float speed = 0; // pixels in a sixtieth of a second
    double lastMove = 0;
};

// An area that lets the finger pull at the main screen's views as if it were not there.
class ViewDragHandler : public PanelDragHandler {
public:
    void OnStart() override;
};

} // namespace inn
