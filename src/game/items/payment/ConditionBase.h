// Something that must hold before a button does its work. It sits on the button or below it; what it asks
// and what it tells a player who fails are its own business.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class ConditionBase : public Component {
public:
    // Of the active ones on an object and below it, in order of the tree; or null.
    static Ref<ConditionBase> FindFailing(const Object& page);

    virtual bool CanPass() = 0;
    virtual void AfterFailure() = 0;
    virtual void Refresh() {}
};

// Stands on the button, which calls it. The active conditions are tried in order of the tree, and the first
// that fails has the word. Where all hold, the nearest object above that has an operation
// "ConditionCheckSuccessHandler" goes on.
class ConditionChecker : public Component {
public:
    void CheckConditions();

private:
    bool isBeingConditionChecking = false;
};

} // namespace inn
