/*
 * Finds where rays enter the shapes of enabled colliders. HitsAlong takes the ray into the space
 * of each collider's object, where Enter solves for a box, sphere or capsule around the origin,
 * and sorts the hits by distance. HitsAtScreen first picks the camera shown at a pixel and sends
 * its ray.
 */
#include "engine/world/Collider.h"

#include "engine/core/Bindable.h"
#include "engine/world/ShownCamera.h"
#include "engine/world/World.h"

#include <cmath>

namespace engine {

BINDABLE(Collider, Component, Centre);
BINDABLE(BoxCollider, Collider, Size);
BINDABLE(SphereCollider, Collider, Radius);
BINDABLE(CapsuleCollider, Collider, Radius, Height, Axis);

namespace {

// Directions need not have length 1: distances count in their lengths.
std::optional<float> EnterSphere(Vec3 start, Vec3 direction, float radius) {
    const float a = glm::dot(direction, direction);
    const float b = glm::dot(start, direction);
    const float c = glm::dot(start, start) - radius * radius;
    // Solves a quadratic for the nearer crossing. Start (0, 0, -5), direction (0, 0, 2) and radius
    // 1 give a = 4, b = -10, c = 24 and inside = 4, so the distance is 2 and the point z = -1. A
    // negative c means a start inside, a positive b a sphere behind, a negative inside a miss.
    const float inside = b * b - a * c;
    if (a == 0 || c < 0 || b > 0 || inside < 0)
        return std::nullopt;
    return (-b - std::sqrt(inside)) / a;
}

} // namespace

void Collider::OnEnable() { World().Colliders.Add(*this); }

void Collider::OnDisable() { World().Colliders.Remove(*this); }

std::optional<float> BoxCollider::Enter(Vec3 start, Vec3 direction) const {
    float enter = std::numeric_limits<float>::lowest();
    float leave = std::numeric_limits<float>::max();
    for (int axis = 0; axis < 3; ++axis) {
        const float half = std::abs(Size[axis]) / 2;
        // Parallel to these two faces, the ray is between them all along or not at all, and
        // dividing by 0 is avoided.
        if (direction[axis] == 0) {
            if (std::abs(start[axis]) > half)
                return std::nullopt;
            continue;
        }
        const auto [near, far] =
            std::minmax({(-half - start[axis]) / direction[axis], (half - start[axis]) / direction[axis]});
        // The ray is in the box from the last entry to the first exit over the axes. Along x, half
        // 0.5, start -3 and direction 1 give 2.5 and 3.5.
        enter = std::max(enter, near);
        leave = std::min(leave, far);
    }
    // A negative entry means that the ray starts inside or has the box behind it.
    return enter >= 0 && enter <= leave ? std::optional(enter) : std::nullopt;
}

std::optional<float> SphereCollider::Enter(Vec3 start, Vec3 direction) const {
    return EnterSphere(start, direction, Radius);
}

std::optional<float> CapsuleCollider::Enter(Vec3 start, Vec3 direction) const {
    const int axis = static_cast<int>(Axis);
    // Half the straight part: Height 2 and Radius 0.5 give 0.5. A capsule too short for its ends
    // becomes a sphere.
    const float half = std::max(Height / 2 - Radius, 0.0f);
    Vec3 toMiddle = start;
    // Measures from the nearest point of the middle line. Without this check a ray starting in the
    // tube could hit the sphere of an end from within.
    toMiddle[axis] -= std::clamp(start[axis], -half, half);
    if (glm::length(toMiddle) < Radius)
        return std::nullopt;
    // The tube between the round ends: a circle, seen along the axis.
    Vec3 flatStart = start;
    Vec3 flatDirection = direction;
    flatStart[axis] = flatDirection[axis] = 0;
    std::optional<float> nearest = EnterSphere(flatStart, flatDirection, Radius);
    // The tube was solved as if endless, so a hit beyond its straight part is dropped.
    if (nearest && std::abs(start[axis] + direction[axis] * *nearest) > half)
        nearest.reset();
    for (const float end : {-half, half}) {
        Vec3 fromEnd = start;
        fromEnd[axis] -= end;
        const auto entered = EnterSphere(fromEnd, direction, Radius);
        if (entered && (!nearest || *entered < *nearest))
            nearest = entered;
    }
    return nearest;
}

std::vector<Hit> HitsAlong(const Ray& ray, float reach) {
    std::vector<Hit> hits;
    for (Collider* const shape : World().Colliders) {
        const Object& object = shape->Owner();
        const Vec3 start = object.ToLocal(ray.Start);
        // Not normalised, so that distances stay in units of the world ray and compare between
        // objects of different scale.
        const Vec3 direction = object.ToLocal(ray.At(1)) - start;
        const auto distance = shape->Enter(start - shape->Centre, direction);
        if (distance && *distance <= reach)
            hits.push_back({shape, ray.At(*distance), *distance});
    }
    std::ranges::stable_sort(hits, {}, &Hit::Distance);
    return hits;
}

std::vector<Hit> HitsAtScreen(Vec2 pixels) {
    // The first camera that contains the pixel decides, even if its ray hits nothing.
    for (const ShownCamera& shown : ShownCameras(Layers()))
        if (shown.Pixels.Contains(pixels))
            return HitsAlong(shown.RayThrough(pixels));
    return {};
}

} // namespace engine
