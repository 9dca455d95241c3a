#include "engine/platform/ManualClock.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine {

ManualClock::ManualClock(std::int64_t universalTicks) : ticksAtStart(universalTicks) {}

void ManualClock::Advance(double seconds) {
    if (hold)
        hold();
    std::unique_lock guard(lock);
    const double target = passed + seconds;
    for (;;) {
        const auto next = std::min_element(timers.begin(), timers.end(), [](const auto& a, const auto& b) {
            return a.second.Due < b.second.Due;
        });
        if (next == timers.end() || next->second.Due > target)
            break;
        passed = std::max(passed, next->second.Due);
        const auto outer = std::exchange(running, next->first);
        runsOn = std::this_thread::get_id();
        const auto callback = std::move(next->second.Callback);
        timers.erase(next);
        guard.unlock();
        callback();
        guard.lock();
        running = outer;
        changed.notify_all();
    }
    passed = std::max(passed, target);
    changed.notify_all();
}

void ManualClock::SetUniversalTicks(std::int64_t ticks) {
    const std::lock_guard guard(lock);
    ticksAtStart = ticks - std::llround(passed * 1e7);
}

void ManualClock::SetZone(std::function<int(std::int64_t)> secondsAhead) {
    const std::lock_guard guard(lock);
    zone = std::move(secondsAhead);
}

std::size_t ManualClock::TimersLeft() const {
    const std::lock_guard guard(lock);
    return timers.size();
}

std::int64_t ManualClock::UniversalTicks() const {
    const std::lock_guard guard(lock);
    return ticksAtStart + std::llround(passed * 1e7);
}

int ManualClock::ZoneOffset(std::int64_t universalTicks) const {
    const std::lock_guard guard(lock);
    return zone ? zone(universalTicks) : 0;
}

double ManualClock::RealSeconds() const {
    const std::lock_guard guard(lock);
    return passed;
}

void ManualClock::Sleep(double seconds) {
    if (std::this_thread::get_id() == owner)
        return Advance(seconds);
    std::unique_lock guard(lock);
    changed.wait(guard, [this, due = passed + seconds] { return passed >= due; });
}

std::uint64_t ManualClock::After(double seconds, std::function<void()> callback) {
    const std::lock_guard guard(lock);
    timers[++lastTimer] = {passed + seconds, std::move(callback)};
    return lastTimer;
}

void ManualClock::Cancel(std::uint64_t timer) {
    std::unique_lock guard(lock);
    timers.erase(timer);
    // A callback may cancel its own timer, and must not wait for itself.
    if (std::this_thread::get_id() != runsOn)
        changed.wait(guard, [&] { return running != timer; });
}

} // namespace engine
