/*
 * Checks what the guild looks up in its tables: levels, attendance, floors, shop draws, raid
 * rewards and raid bosses. A test writes small tables through TableFixture and then builds the
 * manager that reads them, so the writing has to come first. Several tables hold rows out of order
 * or with a frequency of 0, and the expectations rest on how the managers sort or skip these.
 */
#include "data/SpecManagers.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/WaveSpecManager.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;

using GuildTest = TableFixture;

TEST_F(GuildTest, GrowsAndEarnsByItsMembers) {
    Write("Levels", "Exp,Note\n0,x\n500,x\n900,x\n");
    const GuildLevelSpecManager levels("Levels");
    // A level is the place of its row, counted from 1. The answer is the Exp of the next row as it
    // stands, 900 and not 900 - 500; the last level has no next row and gives -1.
    EXPECT_EQ(levels.ExpToNextLevel(2), 900);
    EXPECT_EQ(levels.ExpToNextLevel(3), -1);

    Write("Attendance", "GuildLevel,AttendCheckedMembers,StaminaAmount\n1,10,30\n1,5,20\n2,1,99\n");
    const GuildAttendSpecManager attendance("Attendance");
    // Of the rows whose member count is reached, the highest wins, whatever their order in the
    // table: 50 reaches both and gets 30, 4 reaches none.
    EXPECT_EQ(attendance.Find(1, 4), nullptr);
    EXPECT_EQ(attendance.Find(1, 5)->StaminaAmount, 20);
    EXPECT_EQ(attendance.Find(1, 50)->StaminaAmount, 30);
}

TEST_F(GuildTest, RaisesItsFloors) {
    Write("Floors", "UniqueID,Level,GuildFloorType,ReinforceGuildPointCost\n"
                    "1,2,Cellar,70\n2,1,Cellar,0\n3,1,Warehouse,0\n");
    Write("Hurry", "Count,GemCost\n1,10\n2,20\n");
    const GuildReinforceSpecManager floors("Floors", "Hurry");
    const GuildReinforceSpec& first = *floors.FindByUniqueIndex(2);
    EXPECT_THAT(floors.FindByFloorType(GuildFloorType::Cellar),
                ElementsAre(&first, floors.FindByUniqueIndex(1)));
    EXPECT_THAT(floors.AllFloorTypes(), ElementsAre(GuildFloorType::Cellar, GuildFloorType::Warehouse));
    // The cost of raising a floor stands in the row of the level above, so level 1 costs 70 and
    // the topmost level 0.
    EXPECT_EQ(floors.GetReinforceCost(first), 70);
    EXPECT_EQ(floors.GetReinforceCost(*floors.FindByUniqueIndex(1)), 0);
    // A count outside the table gets its first or its last row.
    EXPECT_EQ(floors.GetAccelSpec(0)->GemCost, 10);
    EXPECT_EQ(floors.GetAccelSpec(7)->GemCost, 20);
}

TEST_F(GuildTest, SellsWhatItsDrawsHold) {
    Write("Products", "UniqueIndex,SortNumber,GachaID\n1,2,7\n2,1,8\n");
    Write("Draws", "GachaID,GachaGroupID,GachaFrequency\n7,70,0\n7,71,3\n");
    const GuildShopSpecManager shop("Products", "Draws");
    EXPECT_THAT(shop.GetAllList(), ElementsAre(shop.GetProduct(2), shop.GetProduct(1)));
    // Group 70 has frequency 0, so only 71 can be drawn. Product 2 exists but has no draws for its
    // GachaID 8, which is told apart from product 3, which does not exist, by the type of the
    // exception.
    EXPECT_EQ(shop.GetGachaID(1), 71);
    EXPECT_THROW(shop.GetGachaID(2), std::logic_error);
    EXPECT_THROW(shop.GetGachaID(3), std::runtime_error);
}

class GuildRaidTest : public TableFixture {
protected:
    GuildRaidSpecManager Read() {
        Write("Areas", "UniqueIndex,GuildRaidStageIndex\n1,900\n");
        Write("GuildRewards", "RewardIndex,RankType,Ranking\n");
        Write("Rewards", "RewardIndex,RankType,Ranking,GoldReward\n"
                         "1,Rank,1,900\n1,Rank,3,500\n2,Rank,2,1\n1,Rank,10,300\n1,Percentage,5000,100\n");
        Write("Prizes", "TableIndex,EquipGachaID,Frequency\n4,40,0\n5,50,1\n");
        return GuildRaidSpecManager("Areas", "GuildRewards", "Rewards", "Rewards", "Prizes");
    }
};

TEST_F(GuildRaidTest, RewardsThePlacesOfItsRanking) {
    const auto raid = Read();
    // Ranks count from 0, so rank 2 is the third place and still within the row for 3. Past the
    // tenth place the share decides: 50 of 100 makes 5000, just within the last row, and 51 makes
    // 5100, which gets nothing.
    const struct {
        int Rank, Total, Gold;
    } cases[] = {{0, 100, 900},  {1, 100, 500},  {2, 100, 500}, {3, 100, 300}, {9, 100, 300},
                 {10, 100, 100}, {50, 100, 100}, {51, 100, 0},  {0, 0, 0},     {-1, 100, 0}};
    for (const auto& [rank, total, gold] : cases) {
        const GuildRaidRewardSpec* const reward = raid.BattleReward.TryGetFromRank(rank, total, 1);
        EXPECT_EQ(reward ? reward->GoldReward : 0, gold) << rank << " of " << total;
    }

    const auto ladder = raid.BattleReward.Get(1);
    EXPECT_EQ(raid.BattleReward.GetPrev(*ladder[0]), nullptr);
    // In the table a row of reward 2 stands between these two; neighbours are sought within one
    // reward only.
    EXPECT_EQ(raid.BattleReward.GetPrev(*ladder[2]), ladder[1]);
    EXPECT_EQ(raid.BattleReward.GetNext(*ladder[0]), ladder[1]);
    EXPECT_EQ(raid.BattleReward.GetPrev(*ladder[3]), nullptr); // a share has no neighbours

    EXPECT_EQ(raid.SelectRandomRewardGacha(4), nullptr);
    EXPECT_EQ(raid.SelectRandomRewardGacha(5)->EquipGachaID, 50);
}

TEST_F(GuildRaidTest, KnowsItsBosses) {
    Write("Stages", "StageIndex,WaveGroupName\n900,Dragon\n");
    Write("Waves", "WaveGroup,Index,MonsterName1,MonsterName2,SkipScore\nDragon,1,NONE,Dragon_01,0\n");
    SpecManagers specs;
    specs.GuildRaidDungeonStageSpec = std::make_shared<GuildRaidDungeonStageSpecManager>("Stages");
    specs.WaveSpec = std::make_shared<WaveSpecManager>("Waves");
    // The function is static and gets only the stage, so it has to reach the tables through specs,
    // which must outlive both calls. Stage 900 leads to the group Dragon, whose first monster is
    // NONE and is passed over.
    EXPECT_EQ(GuildRaidSpecManager::GetBossUniqueName(900), "Dragon_01");
    EXPECT_THROW(GuildRaidSpecManager::GetBossUniqueName(901), std::runtime_error);
}

} // namespace inn
