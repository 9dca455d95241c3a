// The player's levels, by id and by floor. Lives as long as the player's data.
//
//     Player().LevelManager->FindLevel(LevelType::Pub);
//
// The inn's rooms stand on the floors from 1 up; what holds them is floor 0, and dungeons lie below. Stages
// of dungeons and the arena have stacks of their own.
#pragma once

#include "world/levels/LevelData.h"

#include <map>
#include <memory>
#include <vector>

namespace inn {

class LevelDataManager {
public:
    using LevelPtr = std::shared_ptr<LevelData>;  // none where there is no such level
    using FloorMap = std::map<int, std::int64_t>; // ids

    // --- Adding. An id that is known throws. So does a second lobby or dungeon gate, though it is added.
    void AddLevelDataWithoutActorCreation(const LevelPtr& level); // on its own floor
    // Makes room first: the unbroken run of levels from that floor on moves on by one, away from the ground.
    void AddLevelDataAtWithoutActorCreation(const LevelPtr& level, int floor);

    // Its floor stays empty.
    void RemoveLevelDataWithoutActorDeletion(const LevelPtr& level);

    // --- Finding
    LevelPtr FindById(std::int64_t id) const; // throws for one that is not there
    bool IsVaildLevelId(std::int64_t id) const { return levels.contains(id); }
    LevelPtr FindLevel(LevelType type) const;                               // the first of them
    const std::vector<LevelPtr>& AllLevelData() const { return allLevels; } // in the order of adding

    int InnLevelCount() const { return static_cast<int>(InnLevelData.size()) - 1; } // without what holds them
    int EventLevelCount() const { return static_cast<int>(HuntingDgnLevelData.size()); }

    // --- Ids in the order of adding, and by floor. Only to be read.
    std::vector<std::int64_t> InnLevelData, HuntingDgnLevelData, ScenarioDgnLevelData, BattleDgnLevelData;
    FloorMap InnLevelFloorMap, ScenarioDgnLevelFloorMap, BattleDgnLevelFloorMap, PVPLevelFloorMap;

private:
    struct Stack { // either may be missing
        std::vector<std::int64_t>* Ids;
        FloorMap* Floors;
    };
    Stack StackOf(const LevelData& level);
    void MakeRoom(FloorMap& floors, int floor, int step);

    std::map<std::int64_t, LevelPtr> levels;
    std::vector<LevelPtr> allLevels;
};

} // namespace inn
