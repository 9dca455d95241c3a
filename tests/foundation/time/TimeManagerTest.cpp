#include "foundation/time/TimeManager.h"

#include "tests/foundation/TestClock.h"

#include <gtest/gtest.h>

namespace inn {

class TimeManagerTest : public testing::Test {
protected:
    // A device an hour ahead of universal time, at 06:07:09 of 5 March; the server stands in Seoul.
    TimeManagerTest() { TimeManager::SetServerTimeDifference("2024-03-05T14:08:39+09:00"); }
    ~TimeManagerTest() override { TimeManager::SetServerTimeDifference(UTCDateTime::Now().ToText()); }

    TestClock clock{1};
};

TEST_F(TimeManagerTest, CorrectsTheDeviceByTheServersClockAndZone) {
    EXPECT_EQ(TimeManager::Now(), UTCDateTime(2024, 3, 5, 6, 8, 39));
    EXPECT_EQ(TimeManager::ServerNow(), UTCDateTime(2024, 3, 5, 14, 8, 39));
    EXPECT_EQ(TimeManager::GetClientTime(TimeManager::ServerNow()), TimeManager::Now());
    EXPECT_THROW(TimeManager::SetServerTimeDifference(""), std::invalid_argument);
    clock.Advance(60);
    EXPECT_EQ(TimeManager::NowString(), "2024-03-05T06:09:39+01:00");
}

TEST_F(TimeManagerTest, DaysEndAtTheServersMidnight) {
    EXPECT_EQ(TimeManager::GetMidnightOfToday(), UTCDateTime(2024, 3, 5, 16));
    EXPECT_EQ(TimeManager::Today(), DayOfWeek::Tuesday);
    EXPECT_EQ(TimeManager::Yesterday(), DayOfWeek::Monday);
    clock.Advance(10 * 3600); // 16:08 here, after midnight there
    EXPECT_EQ(TimeManager::GetMidnightOfToday(), UTCDateTime(2024, 3, 6, 16)) << "Not one that has passed.";
    EXPECT_EQ(TimeManager::Today(), DayOfWeek::Wednesday);
    EXPECT_TRUE(TimeManager::IsTheSameDay(TimeManager::Now(), DayOfWeek::Wednesday));
    EXPECT_TRUE(TimeManager::IsTheSameDate(UTCDateTime(2024, 3, 5, 16), UTCDateTime(2024, 3, 6, 15, 59)));
    EXPECT_FALSE(TimeManager::IsTheSameDate(UTCDateTime(2024, 3, 5, 15, 59), UTCDateTime(2024, 3, 5, 16)));
}

TEST_F(TimeManagerTest, ShowsSpansInHours) {
    EXPECT_EQ(TimeManager::GenTimeStringFromTimeSpan(TimeSpan(1, 2, 5, 9)), "26:05:09");
}

} // namespace inn
