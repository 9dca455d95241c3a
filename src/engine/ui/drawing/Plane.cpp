/*
 * Carries points between an object's flat space and the screen, and chains planes from parent to
 * child.
 */
#include "engine/ui/drawing/Plane.h"

#include <cmath>

namespace engine {

Rect Plane::BoundsOf(const Rect& area) const {
    const Vec2 a = At(area.Min);
    const Vec2 b = At(area.Max);
    return {glm::min(a, b), glm::max(a, b)};
}

Plane Plane::Below(const Object& child) const {
    const Vec3 scale = child.LocalScale();
    Plane plane{Right * scale.x, Up * scale.y, At(child.LocalPosition())};
    const Quat turn = child.LocalRotation();
    // Only the part of a turned axis that stays in the parent's plane is kept: 60 degrees about
    // the upright axis halve the width.
    if (turn.x != 0 || turn.y != 0 || turn.z != 0) {
        const Vec3 right = turn * Vec3(scale.x, 0, 0);
        const Vec3 up = turn * Vec3(0, scale.y, 0);
        plane.Right = Right * right.x + Up * right.y;
        plane.Up = Right * up.x + Up * up.y;
    }
    return plane;
}

Vec2 Plane::PointAt(Vec2 pixel) const {
    // The area one square unit takes on the screen; near zero, the division below would blow up.
    const float area = Right.x * Up.y - Right.y * Up.x;
    if (std::abs(area) < 1e-9f)
        return {0, 0};
    const Vec2 from = pixel - Origin;
    return {(from.x * Up.y - from.y * Up.x) / area, (from.y * Right.x - from.x * Right.y) / area};
}

} // namespace engine
