#include "engine/platform/SystemClock.h"

#include <gtest/gtest.h>

#include <atomic>
#include <future>

namespace engine {

// A cancelled timer's call has ended or never comes, so what it uses may go.
TEST(SystemClock, CallsBackOnceUnlessCancelled) {
    SystemClock clock;
    std::atomic<int> cancelledCalls = 0;
    clock.Cancel(clock.After(3600, [&] { ++cancelledCalls; }));

    std::promise<void> isRunning;
    std::atomic<int> calls = 0;
    std::uint64_t timer = 0;
    std::mutex known;
    known.lock();
    timer = clock.After(0, [&] {
        isRunning.set_value();
        const std::lock_guard guard(known);
        clock.Cancel(timer); // its own: nothing to wait for
        ++calls;
    });
    known.unlock();
    isRunning.get_future().wait();
    clock.Cancel(timer);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(cancelledCalls, 0);
}

} // namespace engine
