/*
 * Walks the tree below every root and hands plane, shade, panel and clip down from parent to
 * child. Widgets and touch boxes are gathered on the way and sorted only at the end, since Add
 * goes back to boxes by their index. Drawing can then go through the lists forwards, while a touch
 * is looked up from the end.
 */
#include "engine/ui/drawing/Layers.h"

#include "engine/core/Engine.h"
#include "engine/platform/Rects.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Root.h"

#include <glm/common.hpp>

#include <algorithm>
#include <climits>

namespace engine {

namespace {

Colour Product(const Colour& a, const Colour& b) { return {a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A}; }

} // namespace

// The pixel is brought into the box's own space, so scale and turn need no treatment here.
bool ShownBox::Covers(Vec2 pixel) const { return Box->Area().Contains(Plane.PointAt(pixel)); }

Layers::Layers() {
    const Screen& screen = *Engine::Current().Platform().Screen;
    const Vec2 size(screen.Width(), screen.Height());
    for (const Root* const root : Root::All()) {
        const float scale = root->PixelsInUnit();
        // Zero of the root's space is the middle of the screen. The panel's number is taken before
        // its clip is pushed, so it is the index of that clip.
        const State state{{{scale, 0}, {0, scale}, size * 0.5f}, {}, 0, static_cast<int>(clips.size())};
        clips.push_back(Rect{{0, 0}, size}); // neither fingers nor keys reach what is outside
        for (const Object* const child : root->Owner().Children())
            Add(*child, state);
    }
    std::ranges::sort(widgets, {}, &ShownWidget::Place);
    std::ranges::sort(boxes, {}, &ShownBox::Place);
}

// The state is a copy: what an object changes reaches what is below it but not its siblings.
// INT_MAX stands for no widget.
int Layers::Add(const Object& object, State state) {
    if (!object.IsActive())
        return INT_MAX;
    state.Plane = state.Plane.Below(object);

    // What changes all that lies below goes first, in whatever order the components stand.
    bool isPanel = false;
    for (const auto& component : object.Components()) {
        if (const Panel* const panel = component->IsEnabled() ? As<Panel>(*component) : nullptr) {
            // Scrolling by parts of a pixel would make everything in it tremble.
            if (state.Plane.IsLevel())
                state.Plane.Origin = glm::round(state.Plane.Origin);
            // A panel never sinks below the one around it: depth 2 within depth 5 counts as 5.
            state.PanelDepth = std::max(state.PanelDepth, panel->Depth);
            // A copy, because push_back may move the clips.
            const Rect outer = clips[state.Panel];
            state.Panel = static_cast<int>(clips.size());
            clips.push_back(panel->Clips ? Overlap(outer, state.Plane.BoundsOf(panel->ClipRegion())) : outer);
            isPanel = true;
        } else if (const Button* const button = As<Button>(*component)) {
            state.Plane = state.Plane.Scaled(button->ShownScale());
            state.Shade = Product(state.Shade, button->ShownTint());
        }
        if (const Widget* const widget = component->IsEnabled() ? As<Widget>(*component) : nullptr)
            state.Shade.A *= widget->Alpha;
    }

    int lowest = INT_MAX;
    std::optional<std::size_t> box;
    // Taken before the children are added, so at equal depth a parent lies behind them.
    const int number = count++;
    const auto placeAt = [&](int depth) { return LayerPlace{state.PanelDepth, state.Panel, depth, number}; };
    for (const auto& component : object.Components()) {
        if (!component->IsEnabled())
            continue;
        if (const TouchBox* const touch = As<TouchBox>(*component)) {
            // The depth is set further down, once the widgets here and below are known. An index
            // stays valid when children make the vector grow; a pointer would not.
            box = boxes.size();
            boxes.push_back({placeAt(0), touch, state.Plane});
        } else if (const Widget* const widget = As<Widget>(*component); widget && !As<Panel>(*component)) {
            // Widgets that are not visible count too, so hiding one leaves its box where it was.
            lowest = std::min(lowest, widget->Depth);
            if (widget->Visible)
                widgets.push_back({placeAt(widget->Depth), widget, state.Plane, state.Shade});
        }
    }
    const int own = lowest;
    for (const Object* const child : object.Children())
        lowest = std::min(lowest, Add(*child, state));
    // A box lies as deep as the widgets of its own object, or else as the lowest one below it:
    // children at 4 and 7 give 4.
    if (box)
        boxes[*box].Place.Depth = own != INT_MAX ? own : lowest != INT_MAX ? lowest : 0;
    return isPanel ? INT_MAX : lowest; // depths of two panels have nothing to do with each other
}

// The result points into this object and is valid no longer than it.
const ShownBox* Layers::BoxAt(Vec2 pixel) const {
    for (auto box = boxes.rbegin(); box != boxes.rend(); ++box)
        if (ClipOf(box->Place).Contains(pixel) && box->Covers(pixel))
            return &*box;
    return nullptr;
}

} // namespace engine
