// What templates of effects are made of besides their sparks.
#pragma once

#include "engine/core/Component.h"
#include "engine/world/Camera.h"
#include "engine/world/ParticleEffect.h"
#include "foundation/Names.h"

namespace inn {

// Stays with whom it belongs to.
class ParticleManager : public Component {
public:
    float MaxSizeRadius = 0; // how far it reaches from its middle
    OptionalRef<Object> TargetActor;
    Vec3 PosOffset{0, 0, 0};

    void OnUpdate() override;
};

// Takes its object away once the sparks have gone out.
class ParticleSelfDestroyer : public Component {
public:
    OptionalRef<ParticleEffect> TargetParticle;

    void OnUpdate() override;
};

// Takes its object away after some time.
class Destroy : public Component {
public:
    float destroyTime = 0; // seconds

    void OnStart() override { Owner().DestroyAfter(destroyTime); }
};

// Blurs what a camera sees, while something new is shown.
class MotionBlurManager : public Component {
public:
    Ref<Camera> Blur;
    float BlurValue = 0.5f;

    void EnableBlur() { EnableBlur(BlurValue); }
    void EnableBlur(float value) { Blur->Blur = value; }
    void DisableBlur() { Blur->Blur = 0; }
};

// Marks the scene's place for outlines. Renderers draw their own, by their material.
class OutlineManager : public Component {};

// --- Not used by the game yet

// Shows the sparks below its object, which stands in the interface, above the menus.
class RenderOrderModifier : public Component {
public:
    void OnCreate() override;
};

// Marks what a banner pushes aside.
class BannerRecognizer : public Component {
public:
    bool isAdjustedByBanner = false;
};

} // namespace inn
