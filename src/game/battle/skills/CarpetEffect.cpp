/*
 * Runs the ground effect of a skill as a routine on its owner: wait, show the effect, then strike
 * at even intervals. The object lives inside that routine, and its constructor and destructor keep
 * the owner's count of carpets, from which CarpetActive follows. Run removes a slain monster once
 * the last of them is gone.
 */
#include "battle/skills/CarpetEffect.h"

#include "battle/cameras/BattleCameras.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "battle/skills/SkillRangeProcedure.h"
#include "data/skills/SkillSpecs.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/effects/EffectProcedure.h"

namespace inn {

void CarpetEffect::Lay(HeroActor& actor, const SkillSpec& skill) {
    if (skill.CarpetEffectSpec)
        actor.Start(Run(actor, &skill));
}

Routine CarpetEffect::Run(Ref<HeroActor> owner, const SkillSpec* skill) {
    {
        // The inner block ends the carpet before the check below, which needs the count that the
        // destructor has lowered.
        CarpetEffect carpet(*owner, *skill);
        co_await carpet.Strike();
    }
    if (owner && owner->isKilled && !owner->CarpetActive && owner->HeroData->FoeType == ActorFoeType::Enemy)
        HeroProcedure::RemoveMonster(*owner->HeroData);
}

CarpetEffect::CarpetEffect(HeroActor& actor, const SkillSpec& skill)
    : ownerActor(actor), targetActor(actor.ActionTargetActor()), skillSpec(skill),
      effectPos(SkillRangeProcedure::GetCenterPos(actor, &skill) +
                Vec3(0, skill.CarpetEffectSpec->OffSetY, 0)) {
    ++actor.skillHandler->carpetCount;
    actor.CarpetActive = true;
}

CarpetEffect::~CarpetEffect() {
    if (effect)
        effect->Destroy();
    // With two carpets down, the end of the first leaves a count of 1 and CarpetActive stays true.
    // The second brings it to 0 and clears it.
    if (ownerActor && ownerActor->skillHandler)
        ownerActor->CarpetActive = --ownerActor->skillHandler->carpetCount > 0;
}

Routine CarpetEffect::Strike() {
    const CarpetEffectSpec& spec = *skillSpec.CarpetEffectSpec;
    const std::shared_ptr<LevelData> level = ownerActor->ContainingLevel;
    // The owner may vanish or change level during any wait, so this is asked after each one,
    // before the owner is used.
    const auto hasLeft = [&] { return !ownerActor || ownerActor->ContainingLevel != level; };

    co_await Seconds(spec.EffectCreationDelay);
    if (hasLeft())
        co_return;
    ShakeDungeonCamera(spec.CameraShakeDuration, spec.CameraShakeStrength);
    if (!SpecItemStringNullChecker::isNone(spec.EffectName))
        effect = EffectProcedure::CreateCarpetEffect(*ownerActor, effectPos, spec);

    co_await Seconds(spec.FirstHitTime);
    for (int hit = 0; hit < spec.HitCount && !hasLeft(); ++hit) {
        SkillLogicalHit::LogicalHitOnTarget(*ownerActor, targetActor, skillSpec, false, true);
        // The hits share the time left after the first delay. With a Duration of 5, a FirstHitTime
        // of 1 and a HitCount of 4, they fall at 1, 2, 3 and 4 seconds, and the effect goes at 5.
        // A count of 0 never gets to this division.
        co_await Seconds((spec.Duration - spec.FirstHitTime) / static_cast<float>(spec.HitCount));
    }
}

} // namespace inn
