// What a finger does to an area of the screen: it taps, or it drags along one axis, which the first movement
// decides. A drag that is let go while it moves runs on, ever slower. Values are pixels of the screen.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class PanelDragHandler : public Component {
public:
    float DampingFactor = 0.98f; // what a frame leaves of the speed
    float MinAccelator = 0.05f;  // pixels in a frame at which it stops

    Event<float> OnDragHorizontalEvent;
    Event<float> OnDragVerticalEvent;
    Event<bool> OnPressEvent;
    Event<Vec2> OnClickedEvent; // where the finger came down

    // Also for areas that lie above this one and pass on what they don't need.
    void OnPress(bool down) override;
    void OnDrag(Vec2 delta) override;

    void OnUpdate() override;

protected:
    enum class DragState { None, Ready, Horizontal, Vertical, DampingHorizontal, DampingVertical };

    DragState DraggingState() const { return state; }
    virtual void StopDamping();

private:
    void Raise(float value);

    static constexpr float safeClickRange = 5;

    DragState state = DragState::None;
    float speed = 0;
    Vec2 moved{0, 0}; // since the press, while it may be a tap
    bool isSafeClickRangeBroken = false;
    Vec2 downPosition{0, 0};
};

} // namespace inn
