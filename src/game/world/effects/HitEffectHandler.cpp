/*
 * Creates the effect object for a skill's hit and works out where on the struck hero it belongs.
 * Both steps read the attacker's current skill at the moment of the call; without an attacker or a
 * skill, no effect appears and the position falls back to the target's body.
 */
#include "world/effects/HitEffectHandler.h"

#include "data/skills/SkillSpecs.h"
#include "data/world/ActorSpecs.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/effects/EffectComponents.h"
#include "world/effects/EffectProcedure.h"

namespace inn {

// The object that carries the first hit box stands for the body, so the actor needs at least one.
static Object& BodyOf(const HeroActor& actor) {
    return actor.actionControl->boxConnector->HitBoxes.at(0)->Owner();
}

void HitEffectHandler::AddSkillHitEffect(const HeroActor& targetHero, Vec3 hitPosition) const {
    const SkillSpec* const skill = ownerActor ? ownerActor->CurrentSkillSpec : nullptr;
    if (!skill || !ownerActor->IsContainingLevelVisible() ||
        skill->EffectHitStartType == EffectHitStartType::OnBeginning)
        return;
    const Ref<Object> effect = EffectProcedure::CreateSkillHitEffectObject(*ownerActor);
    if (!effect)
        return;
    if (skill->EffectHitType == SkillHitEffectType::Trailing)
        effect->Add<TrailingEffect>().Init(BodyOf(targetHero));
    EffectProcedure::AdjustEffectHeight(*ownerActor, *effect, hitPosition);
}

Vec3 HitEffectHandler::GetHitPosition(const HeroActor& targetHero) const {
    const SkillSpec* const skill = ownerActor ? ownerActor->CurrentSkillSpec : nullptr;
    if (!skill || skill->EffectHitType != SkillHitEffectType::FixedOnCollider)
        return BodyOf(targetHero).Position();
    // With the target at (0, 0, 0), the attacker at (3, 0, 0) and a radius of 0.5, the result is
    // (0.5, 0, 0).
    const Vec3 towardsAttacker = Normalised(ownerActor->Position() - targetHero.Position());
    return targetHero.Position() + towardsAttacker * targetHero.HeroActorSpec->BodyRadius;
}

} // namespace inn
