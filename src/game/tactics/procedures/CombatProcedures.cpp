/*
 * Runs the steps of a fight: turning, winding up and using a skill, shifting round the target, the
 * battle cry, the suicide blast and the wait for an enemy. Skills and turns are started through
 * the actor's controls, and later ticks read its state to learn when they have ended. What must
 * last between ticks is kept in the procedure itself, while the target is looked up again from the
 * actor whenever it is needed.
 */
#include "tactics/procedures/CombatProcedures.h"

#include "app/GameInstance.h"
#include "battle/kick/BombGoblinActorControl.h"
#include "data/skills/SkillSpecs.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "tactics/procedures/PointWalk.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorPropMatrix.h"

namespace inn {

using Return = ActionProcBase::Return;

namespace {

// A dead target counts as none, so callers need only the one null check.
Ref<HeroActor> LivingTargetOf(const HeroActor& actor) {
    const Ref<HeroActor> target = actor.ActionTargetActor();
    return target && target->AmIAlive ? target : nullptr;
}

// Hands the answer back unchanged. The reason replaces the line that Work() wrote earlier in the
// same tick.
Return End(TacticsContext& context, Return answer, std::string_view reason) {
    if (GameInstance::IsActorStatusLogging())
        context.DevActionProcState = Format("bye bye by {0}", reason);
    return answer;
}

} // namespace

// --- Attack

Return ActionProcAttack::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (!context.SelectedSkill)
        return End(context, Return::Failure, "no selected skill");
    // Comes before the check of the target: once the skill is in use, the death of its target no
    // longer turns the attack into a failure.
    if (AttackState == AttackPhase::Attacking)
        return actor.actorState->IsAttacking() ? Return::Running
                                               : End(context, Return::Success, "attack finished");
    if (!LivingTargetOf(actor))
        return End(context, Return::Failure, "target disappeared");
    if (AttackState == AttackPhase::AttackReady)
        return WindUp(context);

    // Set again at each tick of the turn, so the wind-up has its full length when the turn ends.
    // The countdown starts one tick later, in WindUp().
    AttackReadyInS = context.SelectedSkill->AttackReadyInS;
    actor.moveControl->SetRotateTargetAngleForStaring(*context.SelectedSkill);
    if (!actor.actorState->IsTurnning())
        AttackState = AttackPhase::AttackReady;
    return Return::Running;
}

Return ActionProcAttack::WindUp(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (actor.Is(LimitedAction::BaseAttack) && context.SelectedSkill == actor.HeroData->FindMainAttackSkill())
        return End(context, Return::Success, "limited base attack action");
    AttackReadyInS -= Time().Delta();
    // With 0.05 s to wind up and frames of 0.02 s, 0.03 and 0.01 are left after two ticks, and the
    // third goes below zero and uses the skill. A wind-up of zero ends at its first tick.
    if (AttackReadyInS <= 0) {
        AttackState = AttackPhase::Attacking;
        actor.actionControl->UseSkill(*context.SelectedSkill);
    }
    return Return::Running;
}

std::string ActionProcAttack::DevState(const TacticsContext& context) const {
    return Format(AttackReadyInS > 0 ? "Attack:{0}:{1} {2:0.0}s" : "Attack:{0}:{1}",
                  context.SelectedSkill ? context.SelectedSkill->SkillName : Text(), ToText(AttackState),
                  AttackReadyInS);
}

// --- Around the target

// In an arena each side keeps to its own half, so that one sees who fights whom.
static bool LeadsAstray(const HeroActor& actor, Vec3 way, Vec3 otherWay) {
    if (!actor.Status.IsPvP() || !actor.ContainingLevel)
        return false;
    // Points from this actor's half to the other: the level's forward for Friend, its reverse for
    // the others. The way with the larger dot product goes further over. If forward is +z, a
    // Friend with ways of z -2 and z -3 is led astray by the first, since -2 > -3.
    const Vec3 towardsEnemies = actor.ContainingLevel->LvRendering->Owner().Forward() *
                                (actor.HeroData->FoeType == ActorFoeType::Friend ? 1.f : -1.f);
    return glm::dot(way, towardsEnemies) > glm::dot(otherWay, towardsEnemies);
}

void ActionProcChangeAttackPos::OnStateStart(TacticsContext& context) {
    const HeroActor& actor = *context.OwnerActor;
    const Ref<HeroActor> target = LivingTargetOf(actor);
    // TargetPosition stays empty here, and that makes the first tick fail.
    if (!actor.AmIAlive || !target)
        return;
    const int degrees = SharedRandom().Next(15, 30);
    const Vec3 offset = actor.Position() - target->Position();
    // Turning the offset about the vertical axis keeps the distance to the target, until
    // TowardInsideWall() has its say. The swap below makes either direction as likely to be tried
    // first.
    Vec3 way = FromEuler({0, degrees, 0}) * offset, otherWay = FromEuler({0, -degrees, 0}) * offset;
    if (SharedRandom().Next() % 2 == 0)
        std::swap(way, otherWay);
    TargetPosition = actor.WalkGrid()->TowardInsideWall(
        actor.Position(), target->Position() + (LeadsAstray(actor, way, otherWay) ? otherWay : way));
}

Return ActionProcChangeAttackPos::DoTickNormal(TacticsContext& context) {
    if (!TargetPosition)
        return Return::Failure;
    HeroActor& actor = *context.OwnerActor;
    // Less than one cell diagonal away counts as arrived. Further off, a Chase() that answers
    // false ends the procedure with Success, but without the turn and the stop below.
    if (glm::distance(actor.Position(), *TargetPosition) >= actor.WalkGrid()->diagonalSize)
        return DoneIf(!Chase(actor, *TargetPosition));
    if (const Ref<HeroActor> target = LivingTargetOf(actor))
        actor.moveControl->ImmediateRotate(YawOf(target->Position() - *TargetPosition));
    actor.moveControl->Stop();
    return Return::Success;
}

// --- Battle cry

void ActionProcBattleCry::OnStateStart(TacticsContext& context) {
    context.OwnerActor->moveControl->ImmediateRotateAndStop(180.0f);
    context.OwnerActor->actionControl->BattleCry();
}

Return ActionProcBattleCry::DoTickNormal(TacticsContext& context) {
    return DoneIf(!context.OwnerActor->actorState->IsBattleCrying());
}

std::string ActionProcBattleCry::DevState(const TacticsContext& context) const {
    return WithBody("BattleCry", context);
}

// --- Bomb

Return ActionProcSuicideBomb::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    const SkillSpec* const skill = actor.HeroData->FindUsableSkill(SkillType::Active);
    const Ref<HeroActor> target = actor.ActionTargetActor();
    if (!skill || !target) {
        context.Report("It has no skill to blow itself up with, or no target");
        return Return::Failure;
    }
    // Copied before the hit, so the blast gets the place where the target stood then, whatever the
    // hit does to it.
    const Vec3 targetPosition = target->Position();
    actor.SetCurrentSkillSpec(skill);
    actor.actionControl->ActorAction_LogicalTargetHit();
    BombGoblinActorControl::BlowUp(actor, targetPosition);
    return Return::Success;
}

Return ActionProcDetectEnemy::DoTickNormal(TacticsContext& context) {
    const HeroActor& actor = *context.OwnerActor;
    // Success is never answered. Outside any level there is no one to detect, so it keeps running.
    return actor.ContainingLevel && actor.ContainingLevel->IsThereLiveEnemyFor(actor) ? Return::Failure
                                                                                      : Return::Running;
}

} // namespace inn
