// Where the engine says what went wrong. The game's logger listens here.
//
// Any thread may report. An exception in a hook, an update, a callback or a routine is caught at
// the engine's edge, reported here with its text, and ends only that piece of work.
#pragma once

#include <exception>
#include <functional>
#include <string>
#include <string_view>

namespace engine {

enum class Severity { Note, Warning, Error, Exception };

void Report(Severity severity, std::string_view text);
void ReportException(const std::exception& error, std::string_view where);
// The same for whatever is being caught; only inside a catch block.
void ReportCurrentException(std::string_view where);
// Runs a piece of work at the engine's edge: what it throws is reported. False where it threw.
bool Guarded(std::string_view where, const std::function<void()>& work);

// One listener, called on the reporting thread; without one, lines go to the error stream.
using ReportListener = std::function<void(Severity, std::string_view)>;
void SetReportListener(ReportListener listener);
// Hears every line as well, whoever shows it. One, in the same way.
void SetReportFollower(ReportListener follower);

} // namespace engine
