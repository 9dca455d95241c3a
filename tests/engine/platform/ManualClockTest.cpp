#include "engine/platform/ManualClock.h"

#include <gmock/gmock.h>

#include <atomic>
#include <string>

namespace engine {

using testing::ElementsAre;

TEST(ManualClock, TimersFollowIt) {
    ManualClock clock;
    std::vector<std::pair<std::string, double>> calls;
    const auto call = [&](const char* name) {
        return [&, name] { calls.emplace_back(name, clock.RealSeconds()); };
    };
    clock.After(2, call("later"));
    const auto cancelled = clock.After(1, call("cancelled"));
    clock.After(1, [&] {
        call("first")();
        clock.After(0.5, call("from a callback"));
    });
    clock.After(9, call("never"));
    clock.Cancel(cancelled);

    clock.Sleep(3);
    EXPECT_THAT(calls, ElementsAre(std::pair("first", 1.0), std::pair("from a callback", 1.5),
                                   std::pair("later", 2.0)));
    EXPECT_EQ(clock.RealSeconds(), 3);
}

TEST(ManualClock, SleepOnAnotherThreadLastsUntilItIsMoved) {
    ManualClock clock;
    std::atomic<double> wokenAt = 0;
    std::atomic<bool> isReady = false;
    std::thread sleeper([&] {
        isReady = true;
        clock.Sleep(1);
        wokenAt = clock.RealSeconds();
    });
    while (!isReady)
        std::this_thread::yield();
    while (wokenAt == 0)
        clock.Advance(0.25);
    sleeper.join();
    EXPECT_GE(wokenAt, 1);
}

TEST(ManualClock, StandsStillWhileItIsHeld) {
    ManualClock clock;
    const auto start = clock.UniversalTicks();
    std::int64_t seen = 0;
    clock.HoldFor([&] { seen = clock.UniversalTicks(); });
    clock.Advance(1);
    EXPECT_EQ(seen, start);
    EXPECT_EQ(clock.UniversalTicks(), start + 10'000'000);
}

} // namespace engine
