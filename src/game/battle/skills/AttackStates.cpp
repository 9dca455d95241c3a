/*
 * Plays the clips of a character's current skill as states of that character, either one clip or a
 * chain of three. StartState suspends the tactics, puts on the super armour, begins the clip and
 * starts routines that make the casting effects after their delay. OnAnimationStop then leads to
 * the next clip or back to standing, and FinalizeState gives back what StartState took, whether
 * the clips ran out or were cut short. In the single-clip state, a character that is using its
 * active skill keeps its tactics untouched at both ends.
 */
#include "battle/skills/AttackStates.h"

#include "battle/BattleScreen.h"
#include "data/skills/SkillSpecs.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/world/ActorSpecs.h"
#include "heroes/HeroData.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"

#include <algorithm>

namespace inn {

namespace {

using Casting = HeroActorStateAttack::Casting;
using enum HeroAnimationType;

// It empties the field before it destroys the object, so a second call on the same field does
// nothing. FinalizeState relies on that after Strike has already ended the loop effect.
void Destroy(Ref<Object>& held) {
    if (const Ref<Object> effect = std::exchange(held, {}))
        effect->Destroy();
}

// Without an effect, or on an actor without a projectile point, the effect is handed back as it
// came and stays where it was made.
Ref<Object> AtMuzzle(const HeroActor& actor, Ref<Object> effect, Attach attach) {
    if (effect && actor.projectile)
        effect->SetParent(actor.projectile, attach);
    return effect;
}

// The routine and the returned Casting share one slot through the shared pointer. The state can
// therefore reach an effect that is made long after this function has returned. With no effect
// name no routine starts and the slot stays empty.
template <class Maker> Casting CastAfter(HeroActor& actor, float seconds, std::string_view name, Maker make) {
    Casting casting;
    if (!SpecItemStringNullChecker::isNone(name))
        casting.Wait = actor.Start([seconds, make, effect = casting.Effect]() -> Routine {
            if (seconds > 0)
                co_await Seconds(seconds);
            *effect = make();
        });
    return casting;
}

Casting CastBeforeIt(HeroActor& actor, const SkillSpec& skill) {
    // Both references are read only when the delay is over, so the effect appears in front of
    // where the actor stands and faces by then. At the origin, facing (0, 0, 1) with a distance of
    // 2, that is (0, 0, 2). The skill row must outlive the wait.
    return CastAfter(actor, skill.CastingEffectTime, skill.CastingEffect, [&actor, &skill] {
        const Vec3 place = actor.Position() + actor.Forward() * skill.CastingEffectDistance;
        return EffectProcedure::CreateSkillCastingEffect(actor, place, skill.CastingEffect);
    });
}

Casting CastAtMuzzle(HeroActor& actor, const SkillSpec& skill) {
    return CastAfter(
        actor, skill.ProjectileCastingEffectTime, skill.ProjectileCastingEffect, [&actor, &skill] {
            const Vec3 place = actor.projectile ? actor.projectile->Position() : actor.Position();
            return AtMuzzle(
                actor, EffectProcedure::CreateSkillCastingEffect(actor, place, skill.ProjectileCastingEffect),
                Attach::KeepWorldPose);
        });
}

} // namespace

// --- One clip

void HeroActorStateAttack::StartState() {
    const SkillSpec& skill = *actor.CurrentSkillSpec;
    if (actor.IsInInnLevel())
        BeginSpeech(SpeechType::Attack);
    // An active skill cuts straight to its clip, while an ordinary attack blends into it and holds
    // the tactics. FinalizeState asks the same question before it resumes them.
    if (actor.Status.IsUsingActiveSkill()) {
        PlayAnimation(skill.SkillAnimName);
    } else {
        CrossFadeAnimation(skill.SkillAnimName);
        actor.Tactics->SuspendTactics();
    }
    actor.WearSuperArmor();
    castingEffect = CastBeforeIt(actor, skill);
    projectileCastingEffect = CastAtMuzzle(actor, skill);
    if (skill.EffectHitStartType == EffectHitStartType::OnBeginning)
        CreateEarlyHitEffects();
}

void HeroActorStateAttack::CreateEarlyHitEffects() const {
    const LevelData* const level = actor.ContainingLevel.get();
    if (!level)
        return;
    // The sides are relative to the user: an enemy's effects appear on the friends, and a friend's
    // on the enemies. Each foe in battle gets an effect object of its own.
    const bool isEnemy = actor.HeroData->FoeType == ActorFoeType::Enemy;
    for (const Ref<HeroActor>& foe : isEnemy ? level->FriendActors : level->EnemyActors)
        if (foe && foe->Status.IsInBattle())
            if (const Ref<Object> effect = EffectProcedure::CreateSkillHitEffectObject(actor))
                effect->SetPosition(foe->Position());
}

void HeroActorStateAttack::OnAnimationStop() { actor.moveControl->StartStand(); }

void HeroActorStateAttack::FinalizeState() {
    if (actor.IsInInnLevel())
        EndSpeech(SpeechType::Attack);
    // Only an interrupted attack takes its effects back. After a clip that has run out, they are
    // left to end by themselves.
    if (IsClipPlaying()) { // it is interrupted
        if (BattleScreen* const screen = BattleScreen::Playing())
            screen->BreakWarning(actor);
        castingEffect.BreakOff();
        projectileCastingEffect.BreakOff();
    }
    if (!actor.Status.IsUsingActiveSkill())
        actor.Tactics->ResumeTactics();
    actor.RemoveSuperArmor();
}

void HeroActorStateAttack::Casting::BreakOff() {
    // The wait must stop first, or the routine could still fill the slot after it has been
    // emptied.
    Wait.Stop();
    Destroy(*Effect);
}

void HeroActorStateAttack::RecordHitTarget(const HeroData& hero) {
    if (!HasHitTargetRecord(hero))
        hitTargetRecords.push_back(hero.InstanceID);
}

bool HeroActorStateAttack::HasHitTargetRecord(const HeroData& hero) const {
    return std::ranges::find(hitTargetRecords, hero.InstanceID) != hitTargetRecords.end();
}

// --- With a warm-up

HeroActorStateAttackWithWarmUp::HeroActorStateAttackWithWarmUp(HeroActor& actor)
    : HeroActorState(HeroActorStateType::AttackWithWarmUp, actor), skill(*actor.CurrentSkillSpec) {}

void HeroActorStateAttackWithWarmUp::StartState() {
    CrossFadeAnimation(SKILLSTART_01);
    actor.Tactics->SuspendTactics();
    actor.WearSuperArmor();
    CastBeforeIt(actor, skill);
}

void HeroActorStateAttackWithWarmUp::OnAnimationStop() {
    // Each clip that stops picks the next step: SKILLSTART_01 leads to Gather, SKILLLOOP_01 to
    // Strike, and SKILLEND_01 to standing.
    if (IsInClip(SKILLSTART_01))
        Gather();
    else if (IsInClip(SKILLLOOP_01))
        Strike();
    else
        actor.moveControl->StartStand();
}

bool HeroActorStateAttackWithWarmUp::IsDragonBreath() const {
    return skill.SkillName == "Dragon_01_Skill_01";
}

void HeroActorStateAttackWithWarmUp::Gather() {
    PlayAnimation(SKILLLOOP_01);
    StartBlinking();
    if (IsDragonBreath())
        loopEffect =
            AtMuzzle(actor, EffectProcedure::CreateBreathLoopEffect(actor), Attach::ZeroPositionAndRotation);
}

void HeroActorStateAttackWithWarmUp::Strike() {
    *isWarmUpOver = true;
    Destroy(loopEffect);
    // This is reached only when the loop clip has run out, so a character interrupted before that
    // never gets to its blow.
    actor.actionControl->ProcessSkillEffect(skill);
    PlayAnimation(SKILLEND_01);
    if (IsDragonBreath())
        mainEffect =
            AtMuzzle(actor, EffectProcedure::CreateBreathMainEffect(actor), Attach::ZeroPositionAndRotation);
}

void HeroActorStateAttackWithWarmUp::StartBlinking() {
    if (SpecItemStringNullChecker::isNone(skill.PickingNotiMaterial))
        return;
    blink.emplace(actor, actor.HeroActorSpec->PrefabName, skill.PickingNotiMaterial,
                  [isOver = isWarmUpOver] { return *isOver; });
    blink->StartToChange();
}

void HeroActorStateAttackWithWarmUp::FinalizeState() {
    *isWarmUpOver = true;
    // There is nothing to release if the skill names no material, or if the state ended before
    // Gather.
    if (blink)
        blink->ReleaseResources();
    actor.Tactics->ResumeTactics();
    Destroy(mainEffect);
    Destroy(loopEffect);
    actor.RemoveSuperArmor();
}

} // namespace inn
