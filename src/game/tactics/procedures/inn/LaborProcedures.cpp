/*
 * Moves a worker, or a monster passing through a room, a little further with each tick. A worker
 * begins in the doorway with a new box, carries it to its line, drops it, pauses and returns to
 * the door, where chance decides between another box and the end of the shift. DoTickNormal first
 * checks what may end the work and then lets Step give the next state. In both procedures
 * OnStateStart looks up the door, and a tick without one fails.
 */
#include "tactics/procedures/inn/LaborProcedures.h"

#include "app/GlobalObjectHolder.h"
#include "constants/Names.h"
#include "engine/core/Random.h"
#include "facilities/labor/HeroLaborEventParty.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "tactics/TacticsContext.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/markers/HeadEvent.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {

using Return = ActionProcBase::Return;

namespace {

struct Labor {
    std::string_view Name; // in the log
    NotificationEffectType Sparks;
    void (HeroActor::*CreateBox)();
};

const Labor& LaborOf(LaborKind kind) {
    using enum NotificationEffectType;
    // The rows stand in the order of LaborKind, whose value is the index: EnhancingLevel is 3 and
    // gets the fourth row. A new kind needs its row at the matching place.
    static constexpr Labor labors[] = {
        {"ActionProcDoRestaurantLabor", LaborRestaurant, &HeroActor::CreateRestaurantBoxProp},
        {"ActionProcDoAlchemyRoomLabor", LaborAlchemy, &HeroActor::CreateAlchemyRoomBoxProp},
        {"ActionProcDoBlacksmithLabor", LaborBlacksmith, &HeroActor::CreateBlacksmithBoxProp},
        {"ActionProcDoEnhancingLevelLabor", EnhancingLevel, &HeroActor::CreateAlchemyRoomBoxProp},
    };
    return labors[static_cast<int>(kind)];
}

constexpr int framesAtLine = 30;

// One who has been hurried on never does.
bool EndsShift(const HeroActor& actor) {
    // The speed is tested first, so a random number is drawn only at a speed of 1 or less. About
    // half of those draws end the shift.
    return actor.CurrentActorSpeed <= 1 && SharedRandom().NextDouble() <= 0.5;
}

} // namespace

// --- Workers

void ActionProcDoLabor::OnStateStart(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    actor.TavernHeadEvent->NotificationEffectManager.Create(LaborOf(kind).Sparks);
    door = DoorPassage::Find(actor, actor.HeroData->WorkingDungeonPartyInfo.WorkingDoorIndex(),
                             LaborOf(kind).Name);
}

bool ActionProcDoLabor::IsInDoorway() const {
    return CurrentState == State::MovingToDoorMain || CurrentState == State::HoldBox ||
           CurrentState == State::MovingBackToDoorInit;
}

Return ActionProcDoLabor::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (!door)
        return Return::Failure;
    // Being off work counts only outside the doorway. Since the first state is HoldBox, even a
    // hero who is already off work first brings a box in through the door, and it is destroyed
    // here afterwards.
    if (!IsInDoorway() && !actor.HeroData->WorkingDungeonPartyInfo.IsWorking()) {
        actor.ChangeState(HeroActorStateType::Stand);
        actor.DestroyHoldingProp();
        return Return::Success;
    }
    // The check above comes first, so a hero who is off work by now ends without a change of
    // shift.
    if (CurrentState == State::TerminateWork) {
        ChangeShift(actor);
        return Return::Success;
    }
    // Step reads the position of the line in this state, so the line must still be there on each
    // such tick.
    if (CurrentState == State::MovingBackToLine && !actor.Line) {
        LoggerYelt::Log("[{0}] Failed to find line.", LaborOf(kind).Name);
        return Return::Failure;
    }
    CurrentState = Step(actor);
    return Return::Running;
}

ActionProcDoLabor::State ActionProcDoLabor::Step(HeroActor& actor) {
    using enum State;
    switch (CurrentState) {
    case HoldBox:
        (actor.*LaborOf(kind).CreateBox)();
        carry.StartStraight(actor, door.Approach().Position(), false);
        return MovingBackToDoorInit;
    case MovingBackToDoorInit: return door.WalkInAndClose(actor, carry) ? MovingBackToLine : CurrentState;
    case MovingBackToLine:
        if (!carry.Reach(actor, actor.Line->Position()))
            return CurrentState;
        actor.moveControl->ImmediateRotate(actor.Line->EulerAngles().y);
        actor.DestroyHoldingProp();
        waitTickCount = framesAtLine;
        return DropBox;
    // The count is set to 30 on arrival, so the thirtieth tick in this state brings it to 0.
    case DropBox: return --waitTickCount == 0 ? SearchDoorToOut : CurrentState;
    case SearchDoorToOut: return door.WalkUpAndOpen(actor, walk) ? MovingToDoorMain : CurrentState;
    // Only MovingToDoorMain gets here, as DoTickNormal deals with TerminateWork before it calls
    // Step.
    default:
        if (!walk.ReachStraight(actor, door.Doorway().Position()))
            return CurrentState;
        return EndsShift(actor) ? TerminateWork : HoldBox;
    }
}

void ActionProcDoLabor::ChangeShift(HeroActor& actor) {
    // Without a party nothing is started, and the procedure still succeeds.
    if (const auto party = actor.HeroData->WorkingDungeonPartyInfo.workingParty)
        SceneObjects().ActorController->Start(party->ChangeHero(actor));
}

Return ActionProcDoLabor::DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) {
    // In the doorway the box and the door are left alone, because that stretch is to be finished
    // first.
    if (!IsInDoorway()) {
        context.OwnerActor->DestroyHoldingProp();
        if (kind == LaborKind::EnhancingLevel)
            door.Close(*context.OwnerActor);
    }
    return ActionProcBase::DoTickEscapeToSafePositionInterruptHandler(context);
}

// --- An intruder

void ActionProcDoInnSpawnMonster::OnStateStart(TacticsContext& context) {
    door =
        DoorPassage::Find(*context.OwnerActor, context.OwnerActor->DoorIndex, "ActionProcDoInnSpawnMonster");
}

Return ActionProcDoInnSpawnMonster::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (!door)
        return Return::Failure;
    if (!isLeaving) {
        if (!run.Reach(actor, door.Approach().Position()))
            return Return::Running;
        // The way out is the other of doors 0 and 1: from 0 it is (0 + 1) % 2 = 1, from 1 it is 0.
        // This overwrites the door it came by, so isLeaving must be set along with it, or the next
        // tick would switch back.
        door = {DoorsOf(actor), (door.Index() + 1) % 2};
        door.Open(actor);
        isLeaving = true;
    }
    if (!door.WalkOutAndClose(actor, run))
        return Return::Running;
    context.SetPreemptiveTactics(ClientConstants::Tactics_DestroySelf);
    return Return::Success;
}

} // namespace inn
