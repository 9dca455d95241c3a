// Steps for a request that is finally dropped: refused, and not sent again. Its handlers share one, and the
// one that gets the answer calls the steps off.
//
//     const auto unanswered = std::make_shared<Unanswered>();
//     unanswered->Steps = Bind(this, [this](ServerFailureType) { Undo(); });
//     network.Party.Add(party, [unanswered](const PartyInfo&) { unanswered->Steps = {}; });
#pragma once

#include "engine/core/Log.h"
#include "foundation/Names.h"
#include "wire/types/Failures.h"

#include <functional>
#include <memory>

namespace inn {

struct Unanswered {
    std::function<void(ServerFailureType)> Steps;
    ServerFailureType LastFailure{}; // where a failure handler notes it

    ~Unanswered() {
        if (Steps)
            Guarded("A request that was dropped", [this] { Steps(LastFailure); });
    }
};

// For a request that the game cannot do without, as those for a new day: asks again in a minute.
std::shared_ptr<Unanswered> AskingAgain(std::function<void()> ask);

} // namespace inn
