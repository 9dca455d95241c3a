// What went wrong on a client, written to the log under a number that the player can tell.
#include "engine/core/Log.h"
#include "foundation/log/LogContent.h"
#include "server/OneLine.h"
#include "server/game/Routes.h"

#include <atomic>

namespace inn::server {

namespace {

std::int64_t Write(const LogContent& line) {
    static std::atomic<std::int64_t> lastReport = 0;
    const std::int64_t report = ++lastReport;
    engine::Report(engine::Severity::Note, OneLine("Report " + std::to_string(report) + " of a client, " +
                                                   ToText(line.LogType) + ": " + line.Message.Value()));
    return report;
}

std::int64_t ReportBeforeLogin(World&, const LogContent& line) { return Write(line); }
std::int64_t Report(Player&, const LogContent& line) { return Write(line); }

const Routes errorLog{
    {&services::LogError::ReportErrorBeforeLogin, &ReportBeforeLogin, Public},
    {&services::LogError::ReportError, &Report},
};

} // namespace

} // namespace inn::server
