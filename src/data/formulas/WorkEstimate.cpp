/*
 * Brings recipes and floor upgrades into the same WorkTerms, then turns these and the workers'
 * total power into hours, seconds and gold.
 */
#include "data/formulas/WorkEstimate.h"

#include "data/rooms/RecipeSpecs.h"
#include "data/rooms/RoomSpecs.h"
#include "foundation/Rounding.h"

#include <cmath>
#include <limits>

namespace inn {

WorkTerms WorkTerms::Of(const RecipeSpec& recipe, int count, float costReduction) {
    return {.RequiredPower = static_cast<double>(recipe.RequiredProductionPower) * count,
            .CostPerHour = recipe.CostPerHour,
            .BaseCost = Truncated(static_cast<double>(recipe.BaseCost) * count),
            .CostReduction = costReduction};
}

WorkTerms WorkTerms::Of(const InnManagementSpec& nextLevel) {
    return {.RequiredPower = nextLevel.RequiredProductionPower, .CostPerHour = nextLevel.CostPerHour};
}

WorkEstimate WorkEstimate::Of(const WorkTerms& terms, double totalPower, int workerCount) {
    // This keeps the division below from meeting a power of zero. Seconds and gold stay 0 here, so
    // ask IsEndless before using them.
    if (workerCount > 0 && totalPower <= 0)
        return {.requiredProductionPower = terms.RequiredPower,
                .totalDurationInHour = std::numeric_limits<double>::infinity()};
    const double hours = workerCount > 0 ? terms.RequiredPower / totalPower : 0;
    // Each worker's wage is cut to whole gold before it is multiplied: 1.5 hours at 25 give 37, so
    // three workers get 111, not 112.
    const double wage = Truncated(hours * terms.CostPerHour);
    int gold = Truncated(wage * workerCount + terms.BaseCost);
    // The reduction comes last and covers wages and base cost alike: 0.25 off 200 leaves 150.
    if (terms.CostReduction != 0)
        gold = Truncated(static_cast<float>(gold) * (1 - terms.CostReduction));
    return {.totalProductionPower = totalPower,
            .requiredProductionPower = terms.RequiredPower,
            .totalDurationInHour = hours,
            .totalDurationInSec = Truncated(hours * 3600 + 0.5),
            .totalGoldCost = gold};
}

bool WorkEstimate::IsEndless() const { return std::isinf(totalDurationInHour); }

} // namespace inn
