/*
 * Decides at each tick whether a procedure does its normal step or first answers a call to a safe
 * position. With that flag set in the context, OnEscape() settles whether the step still runs and
 * whether the flag is cleared. Both ways lead to the step through Work(), which refreshes the
 * developers' line just before it.
 */
#include "tactics/procedures/ActionProcBase.h"

#include "app/GameInstance.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {

ActionProcBase::Return ActionProcBase::DoTick(TacticsContext& context) {
    return context.interruptFlag == InterruptFlagType::EscapeToSafePosition
               ? DoTickEscapeToSafePositionInterruptHandler(context)
               : Work(context);
}

ActionProcBase::Return ActionProcBase::Work(TacticsContext& context) {
    if (GameInstance::IsActorStatusLogging())
        context.DevActionProcState = DevState(context);
    return DoTickNormal(context);
}

ActionProcBase::Return ActionProcBase::DoTickEscapeToSafePositionInterruptHandler(TacticsContext& context) {
    switch (OnEscape()) {
    case Escape::Fail: context.ClearInterrupt(); return Return::Failure;
    case Escape::StopAndFail: return StopActorAndClearInterrupt(context);
    // Absorb clears the flag, so the next tick is an ordinary one unless it is set again;
    // FinishFirst leaves it, so OnEscape() is asked again.
    case Escape::Absorb: context.ClearInterrupt(); break;
    case Escape::FinishFirst: break;
    }
    return Work(context);
}

ActionProcBase::Return ActionProcBase::StopActorAndClearInterrupt(TacticsContext& context) {
    context.ClearInterrupt();
    context.OwnerActor->moveControl->Stop();
    return Return::Failure;
}

std::string ActionProcBase::WithBody(std::string_view name, const TacticsContext& context) {
    return std::string(name) + ":" + context.OwnerActor->actorState->DevGetStateString();
}

} // namespace inn
