// Every kind of item, the options and the quality that it can have, and what making and improving it costs.
#pragma once

#include "data/items/ItemSpecs.h"
#include "data/items/ItemWorkSpecs.h"
#include "data/tables/SpecMap.h"

#include <span>
#include <string_view>
#include <vector>

namespace inn {

class ItemTables {
public:
    ItemTables(std::string_view items, std::string_view rarities, std::string_view options,
               std::string_view crafts, std::string_view reinforcements, std::string_view modifications,
               std::string_view innerGrades, std::string_view mainValueFactors);

    // All find null where there is no such row.
    std::span<const ItemGenBaseSpec> GetAllIItemSpecs() const { return items.Rows(); }
    const ItemGenBaseSpec* FindBaseSpec(int uniqueIndex) const { return itemsByIndex.Find(uniqueIndex); }
    const ItemGenBaseSpec* FindBaseSpec(ItemSubCategory subCategory, Rarity rarity) const; // the first
    // All of a kind, in the table's order.
    std::vector<const ItemGenBaseSpec*> ItemCategoryMap(ItemCategory category) const {
        return items.AllWhere([=](const ItemGenBaseSpec& item) { return item.ItemCategory == category; });
    }
    std::vector<const ItemGenBaseSpec*> ItemSubCategoryMap(ItemSubCategory subCategory) const {
        return items.AllWhere([=](const ItemGenBaseSpec& item) {
            return item.ItemSubCategory == subCategory && subCategory != ItemSubCategory::Invalid;
        });
    }
    const ItemGenOptionSpec* FindOption(int uniqueIndex) const { return optionsByIndex.Find(uniqueIndex); }
    const ItemCraftSpec* FindCraftSpec(int index) const;
    const ItemGenRarityConfigSpec* FindRarityConfig(Rarity rarity) const;

    // What work on an item costs. They throw a GameServerException where the tables have no price.
    const ItemGenModifySpec& FindModifySpec(Rarity rarity, bool isHonor) const;
    const ItemGenReinforceSpec& GetReinforceSpec(const ItemGenBaseSpec& item, int targetReinforceLevel) const;
    static ItemReinforceCategory GetReinforceCategory(ItemSubCategory subCategory, ClassType useClass);
    static ItemReinforceCategory GetReinforceCategoryOfRelicUseClass(ClassType useClass);

    // Quality. The least and the best are those that a new item can have.
    const ItemGenInnerGradeSpec* GetQualitySpec(ItemInnerGrade grade) const;
    float GetQualityFactor(ItemInnerGrade innerGrade) const; // throws where there is no such grade
    const ItemGenInnerGradeSpec& GetMinQualitySpec() const;
    const ItemGenInnerGradeSpec& GetMaxQualitySpec() const;
    const ItemMainValueFactorSpec& GetMinMainValueFactorSpec() const;
    const ItemMainValueFactorSpec& GetMaxMainValueFactorSpec() const;

    static bool IsEquipment(const ItemGenBaseSpec& spec) {
        return spec.ItemCategory == ItemCategory::Equipment || spec.ItemCategory == ItemCategory::Rune;
    }

    // --- Not used by the game yet
    std::span<const ItemGenOptionSpec> OptionList() const { return options.Rows(); }
    int GetIndexFromMainValueFactor(float mainValueFactor) const; // 0 where no row is that close

protected:
    using Option = ItemGenOptionSpec;

    SpecLoader<ItemGenBaseSpec> items;
    SpecMap<ItemGenBaseSpec, &ItemGenBaseSpec::UniqueIndex> itemsByIndex{items, Repeated::Replaces};
    SpecLoader<ItemGenRarityConfigSpec> rarities;
    SpecLoader<Option> options;
    SpecMap<Option, &Option::UniqueIndex> optionsByIndex{options, Repeated::Replaces};
    SpecLoader<ItemCraftSpec> crafts;
    SpecLoader<ItemGenReinforceSpec> reinforcements;
    SpecLoader<ItemGenModifySpec> modifications;
    SpecMap<ItemGenModifySpec, &ItemGenModifySpec::Rarity, &ItemGenModifySpec::IsHonor> modificationsByRarity{
        modifications, Repeated::Fails};
    SpecLoader<ItemGenInnerGradeSpec> innerGrades;
    SpecLoader<ItemMainValueFactorSpec> mainValueFactors;
};

} // namespace inn
