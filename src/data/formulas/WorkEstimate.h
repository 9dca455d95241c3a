// How long some workers need for a work, and what they are paid. The window shows what the server charges.
#pragma once

#include "data/constants/SharedConstants.h"
#include "foundation/Names.h"

namespace inn {

struct InnManagementSpec;
struct RecipeSpec;

// What a work asks, whoever does it.
struct WorkTerms {
    static WorkTerms Of(const RecipeSpec& recipe, int count, float costReduction);
    static WorkTerms Of(const InnManagementSpec& nextLevel);

    double RequiredPower = 0; // a worker of power 1 needs so many hours
    int CostPerHour = 0;      // in gold, for each worker
    int BaseCost = 0;
    float CostReduction = 0; // of the whole price, from 0 to 1
};

struct WorkEstimate {
    static constexpr int MaxWorkers = SharedConstants::MaxHeroCountInLaborParty;
    static constexpr int RecipeDayLimit = 7; // the longest that cooks and alchemists work

    // Without workers it takes no time. Workers without any power never end: no price or number of seconds
    // is said for that.
    static WorkEstimate Of(const WorkTerms& terms, double totalPower, int workerCount);

    bool IsEndless() const;
    bool TakesLongerThan(int days) const { return totalDurationInHour > days * 24; }

    double totalProductionPower = 0;
    double requiredProductionPower = 0;
    double totalDurationInHour = 0;
    int totalDurationInSec = 0;
    int totalGoldCost = 0;
};

} // namespace inn
