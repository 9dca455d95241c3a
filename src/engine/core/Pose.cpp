// Where an object stands: the part of Object that turns local poses into world poses and back.
#include "engine/core/Object.h"

#include <glm/geometric.hpp>
#include <glm/matrix.hpp>

namespace engine {

Vec3 Object::LearnPosition() const {
    worldPosition = parent ? parent->ToWorld(localPosition) : localPosition;
    known |= Place;
    return worldPosition;
}

void Object::LearnTurn() const {
    worldRotation = localRotation;
    worldAxes = glm::mat3_cast(localRotation);
    for (int axis = 0; axis < 3; ++axis)
        worldAxes[axis] *= localScale[axis];
    if (parent) {
        worldRotation = parent->Rotation() * worldRotation;
        worldAxes = parent->worldAxes * worldAxes;
    }
    known |= Turn;
}

void Object::Forget(std::uint8_t parts) {
    if (!(known & parts))
        return;
    known &= ~parts;
    // A child's place depends on its parent's place and turn, its turn on the parent's turn alone.
    for (Object* const child : children)
        child->Forget(parts | Place);
}

void Object::ForgetTurn() {
    if (!(known & Turn))
        return;
    known &= ~Turn;
    for (Object* const child : children)
        child->Forget(Place | Turn);
}

void Object::SetPosition(Vec3 world) {
    SetLocalPosition(parent ? parent->ToLocal(world) : world);
    if (known & Place && worldPosition != world)
        Forget(Place);
    // Kept as it was set: the way through the parent's space and back would change its last bits.
    worldPosition = world;
    known |= Place;
}

Quat Object::Rotation() const {
    if (!(known & Turn))
        LearnTurn();
    return worldRotation;
}

void Object::SetRotation(Quat world) {
    SetLocalRotation(parent ? glm::inverse(parent->Rotation()) * world : world);
}

void Object::SetLocalRotation(Quat local) {
    if (localRotation == local)
        return;
    localRotation = local;
    ForgetTurn();
}

Vec3 Object::EulerAngles() const { return ToEuler(Rotation()); }

void Object::SetEulerAngles(Vec3 degrees) { SetRotation(FromEuler(degrees)); }

Vec3 Object::LocalEulerAngles() const { return ToEuler(localRotation); }

void Object::SetLocalEulerAngles(Vec3 degrees) { SetLocalRotation(FromEuler(degrees)); }

void Object::SetLocalScale(Vec3 scale) {
    if (localScale == scale)
        return;
    localScale = scale;
    ForgetTurn();
}

Vec3 Object::WorldScale() const {
    const Mat3 turn = glm::mat3_cast(Rotation());
    return {glm::dot(turn[0], worldAxes[0]), glm::dot(turn[1], worldAxes[1]),
            glm::dot(turn[2], worldAxes[2])};
}

Vec3 Object::Forward() const { return Rotation() * Vec3(0, 0, 1); }

void Object::LookAt(Vec3 point) {
    const Vec3 direction = Normalised(point - Position());
    if (direction != Vec3(0))
        SetRotation(FromEuler({glm::degrees(-std::asin(direction.y)), YawOf(direction), 0}));
}

Vec3 Object::ToWorld(Vec3 localPoint) const {
    const Vec3 origin = Position();
    Rotation();
    return origin + worldAxes * localPoint;
}

Vec3 Object::ToLocal(Vec3 worldPoint) const {
    const Vec3 offset = worldPoint - Position();
    Rotation();
    if (glm::determinant(worldAxes) != 0)
        return glm::inverse(worldAxes) * offset;
    // Squashed flat: there is no way back along that axis, so it stays in the middle of it.
    const Vec3 scale = WorldScale();
    const Vec3 turned = glm::inverse(worldRotation) * offset;
    return {scale.x == 0 ? 0 : turned.x / scale.x, scale.y == 0 ? 0 : turned.y / scale.y,
            scale.z == 0 ? 0 : turned.z / scale.z};
}

} // namespace engine
