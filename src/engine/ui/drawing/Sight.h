// What can be seen of the interface in this frame. Widgets that opaque ones hide are left out, and so need
// not be drawn; neither need a camera's picture that only such widgets show.
#pragma once

#include "engine/ui/drawing/Layers.h"

#include <map>

namespace engine {

class Picture;

struct SeenWidget {
    const ShownWidget* Shown;
    std::vector<Rect> Gaps; // of a large picture: the pixels that nothing hides
};

class Sight {
public:
    // Behind the kept veil nothing is seen: there is a picture of all that.
    Sight(const engine::Layers& layers, Vec2 screenSize, const Widget* keptVeil = nullptr);

    // The uppermost widget that dims the whole screen, as one does behind a question; or null. It is the
    // first of Widgets, and the picture of what lies behind it is complete: what is before it may move.
    const SeenWidget* Veil() const { return hasVeil ? &widgets[behindVeil] : nullptr; }
    // From the back to the front: what lies behind the veil, and the rest.
    std::span<const SeenWidget> BehindVeil() const { return std::span(widgets).first(behindVeil); }
    std::span<const SeenWidget> Widgets() const { return std::span(widgets).subspan(behindVeil); }
    bool CoversScreen() const { return coversScreen; }
    // The part of a picture in which all lies that is seen of it, from (0, 0) in its lower left corner to
    // (1, 1); empty where nothing is. All of one that no widget shows: somebody else may want it.
    Rect SeenPartOf(const Picture& picture) const;

private:
    std::vector<SeenWidget> widgets;
    std::map<const Picture*, Rect> seenParts; // of all that widgets show
    bool hasVeil = false;
    std::size_t behindVeil = 0;
    bool coversScreen = false;
};

} // namespace engine
