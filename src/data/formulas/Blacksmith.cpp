#include "data/formulas/Blacksmith.h"

#include "data/SpecManagers.h"
#include "data/items/ItemWorkSpecs.h"
#include "data/quests/MainQuestSpecs.h"
#include "data/rooms/RoomSpecManagers.h"
#include "foundation/Rounding.h"

#include <numeric>
#include <algorithm>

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

ProductionInfo GetModificationInfo(const ItemGenModifySpec& spec, double totalPower, int workerCount,
                                   int blacksmithLevel) {
    if (totalPower <= 0)
        return {};
    const double hours = spec.RequiredProductionPower / totalPower;
    const int wages = Truncated(hours * spec.CostPerHour) * workerCount;
    const float reduction = Specs().BlacksmithSpecManager->GetSpec(blacksmithLevel).CostReduction;
    return {.totalProductionPower = totalPower,
            .requiredProductionPower = static_cast<double>(spec.RequiredProductionPower),
            .totalDurationInHour = hours,
            .totalDurationInSec = Truncated(hours * 60 * 60 + 0.5),
            .totalGoldCost = Truncated((1 - reduction) * static_cast<float>(wages))};
}

int GetOptionFixCost(const ItemGenModifySpec& spec, int fixedCount) {
    const int costs[]{spec.FixCost1, spec.FixCost2, spec.FixCost3};
    return std::accumulate(costs, costs + std::clamp<std::ptrdiff_t>(fixedCount, 0, std::ssize(costs)), 0);
}

} // namespace inn::CommonCalculator
