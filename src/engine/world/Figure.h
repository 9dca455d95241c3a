// A character: a flat picture that faces the camera and shows the clip that plays on its object or
// around it. The whole picture moves along: it hops when it walks, and falls over where there
// are no frames of a fall.
#pragma once

#include "engine/world/FigureSheet.h"
#include "engine/world/Renderer.h"
#include "engine/world/Stance.h"

namespace engine {

class Figure : public Renderer {
public:
    std::shared_ptr<const FigureSheet> Sheet; // by its name in the art mapping
    float Height = 0;                         // of the standing figure, in units; 0: what the mapping says
    float Shadow = 0.4f;                      // how dark the floor is below it
    Colour Tint;

    // In the world: a point of the figure as it stands now, in shares of its height from its feet, x
    // forward.
    Vec3 PointAt(Vec2 share) const;

    void Paint(Painter& painter) const override;

private:
    float ShownHeight() const;
    ClipMoment Now() const;
    bool LooksLeft(const Painter& painter) const;

    mutable bool looksLeft = false;
};

// Keeps its object at a point of the figure around it, whatever that does: in a hand, over the head.
class FigurePlace : public Component {
public:
    Vec2 At{0, 1}; // as in PointAt
    void OnAfterUpdate() override;
};

} // namespace engine
