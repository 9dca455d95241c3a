// Where things are, and who waits there.
#pragma once

#include "wire/types/Levels.h"

#include <string>
#include <string_view>

namespace inn {

struct EventDungeonStageSpec;
struct StageSpec;

namespace CommonCalculator {

struct MonsterCount {
    int Bosses = 0;
    int Normal = 0;
};

// The level that shows a floor of the inn. Throws for what is no floor.
std::string_view GetLevelSpecNameFromInnLevelType(LevelType type);

// --- Not used by the game yet

// Everyone whom the stage's waves send. Throws where the tables lack one of them.
MonsterCount GetBossAndNormalMonsterCount(const StageSpec& stage);

// The tutorials of a collaboration, in the inn and in its dungeon.
std::string CollaborationInnTutorialName(const EventDungeonStageSpec& stage);
std::string CollaborationDungeonTutorialName(const EventDungeonStageSpec& stage);

} // namespace CommonCalculator
} // namespace inn
