#include "engine/core/Log.h"

#include <cstdio>
#include <memory>
#include <mutex>

namespace engine {

namespace {

std::mutex listenerLock;
std::shared_ptr<const ReportListener> listener;

std::shared_ptr<const ReportListener> Listener() {
    std::lock_guard guard(listenerLock);
    return listener;
}

void WriteLine(Severity severity, std::string_view text) {
    static constexpr const char* names[] = {"note", "warning", "error", "exception"};
    std::fprintf(stderr, "%s: %.*s\n", names[static_cast<int>(severity)], static_cast<int>(text.size()),
                 text.data());
}

} // namespace

void Report(Severity severity, std::string_view text) {
    // What the listener itself reports goes past it, or it would call itself without end.
    static thread_local bool inListener = false;
    const auto call = inListener ? nullptr : Listener();
    if (!call)
        return WriteLine(severity, text);
    inListener = true;
    try {
        (*call)(severity, text);
    } catch (...) {
        WriteLine(severity, text);
    }
    inListener = false;
}

void ReportException(const std::exception& error, std::string_view where) {
    Report(Severity::Exception, std::string(where) + ": " + error.what());
}

void ReportCurrentException(std::string_view where) {
    try {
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

void SetReportListener(ReportListener call) {
    auto next = call ? std::make_shared<const ReportListener>(std::move(call)) : nullptr;
    std::lock_guard guard(listenerLock);
    listener.swap(next);
}

} // namespace engine
