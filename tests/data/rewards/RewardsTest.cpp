/*
 * Checks which reward belongs to a place in a ranking, to a score and to a day of attendance. The
 * ranking and score lookups return pointers into the manager's own rows, which the tests compare
 * with the addresses in the lists it hands out, and the neighbours of a reward are found from such
 * a pointer.
 */
#include "data/rewards/AttendSpecManager.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "tests/data/TableFixture.h"

#include <gtest/gtest.h>

namespace inn {

class RewardsTest : public TableFixture {
protected:
    RewardsTest() {
        Write("Rankings", "RankType,Ranking\nRank,1\nRank,10\nPercentage,1000\nPercentage,10000\n");
        Write("Points", "Point\n50\n100\n10\n");
    }
};

TEST_F(RewardsTest, ForAPlaceInTheRanking) {
    const ArenaRankRewardSpecManager rewards("Rankings", "Points");
    // Rank counts from 0, so place 0 earns Ranking 1 and places 1 to 9 earn Ranking 10. After that
    // the percentage rows apply, in hundredths of a percent: 100 of 1000 is 1000 and still fits
    // the row of 1000, while 101 gives 1010 and falls to 10000. A negative rank or an empty
    // ranking earns nothing.
    const struct {
        int Rank;
        int Total;
        int Ranking; // 0 for none
    } cases[] = {{0, 1000, 1},      {1, 1000, 10},      {9, 1000, 10}, {10, 1000, 1000},
                 {100, 1000, 1000}, {101, 1000, 10000}, {-1, 1000, 0}, {0, 0, 0}};
    for (const auto& [rank, total, ranking] : cases) {
        const auto* const row = rewards.TryGetRewardFromRank(rank, total);
        EXPECT_EQ(row ? row->Ranking : 0, ranking) << rank << " of " << total;
    }

    const auto rows = rewards.GetAllRankingReward();
    // Next means the better reward, one row up, and Prev the lesser one below it. With no row yet,
    // Next starts at the last one.
    EXPECT_EQ(rewards.TryGetNextRankingData(&rows[1], 0), &rows[0]);
    EXPECT_EQ(rewards.TryGetNextRankingData(&rows[0], 0), nullptr);
    EXPECT_EQ(rewards.TryGetNextRankingData(nullptr, 500), &rows[3]);
    EXPECT_EQ(rewards.TryGetPrevRankingData(&rows[1]), &rows[2]);
    EXPECT_EQ(rewards.TryGetPrevRankingData(&rows[3]), nullptr);
    EXPECT_EQ(rewards.TryGetPrevRankingData(nullptr), nullptr);
}

TEST_F(RewardsTest, ForAScore) {
    Write("OnePoint", "Point\n5\n");
    const InfiniteRankRewardSpecManager rewards("Rankings", "Points");
    const auto rows = rewards.GetAllScoreReward();
    // The points are not sorted: 50, 100, 10. A score of 75 earns the highest one it has reached,
    // 50, and an exact 100 counts as reached.
    EXPECT_EQ(rewards.TryGetRewardFromWave(75), &rows[0]);
    EXPECT_EQ(rewards.TryGetRewardFromWave(100), &rows[1]);
    EXPECT_EQ(rewards.TryGetRewardFromWave(5), nullptr);
    EXPECT_EQ(rewards.TryGetNextWaveData(&rows[0]), &rows[1]);
    // At the top score the row itself is returned, but a table with a single row gives null, as
    // checked below.
    EXPECT_EQ(rewards.TryGetNextWaveData(&rows[1]), &rows[1]);
    EXPECT_EQ(rewards.TryGetNextWaveData(nullptr), &rows[2]);
    EXPECT_EQ(rewards.TryGetPrevScoreData(&rows[2]), &rows[1]);

    const InfiniteRankRewardSpecManager single("Rankings", "OnePoint");
    EXPECT_EQ(single.TryGetNextWaveData(&single.GetAllScoreReward()[0]), nullptr);
}

TEST_F(RewardsTest, ForEachDayOfACalendar) {
    Write("Usual", "Day,RewardCount\n1,10\n2,20\n");
    Write("Event", "Day,RewardCount\n1,30\n");
    Write("Twice", "Day,RewardCount\n1,30\n1,40\n");
    const AttendSpecManager days("Usual", "Event", "Usual");
    EXPECT_EQ(days.Get(2).RewardCount, 20);
    EXPECT_EQ(days.EventGet(1).RewardCount, 30);
    EXPECT_EQ(days.ComebackGetAll().size(), 2u);
    EXPECT_THROW(days.EventGet(2), std::runtime_error);
    // A day that occurs twice makes the whole manager fail to load, while a missing day throws
    // only when it is asked for.
    EXPECT_THROW(AttendSpecManager("Usual", "Event", "Twice"), std::runtime_error);
}

} // namespace inn
