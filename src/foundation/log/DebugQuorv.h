// The short way to the engine's own log, for what a developer must see at once. Only errors and
// exceptions are written; the other levels are silent by design.
#pragma once

#include "engine/core/Log.h"
#include "foundation/Names.h"

#include <exception>
#include <string_view>

namespace inn {

struct DebugQuorv {
    static void Log(std::string_view) {}
    static void LogWarning(std::string_view) {}
    static void LogError(std::string_view message) { Report(Severity::Error, message); }

    // --- Not used by the game yet
    static void LogException(const std::exception& exception) {
        Report(Severity::Exception, exception.what());
    }
};

} // namespace inn
