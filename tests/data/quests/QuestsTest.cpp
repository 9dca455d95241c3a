/*
 * Checks the quest tables of the pub, the main line, events and missions, and the reward and
 * collecting tables of events. The fixture writes the pub's tables and builds their manager into
 * specs. The main line and event managers are given specs as well, and a main quest takes its
 * acting task from the pub's manager, so that manager has to be in place first. Tests then write
 * their own tables before building the manager that reads them.
 */
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpec.h"
#include "data/quests/EventSpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/quests/PubRequestSpecManager.h"
#include "data/quests/QuestSpecManager.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;

class QuestsTest : public TableFixture {
protected:
    // Row 1 names a collecting and an acting task, row 2 an acting and a playing one, so the tests
    // can see which kind wins. Row 3 names collecting task 9, which has no row.
    QuestsTest() {
        Write("Requests",
              "Id,QuestGroup,RequestTypeCollecting,RequestTypeActing,RequestTypePlaying,DropItemID2\n"
              "1,7,3,5,0,40\n2,8,0,5,6,0\n3,7,9,5,6,0\n");
        Write("PubLevels", "PubLevel,RequestGainMax,SellPriceBonus\n1,4,0.5\n");
        Write("Collecting", "UniqueID,ItemID_01,Num_01\n3,11,2\n");
        Write("Acting", "UniqueID,UsingHeroSetID\n5,30\n");
        Write("Playing", "UniqueID\n6\n");
        specs.PubRequestSpecManager = std::make_shared<PubRequestSpecManager>(
            "Requests", "PubLevels", "Collecting", "Acting", "Playing");
    }

    SpecManagers specs;
};

TEST_F(QuestsTest, AskForOneKindOfThingInThePub) {
    const PubRequestSpecManager& pub = *specs.PubRequestSpecManager;
    const PubRequestSpec& items = *pub.FindRequestByIndex(1);
    EXPECT_THAT(items.CollectingSpec->ItemID, ElementsAre(11, 0, 0, 0, 0));
    // Collecting comes before acting, so acting task 5 is dropped although row 1 names it and it
    // exists.
    EXPECT_EQ(items.ActingSpec, nullptr);
    // Group 7 has two rows, 1 and 3.
    EXPECT_EQ(items.QuestGroupLineMax, 2);
    // Drop items keep their column's place: DropItemID2 fills the second of five slots and the
    // others stay 0.
    EXPECT_THAT(items.DropItemIDs, ElementsAre(0, 40, 0, 0, 0));
    const PubRequestSpec& deed = *pub.FindRequestByIndex(2);
    EXPECT_EQ(deed.ActingSpec, pub.FindRareByIndex(5));
    EXPECT_EQ(deed.PlayingSpec, nullptr);
    const PubRequestSpec& broken = *pub.FindRequestByIndex(3); // names items that are not there
    // The kind is chosen by the first ID that is not 0, before it is looked up. When that lookup
    // finds nothing, the valid acting and playing tasks are not used instead.
    EXPECT_TRUE(!broken.CollectingSpec && !broken.ActingSpec && !broken.PlayingSpec);
}

TEST_F(QuestsTest, GrowWithThePub) {
    const PubRequestSpecManager& pub = *specs.PubRequestSpecManager;
    EXPECT_EQ(pub.GetRequestMax(1), 4);
    EXPECT_EQ(pub.GetSellPriceBonus(1), 0.5f);
    // The window also asks for the level after the last.
    EXPECT_EQ(pub.GetRequestMax(2), 0);
    EXPECT_EQ(pub.GetSellPriceBonus(2), 0);
    EXPECT_EQ(pub.GetAdditionalRewardGoldPercentage(2), 0);
}

TEST_F(QuestsTest, MayNeedAHeroOfALine) {
    HeroSpec other, needed;
    needed.SetID = 30;
    const PubActingRequestSpec anyone, someone{.UsingHeroSetID = 30};
    // A request that names no set accepts an empty party. One that names a set needs a single hero
    // of it, wherever that hero stands in the list.
    EXPECT_TRUE(anyone.CheckUsingHero({}));
    EXPECT_FALSE(someone.CheckUsingHero({}));
    EXPECT_FALSE(someone.CheckUsingHero(std::vector<const HeroSpec*>{&other}));
    EXPECT_TRUE(someone.CheckUsingHero(std::vector<const HeroSpec*>{&other, &needed}));
}

TEST_F(QuestsTest, OfTheMainLineLeadToTheirTasks) {
    Write("Main", "Id,RequestTypeActing,RequestTypeQuestItem,DropItemID1,OpenContentType,OpenContentValue\n"
                  "1,5,2,40,Floor,AlchemyRoom\n2,0,0,,Floor,Restaurant\n3,0,0,,Scenario,Pub\n");
    Write("QuestItems", "UniqueID,MaterialItemID1,MaterialItemCount1,MaterialItemID3,MaterialItemCount3\n"
                        "2,10,1,12,4\n");
    const MainQuestSpecManager quests("Main", "QuestItems", specs);
    const MainQuestSpec& first = *quests.FindQuestByIndex(1);
    EXPECT_EQ(first.ActingSpec, specs.PubRequestSpecManager->FindRareByIndex(5));
    // Columns 1 and 3 are filled and 2 is missing, yet the lists close the gap and stay in step:
    // item 12 and its count 4 both stand at position 1. The drop items below keep their five
    // places instead.
    EXPECT_THAT(first.QuestItemRequestSpec->QuestItemIDs, ElementsAre(10, 12));
    EXPECT_THAT(first.QuestItemRequestSpec->QuestItemCounts, ElementsAre(1, 4));
    EXPECT_THAT(first.DropItemIDs, ElementsAre(40, 0, 0, 0, 0));
    // The table's AlchemyRoom is looked up as LevelType::Shop.
    EXPECT_EQ(quests.GetLevelOpenSpec(LevelType::Shop), &first);
    EXPECT_EQ(quests.GetLevelOpenSpec(LevelType::Restaurant), quests.FindQuestByIndex(2));
    // Quest 3 has the value Pub, but its type is Scenario, and only Floor rows open a level.
    EXPECT_EQ(quests.GetLevelOpenSpec(LevelType::Pub), nullptr);
}

TEST_F(QuestsTest, OfEventsBranch) {
    Write("Event", "Id,RequestTypeBranch\n1,4\n");
    Write("Branches", "UniqueID,BranchQuestId2,BranchQuestDesc2,BranchQuestId5,BranchQuestDesc5\n"
                      "4,20,Left,30,Right\n");
    const EventQuestSpecManager quests("Event", "Branches", specs);
    const PubQuestBranchSpec* const branch = quests.FindQuestByIndex(1)->QuestBranchSpec;
    ASSERT_TRUE(branch);
    // The filled columns are 2 and 5. They move up to positions 0 and 1, so a branch is found by
    // its position in the list, not by its column number, and its description shares that
    // position.
    EXPECT_THAT(branch->BranchQuestIDs, ElementsAre(20, 30));
    EXPECT_THAT(branch->BranchQuestDescriptions, ElementsAre("Left", "Right"));
}

TEST_F(QuestsTest, AreSortedByTheirKind) {
    Write("Missions", "Id,Type\n1,DailyMission\n2,Achievement\n3,DailyMission\n");
    const QuestSpecManager missions("Missions");
    // The lists hold pointers to the manager's own specs, in table order. A kind without rows
    // gives an empty list, but an unknown ID throws.
    EXPECT_THAT(missions.GetAllDailyMissionSpecs(),
                ElementsAre(&missions.GetSpecById(1), &missions.GetSpecById(3)));
    EXPECT_THAT(missions.GetAllWeeklyMissionSpecs(), ElementsAre());
    EXPECT_THROW(missions.GetSpecById(4), std::runtime_error);
}

TEST_F(QuestsTest, ClimbTheLadderOfAnEvent) {
    Write("Rewards", "UniqueIndex,EventType,ConditionCount,ConditionType\n"
                     "1,ExpBoost,1,TavernLevel\n2,ExpBoost,5,TavernLevel\n3,ExpBoost,10,TavernLevel\n"
                     "4,GoldBoost,6,TavernLevel\n");
    Write("HeroDraws", "TableIndex,HeroGachaID,Frequency\n1,10,0\n1,11,2\n2,20,1\n");
    Write("EquipDraws", "TableIndex,EquipGachaID,Frequency\n");
    const EventRewardSpecManager rewards("Rewards", "HeroDraws", "EquipDraws");
    const auto reached = [&](int count) {
        return rewards.GetCurrentReward(LimitedEventType::ExpBoost, EventRewardConditionType::TavernLevel,
                                        count);
    };
    // The reward is the one with the highest ConditionCount that the count has reached. For 7 that
    // is row 2, with 5; row 4 asks for 6, which is nearer, but belongs to GoldBoost. Below the
    // first condition there is none, and past the last the top one stays.
    EXPECT_EQ(reached(0), nullptr);
    EXPECT_EQ(reached(7), rewards.GetRewardSpec(2));
    EXPECT_EQ(reached(99), rewards.GetRewardSpec(3));
    // Hero 10 has a frequency of 0 and cannot be drawn, which makes the random result certain. A
    // table index with nothing to draw throws.
    EXPECT_EQ(rewards.SelectRandomEventRewardGachaHeroSpec(1).HeroGachaID, 11);
    EXPECT_THROW(rewards.SelectRandomEventRewardGachaEquipSpec(1), std::logic_error);
}

TEST_F(QuestsTest, CollectEachItemOnce) {
    Write("Collect",
          "UniqueID,CollectItemID_01,Count_01,CollectItemID_03,Count_03\n1,10,2,12,5\n2,10,1,0,0\n");
    const CollectEventSpecManager events("Collect");
    // Missing columns and IDs of 0 are skipped, so event 1 lists two items and event 2 one. Counts
    // are looked up by item ID, not by position.
    EXPECT_THAT(events.GetEventSpec(1)->CollectItemIndexs, ElementsAre(10, 12));
    EXPECT_EQ(events.GetEventSpec(1)->CollectItemCounts.At(12), 5);
    EXPECT_THAT(events.GetEventSpec(2)->CollectItemIndexs, ElementsAre(10));
    Write("Twice", "UniqueID,CollectItemID_01,CollectItemID_02\n1,10,10\n");
    // Since the counts are keyed by item, an event that names item 10 twice is refused while the
    // table is loaded.
    EXPECT_THROW(CollectEventSpecManager("Twice"), std::runtime_error);
}

} // namespace inn
