// The procedures that carry out one action, one after the other. The runner holds it until the action ends
// or the script is replaced.
//
//     return TacticsActionProcessor::Of(ActionProcMoveToTarget(), ActionProcAttack());
#pragma once

#include "tactics/procedures/ActionProcBase.h"
#include "tactics/script/Tactics.h"

#include <memory>
#include <vector>

namespace inn {

class TacticsActionProcessor {
public:
    using Return = ActionProcBase::Return;

    template <class... Procedure> static std::shared_ptr<TacticsActionProcessor> Of(Procedure... procedures) {
        auto processor = std::make_shared<TacticsActionProcessor>();
        (processor->actions.push_back(std::make_unique<Procedure>(std::move(procedures))), ...);
        return processor;
    }

    bool HasAction() const { return !actions.empty(); }
    // One frame of the current procedure. The next one begins in the frame after its success.
    TacticsReturn Tick(TacticsContext& context);

private:
    std::vector<std::unique_ptr<ActionProcBase>> actions;
    std::size_t currentActionIndex = 0;
    bool currentActionStarted = false;
};

} // namespace inn
