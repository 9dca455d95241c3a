#include "engine/platform/SystemClock.h"

#include "engine/platform/DeviceClock.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdlib>
#include <ctime>

namespace engine {

namespace {

constexpr std::int64_t ticksPerSecond = 10'000'000;
constexpr std::int64_t secondsUntil1970 = 62'135'596'800;

std::atomic<Clock*> deviceClock = nullptr;

} // namespace

// Without $TZ the C library looks at the file again whenever anybody converts a date, as libzip does. With
// it, only when the variable has changed.
void KeepTimeZone(const std::string& zoneFile) {
    setenv("TZ", (":" + zoneFile).c_str(), 0);
    tzset();
}

SystemClock::~SystemClock() {
    {
        std::lock_guard guard(lock);
        closing = true;
    }
    changed.notify_all();
    if (thread.joinable())
        thread.join();
}

std::int64_t SystemClock::UniversalTicks() const {
    using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, ticksPerSecond>>;
    const auto since1970 = std::chrono::system_clock::now().time_since_epoch();
    return secondsUntil1970 * ticksPerSecond + std::chrono::duration_cast<Ticks>(since1970).count();
}

int SystemClock::ZoneOffset(std::int64_t universalTicks) const {
    const std::time_t moment = universalTicks / ticksPerSecond - secondsUntil1970;
    std::tm local{};
    return localtime_r(&moment, &local) ? static_cast<int>(local.tm_gmtoff) : 0;
}

double SystemClock::RealSeconds() const {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now); // goes on while the computer sleeps
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) / 1e9;
}

void SystemClock::Sleep(double seconds) {
    std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
}

std::uint64_t SystemClock::After(double seconds, std::function<void()> callback) {
    std::lock_guard guard(lock);
    timers[++lastTimer] = {RealSeconds() + seconds, std::move(callback)};
    if (!thread.joinable())
        thread = std::thread(&SystemClock::RunTimers, this);
    changed.notify_all();
    return lastTimer;
}

void SystemClock::Cancel(std::uint64_t timer) {
    std::unique_lock guard(lock);
    timers.erase(timer);
    // A callback may cancel its own timer, and must not wait for itself.
    if (std::this_thread::get_id() != thread.get_id())
        changed.wait(guard, [&] { return running != timer; });
}

void SystemClock::RunTimers() {
    std::unique_lock guard(lock);
    while (!closing) {
        const auto next = std::min_element(timers.begin(), timers.end(), [](const auto& a, const auto& b) {
            return a.second.Due < b.second.Due;
        });
        if (next == timers.end()) {
            changed.wait(guard);
            continue;
        }
        const double wait = next->second.Due - RealSeconds();
        if (wait > 0) {
            changed.wait_for(guard, std::chrono::duration<double>(wait));
            continue;
        }
        running = next->first;
        std::function<void()> callback = std::move(next->second.Callback);
        timers.erase(next);
        guard.unlock();
        callback();
        callback = nullptr;
        guard.lock();
        running = 0;
        changed.notify_all();
    }
}

Clock& DeviceClock() {
    static SystemClock systemClock;
    Clock* const clock = deviceClock;
    return clock ? *clock : systemClock;
}

void SetDeviceClock(Clock* clock) { deviceClock = clock; }

} // namespace engine
