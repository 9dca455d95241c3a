// Where the flat space of an object lies on the screen, in pixels from the lower left corner.
#pragma once

#include "engine/core/Object.h"

#include <glm/common.hpp>

namespace engine {

struct Plane {
    Vec2 Right{1, 0}; // one unit
    Vec2 Up{0, 1};
    Vec2 Origin{0, 0};

    Vec2 At(Vec2 point) const { return Origin + Right * point.x + Up * point.y; }
    Rect BoundsOf(const Rect& area) const;
    bool IsLevel() const { return Right.y == 0 && Up.x == 0 && Right.x > 0 && Up.y > 0; }

    Plane Scaled(float scale) const { return {Right * scale, Up * scale, Origin}; }
    // That of a child. One that is turned away from the screen looks narrower.
    Plane Below(const Object& child) const;
    // The point whose place on the screen this is; the origin for a plane that is seen from its edge.
    Vec2 PointAt(Vec2 pixel) const;
};

// Halves go down: the middle of a screen with an odd width has been rounded up already.
inline Vec2 OnWholePixel(Vec2 place) { return glm::floor(place + 0.49f); }

} // namespace engine
