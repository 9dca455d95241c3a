/*
 * Measures times on a TestClock, so that the expected numbers are exact and no test has to wait.
 */
#include "foundation/profiling/ProfileAccumulator.h"
#include "foundation/profiling/TimerTool.h"

#include "engine/core/Log.h"
#include "tests/foundation/TestClock.h"

#include <gtest/gtest.h>

#include <stdexcept>

namespace inn {

TEST(TimerTool, PrintsEveryTimeAndTheLongest) {
    TestClock clock;
    std::string printed;
    SetReportListener([&](Severity, std::string_view text) { printed = text; });
    TimerTool::Reset();
    for (const double seconds : {0.25, 1.5, 0.25, 0.5}) {
        TimerTool::Start();
        clock.Advance(seconds);
        TimerTool::Stop();
    }
    // Every Start has had its Stop, so one more is an error and adds no time to the result.
    EXPECT_THROW(TimerTool::Stop(), std::logic_error);
    TimerTool::PrintResult();
    // The listener refers to a local string and must be gone before that is.
    SetReportListener({});
    // The first and third times are equal, and the later one takes the third rank.
    EXPECT_EQ(printed, "[1]: 000.25000\n[2]: 001.50000\n[3]: 000.25000\n[4]: 000.50000\n"
                       "\nTotal : 2.5\nRank1: [2]: , 1.5\nRank2: [4]: , 0.5\nRank3: [3]: , 0.25\n");
}

TEST(ProfileAccumulator, CollectsTheTimesOfAKey) {
    TestClock clock;
    ProfileAccumulator accumulator;
    for (const double seconds : {0.002, 0.004}) {
        // The section ends with the loop body, and its time is added then. Seconds go in and
        // milliseconds come out: 2 and 4 average 3.
        const auto section = accumulator.CreateProfileSection("path");
        clock.Advance(seconds);
    }
    const auto tables = accumulator.GetResult();
    ASSERT_EQ(tables.size(), 1u);
    EXPECT_EQ(tables[0].Count, 2);
    EXPECT_FLOAT_EQ(tables[0].Average, 3);
    EXPECT_FLOAT_EQ(tables[0].Min, 2);
    EXPECT_FLOAT_EQ(tables[0].Max, 4);
}

} // namespace inn
