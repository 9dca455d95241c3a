/*
 * Turns a point into orders for an actor's move control, to be asked for again each frame until
 * the actor stands there. The routed calls hand the stored ticket to the move control and keep
 * what comes back, while the straight ones hold nothing between frames. Both judge arrival and
 * heading by the same position test, so repeating a call does not restart a straight walk under
 * way.
 */
#include "tactics/procedures/PointWalk.h"

#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {

namespace {

bool IsBoundFor(const HeroActor& actor, Vec3 point) {
    const HeroActorMoveControl& feet = *actor.moveControl;
    // The destination counts only while the actor moves, so one that was stopped short is sent out
    // again.
    return feet.isMoving() && ActorMoveControl::IsSamePosition(feet.GetFinalDestinationPosition(), point);
}

} // namespace

bool IsAt(const HeroActor& actor, Vec3 point) {
    return ActorMoveControl::IsSamePosition(actor.Position(), point);
}

void PointWalk::Start(HeroActor& actor, Vec3 point) {
    HeroActorMoveControl& feet = *actor.moveControl;
    switch (gait) {
    case Gait::Walk: ticket = feet.SetWalkTargetPosition(point, ticket); break;
    case Gait::Run: ticket = feet.SetRunTargetPosition(point, ticket); break;
    case Gait::Carry: ticket = feet.SetWorkTargetPosition(point, ticket); break;
    }
}

bool PointWalk::Reach(HeroActor& actor, Vec3 point) {
    if (IsAt(actor, point))
        return true;
    // A held ticket means the search goes on, so the order is repeated with it even if the actor
    // already heads there.
    if (ticket || !IsBoundFor(actor, point))
        Start(actor, point);
    return false;
}

void PointWalk::StartStraight(HeroActor& actor, Vec3 point, bool isHeightDifferent) const {
    HeroActorMoveControl& feet = *actor.moveControl;
    switch (gait) {
    case Gait::Walk: return feet.SetWalkDirectTargetPosition(point, isHeightDifferent);
    case Gait::Run: return feet.SetRunDirectTargetPosition(point, isHeightDifferent);
    case Gait::Carry: return feet.SetWorkDirectTargetPosition(point, isHeightDifferent);
    }
}

bool PointWalk::ReachStraight(HeroActor& actor, Vec3 point) const {
    if (IsAt(actor, point))
        return true;
    if (!IsBoundFor(actor, point))
        StartStraight(actor, point);
    return false;
}

bool Chase(HeroActor& actor, Vec3 point) {
    const bool canRun = ActorStateProcedure::IsRunnable(actor);
    if (!canRun && !ActorStateProcedure::IsWalkable(actor))
        return false;
    // In the right gait already, the actor just gets a new destination; the full order is for a
    // change of gait.
    if (canRun ? actor.actorState->IsRunning() : actor.actorState->IsWalking())
        actor.moveControl->SetDirectTargetPosition(point);
    else
        PointWalk(canRun ? Gait::Run : Gait::Walk).StartStraight(actor, point, false);
    return true;
}

} // namespace inn
