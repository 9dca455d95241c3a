// How a flat figure moves as a whole while a clip plays. It goes with the clip's frames, or takes
// their place where a figure has none.
#pragma once

#include "engine/animation/ClipMoment.h"
#include "engine/core/Math.h"

#include <string_view>

namespace engine {

struct Stance {
    Vec2 Shift{0, 0}; // shares of the figure's height, x forward
    Vec2 Stretch{1, 1};
    float Lean = 0;  // degrees forward, around the feet
    float Flash = 0; // how far it is lit up
};

// By the first part of the clip's name: "Walk_01" walks.
Stance StanceOf(const ClipMoment& moment, bool hasFrames);

// Where a point of a figure of that height goes in this stance: x forward and y up from the feet.
Vec2 Posed(Vec2 at, const Stance& stance, float height);

} // namespace engine
