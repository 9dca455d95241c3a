// How a flat figure moves as a whole while a clip plays. It goes with the clip's frames, or takes
// their place where a figure has none.
#pragma once

#include "engine/animation/ClipMoment.h"
#include "engine/core/Math.h"

#include <string_view>

namespace engine {

struct Stance {
    static constexpr float Hips = 0.36f; // as a share of the figure's height

    Vec2 Shift{0, 0}; // shares of the figure's height, x forward
    Vec2 Stretch{1, 1};
    float Lean = 0;   // degrees forward, around the feet
    float Flash = 0;  // how far it is lit up
    float Sit = 0;    // how far its legs are folded and its hips at the height of a seat
    float Raise = 0;  // units
    float Back = 0;   // units behind its object
    float Facing = 0; // 1 to the right, -1 to the left; 0: as its object is turned
};

// By the first part of the clips' names: "Walk_01" walks. The two differ during a gesture.
Stance StanceOf(const ClipMoment& shown, const ClipMoment& posture, bool hasFrames);
// It sits or lies, so that frames of somebody who stands would be wrong.
bool IsResting(const ClipMoment& posture);

// Where a point of a figure of that height goes in this stance: x forward and y up from the feet.
Vec2 Posed(Vec2 at, const Stance& stance, float height);

} // namespace engine
