// What the blacksmith's works take and cost, for the windows and the server alike.
#pragma once

#include "data/constants/SharedConstants.h"
#include "data/formulas/WorkEstimate.h"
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

using SharedConstants::MaxItemReinforceLevel;
inline constexpr int MaxModificationDays = 7;

namespace CommonCalculator {

// Counts by item, without the recipe itself. A quest's request, where there is one, names them itself.
Map<int, int> GetCraftMaterials(const ItemCraftSpec& spec, const PubQuestItemRequestSpec* questItems);

WorkTerms GetModificationTerms(const ItemGenModifySpec& spec, int blacksmithLevel);
// The gold for so many options that stay.
int GetOptionFixCost(const ItemGenModifySpec& spec, int fixedCount);

} // namespace CommonCalculator
} // namespace inn
