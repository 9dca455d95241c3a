// A thing in the world: a picture, as high as told. A material's "_OutlineColor" glows around it.
#pragma once

#include "engine/records/Enum.h"
#include "engine/world/Painter.h"
#include "engine/world/Renderer.h"

namespace engine {

NAMED_ENUM(PropWay, Standing, // on its object, facing the camera
           Hanging,           // around its object, turned as that is: on a wall, or a moving part
           Lying);            // flat on the floor, its upper edge towards the object's forward axis

class Prop : public Renderer {
public:
    std::shared_ptr<const engine::Picture> Picture; // a plain tile without one
    PropWay Way = PropWay::Standing;
    PaintLayer Layer = PaintLayer::Standing; // one of the first three for what never moves: it costs nothing
    float Height = 1;                        // units
    float Width = 0;                         // 0: by the picture's shape; below 0: so wide, and mirrored
    float Shadow = 0;                        // how dark the floor is below one that stands
    Colour Tint;
    bool Glows = false; // keeps its colours in the dark

    void Paint(Painter& painter) const override;
};

} // namespace engine
