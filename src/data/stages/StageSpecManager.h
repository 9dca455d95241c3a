// The stages of one kind of dungeon, by name and by index. StageSpecManagers.h has a manager for each kind.
#pragma once

#include "data/stages/StageSpecs.h"
#include "data/tables/SpecLoader.h"

#include <map>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

struct HeroSpec;

class StageSpecManager {
public:
    const std::vector<const StageSpec*>& AllSpecs() const { return stages; }
    int GetStageCount() const { return static_cast<int>(stages.size()); }
    // Both throw where there is no such stage.
    const StageSpec& FindByName(std::string_view uniqueName) const;
    const StageSpec& FindByIndex(int stageIndex) const;

    // Everyone who waits in a stage, each once, bosses first.
    static std::vector<const HeroSpec*> GetEnemies(const StageSpec& stage);

protected:
    StageSpecManager() = default;
    ~StageSpecManager() = default;
    // Of two stages with the same name or index, the later one is found.
    void Add(StageSpec& stage, StageType type);

private:
    std::vector<const StageSpec*> stages;
    std::map<std::string_view, const StageSpec*> byName;
    std::map<int, const StageSpec*> byIndex;
};

// The same with what only that kind has.
template <class Row, StageType Type> class StageTable : public StageSpecManager {
public:
    explicit StageTable(std::string_view table) : specs(table) {
        for (Row& stage : specs.Rows())
            Add(stage, Type);
    }

    std::span<const Row> GetAllSpecs() const { return specs.Rows(); }
    const Row& FindByName(std::string_view uniqueName) const {
        return static_cast<const Row&>(StageSpecManager::FindByName(uniqueName));
    }
    const Row& FindByIndex(int stageIndex) const {
        return static_cast<const Row&>(StageSpecManager::FindByIndex(stageIndex));
    }

protected:
    SpecLoader<Row> specs;
};

} // namespace inn
