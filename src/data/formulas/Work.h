// How long work in the inn takes, and what it costs to be done at once.
#pragma once

#include "foundation/time/TimeSpan.h"

namespace inn::CommonCalculator {

// How much a hero with so much mastery gets done.
double GetProductionPower(int masteryPoint, int reinforceLevel);

// In seconds. Heroes who are better than required are faster, within limits; others take longer.
int CalculateEffectiveDurationByMastery(int baseTimeSeconds, int requiredMastery, int realMastery);

// In gems: for any work, and for the time that raising a floor still takes.
int GetImmediatelyCompleteGemCost(int leftTimeAsSeconds);
int CalculateCompleteEnhanceCost(TimeSpan remainTime);

} // namespace inn::CommonCalculator
