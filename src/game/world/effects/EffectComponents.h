// Small components that give an effect its end, its motion or some variety. EffectDestroyTimer and those
// that the interface uses too are in app/effects.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

// Stays where another object is.
class TrailingEffect : public Component {
public:
    void Init(Ref<Object> target) { targetObject = target; }
    void OnUpdate() override;

private:
    Ref<Object> targetObject;
};

// --- Not used by the game yet

// Ends its object when told to, or when its time is up.
class EffectSelfDestroyer : public Component {
public:
    float timer = 0; // seconds left; 0 for no limit
    bool IsAlive = true;

    void OnUpdate() override;
};

// Switches its object off when told to.
class EffectSelfActive : public Component {
public:
    bool IsActive = false;

    void OnUpdate() override;
};

// No two slashes look the same.
class HitMeleeEffectRandomRotator : public Component {
public:
    Ref<Object> HitLine;

    void OnStart() override;
};

// A tapping finger of two pictures, in real time.
class TouchFinger : public Component {
public:
    Ref<Object> Sprite1, Sprite2;
    float durationOfSprite = 1;

    void OnCreate() override { Reset(); }
    void OnUpdate() override;
    void OnDisable() override { Reset(); }

private:
    void Reset();
    void ShowSprite(Ref<Object> sprite);

    Ref<Object> currentSprite;
    float elapsedTimeFromLastUpdate = 0;
};

// Carries an effect in an arc, as far as `to` is from `from`, and gives it back to its parent.
class ObjectCurveCarrier : public Component {
public:
    static void EffectCurve(Object& effect, Vec3 from, Vec3 to, float duration); // to any side
    // The arc stands at a right angle to the way and to `assistance`. Throws where that is zero.
    static void EffectCurve(Object& effect, Vec3 from, Vec3 to, float duration, Vec3 assistance);

private:
    Routine Move(float duration, Vec3 way, Vec3 side);

    Ref<Object> moveInNormalDirection;
    Ref<Object> originalEffectTransform;
};

// Lets copies of an object appear around itself, one after the other.
class MeteoGenerator : public Component {
public:
    Ref<Object> meteo;
    int spawnCount = 1;
    float spawnStartDelay = 2;
    float spawnBetweenDelay = 0.1f;
    Vec3 range{1, 1, 1};  // to either side
    Vec3 rotCur{0, 0, 0}; // degrees, likewise

    void OnStart() override { Start(Spawn()); }

private:
    Routine Spawn();
};

} // namespace inn
