/*
 * Builds a failure handler that owns its table of messages, so it can run long after the request
 * was sent.
 */
#include "social/Refusals.h"

#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

FailoverDelegate Telling(std::map<ServerFailureType, Text> messages, Text otherwise) {
    return [messages = std::move(messages), otherwise = std::move(otherwise)](ServerFailureType reason) {
        const auto found = messages.find(reason);
        const Text& message = found != messages.end() ? found->second : otherwise;
        // A listed reason whose text is missing also ends here; it does not fall back on
        // otherwise.
        if (message.IsMissing())
            return FailoverActions::RunDefaultFailover;
        UiWinSimpleNotification::CreateA1(message);
        return FailoverActions::NONE;
    };
}

} // namespace inn
