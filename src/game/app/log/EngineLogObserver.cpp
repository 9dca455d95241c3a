/*
 * Collects the logger's lines in a queue and deals with them on the thread that calls
 * UpdateMainThread. The lock guards the queue, which both sides use, and is held just long enough
 * to add or take one line.
 */
#include "app/log/EngineLogObserver.h"

#include "foundation/log/DebugQuorv.h"
#include "foundation/log/LoggerYelt.h"
#include "net/services/Accounts.h"

namespace inn {

// The subscription is the last member, so lock and queue exist before the first line can come.
EngineLogObserver::EngineLogObserver()
    : subscription(LoggerYelt::NewMessage() +=
                   [this](LogTypes type, const std::string& message, UTCDateTime time) {
                       const std::lock_guard guard(lock);
                       logQueue.push_back({type, message, time});
                   }) {}

// The handler uses this object, so it has to go before the members do.
EngineLogObserver::~EngineLogObserver() { LoggerYelt::NewMessage().Remove(subscription); }

// Takes the oldest line, despite the name, so lines keep their order.
std::optional<LogContent> EngineLogObserver::TryGetLastLog() {
    const std::lock_guard guard(lock);
    if (logQueue.empty())
        return std::nullopt;
    const LogContent line = std::move(logQueue.front());
    logQueue.pop_front();
    return line;
}

void EngineLogObserver::UpdateMainThread(const services::LogError& server, bool isLoggedIn) {
    while (const auto line = TryGetLastLog()) {
        if (line->LogType == LogTypes::Error)
            DebugQuorv::LogError(line->Message);
        // Skipped before the login is looked at, so that plain lines do not end the loop.
        if (line->LogType == LogTypes::Log || line->LogType == LogTypes::Warning)
            continue;
        if (!isLoggedIn)
            return;
        // One that does not get there is not worth another: it would fail as well.
        server.ReportError(*line, {}, [](ServerFailureType) { return FailoverActions::NONE; });
    }
}

} // namespace inn
