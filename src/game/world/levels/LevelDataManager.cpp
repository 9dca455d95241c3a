#include "world/levels/LevelDataManager.h"

#include "foundation/text/Format.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

LevelDataManager::Stack LevelDataManager::StackOf(const LevelData& level) {
    if (level.IsInnLevel())
        return {&InnLevelData, &InnLevelFloorMap};
    if (level.IsHuntingDungeonLevel())
        return {&HuntingDgnLevelData, &InnLevelFloorMap};
    if (level.IsScenarioDungeonLevel())
        return {&ScenarioDgnLevelData, &ScenarioDgnLevelFloorMap};
    if (level.IsBattleDungeonLevel())
        return {&BattleDgnLevelData, &BattleDgnLevelFloorMap};
    return {nullptr, level.IsPvpLevel() ? &PVPLevelFloorMap : nullptr};
}

// --- Adding and removing

void LevelDataManager::AddLevelDataWithoutActorCreation(const LevelPtr& level) {
    const std::int64_t id = level->InstanceID;
    if (IsVaildLevelId(id))
        throw std::runtime_error(Format("Duplicated Level InstanceID : {0}", id));
    const LevelType type = level->Spec->Type;
    const bool isOneTooMany =
        (type == LevelType::Lobby || type == LevelType::DungeonGate) && FindLevel(type) != nullptr;

    const auto [ids, floors] = StackOf(*level);
    if (ids)
        ids->push_back(id);
    if (floors)
        (*floors)[level->Floor] = id;
    allLevels.push_back(level);
    levels[id] = level;

    if (isOneTooMany)
        throw std::runtime_error(type == LevelType::Lobby ? "too many lobby level"
                                                          : "too many dungeon gate level");
}

void LevelDataManager::AddLevelDataAtWithoutActorCreation(const LevelPtr& level, int floor) {
    if (FloorMap* const floors = StackOf(*level).Floors)
        MakeRoom(*floors, floor, floor > 0 ? 1 : -1);
    level->Floor = floor;
    AddLevelDataWithoutActorCreation(level);
}

void LevelDataManager::MakeRoom(FloorMap& floors, int floor, int step) {
    const auto place = floors.find(floor);
    if (place == floors.end())
        return;
    const std::int64_t id = place->second;
    MakeRoom(floors, floor + step, step);
    floors.erase(place);
    floors[floor + step] = id;
    FindById(id)->Floor = floor + step;
}

void LevelDataManager::RemoveLevelDataWithoutActorDeletion(const LevelPtr& level) {
    const std::int64_t id = level->InstanceID;
    const auto [ids, floors] = StackOf(*level);
    if (ids)
        std::erase(*ids, id);
    if (floors) // another level may have come to its floor
        std::erase_if(*floors, [&](const auto& entry) { return entry.second == id; });
    levels.erase(id);
    std::erase(allLevels, level);
}

// --- Finding

LevelDataManager::LevelPtr LevelDataManager::FindById(std::int64_t id) const {
    const auto found = levels.find(id);
    if (found == levels.end())
        throw std::runtime_error(Format("Failed to find Level InstanceID : {0}", id));
    return found->second;
}

LevelDataManager::LevelPtr LevelDataManager::FindLevel(LevelType type) const {
    const auto found =
        std::ranges::find(allLevels, type, [](const LevelPtr& each) { return each->Spec->Type; });
    return found == allLevels.end() ? nullptr : *found;
}

} // namespace inn
