#include "engine/ui/Touch.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/Root.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/drawing/Layers.h"
#include "engine/world/Collider.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>

namespace engine {

BINDABLE(WheelDrags, Component);

namespace {

constexpr float clickRange = 10; // screen pixels
constexpr float wheelStep = 110; // units

// What a finger meets there: of the interface, or else in the world behind it.
Ref<Object> ObjectAt(Vec2 pixel) {
    const Layers layers;
    if (const ShownBox* const box = layers.BoxAt(pixel))
        return box->Box->Owner();
    const std::vector<Hit> hits = HitsAtScreen(pixel);
    return hits.empty() ? nullptr : hits.front().Object();
}

// Whether something lies over the target there. The target itself may have moved on.
bool IsCovered(Ref<Object> target, Vec2 pixel) {
    const Layers layers;
    const ShownBox* const top = layers.BoxAt(pixel);
    return top && std::ranges::none_of(layers.Boxes(), [&](const ShownBox& box) {
               return box.Place >= top->Place && target == Ref<Object>(box.Box->Owner());
           });
}

// Buttons, or text inputs, that a finger could reach in their middle, by that place.
template <class Control> std::vector<std::pair<Vec2, Ref<Object>>> Reachable() {
    std::vector<std::pair<Vec2, Ref<Object>>> controls;
    const Layers layers;
    for (const ShownBox& box : layers.Boxes()) {
        const Vec2 middle = box.Plane.At(box.Box->Area().Centre());
        const Ref<Control> control = box.Box->Owner().Get<Control>();
        if (control && control->IsRunning() && layers.BoxAt(middle) == &box)
            controls.emplace_back(middle, box.Box->Owner());
    }
    return controls;
}

// How far it is to a place when one goes that way; less than zero where it lies elsewhere.
float Way(Key key, Vec2 from, Vec2 to) {
    const Vec2 step = to - from;
    const auto ahead = [](float along, float aside) { return along > 1 ? along + std::abs(aside) * 2 : -1; };
    // A line of text is read from the left, and lines from the top.
    const float inReading = step.x - step.y * 1000;
    switch (key) {
    case Key::Up: return ahead(step.y, step.x);
    case Key::Down: return ahead(-step.y, step.x);
    case Key::Left: return ahead(-step.x, step.y);
    case Key::Right: return ahead(step.x, step.y);
    case Key::Next: return inReading;
    case Key::Previous: return -inReading;
    default: return -1;
    }
}

} // namespace

Touch& Touches() { return Engine::Current().Touch(); }

void Touch::Notify(const InputState& state) {
    input = state;
    if (!input.Fingers.empty())
        EndWheelDrag();
    for (const Finger& finger : input.Fingers)
        Follow(finger);
    std::erase_if(grips, [&](const Grip& grip) {
        return std::ranges::none_of(input.Fingers, [&](const Finger& finger) {
            return finger.Id == grip.Finger && finger.Phase != FingerPhase::Released;
        });
    });

    if (input.Wheel != 0) {
        Hover(Layers());
        if (hovered)
            Turn(input.Wheel);
    }
    DragByWheel();

    if (Writing && Writing->IsRunning()) {
        Write();
        return;
    }
    for (const Key key : input.Keys)
        Choose(key);
}

void Touch::Hover(const Layers& layers) {
    const ShownBox* const under = layers.BoxAt(input.Pointer);
    hovered = under ? Ref<Object>(under->Box->Owner()) : nullptr;
}

void Touch::Follow(const Finger& finger) {
    if (finger.Phase == FingerPhase::Pressed) {
        Press(finger);
        return;
    }
    const auto held = std::ranges::find(grips, finger.Id, &Grip::Finger);
    if (held == grips.end())
        return;
    Grip& grip = *held;
    grip.Moved += finger.Movement;
    grip.Farthest = glm::max(grip.Farthest, glm::abs(grip.Moved));
    grip.IsDrag |= glm::length(grip.Moved) > clickRange;
    told = {finger.Position - grip.Moved, grip.Farthest, grip.IsDrag};
    Vec2 untold = finger.Movement;
    if (grip.IsUnmeant) {
        if (!grip.IsDrag)
            return; // nor does its release count as a click, so whoever goes on clicking is heard again
        grip.IsUnmeant = false;
        untold = grip.Moved;
        Begin(grip.Target);
    }
    if (untold != Vec2(0))
        Tell(grip.Target, [&](Component& component) { component.OnDrag(untold); });
    if (finger.Phase != FingerPhase::Released)
        return;
    grip.IsDrag |= grip.MayBeCovered && IsCovered(grip.Target, told.PressedAt);
    told.IsDrag = grip.IsDrag;
    Tell(grip.Target, [](Component& component) { component.OnPress(false); });
    if (grip.IsDrag)
        return;
    clicked = {grip.Target, finger.Position, Time().RealNow()};
    Tell(grip.Target, [](Component& component) { component.OnClick(); });
    for (Grip& other : grips)
        other.MayBeCovered = true;
}

bool Touch::IsUnmeant(Vec2 pixel) const {
    constexpr double shortest = 0.3; // seconds from a click to the next one that is meant for something else
    const double lastFrame = Time().RealNow() - Time().RealDelta(); // the finger may have come so early
    if (lastFrame - clicked.Time >= shortest || glm::distance(pixel, clicked.Position) > clickRange)
        return false;
    const Layers layers;
    const ShownBox* const box = layers.BoxAt(pixel);
    return box && clicked.Target != Ref<Object>(box->Box->Owner());
}

void Touch::Press(const Finger& finger) {
    std::erase_if(grips, [&](const Grip& grip) { return grip.Finger == finger.Id; });
    const Grip grip{finger.Id, ObjectAt(finger.Position), IsUnmeant(finger.Position)};
    grips.push_back(grip);
    told = {finger.Position};
    if (!grip.IsUnmeant)
        Begin(grip.Target);
}

void Touch::Begin(Ref<Object> target) {
    chosen = nullptr;
    if (Writing && target != Ref<Object>(Writing->Owner()))
        Writing->Leave();
    Tell(target, [](Component& component) { component.OnPress(true); });
}

// One component may destroy the object, or the others, while it is told.
template <class Call> void Touch::Tell(Ref<Object> target, const Call& call) {
    if (!target)
        return;
    std::vector<Ref<Component>> components;
    for (const auto& component : target->Components())
        components.emplace_back(*component);
    for (const Ref<Component>& component : components)
        if (component && component->IsRunning())
            Guarded("A touch", [&] { call(*component); });
}

void Touch::Turn(float wheel) {
    Ref<ScrollView> view = hovered->GetInParents<ScrollView>();
    if (const Ref<DragForwarder> forwarder = hovered->Get<DragForwarder>(); forwarder && forwarder->Target)
        view = forwarder->Target;
    if (view && view->IsRunning())
        view->ScrollBy(-wheel * wheelStep);
    else if (const Ref<Root> root = hovered->GetInParents<Root>();
             root && input.Fingers.empty() && (wheeled || hovered->Get<WheelDrags>()))
        wheelWay -= wheel * wheelStep * root->PixelsInUnit();
}

// It begins once its first step is too long for a tap, and slows down until nothing is left to run on.
void Touch::DragByWheel() {
    constexpr float share = 0.3f; // of the way, in each frame
    constexpr float rest = 0.03f; // pixels
    const float step = wheelWay * share;
    if (!wheeled && (std::abs(step) <= clickRange || !hovered || !hovered->Get<WheelDrags>()))
        return;
    told = {.PressedAt = input.Pointer, .IsDrag = true};
    if (!wheeled) {
        wheeled = hovered;
        Tell(wheeled, [](Component& component) { component.OnPress(true); });
    }
    wheelWay -= step;
    Tell(wheeled, [&](Component& component) { component.OnDrag({0, step}); });
    if (std::abs(step) < rest)
        EndWheelDrag();
}

void Touch::EndWheelDrag() {
    wheelWay = 0;
    told = {.PressedAt = input.Pointer, .IsDrag = true};
    Tell(std::exchange(wheeled, nullptr), [](Component& component) { component.OnPress(false); });
}

// Tab goes round the text inputs in the order of reading.
void Touch::Write() {
    Guarded("A key", [&] { Writing->Type(input); });
    const bool goesBack = input.Has(Key::Previous);
    if (!Writing || !(goesBack || input.Has(Key::Next)))
        return;
    auto fields = Reachable<TextInput>();
    std::ranges::sort(fields, {}, [&](const auto& field) {
        return Way(goesBack ? Key::Previous : Key::Next, {0, 0}, field.first);
    });
    const auto current = std::ranges::find(fields, Ref<Object>(Writing->Owner()),
                                           [](const auto& field) { return field.second; });
    if (current != fields.end())
        (current + 1 == fields.end() ? fields.front() : current[1]).second->Get<TextInput>()->Focus();
}

void Touch::Choose(Key key) {
    const auto buttons = Reachable<Button>();
    const auto current = std::ranges::find(buttons, chosen, [](const auto& button) { return button.second; });
    if (key == Key::Confirm) {
        if (current == buttons.end())
            return;
        told = {current->first};
        const Ref<Object> target = chosen;
        Tell(target, [](Component& component) { component.OnPress(true); });
        Tell(target, [](Component& component) { component.OnPress(false); });
        Tell(target, [](Component& component) { component.OnClick(); });
        return;
    }
    if (key == Key::Back || key == Key::Erase || key == Key::EraseAhead || key == Key::SelectAll)
        return;
    if (current == buttons.end()) {
        const auto first = std::ranges::min_element(
            buttons, {}, [](const auto& button) { return Way(Key::Next, {0, 0}, button.first); });
        chosen = first == buttons.end() ? nullptr : first->second;
        return;
    }
    float shortest = -1;
    for (const auto& [place, button] : buttons) {
        const float way = button == current->second ? -1 : Way(key, current->first, place);
        if (way >= 0 && (shortest < 0 || way < shortest)) {
            shortest = way;
            chosen = button;
        }
    }
    // In a list this brings the next ones into reach.
    if (const Ref<ScrollView> view = chosen->GetInParents<ScrollView>(); view && shortest >= 0)
        view->CentreOn(*chosen);
}

} // namespace engine
