/*
 * Stages heroes in the cut-scenes of the inn. For a fusion, the base class drives the phases: it
 * finds the marks, asks Appear and then Prepare until each returns true, waits for arrival at the
 * goal and starts the motion. The derived classes supply those two steps and pass `goal` and
 * `extraYaw` back through shared fields. Heroes coming in alone fix one point at the start and run
 * straight to it, and the broker plays two clips in turn.
 */
#include "tactics/procedures/inn/CutSceneProcedures.h"

#include "engine/core/Time.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "tactics/procedures/DoorPassage.h"
#include "tactics/procedures/inn/SeatProcedures.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"

namespace inn {

using Return = ActionProcBase::Return;

// --- Fusion

Return ActionProcFusionBase::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    // Looked up again in every tick before a step runs, so Appear and Prepare can use it without a
    // test of their own.
    fusionFeature = FeatureOf(actor, marksType);
    if (!fusionFeature) {
        if (actor.ContainingLevel)
            LoggerYelt::Log("[Fusion] Failed to find fusion feature from {0}",
                            actor.ContainingLevel->Spec->UniqueName);
        return Return::Failure;
    }
    using enum FusionPhase;
    // Marks of type Fusion pass through StartFusion, the others through PreparationForFusion. Both
    // are handled alike, and DevState shows which it is.
    const FusionPhase preparing = marksType == LevelFeatureType::Fusion ? StartFusion : PreparationForFusion;
    if (CurrentState == SearchingInitPos)
        return Appear(actor) ? Enter(preparing) : Return::Running;
    if (CurrentState == preparing)
        return Prepare(actor) ? Enter(MovingToFusionMain) : Return::Running;
    // ActionProcFusionMain sets no goal, so it skips the walk and the turn and begins its motion
    // where it appeared.
    if (goal) {
        // This only watches for arrival, since Prepare has already ordered the whole route.
        if (!IsAt(actor, goal->Position()))
            return Return::Running;
        actor.moveControl->ImmediateRotate(goal->EulerAngles().y + extraYaw);
    }
    actor.actionControl->FusionMotionBegin(static_cast<FusionMotionType>(fusionType));
    return Return::Success;
}

Return ActionProcFusionBase::Enter(FusionPhase next) {
    CurrentState = next;
    // Each phase measures its own wait, so the clock must start from zero here.
    WaitElapsedTime = 0;
    return Return::Running;
}

// Each call adds a frame to the clock, so a phase may ask only once per tick. The time must be
// exceeded, not just met: for 1 second in frames of 0.5, the third call is the first to return
// true.
bool ActionProcFusionBase::HasWaited(float seconds) {
    WaitElapsedTime += Time().Delta();
    return WaitElapsedTime > seconds;
}

void ActionProcFusionBase::Reveal(HeroActor& actor, const Object& mark, bool isInLine) {
    LevelActor& room = *actor.ContainingLevel->LvRendering;
    isInLine ? EffectProcedure::CreateFusionTeleportEffect(room, mark.Position())
             : EffectProcedure::CreateGenuineFusionTeleportEffect(room, mark.Position());
    HeroProcedure::RevealHero(actor, mark.Position());
    actor.moveControl->ImmediateRotate(mark.EulerAngles().y);
    actor.moveControl->StandUpFromChairBegin(mark.Position());
}

std::string ActionProcFusionBase::DevState(const TacticsContext&) const {
    return Format("Fusion:{0} {1} {2}", ToText(CurrentState), ToText(fusionType), ToText(moveType));
}

bool ActionProcGenuineFusion::Appear(HeroActor& actor) {
    if (!HasWaited(2))
        return false;
    // The side doubles as the index of the mark, so the order of FusionType must match that of the
    // marks.
    Reveal(actor, *fusionFeature->EventInits.at(static_cast<int>(fusionType)), false);
    if (fusionType == FusionType::Right) {
        Object& model = actor.Owner();
        // Negating the scale flips all three axes, and the half turn about x then restores y and
        // z. What remains is a mirroring along x alone.
        model.SetLocalScale(-model.LocalScale());
        model.SetLocalRotation(model.LocalRotation() * FromEuler({180, 0, 0}));
        // Added to the goal's yaw on arrival: a goal at 90 degrees leaves this hero at 270.
        extraYaw = 180;
    }
    return true;
}

bool ActionProcGenuineFusion::Prepare(HeroActor& actor) {
    if (!HasWaited(2))
        return false;
    // Its own readiness is announced before the partner's is tested. If each waited for the other
    // first, neither would ever set out.
    actor.Status.SetIsFusionReady(true);
    const std::shared_ptr<HeroData> partner = actor.HeroData->genuineFunsionTarget.lock();
    // While the partner or its actor is missing, the hero stays in this phase and asks again in
    // the next tick.
    if (!partner || !partner->Actor || !partner->Actor->Status.IsFusionReady())
        return false;
    goal = fusionFeature->EventMains.at(static_cast<int>(fusionType));
    walk.StartStraight(actor, goal->Position());
    return true;
}

// Counted from the middle.
int ActionProcFusionLine::MarkOf(const HeroActor& actor) const {
    const int place = actor.HeroData->fusionIndex;
    // On the left, place 0 gets mark 1, and places from 6 on share mark 7. On the right two places
    // share a mark: 0 and 1 get mark 1, 2 and 3 get mark 2, and all from 4 on get mark 3. With
    // places from 0 up the result is at least 1, which Prepare needs to step one mark inwards.
    return fusionType == FusionType::Left ? std::min(place + 1, 7) : std::min(place / 2 + 1, 3);
}

bool ActionProcFusionLine::Appear(HeroActor& actor) {
    const bool isDue = HasWaited(2);
    if (isDue)
        Reveal(actor, *fusionFeature->EventInits.at(MarkOf(actor)), true);
    return isDue;
}

bool ActionProcFusionLine::Prepare(HeroActor& actor) {
    // Places 0 to 6 wait a second, later ones 0.3.
    if (!HasWaited(actor.HeroData->fusionIndex <= 6 ? 1 : 0.3f))
        return false;
    actor.Status.SetIsFusionReady(true);
    const auto& marks = fusionFeature->EventInits;
    // The first stop is a fresh order and the rest are appended to it. A hero on mark 3 goes to
    // marks 2, 1 and 0, then to the goal.
    walk.StartStraight(actor, marks.at(MarkOf(actor) - 1)->Position());
    for (int mark = MarkOf(actor) - 2; mark >= 0; --mark)
        actor.moveControl->AddTargetPosition(marks[mark]->Position());
    goal = fusionFeature->EventMains.at(0);
    actor.moveControl->AddTargetPosition(goal->Position());
    return true;
}

bool ActionProcFusionMain::Appear(HeroActor& actor) {
    const bool isDue = HasWaited(1);
    if (isDue)
        Reveal(actor, *fusionFeature->EventMains.at(0), false);
    return isDue;
}

// --- To the middle of the room

namespace {

// Level with the right door.
std::optional<Vec3> MiddleOfRoom(const HeroActor& actor, std::string_view procedure) {
    const DoorPassage door = DoorPassage::Find(actor, 1, procedure);
    if (!door)
        return std::nullopt;
    const Vec3 approach = door.Approach().Position();
    // Only x comes from the room: a room at x 10 and an approach at (4, 0, 2) give (10, 0, 2).
    return Vec3(actor.ContainingLevel->LvRendering->Owner().Position().x, approach.y, approach.z);
}

// A new PointWalk for each call is enough, because the straight walk keeps no ticket.
bool RunTo(HeroActor& actor, Vec3 point) { return PointWalk(Gait::Run).ReachStraight(actor, point); }

} // namespace

void ActionProcGachaHeroIncoming::OnStateStart(TacticsContext& context) {
    targetPosition = MiddleOfRoom(*context.OwnerActor, "GachaHeroIncoming");
}

Return ActionProcGachaHeroIncoming::DoTickNormal(TacticsContext& context) {
    return targetPosition ? DoneIf(RunTo(*context.OwnerActor, *targetPosition)) : Return::Failure;
}

void ActionProcEvolutionHeroIncoming::OnStateStart(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    targetPosition = MiddleOfRoom(actor, "EvolutionHeroIncoming");
    // Without a door there is nowhere to run, so the hero is not revealed and the first tick
    // fails.
    if (targetPosition)
        HeroProcedure::RevealHero(actor, actor.Position());
}

Return ActionProcEvolutionHeroIncoming::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (!targetPosition)
        return Return::Failure;
    if (!RunTo(actor, *targetPosition))
        return Return::Running;
    // Set only on arrival; a procedure that fails leaves it as it was.
    actor.Status.SetIsEvolutionMoveDone(true);
    actor.moveControl->ImmediateRotateAndStop(actor.ContainingLevel->LvRendering->Owner().EulerAngles().y);
    return Return::Success;
}

// --- The broker

void ActionProcMercenaryBrokerOpenGate::OnStateStart(TacticsContext& context) {
    context.OwnerActor->actionControl->PlayAnimation(ClipNameOf(HeroAnimationType::BATTLECRYSTART_01));
}

Return ActionProcMercenaryBrokerOpenGate::DoTickNormal(TacticsContext& context) {
    HeroActorActionControl& body = *context.OwnerActor->actionControl;
    // The second clip must wait for the first to end. It is then left playing when the procedure
    // succeeds.
    if (body.IsPlaying(ClipNameOf(HeroAnimationType::BATTLECRYSTART_01)))
        return Return::Running;
    body.PlayAnimation(ClipNameOf(HeroAnimationType::BATTLECRYLOOP_01));
    return Return::Success;
}

} // namespace inn
