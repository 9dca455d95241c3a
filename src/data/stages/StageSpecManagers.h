// The stages of all dungeons.
#pragma once

#include "data/stages/StageSpecManager.h"

#include <vector>

namespace inn {

struct ItemGenBaseSpec;

class ScenarioDungeonStageSpecManager : public StageTable<ScenarioDungeonStageSpec, StageType::Scenario> {
public:
    using StageTable::StageTable;

    std::vector<const ScenarioDungeonStageSpec*> GetStageList(int dungeonIndex,
                                                              DifficultyType difficulty) const;
    // Where each dungeon begins: the stages with "_01" in their names.
    std::vector<const ScenarioDungeonStageSpec*> FirstStageList() const;
    // What a scenario's stage drops is not told ahead.
    static std::vector<const ItemGenBaseSpec*> GetRewards(const ScenarioDungeonStageSpec&) { return {}; }
};

class WeeklyDungeonStageSpecManager : public StageTable<WeeklyDungeonStageSpec, StageType::Weekly> {
public:
    using StageTable::StageTable;

    // The items that can drop, each once.
    static std::vector<const ItemGenBaseSpec*> GetRewards(const WeeklyDungeonStageSpec& stage);
};

class GuerrillaDungeonStageSpecManager : public StageTable<GuerrillaDungeonStageSpec, StageType::Guerrilla> {
    using StageTable::StageTable;
};
class InfiniteDungeonStageSpecManager : public StageTable<InfiniteDungeonStageSpec, StageType::Infinite> {
    using StageTable::StageTable;
};
class GuildRaidDungeonStageSpecManager : public StageTable<GuildRaidDungeonStageSpec, StageType::GuildRaid> {
    using StageTable::StageTable;
};

// Each advent has stages of its own.
class AdventDungeonStageSpecManager : public StageTable<AdventDungeonStageSpec, StageType::Advent> {
public:
    using StageTable::StageTable;

    // Null where the advent has no such dungeon.
    const AdventDungeonStageSpec* FindFirstAdventDungeonStage(int adventID, int dungeonIndex) const;
    // Of the advent that is on.
    std::vector<const AdventDungeonStageSpec*> CurrentAdventAllStageSpecs() const;
    // Null after the advent's last stage.
    const AdventDungeonStageSpec* NextStage(const AdventDungeonStageSpec& stage) const;
};

} // namespace inn
