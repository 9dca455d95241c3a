/*
 * Computes the reinforcement bonus as a power curve over the reinforcement level, shaped by the
 * hero's own columns.
 */
#include "data/heroes/HeroGrowthSpecManagers.h"

#include <cmath>

namespace inn {

double HeroReinforceSpecManager::GetBonusIncrementRatioByReinforceLevel(const HeroSpec& hero,
                                                                        int reinforceLv) {
    // Dividing by 99.0 keeps the fraction. Level 40 with a modifier of 59 gives 1, and so the
    // whole ReinforceGrowthBonus whatever the exponent.
    const double part = (reinforceLv + hero.ReinforcementLevelMod) / 99.0;
    return std::pow(part, static_cast<double>(hero.ReinforceCurveType)) * hero.ReinforceGrowthBonus;
}

} // namespace inn
