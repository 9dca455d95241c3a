/*
 * Moves, ends, switches and scatters effects, each component working on the object that owns it.
 * Some do their work in OnUpdate, frame by frame; the arc and the meteors run as routines that
 * pause between steps.
 */
#include "world/effects/EffectComponents.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"

#include <stdexcept>

namespace inn {

BINDABLE(EffectSelfDestroyer, Component, timer, IsAlive);
BINDABLE(EffectSelfActive, Component, IsActive);
BINDABLE(TrailingEffect, Component);
BINDABLE(HitMeleeEffectRandomRotator, Component, HitLine);
BINDABLE(TouchFinger, Component, Sprite1, Sprite2, durationOfSprite);
BINDABLE(ObjectCurveCarrier, Component);
BINDABLE(MeteoGenerator, Component, meteo, spawnCount, spawnStartDelay, spawnBetweenDelay, range, rotCur);

void EffectSelfDestroyer::OnUpdate() {
    // A timer of 0 skips this, which leaves only IsAlive to end the object. With 0.05 left and
    // frames of 0.02 it falls to 0.03, 0.01 and -0.01, and the third frame ends it.
    if (timer > 0) {
        timer -= Time().Delta();
        IsAlive = IsAlive && timer > 0;
    }
    if (IsAlive)
        return;
    Owner().SetParent({});
    Owner().Destroy();
}

void EffectSelfActive::OnUpdate() {
    // IsActive starts as false, so the object goes off at its first update unless something sets
    // it before.
    if (!IsActive)
        Owner().SetActive(false);
}

void TrailingEffect::OnUpdate() {
    // Takes over the position only, not the rotation. Once the target is gone, the effect stays
    // where it was last.
    if (targetObject)
        Owner().SetPosition(targetObject->Position());
}

void HitMeleeEffectRandomRotator::OnStart() {
    // Keeps the tilt about x, turns freely about y, and stays within 15 degrees of -90 about z.
    HitLine->SetLocalEulerAngles({HitLine->LocalEulerAngles().x, LooseRandom().Range(0.0f, 360.0f),
                                  LooseRandom().Range(-105.0f, -75.0f)});
}

// --- The finger

void TouchFinger::Reset() {
    ShowSprite({});
    // Counts as a full turn already, so the first update shows Sprite1 without a wait; Sprite2
    // follows after durationOfSprite.
    elapsedTimeFromLastUpdate = durationOfSprite;
}

void TouchFinger::ShowSprite(Ref<Object> sprite) {
    currentSprite = sprite;
    for (const Ref<Object>& each : {Sprite1, Sprite2})
        if (each)
            each->SetActive(each == sprite);
}

void TouchFinger::OnUpdate() {
    elapsedTimeFromLastUpdate += Time().RealDelta();
    if (elapsedTimeFromLastUpdate < durationOfSprite)
        return;
    elapsedTimeFromLastUpdate = 0;
    ShowSprite(currentSprite == Sprite1 ? Sprite2 : Sprite1);
}

// --- The arc

void ObjectCurveCarrier::EffectCurve(Object& effect, Vec3 from, Vec3 to, float duration) {
    const auto draw = [] { return SharedRandom().Next(-100, 100); };
    Vec3 assistance(0);
    // Three zeros are drawn again, as the other overload throws on them.
    while (assistance == Vec3(0))
        assistance = {draw(), draw(), draw()};
    EffectCurve(effect, from, to, duration, assistance);
}

void ObjectCurveCarrier::EffectCurve(Object& effect, Vec3 from, Vec3 to, float duration, Vec3 assistance) {
    if (assistance == Vec3(0))
        throw std::invalid_argument("Assistance vector should be non-zero vector.");
    const Vec3 way = to - from;
    // The cross product is at a right angle to both vectors. A way of (10, 0, 0) with an
    // assistance of (0, 1, 0) gives a side of (0, 0, 1).
    const Vec3 side = Normalised(glm::cross(Normalised(way), Normalised(way + assistance)));

    // The effect's parent is read here, before the effect moves below the carrier, so that the
    // carrier takes its old place in the tree.
    auto& carrier = Object::Make("CurveCarrier", effect.Parent()).Add<ObjectCurveCarrier>();
    carrier.moveInNormalDirection = Object::Make("Sideways", carrier.Owner());
    carrier.originalEffectTransform = effect;
    effect.SetParent(carrier.moveInNormalDirection);
    carrier.Start(carrier.Move(duration, way, side));
}

// The carrier goes straight along the way while its child swings out to the side, and the two
// together make the arc. The last step is cut to fit: 0.025 seconds run as 0.01, 0.01 and 0.005. A
// duration of 0 skips the loop and hands the effect back at once.
Routine ObjectCurveCarrier::Move(float duration, Vec3 way, Vec3 side) {
    for (float elapsed = 0; elapsed < duration;) {
        const float step = std::min(0.01f, duration - elapsed);
        co_await Seconds(step);
        elapsed += step;
        const float share = elapsed / duration;
        Owner().SetLocalPosition(way * share);
        // A parabola that is 0 at both ends and highest halfway: a way of length 10 swings out by
        // 3 * 10 * 0.5 * 0.5 = 7.5.
        moveInNormalDirection->SetLocalPosition(side * (3 * glm::length(way) * share * (1 - share)));
    }
    // The effect has to leave before the carrier is destroyed, or it would go with it. It may also
    // have ended on the way.
    if (originalEffectTransform)
        originalEffectTransform->SetParent(Owner().Parent());
    Owner().Destroy();
}

// --- Meteors

Routine MeteoGenerator::Spawn() {
    const auto within = [](Vec3 most) {
        const auto draw = [](float limit) { return LooseRandom().Range(-limit, limit); };
        return Vec3{draw(most.x), draw(most.y), draw(most.z)};
    };
    co_await Seconds(spawnStartDelay);
    // The public field is itself the counter and ends at 0. With the default delays, a count of 3
    // gives copies after about 2.0, 2.1 and 2.2 seconds; 0 or less gives none.
    for (; spawnCount > 0; --spawnCount) {
        const Ref<Object> copy = Instantiate(*meteo);
        copy->SetPosition(Owner().Position() + within(range));
        copy->SetEulerAngles(within(rotCur));
        copy->SetActive(true);
        co_await Seconds(spawnBetweenDelay);
    }
}

} // namespace inn
