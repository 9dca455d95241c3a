// Which stages a victory opens. Client and server each work it out by these rules.
#pragma once

#include <vector>

namespace inn {

struct AdventDungeonStageSpec;
struct ScenarioDungeonStageSpec;
struct StageSpec;

namespace StageOpening {

bool EndsItsDifficulty(const StageSpec& stage);
// Whether an Easy stage lies before `limit`, the last one that the main quest allows. Throws where that is
// no Easy stage.
bool IsBeforeLimit(const ScenarioDungeonStageSpec& stage, const ScenarioDungeonStageSpec& limit);

// The next one, and after the Easy stages of a dungeon also the next dungeon's first.
std::vector<const ScenarioDungeonStageSpec*> AfterClearing(const ScenarioDungeonStageSpec& stage,
                                                           const ScenarioDungeonStageSpec& limit);
// What the player has been waiting for at the limit, once the main quest moves it. Null after the last.
const ScenarioDungeonStageSpec* BeyondLimit(const ScenarioDungeonStageSpec& limit);

// The stage with which the advent that is on begins. No victory opens it.
bool BeginsRunningAdvent(const StageSpec& stage);

} // namespace StageOpening
} // namespace inn
