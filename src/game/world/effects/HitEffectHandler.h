// Shows where an attacker's current skill strikes. Its skill handler owns it.
#pragma once

#include "engine/core/Object.h"
#include "foundation/Names.h"

namespace inn {

class HeroActor;

class HitEffectHandler {
public:
    explicit HitEffectHandler(Ref<HeroActor> ownerActor) : ownerActor(ownerActor) {}

    // Nothing out of sight, nor for a skill that shows its hit as it begins.
    void AddSkillHitEffect(const HeroActor& targetHero, Vec3 hitPosition) const;
    // The middle of the body or, where the skill says so, its side that faces the attacker.
    Vec3 GetHitPosition(const HeroActor& targetHero) const;

private:
    Ref<HeroActor> ownerActor;
};

} // namespace inn
