/*
 * Takes characters through doors as small state machines, one phase a tick, with the walking and
 * the door itself left to DoorPassage and PointWalk. The base class holds the phase, the walk and
 * the door that the steps share. To change level, an actor goes to a door, out into the doorway,
 * waits, is moved to the reserved level and walks in from a door there. The phase also decides how
 * a call away is answered: before the passage it gives up, and later it mostly finishes first.
 */
#include "tactics/procedures/DoorProcedures.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/world/ActorSpecs.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActor.h"

namespace inn {

using Return = ActionProcBase::Return;
using Escape = ActionProcBase::Escape;
using enum DoorPhase;

std::string ActionProcThroughDoor::DevState(const TacticsContext&) const {
    return Format("MoveToDoor:{0} Dr({1}) {2}", ToText(CurrentState), door.Index(), ToText(moveType));
}

// Keeps the phase until the step is due, and answers Running either way. A step that is done
// therefore hands over at the next tick, not in this one.
Return ActionProcThroughDoor::RunOnTo(DoorPhase next, bool isDue) {
    if (isDue)
        CurrentState = next;
    return Return::Running;
}

// --- To another level

Return ActionProcMoveToLevel::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (!actor.ReservedLevelToMoveIn) {
        context.Report("It has chosen no level to go to");
        return Return::Failure;
    }
    switch (CurrentState) {
    case SearchingDoor: return ChooseDoor(actor);
    case MovingToDoorInit: return RunOnTo(CheckForExit, door.WalkUpAndOpen(actor, walk));
    case CheckForExit: return RunOnTo(RandomWaitForEntering, door.WalkOutAndClose(actor, walk));
    case RandomWaitForEntering: return RunOnTo(MovingToDoorMain, HasWaited());
    case MovingToDoorMain: return ChangeLevel(actor);
    // The phase left is MovingToNewDoorInit, in which door already belongs to the new level.
    default: return DoneIf(door.WalkInAndClose(actor, walk));
    }
}

Return ActionProcMoveToLevel::ChooseDoor(HeroActor& actor) {
    if (actor.ContainingLevel == actor.ReservedLevelToMoveIn)
        return Return::Success;
    // Asked only to make sure that the level has doors and to log it if not. The passage found is
    // thrown away, and the side is chosen below.
    if (!DoorPassage::Find(actor, 0, "MoveToLevel"))
        return Return::Failure;
    // An actor that already stands in one of the two doorways skips the walk to the approach
    // point: it opens that door and goes straight on to CheckForExit. Without this it would first
    // turn back into the room. When neither fits, a side is drawn at random.
    for (const int side : {0, 1})
        if (door = {DoorsOf(actor), side}; door.IsInDoorway(actor)) {
            walk.StartStraight(actor, door.Doorway().Position());
            door.Open(actor);
            return RunOnTo(CheckForExit);
        }
    door = {DoorsOf(actor), SharedRandom().Next() % 2};
    walk.Start(actor, door.Approach().Position());
    return RunOnTo(MovingToDoorInit);
}

bool ActionProcMoveToLevel::HasWaited() {
    if (!waitTimeInS)
        waitTimeInS = 2 * LooseRandom().Value();
    // Compares what was left before this frame is taken off. With 0.03 s drawn and frames of 0.02
    // s, the calls see 0.03, 0.01 and -0.01, so the third is the first to answer true.
    return std::exchange(*waitTimeInS, *waitTimeInS - Time().Delta()) <= 0;
}

Return ActionProcMoveToLevel::ChangeLevel(HeroActor& actor) {
    HeroData& hero = *actor.HeroData;
    // A pointer of its own keeps the level alive to the end of this method, even if the actor's
    // reservation changes on the way.
    const std::shared_ptr<LevelData> next = actor.ReservedLevelToMoveIn;
    // The level may have gone during the walk and the wait. The hero then leaves the queue it
    // stands in, which is a different one for hired heroes and for citizens.
    if (!Player().LevelManager->IsVaildLevelId(next->InstanceID)) {
        hero.IsHired ? SceneObjects().InnHeroCountManager->RemoveHeroFromQueue(hero)
                     : SceneObjects().InnCitizenCountManager->RemoveHeroFromQueue(hero);
        return Return::Failure;
    }
    // Looked up before the actor leaves its old level, so that without doors in the new one it
    // fails where it is and belongs to a level still.
    const Ref<LevelFeatureDoor> doors = next->LvRendering->DoorFeature();
    if (!doors) {
        LoggerYelt::Log("[MoveToLevel] Failed to door feature from target level : {0}",
                        next->Spec->UniqueName);
        return Return::Failure;
    }
    door = {doors, SharedRandom().Next() % 2};
    // The order counts from here: out of the old level, into the new one at the doorway, and only
    // then the walk from there into the room.
    HeroProcedure::RemoveHeroFromContainingLevel(hero);
    next->AddActor(actor, hero.FoeType, door.Doorway());
    door.Open(actor);
    walk.StartStraight(actor, door.Approach().Position());
    return RunOnTo(MovingToNewDoorInit);
}

Escape ActionProcMoveToLevel::OnEscape() const {
    // Relies on the order of DoorPhase: SearchingDoor and MovingToDoorInit come before
    // CheckForExit and can still be dropped. A new phase must be put on the right side of it.
    return CurrentState < CheckForExit ? Escape::StopAndFail : Escape::FinishFirst;
}

Return ActionProcMoveToLevel::DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) {
    // Comes first because door may be replaced during the step below. In SearchingDoor there is no
    // door yet, and Close() does nothing.
    door.Close(*context.OwnerActor);
    // CheckForExit fails without asking OnEscape(): the flag stays set for what runs next, and the
    // move is not stopped here.
    const Return answer = CurrentState == CheckForExit
                              ? Return::Failure
                              : ActionProcBase::DoTickEscapeToSafePositionInterruptHandler(context);
    // Covers failures of the step itself too, such as a reserved level that has gone by the time
    // FinishFirst lets ChangeLevel() run.
    if (answer == Return::Failure) // or the room would wait for it
        context.OwnerActor->ReleaseReservedLevel();
    return answer;
}

std::string ActionProcMoveToLevel::DevState(const TacticsContext& context) const {
    const LevelData* const next = context.OwnerActor->ReservedLevelToMoveIn.get();
    return Format("MoveToLevel:{0} Dr({1}) {2} : {3}", ToText(CurrentState), door.Index(), ToText(moveType),
                  next ? next->Spec->UniqueName : Text());
}

// --- Into a doorway

void ActionProcMoveToDoor::OnStateStart(TacticsContext& context) {
    const HeroActor& actor = *context.OwnerActor;
    // A door that is not there is only logged here; the first tick then answers Failure.
    door = {DoorsOf(actor), doorIndex};
    if (!actor.ContainingLevel)
        LoggerYelt::Log("MoveToDoor:ContainingLevel is null : {0}/{1}", actor.HeroActorSpec->ActorUniqueName,
                        context.TacticsName());
    else if (!door)
        LoggerYelt::Log("MoveToDoor:FailedToFindDoorFeature: from {0} by {1}", actor.ContainingLevel->Name,
                        actor.HeroActorSpec->ActorUniqueName);
}

Return ActionProcMoveToDoor::DoTickNormal(TacticsContext& context) {
    if (!door)
        return Return::Failure;
    HeroActor& actor = *context.OwnerActor;
    if (CurrentState == MovingToDoorMain)
        return DoneIf(door.WalkOutAndClose(actor, walk));
    // SearchingDoor gets the same treatment as MovingToDoorInit, so the first tick already walks
    // up to the door.
    return RunOnTo(door.WalkUpAndOpen(actor, walk) ? MovingToDoorMain : MovingToDoorInit);
}

Escape ActionProcMoveToDoor::OnEscape() const {
    return CurrentState == MovingToDoorMain ? Escape::FinishFirst : Escape::StopAndFail;
}

Return ActionProcMoveToDoor::DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) {
    door.Close(*context.OwnerActor);
    return ActionProcBase::DoTickEscapeToSafePositionInterruptHandler(context);
}

// --- Out of a doorway

void ActionProcMoveToDoorInitFromDoorMainDirect::OnStateStart(TacticsContext& context) {
    door = DoorPassage::Find(*context.OwnerActor, doorIndex, "MoveToDoorInitFromDoorMainDirect");
    if (door)
        door.Open(*context.OwnerActor);
}

Return ActionProcMoveToDoorInitFromDoorMainDirect::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    // Both are checked at each tick, so an actor that is taken out of its level on the way fails
    // instead of walking on.
    return door && actor.ContainingLevel ? DoneIf(door.WalkInAndClose(actor, walk)) : Return::Failure;
}

std::string ActionProcMoveToDoorInitFromDoorMainDirect::DevState(const TacticsContext&) const {
    return Format("MoveToDoorInitDirect:Dr({0}) {1}", doorIndex, ToText(moveType));
}

// --- To the dungeons

Return ActionProcMoveToDungeon::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    // The first tick sets up the whole route, and the later ones only wait for its last point.
    if (CurrentState == MovingBeyondDoor)
        return DoneIf(IsAt(actor, targetPosition));
    door = DoorPassage::Find(actor, 2, "MoveToDoor");
    if (!door)
        return Return::Failure;
    const float speed = actor.HeroActorSpec->RunSpeed;
    // The point beyond the door depends on the speed. With a RunSpeed of 2 it lies 0.17 + 0.1 =
    // 0.27 above the doorway and 2 * 1.5 = 3 further along z.
    targetPosition = door.Doorway().Position() + Vec3(0, 0.17f + speed * 0.05f, speed * 1.5f);
    walk.StartStraight(actor, door.Approach().Position());
    actor.moveControl->AddTargetPosition(targetPosition);
    return RunOnTo(MovingBeyondDoor);
}

Escape ActionProcMoveToDungeon::OnEscape() const {
    // A call that comes before the first tick stops the actor. Once the route is set up, it is
    // walked to the end.
    return CurrentState == MovingBeyondDoor ? Escape::FinishFirst : Escape::StopAndFail;
}

} // namespace inn
