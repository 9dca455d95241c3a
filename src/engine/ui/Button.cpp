/*
 * Turns presses into clicks, long presses and repeats, and chooses the button's looks from the
 * same state. OnPress starts the timing, OnUpdate carries it on while a finger is down, and a drag
 * or being disabled stops it. A long press runs on real time, repeats on the frame's Delta.
 */
#include "engine/ui/Button.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/ui/Touch.h"

#include <algorithm>

namespace engine {

BINDABLE(Button, Component, Clicked, Pressed, LongPressed, Repeated, HoverTint, PressedTint, DisabledTint,
         PressedScale);

namespace {

constexpr double longPress = 0.3;
constexpr float firstRepeat = 0.25f;
constexpr float shortestRepeat = 0.005f;
constexpr float repeatShrinks = 0.75f;

} // namespace

// The order is the rank: disabled beats held, and held beats hovered.
ButtonState Button::State() const {
    if (!IsEnabled())
        return ButtonState::Disabled;
    if (IsHeld())
        return ButtonState::Pressed;
    return Touches().IsHovered(Owner()) ? ButtonState::Hover : ButtonState::Normal;
}

Colour Button::ShownTint() const {
    switch (State()) {
    case ButtonState::Hover: return HoverTint;
    case ButtonState::Pressed: return PressedTint;
    case ButtonState::Disabled: return DisabledTint;
    default: return {};
    }
}

float Button::ShownScale() const { return IsHeld() ? PressedScale : 1; }

void Button::OnPress(bool down) {
    // OnDisable may have set the count to 0 while a finger was down; its late release must not
    // make it -1.
    fingers = std::max(fingers + (down ? 1 : -1), 0);
    if (down) {
        pressedAt = Time().RealNow();
        mayBeLong = !LongPressed.IsEmpty();
        wasLong = false;
        isDragged = false;
        repeatAfter = untilRepeat = Repeated.IsEmpty() ? 0 : firstRepeat;
    }
    Pressed(down);
}

void Button::OnDrag(Vec2) {
    if (Touches().IsDrag()) {
        isDragged = true;
        mayBeLong = false;
        repeatAfter = 0;
    }
}

void Button::OnClick() {
    if (wasLong || Clicked.IsEmpty())
        return;
    Touches().ButtonClicked();
    Clicked();
}

void Button::OnUpdate() {
    if (fingers == 0)
        return;
    if (mayBeLong && Time().RealNow() - pressedAt > longPress) {
        mayBeLong = false;
        wasLong = true;
        LongPressed();
    } else if (repeatAfter > 0 && (untilRepeat -= Time().Delta()) <= 0) {
        repeatAfter = std::max(repeatAfter * repeatShrinks, shortestRepeat);
        untilRepeat = repeatAfter;
        Repeated();
    }
}

void Button::OnDisable() {
    fingers = 0;
    mayBeLong = false;
    repeatAfter = 0;
}

} // namespace engine
