#include "data/formulas/Blacksmith.h"

#include "data/SpecManagers.h"
#include "data/items/ItemWorkSpecs.h"
#include "data/quests/MainQuestSpecs.h"
#include "data/rooms/RoomSpecManagers.h"

#include <algorithm>
#include <numeric>

namespace inn::CommonCalculator {

Map<int, int> GetCraftMaterials(const ItemCraftSpec& spec, const PubQuestItemRequestSpec* questItems) {
    Map<int, int> materials = Empty;
    if (questItems)
        AddMaterials(materials, questItems->QuestItemIDs, questItems->QuestItemCounts);
    else
        AddMaterials(materials, spec.AllMaterials(), spec.AllQuantities());
    materials.Remove(0); // the empty columns
    return materials;
}

WorkTerms GetModificationTerms(const ItemGenModifySpec& spec, int blacksmithLevel) {
    return {.RequiredPower = static_cast<double>(spec.RequiredProductionPower),
            .CostPerHour = spec.CostPerHour,
            .CostReduction = Specs().BlacksmithSpecManager->GetSpec(blacksmithLevel).CostReduction};
}

int GetOptionFixCost(const ItemGenModifySpec& spec, int fixedCount) {
    const int costs[]{spec.FixCost1, spec.FixCost2, spec.FixCost3};
    return std::accumulate(costs, costs + std::clamp<std::ptrdiff_t>(fixedCount, 0, std::ssize(costs)), 0);
}

} // namespace inn::CommonCalculator
