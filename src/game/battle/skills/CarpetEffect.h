// What a skill leaves on the ground. It strikes again and again, each time whom the skill reaches then.
//
// It runs on its owner. It outlasts the owner's attack and even its death, since a slain monster stays unseen
// until its last one has ended, but never its stay in the level.
#pragma once

#include "engine/core/Object.h"
#include "engine/core/Routine.h"
#include "foundation/Names.h"

namespace inn {

class HeroActor;
struct SkillSpec;

class CarpetEffect {
public:
    static void Lay(HeroActor& actor, const SkillSpec& skill); // nothing for a skill without one

    CarpetEffect(const CarpetEffect&) = delete;
    CarpetEffect& operator=(const CarpetEffect&) = delete;
    ~CarpetEffect();

private:
    CarpetEffect(HeroActor& actor, const SkillSpec& skill);
    static Routine Run(Ref<HeroActor> owner, const SkillSpec* skill);
    Routine Strike();

    const Ref<HeroActor> ownerActor, targetActor;
    const SkillSpec& skillSpec;
    const Vec3 effectPos;
    Ref<Object> effect;
};

} // namespace inn
