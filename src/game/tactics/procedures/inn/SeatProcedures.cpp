/*
 * Lets characters find, reach, use and leave chairs and beds. For a chair, TakeSeat writes the
 * actor into the level's list of holders and the number into its SeatIndex; the later procedures
 * find the chair again by that number, and standing up clears the holder. A bed is not searched
 * for here but read from the hero's UsingBed. Movements are begun once and then watched through
 * actorState over the following ticks.
 */
#include "tactics/procedures/inn/SeatProcedures.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "facilities/bedroom/BedManager.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"

#include <algorithm>

namespace inn {

using Return = ActionProcBase::Return;

namespace {

constexpr float timeToFallAsleep = 3;

// None where its level has no seat of that number.
Ref<LevelFeatureSit> SeatsWith(const HeroActor& actor, int index) {
    // Only EventStates is measured here, but callers use the same index for EventInits and
    // EventMains, so the three lists must match in length.
    const Ref<LevelFeatureSit> seats = FeatureOf(actor, LevelFeatureType::Sit);
    return seats && index >= 0 && index < std::ssize(seats->EventStates) ? seats : nullptr;
}

} // namespace

Ref<LevelFeatureBasicTwoState> FeatureOf(const HeroActor& actor, LevelFeatureType type) {
    const LevelData* const level = actor.ContainingLevel.get();
    return level && level->LvRendering ? level->LvRendering->GetFeature(type) : nullptr;
}

bool HasFreeSlot(const HeroActor& actor, LevelFeatureType type) {
    // False has two meanings here: the level has no such feature, or all its slots are held.
    const auto feature = FeatureOf(actor, type);
    return feature && std::ranges::any_of(feature->EventStates, [](const auto& holder) { return !holder; });
}

bool IsSeatFree(const HeroActor& actor, int chairIndex) {
    const Ref<LevelFeatureSit> seats = SeatsWith(actor, chairIndex);
    return seats && !seats->EventStates[chairIndex];
}

bool TakeSeat(HeroActor& actor, int chairIndex) {
    // A seat that the actor itself already holds is not free either, so taking it again gives
    // false.
    if (!IsSeatFree(actor, chairIndex))
        return false;
    // The second lookup finds the seats again, because IsSeatFree has just proved that the index
    // is valid.
    SeatsWith(actor, chairIndex)->EventStates[chairIndex] = actor;
    actor.SeatIndex = chairIndex;
    return true;
}

// --- Chairs

Return ActionProcInnSearchingForChair::DoTickNormal(TacticsContext& context) {
    // Asking for seat 0 also rules out an empty list, so count is at least 1 and the remainder
    // below is defined.
    const Ref<LevelFeatureSit> seats = SeatsWith(*context.OwnerActor, 0);
    if (!seats)
        return Return::Failure;
    const int count = static_cast<int>(seats->EventStates.size());
    // The search starts at a random seat and wraps round, so each seat is tried once. With 4 seats
    // and a start of 3 the order is 3, 0, 1, 2.
    const int start = SharedRandom().Next() % count;
    for (int step = 0; step < count; ++step)
        if (TakeSeat(*context.OwnerActor, (start + step) % count))
            return Return::Success;
    return Return::Failure;
}

Return ActionProcInnSearchingForChairEx::DoTickNormal(TacticsContext& context) {
    return TakeSeat(*context.OwnerActor, chairIndex) ? Return::Success : Return::Failure;
}

Return ActionProcMoveToFurniture::DoTickNormal(TacticsContext& context) {
    // The derived classes set the mark in OnStateStart. If they found none, the first tick ends
    // here.
    if (!approach)
        return Return::Failure;
    HeroActor& actor = *context.OwnerActor;
    if (!walk.Reach(actor, approach->Position()))
        return Return::Running;
    actor.moveControl->ImmediateRotate(approach->EulerAngles().y);
    return Return::Success;
}

void ActionProcInnMoveToChair::OnStateStart(TacticsContext& context) {
    const HeroActor& actor = *context.OwnerActor;
    if (const Ref<LevelFeatureSit> seats = SeatsWith(actor, actor.SeatIndex))
        approach = seats->EventInits[actor.SeatIndex];
}

void ActionProcInnSittingOnChair::OnStateStart(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    // Without a seat no sitting is begun, and the tick then fails unless the actor is sitting
    // already.
    if (const Ref<LevelFeatureSit> seats = SeatsWith(actor, actor.SeatIndex)) {
        const Object& seat = *seats->EventMains[actor.SeatIndex];
        actor.moveControl->ImmediateRotate(seat.EulerAngles().y);
        actor.moveControl->SitBegin(seat.Position());
    }
}

Return ActionProcInnSittingOnChair::DoTickNormal(TacticsContext& context) {
    const HeroActorState& state = *context.OwnerActor->actorState;
    return state.IsSitting() ? DoneIf(state.IsSat()) : Return::Failure; // or it would wait for ever
}

void ActionProcSitIdle::OnStateStart(TacticsContext& context) {
    context.OwnerActor->actionControl->SitIdleMotionBegin();
}

Return ActionProcSitIdle::DoTickNormal(TacticsContext& context) {
    return DoneIf(!context.OwnerActor->actorState->IsIdle());
}

Return ActionProcInnStandUpFromChair::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    const Ref<LevelFeatureSit> seats = SeatsWith(actor, actor.SeatIndex);
    // Being seated is required only before the rise begins, since the actor stops being seated
    // while it rises. The seat itself is needed on every tick.
    if (!seats || (!isRising && !actor.actorState->IsSat()))
        return Return::Failure;
    // The exchange gives the old value, so the movement is begun on the first tick alone. The seat
    // stays held until the actor stands.
    if (!std::exchange(isRising, true))
        actor.moveControl->StandUpFromChairBegin(seats->EventInits[actor.SeatIndex]->Position());
    if (!actor.actorState->IsStanding())
        return Return::Running;
    // A new script has freed its seat already, and another may have taken it since.
    if (Ref<HeroActor>& holder = seats->EventStates[actor.SeatIndex]; holder == &actor)
        holder = nullptr;
    return Return::Success;
}

// --- Beds

void ActionProcInnMoveToBed::OnStateStart(TacticsContext& context) {
    const Ref<Bed> bed = context.OwnerActor->HeroData->UsingBed;
    // With no bed there is no approach, so the first tick fails. The error is logged only if no
    // interrupt explains the missing bed.
    if (bed)
        approach = bed->Side().EventInits[bed->BedIndex];
    else if (context.interruptFlag == InterruptFlagType::None) // or else its rest has ended on the way here
        LoggerYelt::Error("No Bed for actor");
}

void ActionProcInnLyingOnBed::OnStateStart(TacticsContext& context) {
    context.OwnerActor->actionControl->SleepBegin();
}

Return ActionProcInnLyingOnBed::DoTickNormal(TacticsContext&) {
    // Adds up frame times, so the wait does not depend on the frame rate: with a Delta of 0.5 the
    // sixth tick reaches 3.
    sleepTime += Time().Delta();
    return DoneIf(sleepTime >= timeToFallAsleep);
}

Return ActionProcInnStandUpFromBed::DoTickNormal(TacticsContext& context) {
    HeroActor& actor = *context.OwnerActor;
    // The first tick only begins the rise; whether the actor stands is asked from the second on.
    // The check for sleep is skipped by then, as a rising actor need no longer be asleep.
    if (isRising)
        return DoneIf(actor.actorState->IsStanding());
    if (!actor.Status.IsSleeping())
        return Return::Failure;
    actor.actionControl->StandUpFromBedBegin();
    isRising = true;
    return Return::Running;
}

} // namespace inn
