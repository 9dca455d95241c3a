// The machine's own clock and time zone. Timers call back on one thread, which starts with the
// first of them.
#pragma once

#include "engine/platform/Platform.h"

#include <condition_variable>
#include <map>
#include <mutex>
#include <string>
#include <thread>

namespace engine {

// Stays in the zone that the machine has now until the program ends, with that zone's summer time: what is
// held as wall-clock time would mean another moment in another zone. A zone named in $TZ goes first. Call it
// before any thread starts.
void KeepTimeZone(const std::string& zoneFile = "/etc/localtime");

class SystemClock : public Clock {
public:
    ~SystemClock() override;

    std::int64_t UniversalTicks() const override;
    int ZoneOffset(std::int64_t universalTicks) const override;
    double RealSeconds() const override;
    void Sleep(double seconds) override;
    std::uint64_t After(double seconds, std::function<void()> callback) override;
    void Cancel(std::uint64_t timer) override;

private:
    struct Timer {
        double Due;
        std::function<void()> Callback;
    };

    void RunTimers();

    std::mutex lock;
    std::condition_variable changed; // a timer came, went or ended, or the clock is closing
    std::map<std::uint64_t, Timer> timers;
    std::uint64_t lastTimer = 0;
    std::uint64_t running = 0; // the timer whose callback runs now
    bool closing = false;
    std::thread thread;
};

} // namespace engine
