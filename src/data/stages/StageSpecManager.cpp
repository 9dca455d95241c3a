/*
 * Keeps the look-ups shared by all kinds of stage and gathers the enemies of a stage. StageTable
 * owns the rows and passes each to Add, which stores only addresses and views of names, so the
 * rows must neither move nor change their names afterwards.
 */
#include "data/stages/StageSpecManager.h"

#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/stages/WaveSpecManager.h"
#include "data/tables/SpecItemStringNullChecker.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

void StageSpecManager::Add(StageSpec& stage, StageType type) {
    stage.Type = type;
    // Unlike the maps, this list keeps both of two stages that share a name or index.
    stages.push_back(&stage);
    byName[stage.UniqueName] = &stage;
    byIndex[stage.StageIndex] = &stage;
}

const StageSpec& StageSpecManager::FindByName(std::string_view uniqueName) const {
    if (const auto found = byName.find(uniqueName); found != byName.end())
        return *found->second;
    throw std::runtime_error(Format("Failed to find T by Name : '{0}'", uniqueName));
}

const StageSpec& StageSpecManager::FindByIndex(int stageIndex) const {
    if (const auto found = byIndex.find(stageIndex); found != byIndex.end())
        return *found->second;
    throw std::runtime_error(Format("Failed to find T by index : '{0}'", stageIndex));
}

std::vector<const HeroSpec*> StageSpecManager::GetEnemies(const StageSpec& stage) {
    std::vector<const HeroSpec*> enemies;
    for (const auto& wave : Specs().WaveSpec->GetWaveData(stage.WaveGroupName)) {
        for (const Text& name : wave.SpawnMonsterNames) {
            if (SpecItemStringNullChecker::isNone(name))
                continue;
            // One hero has one address here, so comparing pointers is enough to spot a repeat.
            const HeroSpec* const enemy = &Specs().HeroSpec->FindByName(name);
            if (std::ranges::find(enemies, enemy) == enemies.end())
                enemies.push_back(enemy);
        }
    }
    // Stable, so bosses and others each keep their order of appearance: A, boss B, A, C becomes B,
    // A, C.
    std::ranges::stable_partition(enemies, &HeroSpec::IsBoss);
    return enemies;
}

} // namespace inn
