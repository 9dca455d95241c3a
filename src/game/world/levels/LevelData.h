// What there is to know of one level: a room of the inn, a dungeon below it, a stage of a dungeon, the arena.
//
// The registry (LevelDataManager) holds every one that exists.
#pragma once

#include "data/world/LevelSpecs.h"
#include "ui/windows/MainUiConnector.h"
#include "world/levels/LevelDataStatus.h"

#include <optional>

namespace inn {

struct LevelData {
    std::int64_t InstanceID = 0; // the server's, or a temporary one for what only the client knows
    const LevelActorSpec* Spec = nullptr;
    std::optional<StageType> Stage; // of the dungeon's stage that it shows
    int Floor = 0;                  // its place in its stack
    Text Name;
    int Level = 0; // to which it has been raised
    LevelDataStatus Status;

    bool IsInnLevel() const { return Spec->LevelCategory == LevelActorGroupType::Inn; }
    bool IsHuntingDungeonLevel() const { return Spec->LevelCategory == LevelActorGroupType::FloorDungeon; }
    bool IsLevelForCombat() const { return !IsInnLevel(); }
    bool IsScenarioDungeonLevel() const { return IsStage() && *Stage == StageType::Scenario; }
    bool IsBattleDungeonLevel() const { return IsStage() && *Stage != StageType::Scenario; }
    bool IsPvpLevel() const { return Spec->Type == LevelType::PvP; }

    // The view of the main screen that shows it.
    inn::ScreenType ScreenType() const;
    bool IsMyScreen(inn::ScreenType screen) const;

private:
    bool IsStage() const { return Spec->Type == LevelType::ModuleDungeon && Stage; }
};

} // namespace inn
