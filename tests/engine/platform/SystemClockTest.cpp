#include "engine/platform/SystemClock.h"

#include "tests/support/TempFolder.h"

#include <gtest/gtest.h>

#include <atomic>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <future>
#include <optional>
#include <string>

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

class MachinesZone : public testing::Test {
protected:
    MachinesZone() {
        if (const char* const named = std::getenv("TZ"))
            before = named;
        unsetenv("TZ");
    }
    ~MachinesZone() override {
        before ? setenv("TZ", before->c_str(), 1) : unsetenv("TZ");
        tzset();
    }

    // A zone's file without transitions: its header, one offset and that offset's name.
    void MoveTo(int secondsAhead) const {
        std::ofstream next(folder.Path() / "next", std::ios::binary);
        next << "TZif" << std::string(16, '\0');
        for (const int number : {0, 0, 0, 0, 1, 4, secondsAhead})
            for (int shift = 24; shift >= 0; shift -= 8)
                next.put(static_cast<char>(number >> shift));
        next.write("\0\0INN", 6).flush();
        std::filesystem::rename(folder.Path() / "next", file);
    }
    static int OffsetNow() {
        tzset(); // as any library may
        const SystemClock clock;
        return clock.ZoneOffset(clock.UniversalTicks());
    }

    const TempFolder folder;
    const std::string file = folder.Path() / "localtime";
    std::optional<std::string> before;
};

TEST_F(MachinesZone, StaysWhatItWasAtTheStartUnlessOneIsNamed) {
    MoveTo(600);
    KeepTimeZone(file);
    MoveTo(-7 * 3600);
    EXPECT_EQ(OffsetNow(), 600);

    setenv("TZ", "INN-9", 1);
    KeepTimeZone(file);
    EXPECT_EQ(OffsetNow(), 9 * 3600);
}

} // namespace engine
