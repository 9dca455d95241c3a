#include "items/payment/ConditionBase.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(ConditionBase, Component);
BINDABLE(ConditionChecker, Component, CheckConditions);

void ConditionChecker::CheckConditions() {
    if (isBeingConditionChecking)
        return;
    isBeingConditionChecking = true;
    // Also where one throws: a button must not stay dead.
    bool holds = false;
    Guarded("Checking a condition", [&] {
        for (const Ref<ConditionBase>& condition : Owner().GetAllInChildren<ConditionBase>())
            if (!condition->CanPass())
                return condition->AfterFailure();
        holds = true;
    });
    isBeingConditionChecking = false;

    Ref<Object> target = Owner();
    while (holds && target && !target->Send("ConditionCheckSuccessHandler"))
        target = target->Parent();
}

} // namespace inn
