// What the blacksmith makes and improves, and what it costs.
#pragma once

#include "data/MaterialColumns.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Items.h"

#include <vector>

namespace inn {

struct ItemCraftColumns {
    int RecipeIndex = 0;
    int DropSetID = 0; // what may come of it
    int GoldCost = 0;
    Text TargetSilhouetteIconName;
};

struct ItemCraftSpec : ItemCraftColumns, MaterialColumns {};

struct ItemGenReinforceColumns {
    ItemReinforceCategory Type{};
    bool IsHonor = false;
    inn::Rarity Rarity{};
    int ReinforceLvMin = 0, ReinforceLvMax = 0; // the levels reached, both included
    int GoldCost = 0;
};

struct ItemGenReinforceSpec : ItemGenReinforceColumns, MaterialCosts {};

struct MaterialKeyValuePair {
    int Key = 0;   // the item
    int Value = 0; // how many
};

struct ItemGenModifyColumns {
    inn::Rarity Rarity{};
    int RequiredProductionPower = 0, CostPerHour = 0;
    int FixCost1 = 0, FixCost2 = 0, FixCost3 = 0; // each is for one option more that is to stay
    bool IsHonor = false;
};

struct ItemGenModifySpec : ItemGenModifyColumns, MaterialColumns {
    std::vector<MaterialKeyValuePair> Materials; // only those needed
    std::vector<int> FixCosts;
};

} // namespace inn
