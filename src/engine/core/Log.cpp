/*
 * Sends each report to the showing listener, or to stderr where none is set, and then to the
 * follower. The exception helpers turn whatever was thrown into one line of text and send it the
 * same way. Both listeners are shared by all threads, each behind its own lock.
 */
#include "engine/core/Log.h"

#include <cstdio>
#include <memory>
#include <mutex>

namespace engine {

namespace {

// Who listens may change on one thread while another reports.
class Listening {
public:
    void Set(ReportListener call) {
        // An empty function is stored as null, so that Report falls back to stderr instead of
        // calling it.
        auto next = call ? std::make_shared<const ReportListener>(std::move(call)) : nullptr;
        std::lock_guard guard(lock);
        // The old listener now sits in next, which outlives the guard, so its destructor runs
        // after the lock is released.
        listener.swap(next);
    }
    // The caller gets its own share: a listener replaced in mid-call lives until that call
    // returns, and no lock is held while it runs.
    std::shared_ptr<const ReportListener> Get() {
        std::lock_guard guard(lock);
        return listener;
    }

private:
    std::mutex lock;
    std::shared_ptr<const ReportListener> listener;
};

Listening shows;
Listening follows;

void WriteLine(Severity severity, std::string_view text) {
    // Indexed by the value of Severity, so both must keep the same order.
    static constexpr const char* names[] = {"note", "warning", "error", "exception"};
    std::fprintf(stderr, "%s: %.*s\n", names[static_cast<int>(severity)], static_cast<int>(text.size()),
                 text.data());
}

} // namespace

void Report(Severity severity, std::string_view text) {
    // What a listener itself reports goes past them all, or it would call itself without end.
    static thread_local bool inListener = false;
    if (inListener)
        return WriteLine(severity, text);
    inListener = true;
    try {
        if (const auto show = shows.Get())
            (*show)(severity, text);
        else
            WriteLine(severity, text);
        if (const auto follow = follows.Get())
            (*follow)(severity, text);
    } catch (...) {
        // A listener that throws costs no report: the line still goes to stderr. If the showing
        // one threw, the follower is not called.
        WriteLine(severity, text);
    }
    inListener = false;
}

void ReportException(const std::exception& error, std::string_view where) {
    Report(Severity::Exception, std::string(where) + ": " + error.what());
}

void ReportCurrentException(std::string_view where) {
    try {
        // Throws the exception in hand again to sort it by type. With none in hand this would end
        // the program.
        throw;
    } catch (const std::exception& error) {
        ReportException(error, where);
    } catch (...) {
        Report(Severity::Exception, std::string(where) + ": something that is no exception was thrown");
    }
}

bool Guarded(std::string_view where, const std::function<void()>& work) {
    try {
        work();
        return true;
    } catch (...) {
        ReportCurrentException(where);
        return false;
    }
}

void SetReportListener(ReportListener listener) { shows.Set(std::move(listener)); }
void SetReportFollower(ReportListener follower) { follows.Set(std::move(follower)); }

} // namespace engine
