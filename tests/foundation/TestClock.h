// A device clock that stands still until a test moves it, in a zone that the test chooses.
#pragma once

#include "engine/platform/DeviceClock.h"
#include "foundation/time/UTCDateTime.h"

#include <functional>

namespace inn {

// Registers itself as the device clock while it lives and leaves none behind, so two of them
// should not overlap: the end of one would also unregister the other.
class TestClock : public Clock {
public:
    // Fractions of an hour work too: 5.5 gives 19800 seconds.
    explicit TestClock(double hoursAhead = 0)
        : zone([hoursAhead](std::int64_t) { return static_cast<int>(hoursAhead * 3600); }) {
        SetDeviceClock(this);
    }
    explicit TestClock(std::function<int(std::int64_t)> zone) : zone(std::move(zone)) {
        SetDeviceClock(this);
    }
    ~TestClock() override { SetDeviceClock(nullptr); }

    void Advance(double seconds) { passed += seconds; }

    // Starts from a fixed moment, so dates in tests are repeatable.
    std::int64_t UniversalTicks() const override {
        return UTCDateTime(2024, 3, 5, 5, 7, 9).Ticks() + TimeSpan::FromSeconds(passed).Ticks();
    }
    int ZoneOffset(std::int64_t universalTicks) const override { return zone(universalTicks); }
    double RealSeconds() const override { return passed; }
    // Returns at once and moves the time instead.
    void Sleep(double seconds) override { Advance(seconds); }
    // The callback is dropped and never runs, however far the clock advances.
    std::uint64_t After(double, std::function<void()>) override { return 0; }
    void Cancel(std::uint64_t) override {}

private:
    std::function<int(std::int64_t)> zone;
    double passed = 0;
};

} // namespace inn
