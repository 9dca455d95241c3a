/*
 * Turns one object by the time that has passed and another by a fixed step per update.
 */
#include "ui/animation/Rotators.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"

namespace inn {

BINDABLE(UiSpriteAutoRotator, Component, TargetSprite, RotateDirection, SecondsInRotation);
BINDABLE(ResultLightRotator, Component, Transform, rotateDelta);

void UiSpriteAutoRotator::OnUpdate() {
    if (!TargetSprite)
        return;
    Vec3 turn{0, 0, 0};
    // At 2 seconds a round, 0.1 seconds add 18 degrees.
    turn[static_cast<int>(RotateDirection)] = Time().Delta() * 360 / SecondsInRotation;
    Object& sprite = TargetSprite->Owner();
    sprite.SetLocalRotation(sprite.LocalRotation() * FromEuler(turn));
}

void ResultLightRotator::OnUpdate() {
    Transform->SetEulerAngles({0, 0, rotateZ});
    // The remainder keeps the angle within one round, so it does not grow without end.
    rotateZ = std::fmod(rotateZ - rotateDelta, 360.0f);
}

} // namespace inn
