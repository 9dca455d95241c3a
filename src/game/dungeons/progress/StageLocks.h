// What the player is told of a closed stage or dungeon of the campaign: mostly the main quest that opens it.
// The text is empty for a quest that opens neither as it starts nor as it ends.
#pragma once

#include <string>

namespace inn {

struct StageSpec;

namespace StageLocks {

std::string WhyStageIsLocked(const StageSpec& stage);
std::string WhyDungeonIsSealed(const StageSpec& stageInIt);

} // namespace StageLocks

} // namespace inn
