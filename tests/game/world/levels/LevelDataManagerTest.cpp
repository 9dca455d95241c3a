#include "world/levels/LevelDataManager.h"

#include <gtest/gtest.h>

namespace inn {

class Levels : public testing::Test {
protected:
    const LevelActorSpec* SpecOf(LevelType type, LevelActorGroupType group) {
        specs.push_back(
            std::make_unique<LevelActorSpec>(LevelActorSpec{{.Type = type, .LevelCategory = group}}));
        return specs.back().get();
    }
    std::shared_ptr<LevelData> Make(std::int64_t id, int floor = 0, LevelType type = LevelType::Pub,
                                    LevelActorGroupType group = LevelActorGroupType::Inn) {
        const auto level = LevelData::Create(id, *SpecOf(type, group));
        level->Floor = floor;
        return level;
    }
    void AddInn(std::initializer_list<int> floors) {
        for (const int floor : floors)
            levels.AddLevelDataWithoutActorCreation(Make(floor * 10, floor));
    }

    std::vector<std::unique_ptr<LevelActorSpec>> specs;
    LevelDataManager levels;
};

TEST_F(Levels, MakeRoomForANewOne) {
    using Floors = LevelDataManager::FloorMap;
    struct Case {
        std::initializer_list<int> Taken;
        int At;
        Floors Then;
    };
    for (const Case& each : {Case{{1, 2, 3, 5}, 3, {{1, 10}, {2, 20}, {3, 7}, {4, 30}, {5, 50}}},
                             Case{{-1, -2, 1}, -1, {{-3, -20}, {-2, -10}, {-1, 7}, {1, 10}}},
                             Case{{0, 1}, 0, {{-1, 0}, {0, 7}, {1, 10}}}}) {
        levels = {};
        AddInn(each.Taken);
        levels.AddLevelDataAtWithoutActorCreation(Make(7, each.At), each.At);
        EXPECT_EQ(levels.InnLevelFloorMap, each.Then);
        for (const auto& [floor, id] : levels.InnLevelFloorMap)
            EXPECT_EQ(levels.FindById(id)->Floor, floor);
    }
}

TEST_F(Levels, AreSortedByWhatTheyAre) {
    const auto dungeon = Make(1, -1, LevelType::FloorDungeon, LevelActorGroupType::FloorDungeon);
    const auto stage = Make(2, 1, LevelType::ModuleDungeon, LevelActorGroupType::LargeDungeon);
    stage->TypeOfStage = StageType::Scenario;
    const auto weekly = Make(3, 1, LevelType::ModuleDungeon, LevelActorGroupType::LargeDungeon);
    weekly->TypeOfStage = StageType::Weekly;
    for (const auto& level : {dungeon, stage, weekly})
        levels.AddLevelDataWithoutActorCreation(level);
    EXPECT_EQ(levels.EventLevelCount(), 1);
    EXPECT_EQ(levels.InnLevelFloorMap.at(-1), 1);
    EXPECT_EQ(levels.ScenarioDgnLevelFloorMap.at(1), 2);
    EXPECT_EQ(levels.BattleDgnLevelFloorMap.at(1), 3);
    EXPECT_TRUE(dungeon->IsMyScreen(ScreenType::Inn) && weekly->IsMyScreen(ScreenType::ScenarioDungeon));

    levels.RemoveLevelDataWithoutActorDeletion(weekly);
    EXPECT_TRUE(levels.BattleDgnLevelFloorMap.empty() && levels.BattleDgnLevelData.empty());
    EXPECT_THROW(levels.FindById(3), std::runtime_error);
}

TEST_F(Levels, HaveOneLobbyAndNoIdTwice) {
    levels.AddLevelDataWithoutActorCreation(Make(1, 1, LevelType::Lobby));
    EXPECT_THROW(levels.AddLevelDataWithoutActorCreation(Make(1, 2)), std::runtime_error);
    EXPECT_EQ(levels.AllLevelData().size(), 1);
    EXPECT_THROW(levels.AddLevelDataWithoutActorCreation(Make(2, 2, LevelType::Lobby)), std::runtime_error);
    EXPECT_EQ(levels.FindLevel(LevelType::Lobby)->InstanceID, 1);
}

} // namespace inn
