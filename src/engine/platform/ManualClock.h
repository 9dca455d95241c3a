// A clock that moves only when told to, for tests and for runs that need not wait.
//
// Its timers and sleeps follow it: a sleep on the thread that made it moves it, one on any other
// thread lasts until it has been moved far enough. Timers call back on the thread that moves it,
// each at its own moment.
#pragma once

#include "engine/platform/Platform.h"

#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

namespace engine {

class ManualClock : public Clock {
public:
    // From 1 January 2024 in universal time, unless told otherwise.
    explicit ManualClock(std::int64_t universalTicks = 638'396'640'000'000'000);

    void Advance(double seconds);
    // Changes the date, as a person does in the device's settings. Real time does not notice.
    void SetUniversalTicks(std::int64_t ticks);
    void SetZone(std::function<int(std::int64_t universalTicks)> secondsAhead);
    // Timers that are still to call back.
    std::size_t TimersLeft() const;

    std::int64_t UniversalTicks() const override;
    int ZoneOffset(std::int64_t universalTicks) const override;
    double RealSeconds() const override;
    void Sleep(double seconds) override;
    std::uint64_t After(double seconds, std::function<void()> callback) override;
    void Cancel(std::uint64_t timer) override;
    void HoldFor(std::function<void()> wait) override { hold = std::move(wait); }

private:
    struct Timer {
        double Due;
        std::function<void()> Callback;
    };

    mutable std::mutex lock;
    std::condition_variable changed;
    const std::thread::id owner = std::this_thread::get_id();
    std::int64_t ticksAtStart;
    double passed = 0;
    std::function<int(std::int64_t)> zone;
    std::function<void()> hold;
    std::map<std::uint64_t, Timer> timers;
    std::uint64_t lastTimer = 0;
    std::uint64_t running = 0; // the timer whose callback runs now
    std::thread::id runsOn;
};

} // namespace engine
