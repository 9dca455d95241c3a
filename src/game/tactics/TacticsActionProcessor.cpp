#include "tactics/TacticsActionProcessor.h"

#include "tactics/TacticsContext.h"

#include <utility>

namespace inn {

TacticsReturn TacticsActionProcessor::Tick(TacticsContext& context) {
    if (!HasAction())
        return TacticsReturn::Failed;
    if (currentActionIndex == actions.size())
        return TacticsReturn::Success;

    const Ref<TacticsContext> runner = context;
    ActionProcBase& procedure = *actions[currentActionIndex];
    if (!std::exchange(currentActionStarted, true))
        procedure.OnStateStart(context);
    if (!runner) // it has taken its character away
        return TacticsReturn::Failed;
    const Return answer = procedure.DoTick(context);
    if (answer != Return::Success)
        return answer == Return::Running ? TacticsReturn::Running : TacticsReturn::Failed;

    // A single procedure stays where it is: a script whose SuccessType is Running ticks it on.
    if (actions.size() > 1) {
        currentActionStarted = false;
        if (++currentActionIndex < actions.size())
            return TacticsReturn::Running;
    }
    return context.ActiveTactics ? context.ActiveTactics->SuccessType : TacticsReturn::Success;
}

} // namespace inn
