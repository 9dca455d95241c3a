/*
 * Reads colours from text and converts between directions, Euler angles and quaternions. Euler
 * angles hold pitch in x, yaw in y and roll in z, and what ToEuler and YawOf hand out goes through
 * Wrapped first, so -90 reads as 270.
 */
#include "engine/core/Math.h"

#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdint>

namespace engine {

namespace {

// An angle as 0 up to, never reaching, 360.
float Wrapped(float degrees) {
    const float wrapped = std::fmod(degrees, 360.0f);
    const float positive = wrapped < 0 ? wrapped + 360.0f : wrapped;
    // A tiny negative angle plus 360 rounds to exactly 360 in single precision; that case becomes
    // 0.
    return positive < 360.0f ? positive : 0.0f;
}

// The axis must have length 1, or the result is no pure rotation.
Quat Turn(float degrees, Vec3 axis) {
    const float half = glm::radians(degrees) * 0.5f;
    return Quat(std::cos(half), axis * std::sin(half));
}

} // namespace

Colour ColourFromText(std::string_view text) {
    if (text.starts_with('#'))
        text.remove_prefix(1);
    std::uint32_t value = 0;
    const auto end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, value, 16);
    // The digits must fill the whole text: "12345G" stops at the G and gives white.
    if (error != std::errc() || stop != end || (text.size() != 6 && text.size() != 8))
        return {};
    // Six digits move up one byte and get full alpha: FF8000 becomes FF8000FF.
    if (text.size() == 6)
        value = value << 8 | 0xFF;
    const auto part = [value](int shift) { return static_cast<float>(value >> shift & 0xFF) / 255.0f; };
    return {part(24), part(16), part(8), part(0)};
}

Vec3 Normalised(Vec3 v) {
    const float length = glm::length(v);
    return length > 0 ? v / length : Vec3(0);
}

float AngleBetween(Vec3 a, Vec3 b) {
    const float lengths = glm::length(a) * glm::length(b);
    // Rounding can push the cosine of parallel vectors just past 1, where acos gives NaN, hence
    // the clamp.
    return lengths > 0 ? glm::degrees(std::acos(std::clamp(glm::dot(a, b) / lengths, -1.0f, 1.0f))) : 0;
}

float YawOf(Vec3 direction) { return Wrapped(glm::degrees(std::atan2(direction.x, direction.z))); }

// Roll first, then pitch, then yaw.
Quat FromEuler(Vec3 degrees) {
    return Turn(degrees.y, {0, 1, 0}) * Turn(degrees.x, {1, 0, 0}) * Turn(degrees.z, {0, 0, 1});
}

Vec3 ToEuler(Quat q) {
    const float sinPitch = 2 * (q.w * q.x - q.y * q.z);
    // This begins about a quarter of a degree from vertical. Yaw takes the whole turn and roll is
    // 0.
    if (std::abs(sinPitch) > 0.99999f) // straight up or down: yaw and roll are one
        return {Wrapped(std::copysign(90.0f, sinPitch)), Wrapped(2 * glm::degrees(std::atan2(q.y, q.w))), 0};
    return {Wrapped(glm::degrees(std::asin(sinPitch))),
            Wrapped(glm::degrees(std::atan2(2 * (q.w * q.y + q.x * q.z), 1 - 2 * (q.x * q.x + q.y * q.y)))),
            Wrapped(glm::degrees(std::atan2(2 * (q.w * q.z + q.x * q.y), 1 - 2 * (q.x * q.x + q.z * q.z))))};
}

} // namespace engine
