/*
 * Moves a character without doors: after its combat target, to an object, a set way ahead, or by
 * teleport. The walks measure at each tick what is still missing and answer Running until it is
 * small enough, while the straight move and the teleport act once, note that in a flag and then
 * watch the actor's state. Places for fighting are worked out from the range of a skill and fitted
 * to the level's walk grid.
 */
#include "tactics/procedures/MoveProcedures.h"

#include "battle/skills/SkillRangeProcedure.h"
#include "data/world/ActorSpecs.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActorPropMatrix.h"

#include <optional>

namespace inn {

using Return = ActionProcBase::Return;

// --- After a target

Return ActionProcMoveToTarget::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (!actor.AmIAlive)
        return Return::Failure;
    // An actor that may not move answers Success, not Failure, and does so before its target is
    // looked at.
    if (actor.Is(LimitedAction::Move))
        return Return::Success;
    const Ref<HeroActor> target = actor.ActionTargetActor();
    if (!target || !target->AmIAlive || !context.SelectedSkill)
        return Return::Failure;

    const LevelActorPropMatrix& grid = *actor.WalkGrid();
    const float lacking = HeroProcedure::GetDistanceLackingToTargetEnemy(
        actor, target, SkillRangeProcedure::GetMaxDistanceOfSkillRange(*context.SelectedSkill));
    // Less than one cell diagonal short of the skill's range is near enough. Without that margin,
    // the steps from cell to cell might never hit the range exactly.
    if (lacking < grid.diagonalSize) {
        actor.moveControl->ImmediateRotateAndStop(target->Position());
        return Return::Success;
    }
    // Goes only as far as the range demands. With the actor at x = 0, the target at x = 10 and 4
    // lacking, it heads for the centre of the cell at x = 4. This is worked out anew at each tick,
    // so it follows a target that moves.
    const Vec3 inReach = actor.Position() + Normalised(target->Position() - actor.Position()) * lacking;
    return DoneIf(!Chase(actor, grid.GetUnitCenterPosition(inReach)));
}

std::string ActionProcMoveToTarget::DevState(const TacticsContext& context) const {
    const Ref<HeroActor> target = context.OwnerActor->ActionTargetActor();
    return "MoveToTarget:#" + (target ? std::to_string(target->HeroData->InstanceID) : "");
}

// --- To an object

Return ActionProcGoToTarget::DoTickNormal(TacticsContext& context) {
    if (!target)
        return Return::Failure;
    HeroActor& actor = *context.OwnerActor;
    // Height is left out, and MaxDistance is compared with the square of the distance: a value of
    // 4 is met within 2 units. Once near enough, Reach() is not called at all.
    if (const Vec3 way = target->Position() - actor.Position();
        way.x * way.x + way.z * way.z > MaxDistance && !walk.Reach(actor, target->Position()))
        return Return::Running;
    if (DoRotate)
        actor.moveControl->ImmediateRotate(target->EulerAngles().y);
    actor.moveControl->Stop();
    return Return::Success;
}

Return ActionProcGoToTarget::DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) {
    return IgnoreInterrupt ? Return::Running
                           : ActionProcBase::DoTickEscapeToSafePositionInterruptHandler(context);
}

// Taken once, at the start. If there is no Line, the first tick fails for want of a target.
void ActionProcGoToNPC::OnStateStart(TacticsContext& context) { target = context.OwnerActor->Line; }

// --- Straight ahead

ActionProcMoveStraight::ActionProcMoveStraight(const TacticsContext& context)
    : moveUnit(context.moveUnit), moveType(context.moveType) {}

Return ActionProcMoveStraight::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    // The first tick starts the move and the later ones wait until the actor stands. The state is
    // not asked in the first tick, when the actor may be standing still because it has not set
    // off.
    if (std::exchange(isMoving, true))
        return DoneIf(actor.actorState->IsStanding());
    const Vec3 ahead = actor.Position() + actor.Forward() * static_cast<float>(moveUnit);
    PointWalk(GaitOf(moveType)).StartStraight(actor, ahead, false);
    return Return::Running;
}

// --- Teleports

namespace {

// A square, to be compared with squared distances: a jump must be longer than about 2.24 units.
constexpr float shortestJumpSquared = 5;

// On its own side of the target, or else on the other.
std::optional<Vec3> FindSafeSpot(const HeroActor& actor, const HeroActor& target, const SkillSpec& skill) {
    const Vec3 away = actor.Position() - target.Position();
    const float nearest = glm::length(away) + 1;
    // What the skill's reach leaves beyond the nearest distance. Standing 3 away, with a
    // BodyRadius of 1 and a range of 8, nearest is 4 and spread is 1 + 8 - 4 = 5; a draw of 0.5
    // then gives a distance of 4 + 2.5 = 6.5.
    const float spread =
        target.HeroActorSpec->BodyRadius + SkillRangeProcedure::GetMaxDistanceOfSkillRange(skill) - nearest;
    const float distance = nearest + std::abs(spread) * static_cast<float>(SharedRandom().NextDouble());
    const Vec3 offset = Normalised(away) * (spread < 0 ? -distance : distance);
    for (const Vec3 wanted : {target.Position() + offset, target.Position() - offset}) {
        const Vec3 spot = actor.WalkGrid()->TowardInsideWall(actor.Position(), wanted);
        // Measured after the wall has had its say, since a wall can cut the jump down to almost
        // nothing. If both sides are too short, there is no spot and the procedure fails.
        if (HeroProcedure::GetDistance2Between(actor, spot) > shortestJumpSquared)
            return spot;
    }
    return std::nullopt;
}

void Teleport(HeroActor& actor, Vec3 spot) {
    // The actor is moved before its state is asked, so when the end of the teleport cannot start,
    // it stands at the new spot all the same, without the effect.
    actor.moveControl->SetPosition(spot);
    actor.moveControl->Stop();
    if (!ActorStateProcedure::CanStartTeleportEnd(actor))
        return LoggerYelt::Error("Failed to Teleport end");
    actor.actionControl->StartTeleportEnd();
    Instantiate("Effects/ET_Teleport", actor.Owner())->SetLocalPosition({0, 0, 0});
}

} // namespace

Return ActionProcTeleportToSafeAttackPos::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (isTeleporting) {
        if (actor.actorState->IsTeleporting())
            return Return::Running;
        // Set back only when the teleport is over, not when it starts.
        actor.HeroData->StatAttackCountAtPos = 0;
        return Return::Success;
    }
    const Ref<HeroActor> target = actor.ActionTargetActor();
    // The range comes from the actor's CurrentSkillSpec, not from the context's SelectedSkill that
    // the walk to a target uses.
    if (!target || !actor.CurrentSkillSpec)
        return Return::Failure;
    const std::optional<Vec3> spot = FindSafeSpot(actor, *target, *actor.CurrentSkillSpec);
    if (!spot)
        return Return::Failure;
    Teleport(actor, *spot);
    isTeleporting = true;
    return Return::Running;
}

Return ActionProcTeleportToNearPos::DoTickNormal(TacticsContext&) {
    LoggerYelt::Warning("TeleportToNearPos : Not Implemented");
    return Return::Success;
}

} // namespace inn
