/*
 * Retries a request up to five times while the server's save lock fails, shows a restart notice at
 * the sixth failure, and leaves other failures to the default handling.
 */
#include "dungeons/run/InsistOnEnd.h"

#include "app/GameInstance.h"
#include "app/Notices.h"
#include "data/texts/ConstString.h"

namespace inn {

FailoverDelegate InsistOnEnd() {
    constexpr int mostRetries = 5;
    // Shared, so that copies of the delegate count together.
    return [retries = std::make_shared<int>()](ServerFailureType failure) {
        if (failure != ServerFailureType::CouchbaseLockFailed)
            return FailoverActions::RunDefaultFailover;
        if (++*retries <= mostRetries)
            return FailoverActions::Retry;
        Game().Notices().ShowNotice(ConstString.UI_CouchBaseLockFailedErrorMsg, Notices::Button::Restart);
        return FailoverActions::NONE;
    };
}

} // namespace inn
