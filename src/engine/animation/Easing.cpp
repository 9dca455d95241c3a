/*
 * Turns a share of the time into a share of the way. Eased works out from the enum's order which
 * curve and which of its three forms is meant, so easingIn must list the kinds in that same order.
 */
#include "engine/animation/Easing.h"

#include <cmath>
#include <numbers>

namespace engine {

namespace {

float BounceOut(float t) {
    constexpr float strength = 7.5625f;
    constexpr float width = 2.75f;
    struct Hop {
        float End, Top, Height;
    };
    // End and Top are divided by width, and strength is width squared, so neighbouring hops meet
    // at 1: the second begins with 0.5 * 0.5 + 0.75.
    constexpr Hop hops[] = {{1, 0, 0}, {2, 1.5f, 0.75f}, {2.5f, 2.25f, 0.9375f}, {width, 2.625f, 0.984375f}};
    for (const Hop& hop : hops)
        if (t < hop.End / width) {
            const float fromTop = t - hop.Top / width;
            return strength * fromTop * fromTop + hop.Height;
        }
    return 1;
}

// Of each kind the one that eases in; the others are its mirror images.
constexpr float (*easingIn[])(float t) = {
    [](float t) { return t * t; },
    [](float t) { return t * t * t; },
    [](float t) { return t * t * t * t * t; },
    [](float t) { return 1 - std::cos(t * std::numbers::pi_v<float> / 2); },
    [](float t) { return std::exp2(10 * (t - 1)); },
    [](float t) { return t * t * (2.70158f * t - 1.70158f); },
    [](float t) { return 1 - BounceOut(1 - t); },
};

} // namespace

float Eased(Easing easing, float time) {
    if (time <= 0 || time >= 1)
        return time <= 0 ? 0 : 1;
    if (easing == Easing::Linear)
        return time;
    // SineOut is 11, so place is 10: 10 / 3 picks the cosine curve and 10 % 3 the form that eases
    // out.
    const int place = static_cast<int>(easing) - 1;
    const auto in = easingIn[place / 3];
    switch (place % 3) {
    case 0: return in(time);
    case 1: return 1 - in(1 - time);
    default: return time < 0.5f ? in(2 * time) / 2 : 1 - in(2 - 2 * time) / 2;
    }
}

} // namespace engine
