#include "data/formulas/Exploration.h"

#include "data/SpecManagers.h"
#include "data/rooms/ExplorationSpecs.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "foundation/Rounding.h"

#include <algorithm>
#include <cmath>

namespace inn::CommonCalculator {

int ExplorationGoldCost(const ExplorationSpec& spec, int memberCount, int lobbyLevel) {
    const int wages = memberCount * Truncated(spec.RunningTimeMin / 60.0 * spec.GoldPerHour);
    const auto* const lobby = Specs().LobbySpecManager->GetSpecOfLevel(lobbyLevel);
    return lobby ? Truncated((1 - lobby->CostReduction) * static_cast<float>(wages)) : wages;
}

int ExplorationFinds(const ExplorationSpec& spec, double totalPower, float findBonusRate) {
    const double usual = std::sqrt(spec.RunningTimeMin) * (2 + DifficultyOf(spec.UniqueIndex));
    const double fitness = std::min(totalPower / std::max(spec.ProductionPowerRequirement, 1.0f), 1.5);
    return std::max(static_cast<int>(std::lround(usual * fitness * (1 + findBonusRate))), 1);
}

} // namespace inn::CommonCalculator
