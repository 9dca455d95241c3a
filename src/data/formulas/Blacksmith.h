// What the blacksmith's works take and cost, for the windows and the server alike.
#pragma once

#include "engine/records/Map.h"
#include "foundation/Names.h"

#include <string_view>

namespace inn {

struct ItemCraftSpec;
struct ItemGenModifySpec;
struct PubQuestItemRequestSpec;

// As quests name them.
struct BlacksmithWork {
    static constexpr std::string_view Craft = "Craft", Reinforce = "Reinforce", Disassemble = "Disassemble",
                                      Modify = "Modify";
};

inline constexpr int MaxItemReinforceLevel = 99;
inline constexpr int MaxModificationDays = 7;
inline constexpr int MaxModificationWorkers = 5;

// Of one modification. All 0 where nobody works, or nobody gets anything done.
struct ProductionInfo {
    double totalProductionPower = 0;
    double requiredProductionPower = 0;
    double totalDurationInHour = 0;
    int totalDurationInSec = 0;
    int totalGoldCost = 0; // before options are fixed

    bool IsTooLong() const { return totalProductionPower <= 0 || totalDurationInHour > MaxModificationDays * 24; }
};

namespace CommonCalculator {

// Counts by item, without the recipe itself. A quest's request, where there is one, names them itself.
Map<int, int> GetCraftMaterials(const ItemCraftSpec& spec, const PubQuestItemRequestSpec* questItems);

// Each worker is paid by the hour, less what a blacksmith's of that level saves.
ProductionInfo GetModificationInfo(const ItemGenModifySpec& spec, double totalPower, int workerCount,
                                   int blacksmithLevel);
// The gold for so many options that stay.
int GetOptionFixCost(const ItemGenModifySpec& spec, int fixedCount);

} // namespace CommonCalculator
} // namespace inn
