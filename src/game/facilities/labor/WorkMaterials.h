// Takes what a work has used out of the inventory, once the server has accepted it.
#pragma once

#include <vector>

namespace inn {

// Empty places are passed over.
void RemoveWorkMaterials(const std::vector<int>& items, const std::vector<int>& quantities, int times = 1);
// Those of the running main quest, where MainQuestQuestItemChecker says that they stand in.
void RemoveQuestItems(int times = 1);

} // namespace inn
