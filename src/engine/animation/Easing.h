// How a glide gathers and loses speed on its way.
#pragma once

#include "engine/records/Enum.h"

namespace engine {

// After the first, each kind comes in three: it eases in, out, or both.
NAMED_ENUM(Easing, Linear, QuadIn, QuadOut, QuadInOut, CubicIn, CubicOut, CubicInOut, QuintIn, QuintOut,
           QuintInOut, SineIn, SineOut, SineInOut, ExpoIn, ExpoOut, ExpoInOut, BackIn, BackOut, BackInOut,
           BounceIn, BounceOut, BounceInOut);

// The share of the way that is covered after a share of the time: exactly 0 at 0 and 1 at 1. Those
// that go back on the way leave this range in between.
float Eased(Easing easing, float time);

} // namespace engine
