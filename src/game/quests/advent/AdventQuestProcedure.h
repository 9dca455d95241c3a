// Where features report their successes to the started advent quest, beside MainQuestProcedure.
#pragma once

#include "wire/types/Quests.h"

namespace inn {

struct ExplorationSpec;
struct StageSpec;

struct AdventQuestProcedure {
    static void UpdateCommissionProgress(const StageSpec& stageSpec);
    static void UpdateCommissionProgress(const ExplorationSpec& expSpec);
    static void UpdateCommissionProgress(AdventRareQuestMissionType type);
    // After so many units of a stackable item have come or gone.
    static void CheckBaseCommission(int baseItemIndex, int stackCount);
};

} // namespace inn
