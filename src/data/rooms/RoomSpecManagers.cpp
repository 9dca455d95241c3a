/*
 * Gathers the materials of each floor step once, while the manager is made, and sorts the steps on
 * request. The lookup maps are members, so they are already built when the constructor's body
 * runs; it changes none of their keys.
 */
#include "data/rooms/RoomSpecManagers.h"

#include <algorithm>

namespace inn {

InnManagementSpecManager::InnManagementSpecManager(std::string_view table) : specs(table) {
    for (Spec& step : specs.Rows()) {
        for (const InnManagementMaterial& material :
             {InnManagementMaterial{step.MaterialItemIndex1, step.MaterialItemAmount1},
              {step.MaterialItemIndex2, step.MaterialItemAmount2},
              {step.MaterialItemIndex3, step.MaterialItemAmount3},
              {step.MaterialItemIndex4, step.MaterialItemAmount4},
              {step.MaterialItemIndex5, step.MaterialItemAmount5}}) {
            // Both halves of a pair must be set. If only pairs 1 and 3 are, the list has two
            // entries and no gap.
            if (material.MaterialItemIndex != 0 && material.Amount != 0)
                step.Materials.push_back(material);
        }
    }
}

std::vector<const InnManagementSpec*> InnManagementSpecManager::GetSortedAll() const {
    auto steps = specs.GetAllSpecList();
    // Steps with an equal SortIndex keep their order in the list.
    std::ranges::stable_sort(steps, {}, &Spec::SortIndex);
    return steps;
}

} // namespace inn
