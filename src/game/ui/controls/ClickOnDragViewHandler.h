// For icons inside scroll views: tells a tap from a long press and from a drag, and a drag to the
// side from one up or down. It sits on an object with a TouchBox.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class ClickOnDragViewHandler : public Component {
public:
    Event<bool> OnPressedEvent;                            // whether a press is held that can become a tap
    Event<Object&, bool> OnClickedEvent;                   // this object; whether it was held long
    Event<Vec2> OnDragHorizontalEvent, OnDragVertialEvent; // screen pixels, by the longer way so far

    void OnPress(bool down) override;
    void OnDrag(Vec2 screenPixels) override;
    void OnUpdate() override;
    void OnDisable() override { isPressed = false; }

private:
    void InvokeClick(bool isLongPress);

    bool isPressed = false;
    double pressedAt = 0; // real time
    Vec2 dragged{0, 0};
};

} // namespace inn
