// The player's levels, by id and by floor. Lives as long as the player's data.
//
//     Player().LevelManager->FindLevel(LevelType::Pub);
//     co_await Player().LevelManager->AddLevelDataAtTop(stage);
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
    using LevelPtr = std::shared_ptr<LevelData>; // none where there is no such level
    using Levels = std::vector<LevelPtr>;
    using FloorMap = std::map<int, std::int64_t>; // ids

    // --- Adding: the scene object is loaded first, then the level is known. One that cannot be built throws,
    // as does an id that is known. So does a second lobby or dungeon gate, though it is added.
    Routine AddLevelDataAtTop(LevelPtr level);
    Routine AddLevelDataWithActorCreation(LevelPtr level, int atFloor);
    Routine AddLevelDataExplicitlyAt(LevelPtr level, int atFloor);        // in place of one that is there
    Routine AddLevelDataAt(LevelPtr level, int atFloor, bool meshEnable); // makes room there
    Routine AddInnDecoration(int floor);
    void AddLevelDataWithoutActorCreation(const LevelPtr& level); // on its own floor
    void AddLevelDataAtWithoutActorCreation(const LevelPtr& level, int floor);
    // Brings in the one who lives there, if the level's row names anybody.
    static Routine InitNPCs(LevelPtr level);

    // --- Moving, with the scene objects
    // Frees a floor in that level's stack: the unbroken run of levels from there on moves on by one.
    void RecursiveMoveFloors(const LevelData& level, int floor, bool pushUp);
    void MoveLevelTo(LevelData& level, int floor);

    // --- Removing. Its floor stays empty.
    void RemoveLevelData(LevelPtr level); // with its scene object and the actors in it
    void RemoveLevelDataWithoutActorDeletion(LevelPtr level);

    // --- Finding, in the order of adding
    LevelPtr FindById(std::int64_t id) const; // throws for one that is not there
    bool IsVaildLevelId(std::int64_t id) const { return LevelIdMap.contains(id); }
    LevelPtr FindLevel(LevelType type) const; // the first of them
    Levels FindLevels(LevelType type) const;
    Levels FindLevels(LevelActorGroupType group) const;
    Levels GetLevelsThatCanBeEnteredFromInventory() const; // rooms into which a hero may wander now
    const Levels& AllLevelData() const { return allLevels; }
    void ForEachLevelData(const std::function<void(LevelData&)>& functor) const;

    int InnLevelCount() const { return static_cast<int>(InnLevelData.size()) - 1; } // without what holds them
    int EventLevelCount() const { return static_cast<int>(HuntingDgnLevelData.size()); }
    int LevelCount(const LevelData& level); // of its kind
    static bool NeedFaderForCeil(const LevelData& level) {
        return level.Spec->Type == LevelType::InnOwnerRoom;
    }

    void Update(); // each frame

    // --- Only to be read: ids in the order of adding and by floor, and the levels that are asked for most
    std::vector<std::int64_t> InnLevelData, HuntingDgnLevelData, ScenarioDgnLevelData, BattleDgnLevelData;
    FloorMap InnLevelFloorMap, ScenarioDgnLevelFloorMap, BattleDgnLevelFloorMap, PVPLevelFloorMap;
    std::map<std::int64_t, LevelPtr> LevelIdMap;
    LevelPtr LobbyLevel, DungeonGateLevel, BlackSmith;
    Levels Bedrooms;

    // --- Not used by the game yet
    // Close the gap that it has left.
    void MoveOneFloorDownAllLevelAboveOf(const LevelData& level) { CloseGap(level, 1); }
    void MoveOneFloorUpAllLevelUnder(const LevelData& level) { CloseGap(level, -1); }
    bool IsBedroom(const LevelData& level) const;
    int AllLevelCount() const { return static_cast<int>(allLevels.size()); }
    static int GetBaseFloorForInnLevel() { return 0; }
    static int GetBaseFloor(const LevelData&) { return 0; }

private:
    // None, and an error in the log, for a level that belongs nowhere.
    std::vector<std::int64_t>* GroupOf(const LevelData& level);
    FloorMap* LevelFloorMap(const LevelData& level);
    void KeepByType(const LevelPtr& level);
    void CloseGap(const LevelData& level, int step);

    Levels allLevels;
};

} // namespace inn
