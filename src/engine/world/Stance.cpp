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

// How far into a posture: "SitStart" goes there, "SitEnd" comes back.
float Depth(const ClipMoment& moment, float share) {
    const auto says = [&](std::string_view part) { return moment.Clip.find(part) != std::string_view::npos; };
    return says("Start") ? share : says("End") ? 1 - share : 1;
}

Stance Fall(float share) {
    const float down = std::min(share * 1.6f, 1.0f);
    return {.Lean = -88 * down * down};
}

struct Move {
    std::string_view Start; // of the clip's name
    Stance (*Show)(const ClipMoment& moment, float share, bool hasFrames);
};

constexpr Move moves[] = {
    {"Walk", [](const ClipMoment& moment, float, bool) { return Hop(moment.Seconds, 3.2f, 0.045f, 2); }},
    {"MakingWalk",
     [](const ClipMoment& moment, float, bool) { return Hop(moment.Seconds, 3.2f, 0.045f, 2); }},
    {"Run", [](const ClipMoment& moment, float, bool) { return Hop(moment.Seconds, 4.4f, 0.07f, 7); }},
    {"BattleCry", [](const ClipMoment& moment, float, bool) { return Hop(moment.Seconds, 2.5f, 0.2f, 0); }},
    {"Attack", [](const ClipMoment&, float share, bool hasFrames) { return Strike(share, hasFrames); }},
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
    {"Sleep", [](const ClipMoment& moment, float share, bool) { return Fall(Depth(moment, share)); }},
    {"Sit",
     [](const ClipMoment& moment, float share, bool) {
         const float depth = Depth(moment, share);
         return Stance{.Stretch = {1 + 0.04f * depth, 1 - 0.18f * depth}};
     }},
};

} // namespace

Stance StanceOf(const ClipMoment& moment, bool hasFrames) {
    const float share = std::clamp(moment.Seconds / std::max(moment.Length, 0.01f), 0.0f, 1.0f);
    const auto* const move =
        std::ranges::find_if(moves, [&](const Move& known) { return moment.Clip.starts_with(known.Start); });
    return move != std::end(moves) ? move->Show(moment, share, hasFrames) : Breathe(moment.Seconds);
}

Vec2 Posed(Vec2 at, const Stance& stance, float height) {
    at *= stance.Stretch;
    const float lean = -glm::radians(stance.Lean);
    at = {at.x * std::cos(lean) - at.y * std::sin(lean), at.x * std::sin(lean) + at.y * std::cos(lean)};
    return at + stance.Shift * height;
}

} // namespace engine
