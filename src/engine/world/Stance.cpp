/*
 * Computes how a flat figure is shifted, stretched, tilted and lit at one moment of a clip. The
 * clip's name picks a movement from a table, which gets the seconds for what repeats and the share
 * of the clip for what happens once. The public StanceOf blends a gesture into a sitting or lying
 * posture, and Posed applies the result to single points. Nothing is kept between calls, so the
 * same moment gives the same stance.
 */
#include "engine/world/Stance.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

namespace {

constexpr float pi = std::numbers::pi_v<float>;

// The width gives way by half of what the height gains: 0.994 by 1.012 at the fullest breath.
// Clips the table doesn't know end up here too.
Stance Breathe(float seconds) {
    const float breath = std::sin(seconds * 2.4f) * 0.012f;
    return {.Stretch = {1 - breath / 2, 1 + breath}};
}

// Two steps a turn, with a little sway.
Stance Hop(float seconds, float pace, float height, float lean) {
    // The absolute sine repeats after pi, so pace counts hops a second. The plain sine used for
    // the lean changes its sign with every hop, which tilts the figure by 3 degrees to alternate
    // sides.
    const float step = seconds * pace * pi;
    const float up = std::abs(std::sin(step));
    return {.Shift = {0, up * height},
            .Stretch = {1.03f - up * 0.05f, 0.97f + up * 0.05f},
            .Lean = lean + std::sin(step) * 3};
}

// Reach is in shares of the full blow. Both branches give -0.3 at share 0.3, so the movement
// doesn't jump there, and the blow is at its furthest, 1, at share 0.65.
Stance Strike(float share, bool hasFrames) {
    // Back a little, then forward and home again.
    const float reach = share < 0.3f ? -0.3f * std::sin(share / 0.3f * pi / 2)
                                     : -0.3f + 1.3f * std::sin((share - 0.3f) / 0.7f * pi);
    // A figure with frames keeps only the small shift, at most 0.12 of its height.
    return {.Shift = {reach * 0.12f, 0}, .Lean = hasFrames ? 0 : reach * 14};
}

Stance Recoil(float share) {
    // The second factor pulls the peak forward: the jolt is strongest, about 0.58, near share 0.35
    // and is gone at the end. The flash has already faded at 0.28.
    const float jolt = std::sin(share * pi) * (1 - share);
    return {.Shift = {-jolt * 0.12f, 0}, .Lean = -jolt * 16, .Flash = std::max(0.7f - share * 2.5f, 0.0f)};
}

// How far into a posture: "SitStart" goes there, "SitEnd" comes back.
float Depth(const ClipMoment& moment, float share) {
    // The part may stand anywhere in the name, and upper and lower case matter. A name with
    // neither part is fully in the posture: at share 0.25 "SitStart" gives 0.25, "SitEnd" 0.75 and
    // "SitIdle" 1.
    const auto says = [&](std::string_view part) { return moment.Clip.find(part) != std::string_view::npos; };
    return says("Start") ? share : says("End") ? 1 - share : 1;
}

Stance Fall(float share) {
    // The fall is over at share 0.625, and the figure lies still for the rest. Squaring it in the
    // lean makes the body tip slowly at first.
    const float down = std::min(share * 1.6f, 1.0f);
    return {.Shift = {0.3f * down, 0.14f * down + 0.22f * std::sin(down * pi)}, .Lean = -88 * down * down};
}

// Into the bed behind it, which is as high as a table.
Stance Lie(const ClipMoment& moment, float share) {
    const float depth = Depth(moment, share);
    // Starts from slow breathing, so the width below must be subtracted from it and not set.
    Stance stance = Breathe(moment.Seconds * 0.6f);
    // The hop onto the bed is 0 at depth 0 and at depth 1, so it joins the clips before and after
    // without a jump; Raise carries the lasting height.
    stance.Shift = {0.42f * depth, 0.25f * std::sin(depth * pi)};
    stance.Stretch.x -= 0.25f * depth; // sunk into the mattress
    stance.Lean = -80 * depth;
    stance.Raise = 0.95f * depth;
    // Depth 0.25 gives 0.45 units, depth 0.5 gives 0.9, and beyond 0.6 it steps to 1.1.
    stance.Back = std::min(depth * 2, 1.0f) * (depth > 0.6f ? 1.1f : 0.9f); // under the blanket at last
    // Never 0, so someone lying ignores which way the object is turned.
    stance.Facing = moment.Clip.starts_with("SleepL") ? 1 : -1;
    return stance;
}

Stance Sit(const ClipMoment& moment, float share) {
    Stance stance = Breathe(moment.Seconds);
    stance.Sit = Depth(moment, share);
    return stance;
}

// Turns around itself, which a flat thing does by getting narrow.
Stance Whirl(float seconds) { return {.Shift = {0, 0.05f}, .Stretch = {std::cos(seconds * 22), 1}}; }

// Crouches, jumps, and is down again before the clip ends.
Stance Leap(float share) {
    // In the air from share 0.2 to 0.7. The parabola peaks at 3 * 0.5 * 0.5 = 0.75 of the figure's
    // height, at share 0.45.
    const float flight = std::clamp((share - 0.2f) / 0.5f, 0.0f, 1.0f);
    return {.Shift = {0, 3 * flight * (1 - flight)}, .Stretch = {1, share < 0.2f ? 1 - share : 1}};
}

Stance Hover(const ClipMoment& moment, float share) {
    // Floats at 0.2 of the height, bobbing by 0.03 once a second; Depth scales both, so rising and
    // sinking start and end on the ground.
    return {.Shift = {0, Depth(moment, share) * (0.2f + 0.03f * std::sin(moment.Seconds * 2 * pi))}};
}

struct Move {
    std::string_view Start; // of the clip's name
    Stance (*Show)(const ClipMoment& moment, float share, bool hasFrames);
};

// The first entry whose text begins the clip's name wins, so "Skill_04" and "Skill_05" must stay
// ahead of "Skill". The match is only at the beginning, which is why "MakingWalk" and "Rank1Sit"
// need entries of their own.
constexpr Move moves[] = {
    {"Walk", [](const ClipMoment& moment, float, bool) { return Hop(moment.Seconds, 3.2f, 0.045f, 2); }},
    {"MakingWalk",
     [](const ClipMoment& moment, float, bool) { return Hop(moment.Seconds, 3.2f, 0.045f, 2); }},
    {"Run", [](const ClipMoment& moment, float, bool) { return Hop(moment.Seconds, 4.4f, 0.07f, 7); }},
    {"BattleCry", [](const ClipMoment& moment, float, bool) { return Hop(moment.Seconds, 2.5f, 0.2f, 0); }},
    {"Attack", [](const ClipMoment&, float share, bool hasFrames) { return Strike(share, hasFrames); }},
    {"Skill_04", [](const ClipMoment& moment, float, bool) { return Whirl(moment.Seconds); }},
    {"Skill_05", [](const ClipMoment&, float share, bool) { return Leap(share); }},
    {"Skill", [](const ClipMoment&, float share, bool hasFrames) { return Strike(share, hasFrames); }},
    {"Mine", [](const ClipMoment&, float share, bool hasFrames) { return Strike(share, hasFrames); }},
    {"Hit", [](const ClipMoment&, float share, bool) { return Recoil(share); }},
    {"Stun",
     [](const ClipMoment& moment, float, bool) { return Stance{.Lean = std::sin(moment.Seconds * 5) * 9}; }},
    {"Drinking",
     [](const ClipMoment&, float share, bool) { return Stance{.Lean = -14 * std::sin(share * pi)}; }},
    {"Die",
     [](const ClipMoment&, float share, bool hasFrames) { return hasFrames ? Stance{} : Fall(share); }},
    {"Down", [](const ClipMoment& moment, float share, bool) { return Fall(Depth(moment, share)); }},
    {"Sleep", [](const ClipMoment& moment, float share, bool) { return Lie(moment, share); }},
    {"Sit", [](const ClipMoment& moment, float share, bool) { return Sit(moment, share); }},
    {"Rank1Sit", [](const ClipMoment& moment, float share, bool) { return Sit(moment, share); }},
    {"Fusion", [](const ClipMoment& moment, float share, bool) { return Hover(moment, share); }},
    {"GetEng", [](const ClipMoment& moment, float share, bool) { return Hover(moment, share); }},
    {"Teleport", [](const ClipMoment&, float share,
                    bool) { return Stance{.Stretch = {share, 1.6f - 0.6f * share}, .Flash = 1 - share}; }},
};

Stance StanceOf(const ClipMoment& moment, bool hasFrames) {
    // The lower bound on the length avoids dividing by zero. A clip that has run past its end
    // stays at share 1.
    const float share = std::clamp(moment.Seconds / std::max(moment.Length, 0.01f), 0.0f, 1.0f);
    const auto* const move =
        std::ranges::find_if(moves, [&](const Move& known) { return moment.Clip.starts_with(known.Start); });
    return move != std::end(moves) ? move->Show(moment, share, hasFrames) : Breathe(moment.Seconds);
}

} // namespace

// Decided by the computed stance and not by the name: at second 0 of "SitStart" nothing is folded
// yet, so the answer is still no.
bool IsResting(const ClipMoment& posture) {
    const Stance stance = StanceOf(posture, false);
    return stance.Sit > 0 || stance.Raise > 0;
}

Stance StanceOf(const ClipMoment& shown, const ClipMoment& posture, bool hasFrames) {
    const Stance gesture = StanceOf(shown, hasFrames);
    if (shown.Clip == posture.Clip || !IsResting(posture))
        return gesture;
    // A resting posture stays in charge: the gesture's shift and stretch are dropped, or the
    // figure would leave its seat. A lean of 14 degrees adds 8.4, and the flash is taken whole.
    Stance stance = StanceOf(posture, false);
    stance.Lean += gesture.Lean * 0.6f;
    stance.Flash = gesture.Flash;
    return stance;
}

// The order matters: legs are folded in the upright figure, then it is stretched and turned around
// the feet. Shift and Raise come last, so that the lean doesn't turn them.
Vec2 Posed(Vec2 at, const Stance& stance, float height) {
    if (stance.Sit > 0) {
        constexpr float seat = 0.62f, folded = 0.6f; // units; what is left of the legs' height
        const float hips = Stance::Hips * height;
        // Zero for points above the hips, which move as one piece. With height 2 and Sit 1 the
        // hips go from 0.72 to 0.62, and the feet to 0.396 forward and 0.188 up, leaving 0.432 of
        // leg height.
        const float belowHips = std::max(hips - at.y, 0.0f);
        at += Vec2(belowHips * 0.55f, seat - hips + belowHips * (1 - folded)) * stance.Sit;
    }
    at *= stance.Stretch;
    // A positive angle would turn the head towards negative x, but a positive lean goes forward.
    const float lean = -glm::radians(stance.Lean);
    at = {at.x * std::cos(lean) - at.y * std::sin(lean), at.x * std::sin(lean) + at.y * std::cos(lean)};
    return at + stance.Shift * height + Vec2(0, stance.Raise);
}

} // namespace engine
