// Moves a clipping panel's contents under the finger, along one axis. Sits on the panel's object.
//
// Scrolling moves the panel's object and, the other way, its clip offset, so code may place the
// view by writing both. Released, it runs on and slows down; beyond its end it springs back. All of
// that is in real time. A disabled view stands still.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollBar.h"

#include <optional>

namespace engine {

NAMED_ENUM(Axis, Vertical, Horizontal);

class ScrollView : public Component {
public:
    engine::Axis Axis = engine::Axis::Vertical;
    // Where contents smaller than the view stand: at its start, or centred.
    bool CentresSmallContents = false;
    OptionalRef<engine::ScrollBar> ScrollBar; // follows by itself
    // What there is to see, in the panel's space, where the children are only a part of it: a list
    // that uses its rows again says so here. Empty: what the children cover.
    Rect Contents;

    Event<> Stopped; // came to rest after a drag, a run or a spring

    engine::Panel& Panel() const;
    Rect ContentBounds() const;

    void Reset();               // to the start, at once
    void ScrollBy(float units); // towards the end, or back below zero; not beyond either
    // Glides until the panel's object stands there; a higher strength is faster.
    void SpringTo(Vec3 localPosition, float strength = 8);
    void CentreOn(const Object& child, float strength = 8);

    bool IsDragged() const { return fingers > 0; }
    bool IsSpringing() const { return spring.has_value(); }
    float Momentum() const { return momentum; } // units a frame

    // Fingers on the view, and on rows that hand on what they feel.
    void OnPress(bool down) override;
    void OnDrag(Vec2 screenPixels) override;
    void OnAfterUpdate() override;
    void OnDisable() override;

private:
    struct Spring {
        Vec3 Target;
        float Strength;
    };

    void Move(Vec2 units);
    // Along the axis, positive towards the end.
    Vec2 Along(float units) const;
    float AlongOf(Vec2 units) const;
    // How far the contents are beyond their place: below zero before the start, above zero past the
    // end.
    float Beyond() const;
    void Settle();
    void Run(float frames);
    void Glide(float seconds);
    void ShowBar();

    int fingers = 0;
    float moved = 0; // by fingers, since the last frame
    float momentum = 0;
    bool isRunning = false; // let go, and not yet at rest
    std::optional<Spring> spring;
};

// Hands the presses and drags of its object to a scroll view: the given one, or the one around it.
class DragForwarder : public Component {
public:
    OptionalRef<ScrollView> Target; // the one around it, unless given

    Ref<ScrollView> View() const;
    void OnPress(bool down) override;
    void OnDrag(Vec2 screenPixels) override;
};

// Lets the scroll view around it come to rest with one of this object's children in the middle,
// unless that is nearer to an end.
class CentreOnChild : public Component {
public:
    float Strength = 8;
};

} // namespace engine
