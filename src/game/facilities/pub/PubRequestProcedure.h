// Where features report their successes to the pub, beside MainQuestProcedure. One report advances every
// accepted commission that asks for it.
#pragma once

#include "wire/types/Quests.h"

#include <string_view>

namespace inn {

struct ExplorationSpec;
struct StageSpec;

struct PubRequestProcedure {
    static void UpdateCommissionProgress(const StageSpec& spec);
    static void UpdateCommissionProgress(const ExplorationSpec& spec);
    static void UpdateCommissionProgress(PubRareRequestMissionType type);
    static void UpdateCommissionProgress(PubRareRequestMissionType type, std::string_view workName);
    // After so many units of a stackable item have come or gone.
    static void CheckBaseCommission(int baseItemIndex, int stackCount);
};

} // namespace inn
