/*
 * Works out an item's main value, which classes may wear it, and what it costs to reinforce it or
 * take it off. Nothing here keeps state: the figures come from the item's row and from the tables
 * behind Specs(). The two reinforcement functions step through the levels and look up one cost row
 * for each.
 */
#include "data/formulas/Items.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/MainQuestSpecs.h"

#include <cmath>
#include <stdexcept>

namespace inn::CommonCalculator {

float CalculateItemMainValue(const ItemGenBaseSpec& spec, int reinforceLevel, ItemInnerGrade innerGrade,
                             float mainValueFactor) {
    if (!ItemGenSpecManager::IsEquipment(spec))
        return spec.MainValueBase;
    const float quality = Specs().ItemGenSpec->GetQualityFactor(innerGrade);
    const float value =
        quality * ((spec.MainValueBase + spec.MainValueGrowth * reinforceLevel) * mainValueFactor);
    // Only the base value decides whether the result is cut to a whole number. A base of 10,
    // growth of 2.5, level 1, factor 1 and quality 1.25 give 15.625, so 15; a base of 0.5 keeps
    // its fraction.
    const bool isWhole = spec.MainValueBase == std::trunc(spec.MainValueBase);
    return isWhole ? std::trunc(value) : value;
}

bool CanWear(ClassType heroClass, const ItemGenBaseSpec& spec) {
    const auto admits = [heroClass](ClassType user) { return user == ClassType::All || user == heroClass; };
    // Without the first test, an item for All would admit the Invalid class too.
    return heroClass != ClassType::Invalid && (admits(spec.UseClass1) || admits(spec.UseClass2));
}

int EquipReleaseGoldCost(const ItemGenBaseSpec* oldItemSpec, const ItemGenBaseSpec* newItemSpec,
                         int reinforceLevel) {
    // A null new item means that nothing replaces the old one, and that is charged.
    if (!oldItemSpec || (newItemSpec && newItemSpec->Rarity >= oldItemSpec->Rarity))
        return 0;
    const ItemGenRarityConfigSpec* const config = Specs().ItemGenSpec->FindRarityConfig(oldItemSpec->Rarity);
    if (!config)
        throw std::out_of_range("The tables have no rarity " + ToText(oldItemSpec->Rarity) + ".");
    return config->BaseGoldToRelease + reinforceLevel * config->ReinforceCostToRelease;
}

int GetUsedMaterialsForReinforcementByLevel(const ItemGenBaseSpec& item, int level) {
    int used = 0;
    // Level 1 takes no materials, so level 3 adds up the rows for 2 and 3.
    for (int target = 2; target <= level; ++target)
        used += Specs().ItemGenSpec->GetReinforceSpec(item, target).Quantity1;
    return used;
}

int GetItemReinforceRequiredGoldAndMaterials(int oldLevel, int newLevel, const ItemGenBaseSpec& item,
                                             Map<int, int>& materials,
                                             const PubQuestItemRequestSpec* specialSpec) {
    int gold = 0;
    for (int target = oldLevel + 1; target <= newLevel; ++target) {
        const ItemGenReinforceSpec& cost = Specs().ItemGenSpec->GetReinforceSpec(item, target);
        // The request replaces only the materials, and its full list is added again for each
        // level; gold still comes from the item's own row.
        if (specialSpec)
            AddMaterials(materials, specialSpec->QuestItemIDs, specialSpec->QuestItemCounts);
        else
            AddMaterials(materials, cost.Materials, cost.Quantitiies);
        gold += cost.GoldCost;
    }
    return gold;
}

} // namespace inn::CommonCalculator
