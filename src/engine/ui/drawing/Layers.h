// Everything that the interface shows and offers to fingers at this moment, in order from the back
// to the front. Made anew whenever it is needed; it keeps nothing alive.
#pragma once

#include "engine/ui/TouchBox.h"
#include "engine/ui/Widget.h"
#include "engine/ui/drawing/Plane.h"

#include <span>
#include <vector>

namespace engine {

class Root;

// A place in the order: of panels first, then within a panel.
struct LayerPlace {
    int PanelDepth = 0;
    int Panel = 0; // its number, in order of the tree
    int Depth = 0;
    int Number = 0; // in order of the tree
    auto operator<=>(const LayerPlace&) const = default;
};

struct ShownWidget {
    LayerPlace Place;
    const engine::Widget* Widget;
    engine::Plane Plane;
    Colour Shade;
};

struct ShownBox {
    LayerPlace Place;
    const TouchBox* Box;
    engine::Plane Plane;

    bool Covers(Vec2 pixel) const;
};

class Layers {
public:
    // Of all interfaces that are running.
    Layers();

    std::span<const ShownWidget> Widgets() const { return widgets; }
    std::span<const ShownBox> Boxes() const { return boxes; }
    // What a panel lets through, in pixels; none: everything.
    const Rect& ClipOf(const LayerPlace& place) const { return clips[place.Panel]; }
    // The uppermost box there, or null.
    const ShownBox* BoxAt(Vec2 pixel) const;

private:
    struct State {
        engine::Plane Plane;
        Colour Shade;
        int PanelDepth;
        int Panel;
    };

    // The lowest depth among the widgets that it added.
    int Add(const Object& object, State state);

    std::vector<ShownWidget> widgets;
    std::vector<ShownBox> boxes;
    std::vector<Rect> clips;
    int count = 0;
};

} // namespace engine
