// What can be seen of the interface in this frame. Widgets that opaque ones hide are left out, and so need
// not be drawn; neither need a camera's picture that only such widgets show.
#pragma once

#include "engine/ui/drawing/Layers.h"

namespace engine {

class Picture;

struct SeenWidget {
    const ShownWidget* Shown;
    std::vector<Rect> Gaps; // of a large picture: the pixels that nothing hides
};

class Sight {
public:
    Sight(const engine::Layers& layers, Vec2 screenSize);

    // From the back to the front.
    std::span<const SeenWidget> Widgets() const { return widgets; }
    bool CoversScreen() const { return coversScreen; }
    // False for one that no widget shows at all: somebody else may want it.
    bool Hides(const Picture& picture) const;

private:
    std::vector<SeenWidget> widgets;
    std::vector<const Picture*> seen;
    std::vector<const Picture*> hidden;
    bool coversScreen = false;
};

} // namespace engine
