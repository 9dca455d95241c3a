/*
 * Checks the advent calendar, its quests and its two reward ladders against small tables written
 * by the tests. The fixture writes the schedule and reward tables, then builds the schedule
 * manager, which the phase test questions while it moves the clock forward. The first ladder
 * depends on the advent running at that moment, whereas the server's ladder is given the group as
 * an argument and needs no clock.
 */
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/quests/AdventTaskSpecManagers.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;

// The clock begins on 1 January 2024. Advent 5 opens on the 2nd: a day to prepare, two in the dungeon.
class AdventsTest : public TableFixture {
protected:
    AdventsTest() {
        Write("Advents", "UniqueID,PreparatoryTime,AdventTime\n5,24,48\n6,1,1\n");
        Write("Calendar", "AdventIndex,AdventOpenDate\n5,2024-01-02\n6,2024-03-01\n");
        Write("Rewards", "RewardGroupID,RewardID,AchievePoint\n5,1,100\n6,1,10\n5,2,200\n5,3,300\n");
        specs.AdventSpecManager = std::make_shared<AdventSpecManager>("Advents", "Calendar");
    }

    static constexpr double hour = 3600;
    SpecManagers specs;
};

TEST_F(AdventsTest, GoThroughTheirPhases) {
    const AdventSpecManager& advents = *specs.AdventSpecManager;
    const UTCDateTime opens = advents.FindTimeByIndex(5)->AdventPrepareOpenTime;

    EXPECT_EQ(advents.AdventDungeonStatus(), AdventStatus::Invalid);
    EXPECT_EQ(advents.AdventGroupID(), -1);
    EXPECT_EQ(advents.NextPrepareTime(), opens);
    EXPECT_EQ(advents.FinishPrepareTime(), UTCDateTime::MinValue());

    // The clock now stands exactly on the opening, and that first moment already counts as
    // Prepare.
    Clock().Advance(24 * hour);
    EXPECT_EQ(advents.AdventDungeonStatus(), AdventStatus::Prepare);
    EXPECT_EQ(advents.CurrentSpec(), advents.FindByIndex(5));
    EXPECT_EQ(advents.FinishPrepareTime(), opens.AddHours(24));
    EXPECT_EQ(advents.NextPrepareTime(), UTCDateTime::MinValue()); // although there is one in March

    // 24 hours after the opening the two phases meet, and the shared moment belongs to Dungeon.
    // The dungeon's end is counted from the opening as 24 + 48 = 72 hours.
    Clock().Advance(24 * hour);
    EXPECT_EQ(advents.AdventDungeonStatus(), AdventStatus::Dungeon);
    EXPECT_EQ(advents.FinishDungeonTime(), opens.AddHours(72));

    Clock().Advance(48 * hour);
    EXPECT_EQ(advents.AdventDungeonStatus(), AdventStatus::Dungeon); // the last moment belongs to it
    Clock().Advance(1);
    EXPECT_EQ(advents.AdventDungeonStatus(), AdventStatus::Invalid);
    EXPECT_EQ(advents.NextPrepareTime(), advents.FindTimeByIndex(6)->AdventPrepareOpenTime);
}

TEST_F(AdventsTest, RewardEveryRungOfTheLadder) {
    const AdventRewardSpecManager rewards("Rewards");
    EXPECT_EQ(rewards.NextRewardSpec(150), nullptr); // no advent is on
    EXPECT_EQ(rewards.CurrRewardSpec(150).RewardID, 0);

    Clock().Advance(24 * hour);
    // 0 in Next stands for a null pointer, but 0 in Reached is the RewardID of a spec that is
    // returned even below the first rung. With 150 points rung 1 (100) is reached and rung 2 (200)
    // comes next; at 300 nothing is left to climb.
    const struct {
        int Points, Reached, Next;
    } cases[] = {{0, 0, 1}, {99, 0, 1}, {100, 1, 2}, {150, 1, 2}, {300, 3, 0}, {9999, 3, 0}};
    for (const auto& [points, reached, next] : cases) {
        const AdventRewardSpec* const rung = rewards.NextRewardSpec(points);
        EXPECT_EQ(rung ? rung->RewardID : 0, next) << points;
        EXPECT_EQ(rewards.CurrRewardSpec(points).RewardID, reached) << points;
    }
}

TEST_F(AdventsTest, BeginTheServersLadderAgainPastItsTop) {
    const AdventRewardServerSpecManager rewards("Rewards");
    // 300 points equal the top rung, so this ladder starts over: nothing is reached and rung 1 is
    // next again, where the other ladder gives null.
    for (const auto& [points, reached, next] : {std::tuple{0, 0, 1}, {150, 1, 2}, {300, 0, 1}}) {
        EXPECT_EQ(rewards.NextRewardSpec(points, 5)->RewardID, next) << points;
        EXPECT_EQ(rewards.CurrRewardSpec(points, 5).RewardID, reached) << points;
    }
    EXPECT_EQ(rewards.NextRewardSpec(0, 7), nullptr);
    // A group without rows still yields a spec that carries the group asked for.
    EXPECT_EQ(rewards.CurrRewardSpec(0, 7).RewardGroupID, 7);
}

TEST_F(AdventsTest, HaveQuestsOfTheirOwn) {
    Write("Quests", "QuestGroupID,QuestID,RequestTypeBase,RequestTypeRare\n5,2,8,0\n6,9,0,7\n5,1,0,7\n");
    Write("Base", "UniqueID,ItemID_01,Num_01\n8,40,3\n");
    Write("Rare", "UniqueID,ClearConditionNum\n7,2\n");
    const AdventQuestSpecManager quests("Quests", "Base", "Rare");
    const AdventQuestSpec* const items = quests.FindQuestByIndex(5, 2);
    // A group keeps the order of the table, here quest 2 before quest 1.
    EXPECT_THAT(quests.FindAllQuestsInGroup(5), ElementsAre(items, quests.FindQuestByIndex(5, 1)));
    EXPECT_THAT(items->baseSpec->ItemID, ElementsAre(40, 0, 0, 0, 0));
    EXPECT_EQ(items->rareSpec, nullptr);
    // The highest ID is meant, not the last row, which is quest 1. An unknown group gives 0.
    EXPECT_EQ(quests.LastQuestID(5), 2);
    EXPECT_EQ(quests.LastQuestID(4), 0);
}

} // namespace inn
