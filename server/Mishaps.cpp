/*
 * Mishaps wait in a list under one lock until a request for their path takes them, and Close ends
 * each sleep in Wait early.
 */
#include "server/Mishaps.h"

#include <algorithm>
#include <chrono>

namespace inn::server {

void Mishaps::Order(Mishap mishap) {
    const std::lock_guard guard(lock);
    ordered.push_back(std::move(mishap));
}

Mishap Mishaps::Take(const std::string& path) {
    const std::lock_guard guard(lock);
    // The search starts at the front, so two for one path come out in the order they were given,
    // one per call.
    const auto found = std::ranges::find(ordered, path, &Mishap::Path);
    if (found == ordered.end())
        return {};
    Mishap mishap = std::move(*found);
    ordered.erase(found);
    return mishap;
}

void Mishaps::Wait(double seconds) {
    std::unique_lock guard(lock);
    closed.wait_for(guard, std::chrono::duration<double>(seconds), [&] { return isClosed; });
}

void Mishaps::Close() {
    const std::lock_guard guard(lock);
    isClosed = true;
    closed.notify_all();
}

} // namespace inn::server
