// Collects the lines of the log, "Warning text", for as long as it lives.
#pragma once

#include "foundation/log/LoggerYelt.h"

#include <condition_variable>
#include <mutex>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace inn {

class LogLines {
public:
    LogLines()
        : token(LoggerYelt::NewMessage() += [this](LogTypes type, const std::string& message, UTCDateTime) {
              std::lock_guard guard(lock);
              lines.push_back(Format("{0} {1}", type, message));
              changed.notify_one();
          }) {}
    ~LogLines() { LoggerYelt::NewMessage().Remove(token); }

    // All that came, as soon as this one is there.
    std::vector<std::string> TakeUntil(std::string_view last) {
        std::unique_lock guard(lock);
        changed.wait(guard, [&] { return !lines.empty() && lines.back() == last; });
        return std::exchange(lines, {});
    }

private:
    std::mutex lock;
    std::condition_variable changed;
    std::vector<std::string> lines;
    LogObservers::Token token;
};

// A logger of the test's own, with all that it writes.
class TestLog {
public:
    TestLog() {
        LoggerYelt::CreateSingletonLogger();
        Take();
    }
    ~TestLog() { LoggerYelt::EndLogger(); }

    // What was logged since the last call.
    std::vector<std::string> Take() {
        LoggerYelt::Log("end");
        auto taken = lines.TakeUntil("Log end");
        taken.pop_back();
        return taken;
    }

private:
    LogLines lines;
};

} // namespace inn
