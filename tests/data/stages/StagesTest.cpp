/*
 * Writes small tables and checks what the stage, wave and drop managers make of them: how a stage
 * is found, in what order waves and enemies come, and which items a weekly stage can show.
 * GetEnemies, GetBossAndNormalMonsterCount and GetRewards are static and are handed just a stage,
 * so they rely on the managers put into a SpecManagers beforehand. That object must be filled, and
 * still alive, when they are called.
 */
#include "data/formulas/Stages.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/WaveSpecManager.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;

using StagesTest = TableFixture;

TEST_F(StagesTest, AreFoundByNameIndexAndPlace) {
    Write("Stages", "StageIndex,UniqueName,Type,DungeonIndex,Difficulty\n"
                    "1001,Cellar_01,Pvp,1,Easy\n1002,Cellar_02,,1,Easy\n2001,Cellar_01_Hard,,1,Hard\n"
                    "1003,Cellar_02,,2,Easy\n");
    const ScenarioDungeonStageSpecManager stages("Stages");
    const ScenarioDungeonStageSpec& first = stages.FindByIndex(1001);
    // The row says Pvp, yet the stage comes out as Scenario: the manager's own kind wins over the
    // column.
    EXPECT_EQ(first.Type, StageType::Scenario);
    EXPECT_THAT(stages.GetStageList(1, DifficultyType::Easy), ElementsAre(&first, &stages.FindByIndex(1002)));
    // One stage for each difficulty of dungeon 1: 1001 for Easy, 2001 for Hard. 1003 opens dungeon
    // 2 and is not among them.
    EXPECT_THAT(stages.FirstStageList(), ElementsAre(&first, &stages.FindByIndex(2001)));
    EXPECT_EQ(&stages.FindByName("Cellar_02"), &stages.FindByIndex(1003)); // the later one of that name
    EXPECT_THROW(stages.FindByName("Attic"), std::runtime_error);
    EXPECT_THROW(stages.FindByIndex(1), std::runtime_error);
}

TEST_F(StagesTest, SendTheirWavesInOrder) {
    // The rows of Cellar stand as 3, 1, 2 to prove the sorting by Index. The row without a group
    // ends the reading, so Lost is not known.
    Write("Waves", "WaveGroup,Index,MonsterName1,MonsterName9\n"
                   "Cellar,3,Rat,None\nCellar,1,Rat,NONE\nCellar,2,Citizen,King\nAttic,1,Rat,None\n,1,Rat,"
                   "None\nLost,1,Rat,None\n");
    Write("Heroes",
          "UniqueName,BaseFoeType,IsBoss\nRat,Enemy,false\nKing,Enemy,true\nCitizen,Citizen,false\n");
    Write("Characters", "UniqueName\n");
    SpecManagers specs;
    specs.WaveSpec = std::make_shared<WaveSpecManager>("Waves");
    specs.HeroSpec = std::make_shared<HeroSpecManager>("Heroes", "Characters");

    const auto& waves = specs.WaveSpec->GetWaveData("Cellar");
    ASSERT_EQ(waves.size(), 3u);
    EXPECT_EQ(waves[0].Index, 1);
    EXPECT_EQ(waves[2].Index, 3);
    EXPECT_FALSE(specs.WaveSpec->IsLastWave("Cellar", 2));
    EXPECT_TRUE(specs.WaveSpec->IsLastWave("Cellar", 3));
    EXPECT_THROW(specs.WaveSpec->GetWaveData("Lost"), std::runtime_error); // the table ends before it

    StageSpec stage;
    stage.WaveGroupName = "Cellar";
    const auto hero = [&](const char* name) { return &specs.HeroSpec->FindByName(name); };
    // The boss comes first though he appears in wave 2, and Rat is listed once though waves 1 and
    // 3 both send one.
    EXPECT_THAT(StageSpecManager::GetEnemies(stage), ElementsAre(hero("King"), hero("Rat"), hero("Citizen")));
    // Four monsters come in the three waves but the counts add up to three, so this is no plain
    // tally of the cells.
    const auto count = CommonCalculator::GetBossAndNormalMonsterCount(stage);
    EXPECT_EQ(count.Bosses, 1);
    EXPECT_EQ(count.Normal, 2);
}

TEST_F(StagesTest, OfTheWeekShowWhatCanDrop) {
    Write("Items", "UniqueIndex\n5\n6\n");
    // The item manager is built from eight tables. These seven need a title row but no rows.
    for (const char* const others :
         {"Rarities", "Options", "Crafts", "Reinforcements", "Changes", "Qualities", "Factors"})
        Write(others, "UniqueIndex\n");
    Write("Drops", "id,Item1,Frequency1,Item2,Frequency2,Item3,Frequency3\n9,6,1,5,1,6,1\n");
    SpecManagers specs;
    specs.ItemGenSpec = std::make_shared<ItemGenSpecManager>(
        "Items", "Rarities", "Options", "Crafts", "Reinforcements", "Changes", "Qualities", "Factors");
    specs.ItemDropSetManager = std::make_shared<ItemDropSetSpecManager>("Drops", specs);
    const auto rewardsOf = [](int dropSet) {
        WeeklyDungeonStageSpec stage;
        stage.DropSetId = dropSet;
        return WeeklyDungeonStageSpecManager::GetRewards(stage);
    };
    // Item 6 fills two places of the drop set and is shown once, at the first of them.
    EXPECT_THAT(rewardsOf(9),
                ElementsAre(specs.ItemGenSpec->FindBaseSpec(6), specs.ItemGenSpec->FindBaseSpec(5)));
    // An unknown drop set gives an empty list instead of throwing.
    EXPECT_THAT(rewardsOf(8), ElementsAre());
}

} // namespace inn
