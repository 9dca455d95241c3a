#include "items/payment/ConditionBase.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(ConditionBase, Component);
BINDABLE(ConditionChecker, Component, CheckConditions);

Ref<ConditionBase> ConditionBase::FindFailing(const Object& page) {
    for (const Ref<ConditionBase>& condition : page.GetAllInChildren<ConditionBase>())
        if (!condition->CanPass())
            return condition;
    return {};
}

void ConditionChecker::CheckConditions() {
    if (isBeingConditionChecking)
        return;
    isBeingConditionChecking = true;
    // Also where one throws: a button must not stay dead.
    bool holds = false;
    Guarded("Checking a condition", [&] {
        const Ref<ConditionBase> failing = ConditionBase::FindFailing(Owner());
        holds = !failing;
        if (failing)
            failing->AfterFailure();
    });
    isBeingConditionChecking = false;

    Ref<Object> target = Owner();
    while (holds && target && !target->Send("ConditionCheckSuccessHandler"))
        target = target->Parent();
}

} // namespace inn
