// Hands the log's lines on: errors to the engine's log, all serious lines to the server, which wants
// to know what goes wrong on players' devices.
//
// The application object owns it and calls UpdateMainThread once a frame.
#pragma once

#include "foundation/log/LogObservers.h"

#include <deque>
#include <mutex>
#include <optional>

namespace inn {

namespace services {
struct LogError;
}

class EngineLogObserver {
public:
    EngineLogObserver();
    ~EngineLogObserver();
    EngineLogObserver(const EngineLogObserver&) = delete;
    EngineLogObserver& operator=(const EngineLogObserver&) = delete;

    // Before the login nobody takes a serious line: it is dropped, and those after it wait for the next
    // frame.
    void UpdateMainThread(const services::LogError& server, bool isLoggedIn);

private:
    std::optional<LogContent> TryGetLastLog();

    std::mutex lock; // lines come on the logger's thread
    std::deque<LogContent> logQueue;
    LogObservers::Token subscription;
};

} // namespace inn
