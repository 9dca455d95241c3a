// A shape around an object that rays hit. Inactive objects have none.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Enum.h"
#include "engine/world/View.h"

#include <limits>
#include <optional>

namespace engine {

class Collider : public Component {
public:
    Vec3 Centre{0, 0, 0}; // in the space of its object

    // The distance along a ray in that space to where it enters. A ray that starts inside hits nothing.
    virtual std::optional<float> Enter(Vec3 start, Vec3 direction) const = 0;

    void OnEnable() override;
    void OnDisable() override;
};

class BoxCollider : public Collider {
public:
    Vec3 Size{1, 1, 1};
    std::optional<float> Enter(Vec3 start, Vec3 direction) const override;
};

class SphereCollider : public Collider {
public:
    float Radius = 0.5f;
    std::optional<float> Enter(Vec3 start, Vec3 direction) const override;
};

NAMED_ENUM(CapsuleAxis, X, Y, Z);

class CapsuleCollider : public Collider {
public:
    float Radius = 0.5f;
    float Height = 2; // with both round ends
    CapsuleAxis Axis = CapsuleAxis::Y;
    std::optional<float> Enter(Vec3 start, Vec3 direction) const override;
};

struct Hit {
    Ref<Collider> Shape;
    Vec3 Point{0, 0, 0};
    float Distance = 0;
    Ref<engine::Object> Object() const { return Shape ? Ref<engine::Object>(Shape->Owner()) : nullptr; }
};

// Everything that the ray hits, the nearest first.
std::vector<Hit> HitsAlong(const Ray& ray, float reach = std::numeric_limits<float>::max());
// What lies below a point of the screen, in pixels, for the uppermost camera whose picture is shown there.
std::vector<Hit> HitsAtScreen(Vec2 pixels);

} // namespace engine
