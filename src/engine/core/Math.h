// Vectors, rotations, colours and rectangles. Single precision throughout; y is up, yaw turns
// from +z toward +x, angles are in degrees.
#pragma once

#include "engine/records/Scalar.h"

#include <glm/gtc/quaternion.hpp>
#include <glm/mat3x3.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>

#include <string_view>

namespace engine {

using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Quat = glm::quat;
using Mat3 = glm::mat3;

struct Colour {
    float R = 1, G = 1, B = 1, A = 1;
    friend bool operator==(const Colour&, const Colour&) = default;
};
// "#RRGGBB", "#RRGGBBAA" or the same without "#"; anything else is white.
Colour ColourFromText(std::string_view text);

// In records and templates: as above, or the name of a colour of the theme.
const ScalarInfo& DescribeScalar(Tag<Colour>);

struct Rect {
    Vec2 Min{0, 0};
    Vec2 Max{0, 0};
    Vec2 Size() const { return Max - Min; }
    Vec2 Centre() const { return (Min + Max) * 0.5f; }
    bool Contains(Vec2 p) const { return p.x >= Min.x && p.x < Max.x && p.y >= Min.y && p.y < Max.y; }
};

// Zero for a zero vector, unlike glm's.
Vec3 Normalised(Vec3 v);
// The angle between two directions, 0 to 180; 0 where one of them is zero.
float AngleBetween(Vec3 a, Vec3 b);
// The yaw of a direction, 0 up to 360.
float YawOf(Vec3 direction);
Quat FromEuler(Vec3 degrees);
Vec3 ToEuler(Quat rotation);

} // namespace engine
