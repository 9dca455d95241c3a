/*
 * Logs the message, passes it to GiveUp and asks the engine to quit with code 1. A title is put in
 * front first, as "title: message".
 */
#include "ui/dialogs/UiWinErrorNotification.h"

#include "engine/core/Engine.h"
#include "engine/program/Progress.h"
#include "foundation/log/DebugQuorv.h"

#include <string>

namespace inn {

void UiWinErrorNotification::Create(std::string_view message) {
    DebugQuorv::LogError(message);
    GiveUp(message);
    Engine::Current().Quit(1);
}

void UiWinErrorNotification::Create(std::string_view title, std::string_view message) {
    Create(std::string(title).append(": ").append(message));
}

} // namespace inn
