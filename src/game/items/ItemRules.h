// What windows work out about items from the tables: who wears them, what a craft and a catalyst may yield.
#pragma once

#include "items/Items.h"
#include "wire/types/Items.h"

#include <vector>

namespace inn {

struct ItemDropSetSpec;

// Whether the player can use it up from the inventory.
bool IsUsable(const ItemGenBaseSpec& spec);

struct EquippableClassProcedure {
    static std::vector<ClassType> GetEquippableClassTypes(const ItemGenBaseSpec& spec);
    static std::vector<ClassType> GetEquippableClassTypes(const ItemInstance& item);
    static bool CanWear(ClassType heroClass, const ItemGenBaseSpec& spec);
};

struct ItemSlotTypeHelper {
    static ItemSubCategory ToSubCategory(ItemSlotType slotType); // Invalid for what is no slot
};

struct CraftTargetItemMinMaxValueProcedure {
    struct Range {
        float Min = -1; // both, where the drop set has no known item
        float Max = -1;
    };
    // The main values that its items can have when they are new.
    static Range GetMinMaxValueOfItemsInDropSet(const ItemDropSetSpec& spec);
};

struct CatalystPerformanceProcedure {
    static int FrequencyTotal(Rarity catalystGrade);
    // In percent. 0 for a catalyst that yields nothing.
    static float Probability(ItemInnerGrade innerGrade, Rarity catalystGrade);
};

} // namespace inn
