/*
 * Checks how WorkEstimate::Of turns power and a number of workers into seconds and gold, and when
 * work counts as endless or too long.
 */
#include "data/formulas/WorkEstimate.h"

#include <gtest/gtest.h>

namespace inn {
namespace {

TEST(WorkEstimateTest, EachWorkerIsPaidForTheHoursThatAllNeed) {
    const WorkTerms terms{.RequiredPower = 10, .CostPerHour = 25, .BaseCost = 100, .CostReduction = 0.25f};
    // In the last case 10 / 7 hours are 5142.86 seconds, given as 5143. Each of the 3 workers gets
    // 35 of 35.71, and (3 * 35 + 100) * 0.75 is 153.75, cut to 153.
    const struct {
        double Power;
        int Workers, Seconds, Gold;
    } cases[] = {
        {0, 0, 0, 75},
        {10, 1, 3600, 93},
        {20, 2, 1800, 93}, // 12 for each, not 12.5
        {7, 3, 5143, 153},
    };
    for (const auto& [power, workers, seconds, gold] : cases) {
        const auto estimate = WorkEstimate::Of(terms, power, workers);
        EXPECT_EQ(estimate.totalDurationInSec, seconds) << power;
        EXPECT_EQ(estimate.totalGoldCost, gold) << power;
    }
    const auto endless = WorkEstimate::Of({.RequiredPower = 10, .CostPerHour = 25}, 0, 2);
    EXPECT_TRUE(endless.IsEndless());
    EXPECT_EQ(endless.totalGoldCost, 0);
    // 168 hours are exactly 7 days, and the limit itself is not yet longer.
    EXPECT_FALSE(WorkEstimate::Of({.RequiredPower = 168}, 1, 1).TakesLongerThan(7));
    EXPECT_TRUE(WorkEstimate::Of({.RequiredPower = 168.001}, 1, 1).TakesLongerThan(7));
}

} // namespace
} // namespace inn
