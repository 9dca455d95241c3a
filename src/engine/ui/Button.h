// Something to press: sits on an object with a TouchBox and lends its picture the looks of the
// theme. Keys reach it too, unless something covers it. Disabled, it greys and does nothing.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "engine/records/Enum.h"

namespace engine {

NAMED_ENUM(ButtonState, Normal, Hover, Pressed, Disabled);

class Button : public Component {
public:
    Event<> Clicked;
    Event<bool> Pressed; // down, then up
    Event<> LongPressed; // held for 0.3 seconds of real time; then there is no click
    Event<> Repeated;    // while held: after 0.25 seconds, then faster and faster

    // What each state does to the picture and all that lies below its object.
    Colour HoverTint;
    Colour PressedTint;
    Colour DisabledTint{0.6f, 0.6f, 0.6f, 1};
    float PressedScale = 0.95f;

    ButtonState State() const;
    Colour ShownTint() const;
    float ShownScale() const;

    void OnPress(bool down) override;
    void OnDrag(Vec2 screenPixels) override;
    void OnClick() override;
    void OnUpdate() override;
    void OnDisable() override;

private:
    bool IsHeld() const { return fingers > 0 && !isDragged; }

    int fingers = 0;
    bool isDragged = false; // there will be no click
    double pressedAt = 0;   // real time
    bool mayBeLong = false;
    bool wasLong = false;
    float untilRepeat = 0;
    float repeatAfter = 0; // 0: not repeating
};

} // namespace engine
