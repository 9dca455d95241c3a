#include "engine/ui/ScrollView.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/ui/Root.h"
#include "engine/ui/Touch.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace engine {

BINDABLE(ScrollView, Component, Axis, CentresSmallContents, ScrollBar, Stopped);
BINDABLE(DragForwarder, Component, Target);
BINDABLE(CentreOnChild, Component, Strength);

namespace {

// In sixtieths of a second, so that a run feels the same at every speed of frames.
constexpr float slowing = 0.95f;
constexpr float slowest = 0.1f; // units
constexpr float followsFinger = 0.5f;
constexpr float stretch = 0.4f; // of a drag beyond the end
constexpr float springBack = 12;

} // namespace

Panel& ScrollView::Panel() const {
    if (const Ref<engine::Panel> panel = Owner().Get<engine::Panel>())
        return *panel;
    throw std::logic_error("The scroll view of " + Owner().Name() + " stands on no panel");
}

Rect ScrollView::ContentBounds() const {
    if (Contents.Size() != Vec2(0))
        return Contents;
    Rect bounds;
    bool isFirst = true;
    for (const Object* const child : Owner().Children()) {
        if (!child->IsActive())
            continue;
        const Rect own = BoundsOf(*child, Owner());
        if (own.Size() == Vec2(0))
            continue;
        bounds = isFirst ? own : Rect{glm::min(bounds.Min, own.Min), glm::max(bounds.Max, own.Max)};
        isFirst = false;
    }
    return isFirst ? Rect{Panel().ClipCentre, Panel().ClipCentre} : bounds;
}

// Contents move up to show what lies further down, and left to show what lies further right.
Vec2 ScrollView::Along(float units) const {
    return Axis == Axis::Vertical ? Vec2(0, units) : Vec2(-units, 0);
}

float ScrollView::AlongOf(Vec2 units) const { return Axis == Axis::Vertical ? units.y : -units.x; }

void ScrollView::Move(Vec2 units) {
    Owner().SetLocalPosition(Owner().LocalPosition() + Vec3(units, 0));
    Panel().ClipOffset -= units;
}

float ScrollView::Beyond() const {
    const Rect contents = ContentBounds();
    const Rect region = Panel().ClipRegion();
    // Room in front of the contents, and behind them.
    float before = region.Max.y - contents.Max.y;
    float after = contents.Min.y - region.Min.y;
    if (Axis == Axis::Horizontal) {
        before = contents.Min.x - region.Min.x;
        after = region.Max.x - contents.Max.x;
    }
    if (before + after >= 0) // all of it fits
        return CentresSmallContents ? (after - before) / 2 : -before;
    return before > 0 ? -before : std::max(after, 0.0f);
}

void ScrollView::Reset() {
    spring.reset();
    momentum = 0;
    isRunning = false;
    const Rect contents = ContentBounds();
    const Rect region = Panel().ClipRegion();
    Move(Axis == Axis::Vertical ? Vec2(0, region.Max.y - contents.Max.y)
                                : Vec2(region.Min.x - contents.Min.x, 0));
    Move(-Along(Beyond()));
    ShowBar();
}

void ScrollView::ScrollBy(float units) {
    spring.reset();
    Move(Along(units));
    Move(-Along(Beyond()));
}

void ScrollView::SpringTo(Vec3 localPosition, float strength) {
    momentum = 0;
    isRunning = false;
    spring = {localPosition, strength};
}

void ScrollView::CentreOn(const Object& child, float strength) {
    const Vec2 place = BoundsOf(child, Owner()).Centre();
    const Vec2 way = Panel().ClipRegion().Centre() - place;
    const Vec3 before = Owner().LocalPosition();
    // Tries it, to learn what the ends allow.
    Move(Along(AlongOf(way)));
    Move(-Along(Beyond()));
    const Vec3 target = Owner().LocalPosition();
    Move(Vec2(before - target));
    SpringTo(target, strength);
}

void ScrollView::OnPress(bool down) {
    fingers = std::max(fingers + (down ? 1 : -1), 0);
    if (down) {
        spring.reset();
        momentum = 0;
    } else if (fingers == 0) {
        isRunning = true;
    }
}

void ScrollView::OnDrag(Vec2 screenPixels) {
    const Ref<Root> root = Owner().GetInParents<Root>();
    if (fingers == 0 || !root)
        return;
    const float units = AlongOf(screenPixels) / root->PixelsInUnit();
    moved += units;
    Move(Along(std::abs(Beyond()) > 0.5f ? units * stretch : units));
}

void ScrollView::OnAfterUpdate() {
    // A row that was taken away, or hidden, under the finger has not heard it leave.
    if (fingers > 0 && Touches().Input().Fingers.empty())
        OnPress(false);
    const float seconds = Time().RealDelta();
    if (fingers > 0)
        momentum = glm::mix(momentum, moved, followsFinger);
    else if (spring)
        Glide(seconds);
    else if (isRunning)
        Run(seconds * 60);
    moved = 0;
    ShowBar();
}

void ScrollView::Run(float frames) {
    if (std::abs(Beyond()) > slowest) {
        const Vec2 back = -Along(Beyond());
        SpringTo(Owner().LocalPosition() + Vec3(back, 0), springBack);
        return;
    }
    Move(Along(momentum * frames));
    momentum *= std::pow(slowing, frames);
    if (std::abs(momentum) > slowest)
        return;
    momentum = 0;
    isRunning = false;
    Settle();
}

// At rest, or drawn to the child that is nearest to the middle.
void ScrollView::Settle() {
    const Ref<CentreOnChild> centring = Owner().GetInChildren<CentreOnChild>();
    const Object* nearest = nullptr;
    if (centring && std::abs(Beyond()) < slowest) {
        const Rect region = Panel().ClipRegion();
        const Rect contents = ContentBounds();
        const auto distance = [&](Vec2 place, Vec2 to) { return std::abs(AlongOf(place - to)); };
        float shortest = std::min(distance(contents.Max, region.Max), distance(contents.Min, region.Min));
        for (const Object* const child : centring->Owner().Children()) {
            const float own = distance(BoundsOf(*child, Owner()).Centre(), region.Centre());
            if (child->IsActive() && own < shortest) {
                shortest = own;
                nearest = child;
            }
        }
    }
    if (nearest)
        CentreOn(*nearest, centring->Strength);
    else
        Stopped();
}

void ScrollView::Glide(float seconds) {
    const Vec3 place = Owner().LocalPosition();
    const Vec3 way = spring->Target - place;
    const bool arrives = glm::length(way) < slowest;
    const Vec3 step = arrives ? way : way * (1 - std::exp(-spring->Strength * seconds));
    Move(Vec2(step));
    if (!arrives)
        return;
    Owner().SetLocalPosition(spring->Target);
    spring.reset();
    Stopped();
}

void ScrollView::ShowBar() {
    if (!ScrollBar)
        return;
    const float view = std::abs(AlongOf(Panel().Size));
    const Rect contents = ContentBounds();
    const float length = std::max(std::abs(AlongOf(contents.Size())), 1.0f);
    const Rect region = Panel().ClipRegion();
    const float before =
        Axis == Axis::Vertical ? contents.Max.y - region.Max.y : region.Min.x - contents.Min.x;
    // Pulled beyond an end, the thumb shrinks.
    ScrollBar->Part = view / std::max({view, length, view + before, length - before});
    ScrollBar->Value = length > view ? std::clamp(before / (length - view), 0.0f, 1.0f) : 0;
    ScrollBar->Visible = length > view + 1;
}

void ScrollView::OnDisable() {
    fingers = 0;
    momentum = 0;
    isRunning = false;
    spring.reset();
}

Ref<ScrollView> DragForwarder::View() const {
    const Ref<ScrollView> view = Target ? Ref<ScrollView>(Target) : Owner().GetInParents<ScrollView>();
    return view && view->IsRunning() ? view : nullptr;
}

void DragForwarder::OnPress(bool down) {
    if (const Ref<ScrollView> view = View())
        view->OnPress(down);
}

void DragForwarder::OnDrag(Vec2 screenPixels) {
    if (const Ref<ScrollView> view = View())
        view->OnDrag(screenPixels);
}

} // namespace engine
