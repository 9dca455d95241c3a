/*
 * Calculates how much work can be queued, how fast heroes do it and what finishing early costs.
 * The curves are tuned through VornhollowConstants, so changing a figure there shifts these
 * results without a change here.
 */
#include "data/formulas/Work.h"

#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/rooms/RecipeSpecs.h"
#include "data/texts/LangSpecManager.h"
#include "foundation/Rounding.h"

#include <algorithm>
#include <cmath>

namespace inn::CommonCalculator {

int GetMaxSerializedWorkCount(bool isSubscribed) {
    const int count = VornhollowConstants.MaxSerializedWorkCount;
    const float bonus = VornhollowConstants.MaxSerializedWorkBonus_BySubscription;
    // The bonus is a share of the normal count: 0.5 on 10 gives 15.
    return isSubscribed && bonus > 0 ? count + Truncated(bonus * static_cast<float>(count)) : count;
}

bool CanCraftMoreItem(const RecipeSpec& recipe, int craftedCount, int runningWorks) {
    return !recipe.IsForEvent() || !Specs().ItemNameLangSpec->Contains(recipe.EventName) ||
           craftedCount + runningWorks < recipe.EventCountLimit;
}

double GetProductionPower(int masteryPoint, int reinforceLevel) {
    const double bonus = VornhollowConstants.MaxProductionPowerBonusByReinforcement;
    const double c = VornhollowConstants.ProductionPowerC, m = VornhollowConstants.ProductionPowerM;
    // The arctangent flattens out, so mastery adds less and less. Reinforcement raises the result
    // in a straight line: with a bonus of 0.5, half the limit multiplies it by 1.25.
    return (reinforceLevel * bonus / VornhollowConstants.HeroReinforcementLimit + 1) *
           (std::atan(masteryPoint * m) * c);
}

int CalculateEffectiveDurationByMastery(int baseTimeSeconds, int requiredMastery, int realMastery) {
    if (requiredMastery == 0 || realMastery == 0)
        return baseTimeSeconds;
    const double real = std::max(realMastery, 1), required = requiredMastery;
    // Twice the required mastery gives 1 - log10(4), about 0.398, so 100 seconds become 39 unless
    // the minimum factor is higher. Half of it gives about 1.602, so 160.
    const double factor = std::max<double>(1 - std::log10((real * real) / (required * required)),
                                           VornhollowConstants.LaborTimeMinFactor);
    return Truncated(factor * baseTimeSeconds);
}

int GetImmediatelyCompleteGemCost(int leftTimeAsSeconds) {
    if (leftTimeAsSeconds < 0)
        return 0;
    const double c = VornhollowConstants.ImmediateGemCostConstC,
                 d = VornhollowConstants.ImmediateGemCostConstD;
    // The 1 inside the logarithm makes no time left come to 0, which the lower bound then lifts to
    // one gem.
    return Truncated(std::max(std::log10(leftTimeAsSeconds * d / 60 + 1) * c, 1.0));
}

int CalculateCompleteEnhanceCost(TimeSpan remainTime) {
    // Each five minutes begun cost one: 300 seconds cost 1, 301 cost 2.
    return Truncated(std::ceil(remainTime.TotalSeconds() / 300));
}

} // namespace inn::CommonCalculator
