// What an item is worth to its hero, and what it costs to improve it and to take it off.
#pragma once

#include "engine/records/Map.h"
#include "foundation/Names.h"
#include "wire/types/Items.h"

namespace inn {

struct ItemGenBaseSpec;
struct PubQuestItemRequestSpec;

namespace CommonCalculator {

// Only equipment and runes grow with their level and quality.
float CalculateItemMainValue(const ItemGenBaseSpec& spec, int reinforceLevel, ItemInnerGrade innerGrade,
                             float mainValueFactor);

// Whether heroes of that class may put it on.
bool CanWear(ClassType heroClass, const ItemGenBaseSpec& spec);

// Free where nothing is worn yet, or where the new item is at least as rare.
int EquipReleaseGoldCost(const ItemGenBaseSpec* oldItemSpec, const ItemGenBaseSpec* newItemSpec,
                         int reinforceLevel);

// How many of the first material it took to reinforce an item up to this level.
int GetUsedMaterialsForReinforcementByLevel(const ItemGenBaseSpec& item, int level);

// Answers with the gold, and adds the materials by their index. A quest's request, where there is one, names
// the materials of every level itself.
int GetItemReinforceRequiredGoldAndMaterials(int oldLevel, int newLevel, const ItemGenBaseSpec& item,
                                             Map<int, int>& materials,
                                             const PubQuestItemRequestSpec* specialSpec);

} // namespace CommonCalculator
} // namespace inn
