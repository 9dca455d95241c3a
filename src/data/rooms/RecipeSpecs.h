// What the restaurant and the alchemy room make.
#pragma once

#include "data/MaterialColumns.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

struct RecipeColumns {
    int UniqueIndex = 0;
    int RewardItemIndex = 0;
    int EventCountLimit = 0;
    Text EventName, ItemNameInEvent;
    int RequiredProductionPower = 0;
    int BaseCost = 0, CostPerHour = 0; // in gold
    bool IsOpen = false;
};

struct RecipeSpec : RecipeColumns, MaterialColumns {
    std::vector<int> MaterialId; // all five, also those not needed
    std::vector<int> Quantity;

    bool IsForEvent() const { return !SpecItemStringNullChecker::isNone(EventName); }
};

struct RestaurantSpec : RecipeSpec {};

struct AlchemySpec : RecipeSpec {};

} // namespace inn
