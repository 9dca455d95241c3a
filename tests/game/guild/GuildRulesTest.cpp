// What the guild's windows compute.
#include "guild/GuildDataManager.h"
#include "guild/services/GuildAttendance.h"
#include "guild/windows/UiWinGuildInfo.h"

#include <gtest/gtest.h>

namespace inn {
namespace {

TEST(GuildRules, TheAttendanceBarRunsFromStepToStep) {
    const GuildAttendSpec first{1, 5}, second{1, 10}, third{1, 20};
    const struct {
        int Attended, Step;
        float Bar;
    } cases[] = {{4, -1, 0}, {5, 0, 0}, {9, 0, 0.4f}, {12, 1, 0.6f}, {25, 2, 1}};
    for (const auto& [attended, step, bar] : cases) {
        const auto progress = GuildAttendProgress::Of({&first, &second, &third}, attended);
        EXPECT_EQ(progress.ReachedStep, step) << attended;
        EXPECT_FLOAT_EQ(progress.BarValue, bar) << attended;
    }
}

TEST(GuildRules, TiesAmongMembersGoToTheOtherValues) {
    using enum UiWinGuildInfo::ListSortType;
    const List<GuildMemberInfo> members{{.UserName = "a", .AccountLevel = 5, .RecentGuildPoint = 10},
                                        {.UserName = "b", .AccountLevel = 9, .RecentGuildPoint = 10},
                                        {.UserName = "c", .AccountLevel = 5, .RecentGuildPoint = 30}};
    const auto sorted = [&](UiWinGuildInfo::ListSortType type, bool isDescending) {
        const auto rows = UiWinGuildInfo::Sorted(members, type, isDescending);
        return rows[0].UserName + rows[1].UserName + rows[2].UserName.Value();
    };
    EXPECT_EQ(sorted(RecentPoint, true), "cba");
    EXPECT_EQ(sorted(InnLevel, true), "bca");
    EXPECT_EQ(sorted(InnLevel, false), "acb");
    EXPECT_EQ(members[0].UserName, "a"); // the guild's own list stays as it is
}

TEST(GuildRules, LargePointsAreCutToThousandsAndMillions) {
    for (const auto& [points, text] :
         {std::pair(9999.f, "9,999"), {12345.9f, "12K"}, {999999.f, "999K"}, {1500000.f, "1M"}})
        EXPECT_EQ(GuildDataManager::PointString(points), text);
}

} // namespace
} // namespace inn
