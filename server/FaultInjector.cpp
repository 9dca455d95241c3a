/*
 * Keeps ordered faults in a list under one lock, hands each out once by its path, and lets a
 * delayed request sleep until its time is up or Close wakes it.
 */
#include "server/FaultInjector.h"

#include <algorithm>
#include <chrono>

namespace inn::server {

void FaultInjector::Order(Fault fault) {
    const std::lock_guard guard(lock);
    ordered.push_back(std::move(fault));
}

Fault FaultInjector::Take(const std::string& path) {
    const std::lock_guard guard(lock);
    const auto found = std::ranges::find(ordered, path, &Fault::Path);
    if (found == ordered.end())
        return {};
    Fault fault = std::move(*found);
    ordered.erase(found);
    return fault;
}

void FaultInjector::Wait(double seconds) {
    std::unique_lock guard(lock);
    // The wait gives up the lock, so others can order and take meanwhile. After Close it returns
    // at once.
    closed.wait_for(guard, std::chrono::duration<double>(seconds), [&] { return isClosed; });
}

void FaultInjector::Close() {
    const std::lock_guard guard(lock);
    isClosed = true;
    closed.notify_all();
}

} // namespace inn::server
