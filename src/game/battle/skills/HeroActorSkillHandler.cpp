/*
 * Turns a hit of the owner's clip into the effects of its current skill, and shows and sounds the
 * blows that land. HeroActor_SkillHandler is the way in: it tells the battle screen of an active
 * skill, lets UseSkill choose a strike, a heal or a shot by the skill's handler, and then lays the
 * carpet. The striking and healing code calls back into this component for hit effects, sounds and
 * words. Init must come first, since the rest works through the owner it sets.
 */
#include "battle/skills/HeroActorSkillHandler.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/SoundControl.h"
#include "battle/BattleScreen.h"
#include "battle/cameras/BattleCameras.h"
#include "battle/rules/FloatingTexts.h"
#include "battle/skills/CarpetEffect.h"
#include "battle/skills/ProjectileActor.h"
#include "data/skills/SkillSpecs.h"
#include "engine/core/Bindable.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/training/TrainingDataManager.h"
#include "world/actors/HeroActor.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/effects/HitEffectHandler.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"

namespace inn {

BINDABLE(HeroActorSkillHandler, Component);

namespace {

// The effect of a blow shows so far above the place where it is put.
constexpr Vec3 heightOfBlow{0, 1.47f, 0};

} // namespace

// MayHit lets such a skill reach friends, and BuffTargets offers its buff to all candidates
// instead of only to those hit.
bool IsForOwnSide(const SkillSpec& skill) {
    using enum SkillTargetType;
    return skill.SkillTarget == Party || skill.SkillTarget == PartyAll || skill.SkillTarget == Self;
}

void HeroActorSkillHandler::Init(HeroActor& actor) {
    ownerActor = actor;
    HitEffectHandler.Make(actor);
    BuffControl.actor = actor;
}

bool HeroActorSkillHandler::IsInnkeeper() const { return ownerActor->HeroData == Game().User; }

// --- The owner's current skill

void HeroActorSkillHandler::HeroActor_SkillHandler() {
    if (!ownerActor || !ownerActor->CurrentSkillSpec)
        return;
    if (ownerActor->Status.IsUsingActiveSkill())
        if (BattleScreen* const screen = BattleScreen::Of(*ownerActor))
            screen->OnHeroSkillFire(*ownerActor->HeroData);
    UseSkill();
    CreateCarpet();
}

void HeroActorSkillHandler::UseSkill() {
    // It calls a copy, because the callback may clear or replace the stored one while it is still
    // running.
    if (const auto call = onSkillHandlerCalled)
        call();
    HeroActor& owner = *ownerActor;
    const SkillSpec& skill = *owner.CurrentSkillSpec;
    switch (skill.SkillHandler) {
    // Nothing happens here, but the caller still goes on to the carpet, so a skill can consist of
    // that alone.
    case SkillHandler::NONE: return;
    case SkillHandler::Heal: return SkillHeal::Heal(owner);
    case SkillHandler::LogicalHitOnTarget:
    case SkillHandler::WhirlWind:
    case SkillHandler::LeapAttack:
        // The three differ in name only at this point. A hit that finds nobody gives the small
        // camera shake, and the damage is the skill's own rather than the carpet's.
        SkillLogicalHit::LogicalHitOnTarget(owner, owner.ActionTargetActor(), skill, true, false);
        return;
    case SkillHandler::StraightProjectile: return SkillProjectile::ProcessStraightProjectile(owner);
    case SkillHandler::StraightPiercingProjectile:
        return SkillProjectile::ProcessStraightPiercingProjectile(owner);
    default: LoggerYelt::Error("[SkillHandler] not implemented : {0}", ToText(skill.SkillHandler));
    }
}

void HeroActorSkillHandler::CreateCarpet() {
    // The owner is asked for again because the blow just dealt may have removed it.
    if (ownerActor)
        CarpetEffect::Lay(*ownerActor, *ownerActor->CurrentSkillSpec);
}

// --- What is seen and heard

void HeroActorSkillHandler::CreateHitEffectAndSound(HeroActor& target, const SkillSpec& skill,
                                                    bool isCriticalHit) {
    const Vec3 position = CreateHitEffect(target, skill);
    // The comparison is by address, so it holds only for the very row that is the user's main
    // attack. That sound plays where the SoundControl's own object stands, and other sounds play
    // at the place of the hit.
    const bool isKick = Game().User && &skill == Game().User->FindMainAttackSkill();
    CreateHitSound(isKick ? SceneObjects().SoundControl->Owner().Position() : position, skill, isCriticalHit);
}

Vec3 HeroActorSkillHandler::CreateHitEffect(HeroActor& target, const SkillSpec& skill) {
    // The effect shows 1.47 above the place it is given, so the finger's position is lowered by as
    // much. A finger at height 2 gives 0.53, and the effect is seen at 2 again.
    const Vec3 position =
        IsInnkeeper() ? fingerKickHitPosition - heightOfBlow : HitEffectHandler->GetHitPosition(target);
    HitEffectHandler->AddSkillHitEffect(target, position);
    ShakeDungeonCamera(skill.CameraShakeDuration, skill.CameraShakeStrength);
    return position;
}

void HeroActorSkillHandler::CreateHitSound(Vec3 position, const SkillSpec& skill, bool isCriticalHit) {
    ownerActor->soundControl->HitSound(position, skill, isCriticalHit);
}

void HeroActorSkillHandler::CreateFakeHitEffectAndSound(HeroActor& target) {
    const int line = Player().TrainingDataManager->GetTrainingLineIndex(*ownerActor->HeroData);
    // Line indices up to 1 mean the first dummy, and 2 or more the second.
    const PickingObjectType dummy = line > 1 ? PickingObjectType::Eyecandy2 : PickingObjectType::Eyecandy1;
    Vec3 position = HitEffectHandler->GetHitPosition(target);
    if (ownerActor->CurrentSkillSpec->EffectHit == "HitMelee_01")
        position -= heightOfBlow;
    HitEffectHandler->AddSkillHitEffect(target, position);

    // The target must stand in a level that is being rendered, since neither step is checked.
    LevelActor& room = *target.ContainingLevel->LvRendering;
    room.OnEyeCandyClicked(dummy, position);
    room.PlayPickingSoundAt(dummy, position);
}

void HeroActorSkillHandler::ShowSkillMiss() const {
    ShowWord(*ownerActor->HeroData, DamageText::Type::TextMiss);
}

void HeroActorSkillHandler::ShowSkillBuffIgnored() const {
    ShowWord(*ownerActor->HeroData, DamageText::Type::TextImmune);
}

} // namespace inn
