// The energy that dungeons and work take. Up to what the level holds, one point comes back in each interval;
// what is above it stays.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "wire/types/Shops.h"

namespace inn::StaminaRules {

TimeSpan Interval();
int Full(int level);
int ForReaching(int level); // on top of what there is

// When the next point comes, after one that had so much has used some: it is on its way from the moment in
// which one is missing.
UTCDateTime NextSupply(UTCDateTime due, int staminaBefore, int full, UTCDateTime now);

struct Refill {
    CostType Type{};
    int Price = 0;
    int Parts = 1; // of a full supply
};
Refill RefillOf(StaminaRefillType type);

} // namespace inn::StaminaRules
