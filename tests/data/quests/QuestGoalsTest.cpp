/*
 * Checks how something the player did is matched against a quest's goal and how progress towards
 * that goal is counted. A Deed decides whether it counts for a goal and advances a progress number
 * held by the caller. QuestGoals covers the goals that are judged by what the inn holds, such as
 * item stocks, floor levels and money, which it reads through the callbacks in Holdings or takes
 * as arguments. No tables are needed, as the specs are built in place.
 */
#include "data/quests/QuestGoals.h"
#include "data/quests/Deed.h"

#include <gtest/gtest.h>

#include <limits>
#include <map>

namespace inn {
namespace {

using enum PubRareRequestMissionType;
using Play = PubRareRequestPlayType;

TEST(QuestGoalsTest, DeedsCountForWhatNamesThem) {
    const Deed cellar = Deed::OfStage("Cellar", StageType::Scenario);
    const Deed monday = Deed::OfStage("Monday", StageType::Weekly);
    // Stage names are compared with their case. A weekly stage counts for DailyDungeon whatever
    // the target, and also for Dungeon by its name. A pub request names a spot without its
    // difficulty: 1203 ends in 03 and so matches "3", while 13 does not, so more than the last
    // digit is compared. Bedroom ignores its target but needs InnSuccess.
    const struct {
        Deed Done;
        Play PlayType;
        PubRareRequestMissionType Mission;
        const char* Target;
        bool Counts;
    } cases[] = {
        {cellar, Play::InnSuccess, Dungeon, "Cellar", true}, // whatever the play type says
        {cellar, Play::DungeonClear, Dungeon, "cellar", false},
        {cellar, Play::DungeonClear, DailyDungeon, "Cellar", false},
        {monday, Play::DungeonClear, DailyDungeon, "None", true},
        {monday, Play::DungeonClear, Dungeon, "Monday", true},
        {monday, Play::DungeonClear, PVP, "None", false},
        {Deed::OfArenaFight(), Play::DungeonClear, PVP, "None", true},
        {Deed::OfSpot(1203), Play::DungeonClear, Exploration, "3", true},
        {Deed::OfSpot(13), Play::DungeonClear, Exploration, "3", false},
        {Deed::OfSpot(3), Play::InnSuccess, Bedroom, "None", false},
        {Bedroom, Play::InnSuccess, Bedroom, "Anything", true},
        {Bedroom, Play::DungeonClear, Bedroom, "None", false},
        {{Blacksmith, "Reinforce"}, Play::InnSuccess, Blacksmith, "Reinforce", true},
        {{Blacksmith, "Reinforce"}, Play::InnSuccess, Blacksmith, "Craft", false},
        {{Blacksmith, "Reinforce"}, Play::InnSuccess, Training, "Reinforce", false},
        {FloorReinforce, Play::InnSuccess, FloorReinforce, "Pub", false}, // its level is read
        {Deed::OfEarning(MoneyTypes::Mileage, 5), Play::InnSuccess, AcquireMoney, "Mileage", true},
        {Deed::OfEarning(MoneyTypes::Mileage, 5), Play::InnSuccess, AcquireMoney, "Gold", false},
    };
    for (int row = 0; const auto& [done, play, mission, target, counts] : cases)
        EXPECT_EQ(done.CountsFor(PubActingRequestSpec{
                      .PlayType = play, .MissionType = mission, .MissionTarget = target}),
                  counts)
            << "case " << row++;
}

TEST(QuestGoalsTest, ProgressEndsAtItsGoal) {
    const PubActingRequestSpec goal{.PlayType = Play::InnSuccess,
                                    .MissionType = AcquireMoney,
                                    .MissionTarget = "Mileage",
                                    .ClearConditionNum = 12};
    int progress = 0;
    // Each deed adds 5, and the sum stops at 12 instead of reaching 15. Advance returns true even
    // on the last round, where the number no longer moves, so its result does not mean that
    // progress was made.
    for (const int expected : {5, 10, 12, 12}) {
        EXPECT_TRUE(Deed::OfEarning(MoneyTypes::Mileage, 5).Advance(progress, goal));
        EXPECT_EQ(progress, expected);
    }
}

TEST(QuestGoalsTest, AnAdventNamesASpotWithItsDifficulty) {
    const AdventRareQuestSpec goal{.MissionType = AdventRareQuestMissionType::Exploration,
                                   .MissionTarget = "103"};
    // Here the whole number has to match, unlike in a pub request, where 1203 would count for "3".
    EXPECT_TRUE(Deed::OfSpot(103).CountsFor(goal));
    EXPECT_FALSE(Deed::OfSpot(3).CountsFor(goal));
}

TEST(QuestGoalsTest, OnlyTheChangeThatCrossesTheNeedCompletesACollection) {
    using enum QuestGoals::Collecting;
    // Held is the stock after the change, so the stock before it is Held less Change. The needs
    // are 10 of item 1 and 1 of item 2. With 12 held after a gain of 3 there were 9 before, so the
    // need was just crossed; with 15 there were already 12. Item 3 is not needed, so its change is
    // Unconcerned although all needs are met.
    const struct {
        std::map<int, int> Held;
        int Item, Change;
        QuestGoals::Collecting State;
    } cases[] = {
        {{{1, 12}, {2, 1}}, 1, 3, JustCompleted},
        {{{1, 15}, {2, 1}}, 1, 3, Complete},
        {{{1, 12}}, 1, 3, Lacking},
        {{{1, 12}, {2, 1}, {3, 1}}, 3, 1, Unconcerned},
    };
    // Each row is copied because held[index] inserts a 0 for an item that is absent, which a const
    // map does not allow.
    for (auto [held, item, change, state] : cases)
        EXPECT_EQ(QuestGoals::AfterItemChange({{1, 10}, {2, 1}}, item, change,
                                              {.ItemCount = [&held](int index) { return held[index]; }}),
                  state);
}

TEST(QuestGoalsTest, LevelsAndMoneyAreReadInPlaceOfProgress) {
    const Holdings inn{.FloorLevel = [](LevelType floor) { return floor == LevelType::Shop ? 2 : 3; }};
    PubActingRequestSpec goal{.MissionType = FloorReinforce, .MissionTarget = "Pub", .ClearConditionNum = 3};
    MainQuestSpec quest;
    quest.RequestType = PubRequestType::Acting;
    // The quest only points to the goal, so the changes made to goal below are seen through quest.
    quest.ActingSpec = &goal;
    EXPECT_TRUE(QuestGoals::IsReached(quest, 0, inn));
    goal.MissionTarget = "All";
    // "All" takes the lowest floor, the Shop at 2, which is short of 3. The progress of 99 passed
    // in does not help, just as the 0 above did no harm.
    EXPECT_FALSE(QuestGoals::IsReached(quest, 99, inn));
    EXPECT_EQ(QuestGoals::FirstProgress(quest, inn, 0), 2);
    const Holdings youngInn{.FloorLevel = [](LevelType floor) { return floor == LevelType::Shop ? 0 : 3; }};
    EXPECT_EQ(youngInn.LevelOf("All"), 3) << "Only floors that are built count.";

    goal = {.MissionType = AcquireMoney, .MissionTarget = "Mileage"};
    // Three billion does not fit into an int, so the amount is capped at the largest int instead
    // of wrapping round.
    EXPECT_EQ(QuestGoals::FirstProgress(quest, inn, 3'000'000'000), std::numeric_limits<int>::max());
}

} // namespace
} // namespace inn
