#include "app/Telling.h"

#include "ui/dialogs/UiWinSimpleNotification.h"

#include <algorithm>

namespace inn {

FailoverDelegate Telling(std::vector<Refusal> refusals) {
    return [refusals = std::move(refusals)](ServerFailureType reason) {
        const auto found = std::ranges::find(refusals, reason, &Refusal::Reason);
        if (found == refusals.end())
            return FailoverActions::RunDefaultFailover;
        if (!found->Message.IsMissing())
            UiWinSimpleNotification::CreateA1(found->Message, found->Then);
        else if (found->Then)
            found->Then();
        return FailoverActions::NONE;
    };
}

} // namespace inn
