// Moves a clipping panel's contents under the finger, along one axis. Sits on the panel's object.
//
// Scrolling moves the panel's object and its clip offset by the same amount, so code may place the
// view by writing both. Released, it runs on and slows down; beyond its end it springs back. A
// disabled view stands still.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollBar.h"

namespace engine {

NAMED_ENUM(Axis, Vertical, Horizontal);

class ScrollView : public Component {
public:
    engine::Axis Axis = engine::Axis::Vertical;
    // Where contents smaller than the view stand: at its start, or centred.
    bool CentresSmallContents = false;
    Ref<engine::ScrollBar> ScrollBar; // follows by itself

    Event<> Stopped; // came to rest after a drag, a run or a spring

    engine::Panel& Panel() const;
    // What there is to see, in the panel's space.
    Rect ContentBounds() const;

    void Reset();              // to the start, at once
    void ScrollBy(float units); // towards the end, at once, not beyond it
    // Glides until the panel's object stands there; a higher strength is faster.
    void SpringTo(Vec3 localPosition, float strength = 8);
    void CentreOn(const Object& child, float strength = 8);

    bool IsDragged() const;
    bool IsSpringing() const;
    float Momentum() const; // units a frame

    // A finger or wheel on the view or on a row that forwards its drags.
    void Hold(bool down);
    void Drag(Vec2 screenPixels);

    void OnPress(bool down) override;
    void OnDrag(Vec2 screenPixels) override;
    void OnStart() override;
    void OnAfterUpdate() override;
    void OnDisable() override;
};

// Hands the presses and drags of its object to a scroll view: the given one, or the one around it.
class DragForwarder : public Component {
public:
    Ref<ScrollView> Target;

    void OnPress(bool down) override;
    void OnDrag(Vec2 screenPixels) override;
};

// Lets the scroll view around it come to rest with one of this object's children in the middle, as
// far as the ends allow.
class CentreOnChild : public Component {
public:
    float Strength = 8;
};

} // namespace engine
