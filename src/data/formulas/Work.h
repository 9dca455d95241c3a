// How long work in the inn takes, and what it costs to be done at once.
#pragma once

#include "foundation/time/TimeSpan.h"

#include <optional>

namespace inn {
struct RecipeSpec;
}

namespace inn::CommonCalculator {

// How often one work may make its recipe.
int GetMaxSerializedWorkCount(bool isSubscribed);
// Only an event that has a name limits its recipes. Works that still run count as one piece each.
bool CanCraftMoreItem(const RecipeSpec& recipe, int craftedCount, int runningWorks);

// How much a hero with so much mastery gets done.
double GetProductionPower(int masteryPoint, int reinforceLevel);

// In gems: for any work, and for the time that raising a floor still takes.
int GetImmediatelyCompleteGemCost(int leftTimeAsSeconds);

// How many goods the store offers: the same at every level.
inline int MaxProductCountWithStoreLevel(int /*storeLevel*/) { return 5; }

// --- Not used by the game yet

// In seconds. Heroes who are better than required are faster, within limits; others take longer.
int CalculateEffectiveDurationByMastery(int baseTimeSeconds, int requiredMastery, int realMastery);
int CalculateCompleteEnhanceCost(TimeSpan remainTime);

// The seconds that an item takes off a work. So far none does.
inline std::optional<int> TryGetAccelateTime(int /*itemIndex*/) { return std::nullopt; }

} // namespace inn::CommonCalculator
