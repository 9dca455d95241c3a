/*
 * Converts points between the world and a camera's viewport, tests balls against the picture's
 * edges and makes rays. The constructor boils the lens down to reach, so both projections share
 * their formulas and differ only in scaling by distance. Points are lifted on the way in and
 * lowered on the way out; this can be undone exactly because z, on which the lift depends, stays
 * as it is.
 */
#include "engine/world/View.h"

#include <cmath>

namespace engine {

View::View(Vec3 eye, Quat rotation, const Lens& lens)
    : eye(eye), axes(glm::mat3_cast(rotation)), isOrthographic(lens.IsOrthographic), near(lens.Near),
      lift(lens.Lift), liftStart(lens.LiftStart) {
    const float height = isOrthographic ? lens.HalfHeight : std::tan(glm::radians(lens.FieldOfView) / 2);
    reach = {height * lens.Aspect, height};
}

Vec3 View::ToViewport(Vec3 world) const {
    const Vec3 offset = Lifted(world) - eye;
    const Vec3 seen(glm::dot(offset, axes[0]), glm::dot(offset, axes[1]), glm::dot(offset, axes[2]));
    // The lower limit keeps the division finite for points level with the eye.
    const float scale = isOrthographic ? 1 : 1 / (std::abs(seen.z) > 1e-6f ? seen.z : 1e-6f);
    return {0.5f + seen.x * scale / reach.x / 2, 0.5f + seen.y * scale / reach.y / 2, seen.z};
}

Vec3 View::FromViewport(Vec3 point) const {
    const float scale = isOrthographic ? 1 : point.z;
    return Lifted(eye + axes * Vec3((point.x - 0.5f) * 2 * reach.x * scale,
                                    (point.y - 0.5f) * 2 * reach.y * scale, point.z),
                  -1);
}

bool View::Sees(Vec3 middle, float radius) const {
    const Vec3 offset = Lifted(middle) - eye;
    // The lift slants the ball and can push its points out by up to this share of the radius.
    radius *= 1 + std::abs(lift);
    const float distance = glm::dot(offset, axes[2]);
    for (const int axis : {0, 1}) {
        // The edge of the picture is a plane through the eye; the ball may reach over it.
        const float slope = isOrthographic ? 0 : reach[axis];
        const float edge = isOrthographic ? reach[axis] : slope * distance;
        // Measured across the view and not square to the slanted edge, the radius counts for more:
        // at slope 1, 1.414 times.
        if (std::abs(glm::dot(offset, axes[axis])) > edge + radius * std::sqrt(1 + slope * slope))
            return false;
    }
    return distance + radius > near;
}

Ray View::RayThrough(Vec2 point) const {
    // In perspective, distance 0 shrinks the picture to the eye, so the rays share one start;
    // orthographic ones start side by side.
    const Vec3 start = FromViewport(Vec3(point, 0));
    return {start, Normalised(FromViewport(Vec3(point, 1)) - start)};
}

} // namespace engine
