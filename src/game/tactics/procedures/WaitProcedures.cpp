/*
 * Lets time pass for an actor. Some procedures start a motion and end when the actor's state has
 * left it; others count frame time in a field of their own. Wandering orders a walk at its start
 * and takes standing still as the sign that it is over.
 */
#include "tactics/procedures/WaitProcedures.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "foundation/text/Format.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {

using Return = ActionProcBase::Return;

namespace {

constexpr int chanceOfLitter = 10; // in a hundred

// Scales a random fraction onto the range: between 1 and 2, a fraction of 0.25 gives 1.25.
float Between(float least, float most) {
    return least + (most - least) * static_cast<float>(SharedRandom().NextDouble());
}

} // namespace

// --- Idle

void ActionProcIdle::OnStateStart(TacticsContext& context) {
    context.OwnerActor->actionControl->IdleMotionBegin();
}

Return ActionProcIdle::DoTickNormal(TacticsContext& context) {
    return DoneIf(!context.OwnerActor->actorState->IsIdle());
}

std::string ActionProcIdle::DevState(const TacticsContext& context) const {
    return WithBody("Idle", context);
}

// --- Stand

void ActionProcStand::OnStateStart(TacticsContext& context) {
    StandDurationInS = Between(1, 2);
    context.OwnerActor->moveControl->StartStand();
}

Return ActionProcStand::DoTickNormal(TacticsContext&) {
    // The test sees the time left before this frame is taken off: with 0.01 left and frames of
    // 0.02, this tick goes on and the next, seeing -0.01, ends.
    return DoneIf(std::exchange(StandDurationInS, StandDurationInS - Time().Delta()) < 0);
}

std::string ActionProcStand::DevState(const TacticsContext& context) const {
    return WithBody("Stand", context);
}

// --- Stay and wait

Return ActionProcStay::DoTickNormal(TacticsContext&) {
    StayElapsedTime += Time().Delta();
    // A limit of 0 is met on the first tick, while a negative one fails the first test however
    // long the count runs.
    return DoneIf(StayTimeInS >= 0 && StayTimeInS <= StayElapsedTime);
}

std::string ActionProcStay::DevState(const TacticsContext&) const {
    return Format("Stay:{0:0.0}s", StayTimeInS);
}

Return ActionProcWait::DoTickNormal(TacticsContext&) {
    WaitInS -= Time().Delta();
    return DoneIf(WaitInS <= 0);
}

std::string ActionProcWait::DevState(const TacticsContext&) const { return Format("Wait:{0:0.0}s", WaitInS); }

// The length is drawn once, at construction, not when the procedure starts.
ActionProcRandomWait::ActionProcRandomWait(float least, float most) : ActionProcWait(Between(least, most)) {}

std::string ActionProcRandomWait::DevState(const TacticsContext& context) const {
    return "Random" + ActionProcWait::DevState(context);
}

// --- Wandering

void ActionProcWandering::OnStateStart(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    if (!actor.ContainingLevel)
        return;
    spot = actor.ContainingLevel->GenWanderingPosition(actor);
    walk.Start(actor, spot);
}

Return ActionProcWandering::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    // Without a level no spot was chosen at the start, so this must fail before `spot` is used.
    if (!actor.ContainingLevel || actor.ContainingLevel->IsThereLiveEnemyFor(actor))
        return Return::Failure;
    // During the search the actor may still be standing, which the test below would take for the
    // end of the walk.
    if (walk.IsWaitingForPath()) {
        walk.Start(actor, spot);
        return Return::Running;
    }
    if (!actor.actorState->IsStanding())
        return Return::Running;
    actor.DumpTrash(chanceOfLitter);
    return Return::Success;
}

} // namespace inn
