#include "engine/world/Stance.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

namespace {

constexpr float pi = std::numbers::pi_v<float>;

Stance Breathe(float seconds) {
    const float breath = std::sin(seconds * 2.4f) * 0.012f;
    return {.Stretch = {1 - breath / 2, 1 + breath}};
}

// Two steps a turn, with a little sway.
Stance Hop(float seconds, float pace, float height, float lean) {
    const float step = seconds * pace * pi;
    const float up = std::abs(std::sin(step));
    return {.Shift = {0, up * height},
            .Stretch = {1.03f - up * 0.05f, 0.97f + up * 0.05f},
            .Lean = lean + std::sin(step) * 3};
}

Stance Strike(float share, bool hasFrames) {
    // Back a little, then forward and home again.
    const float reach = share < 0.3f ? -0.3f * std::sin(share / 0.3f * pi / 2)
                                     : -0.3f + 1.3f * std::sin((share - 0.3f) / 0.7f * pi);
    return {.Shift = {reach * 0.12f, 0}, .Lean = hasFrames ? 0 : reach * 14};
}

Stance Recoil(float share) {
    const float jolt = std::sin(share * pi) * (1 - share);
    return {.Shift = {-jolt * 0.12f, 0}, .Lean = -jolt * 16, .Flash = std::max(0.7f - share * 2.5f, 0.0f)};
}

Stance Fall(float share) {
    const float down = std::min(share * 1.6f, 1.0f);
    return {.Lean = -88 * down * down};
}

} // namespace

Stance StanceOf(const ClipMoment& moment, bool hasFrames) {
    const float share = std::clamp(moment.Seconds / std::max(moment.Length, 0.01f), 0.0f, 1.0f);
    const auto begins = [&](std::string_view start) { return moment.Clip.starts_with(start); };
    if (begins("Walk") || begins("MakingWalk"))
        return Hop(moment.Seconds, 3.2f, 0.045f, 2);
    if (begins("Run"))
        return Hop(moment.Seconds, 4.4f, 0.07f, 7);
    if (begins("Attack") || begins("Skill"))
        return Strike(share, hasFrames);
    if (begins("Hit"))
        return Recoil(share);
    if (begins("Die"))
        return hasFrames ? Stance{} : Fall(share);
    if (begins("DownStart"))
        return Fall(share);
    if (begins("DownLoop") || begins("Sleep"))
        return Fall(1);
    if (begins("DownEnd"))
        return Fall(1 - share);
    if (begins("Sit"))
        return {.Stretch = {1.04f, 0.82f}};
    return Breathe(moment.Seconds);
}

} // namespace engine
