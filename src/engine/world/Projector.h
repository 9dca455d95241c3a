// Throws a picture down onto the floor: the reach of a skill, a ring around a target. It may stand
// anywhere above the place that it marks.
//
// The material gives the picture, "_ShadowTex", and with "_Cutoff" the share of a full turn that is
// shown, evenly to both sides of the forward axis.
#pragma once

#include "engine/world/Renderer.h"

namespace engine {

class Projector : public Renderer {
public:
    float HalfHeight = 1; // units along the forward axis
    float AspectRatio = 1;

    void Paint(Painter& painter) const override;
};

} // namespace engine
