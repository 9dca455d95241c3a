/*
 * Decides which stages open after a victory or when the main quest moves its limit. It leans on
 * the scenario table's numbering, where StageIndex + 1 is the next stage, and on marks in names
 * for the ends and beginnings of dungeons. The limit holds back Easy stages only.
 */
#include "data/stages/StageOpening.h"

#include "data/SpecManagers.h"
#include "data/stages/StageSpecManagers.h"

#include <algorithm>
#include <stdexcept>

namespace inn::StageOpening {

namespace {

const ScenarioDungeonStageSpec* FirstOfDungeon(int dungeonIndex) {
    for (const ScenarioDungeonStageSpec* const stage : Specs().ScenarioDungeonStageSpec->FirstStageList())
        if (stage->DungeonIndex == dungeonIndex)
            return stage;
    return nullptr;
}

// Throws if the table has no stage with the next index.
const ScenarioDungeonStageSpec& Following(const ScenarioDungeonStageSpec& stage) {
    return Specs().ScenarioDungeonStageSpec->FindByIndex(stage.StageIndex + 1);
}

} // namespace

bool EndsItsDifficulty(const StageSpec& stage) {
    return std::string_view(stage.WaveGroupName).find("_15") != std::string_view::npos;
}

// The limit itself is not before the limit, so clearing it gives false. The limit is checked
// first, so a wrong one throws whatever the stage is.
bool IsBeforeLimit(const ScenarioDungeonStageSpec& stage, const ScenarioDungeonStageSpec& limit) {
    if (limit.Difficulty != DifficultyType::Easy)
        throw std::runtime_error("Wrong Limit Scenario Stage UniqueName");
    return stage.Difficulty == DifficultyType::Easy && stage.StageIndex < limit.StageIndex;
}

// With the limit at index 20, clearing a middle Easy stage 19 opens 20, and clearing a middle Easy
// 20 opens nothing. An Easy stage that ends its difficulty opens the following one even at the
// limit, but the next dungeon only before it.
std::vector<const ScenarioDungeonStageSpec*> AfterClearing(const ScenarioDungeonStageSpec& stage,
                                                           const ScenarioDungeonStageSpec& limit) {
    const bool isLast = EndsItsDifficulty(stage);
    std::vector<const ScenarioDungeonStageSpec*> opened;
    if (stage.Difficulty == DifficultyType::Easy) {
        const bool mayGoOn = IsBeforeLimit(stage, limit);
        if (!mayGoOn && !isLast)
            return {};
        if (const auto* const first = mayGoOn && isLast ? FirstOfDungeon(stage.DungeonIndex + 1) : nullptr)
            opened.push_back(first);
    }
    // The last Hard stage leads to no following one, so it does not ask for an index that may not
    // exist.
    if (stage.Difficulty != DifficultyType::Hard || !isLast)
        opened.push_back(&Following(stage));
    return opened;
}

const ScenarioDungeonStageSpec* BeyondLimit(const ScenarioDungeonStageSpec& limit) {
    const ScenarioDungeonStageSpec& next = Following(limit);
    return next.Difficulty == DifficultyType::Easy ? &next : FirstOfDungeon(next.DungeonIndex + 1);
}

bool BeginsRunningAdvent(const StageSpec& stage) {
    // The emptiness test must come first, since the minimum of an empty range is undefined. The
    // comparison is by address, so a copy of the row gives false.
    const auto stages = Specs().AdventDungeonStageSpec->CurrentAdventAllStageSpecs();
    return !stages.empty() && &stage == std::ranges::min(stages, {}, &StageSpec::StageIndex);
}

} // namespace inn::StageOpening
