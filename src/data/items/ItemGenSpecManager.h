// Every kind of item, the options and the quality that it can have, and what making and improving it
// costs. New items are made here, by the rules by which the server makes those that it grants.
#pragma once

#include "data/items/ItemSpecs.h"
#include "data/items/ItemWorkSpecs.h"
#include "data/tables/SpecDraws.h"
#include "data/tables/SpecMap.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

class ItemInstance;

class ItemGenSpecManager {
public:
    ItemGenSpecManager(std::string_view items, std::string_view rarities, std::string_view options,
                       std::string_view crafts, std::string_view reinforcements,
                       std::string_view modifications, std::string_view innerGrades,
                       std::string_view mainValueFactors);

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

    // New items. Those of the first kind have no options.
    static std::shared_ptr<ItemInstance> GenerateVanillaItem(int itemBaseIndex, ItemInnerGrade innerGrade,
                                                             int count);
    // With all that is left to chance. Null where there is no such item.
    std::shared_ptr<ItemInstance> GenerateItemFromIndex(int itemUniqueIndex) const;
    // A stack of one where it cannot hold as many.
    std::shared_ptr<ItemInstance> GenerateItemFromIndex(int itemUniqueIndex, int stackCount) const;

    // Fills the empty places for options. No two options of an item raise the same value: where no other
    // can be drawn, the place stays empty.
    void AddRandomOptions(ItemInstance& dstItem, ItemSourceType source) const;
    static void SetOption(ItemInstance& targetItem, int index, const ItemGenOptionSpec& optSpec);

    // What an item of this kind can have. Both throw where that is nothing.
    const std::vector<const ItemGenOptionSpec*>& GetAvailableOptionList(ItemSourceType source,
                                                                        const ItemGenBaseSpec& item) const;
    const ItemGenOptionSpec& SelectRandomOptionSpec(ItemSourceType source, const ItemGenBaseSpec& item) const;

    const ItemGenRarityConfigSpec& SelectRandomRarityConfig(Rarity rarity) const;
    ItemInnerGrade SelectRandomInnerGrade() const;
    ItemInnerGrade SelectRandomInnerGradeByCatalyst(Rarity stoneGrade) const;
    float SelectRandomMainValueFactor() const;

    // --- Not used by the game yet
    std::span<const ItemGenOptionSpec> OptionList() const { return options.Rows(); }
    int GetIndexFromMainValueFactor(float mainValueFactor) const;           // 0 where no row is that close
    std::shared_ptr<ItemInstance> GenerateFromDropSet(int dropSetId) const; // null where nothing drops
    // New random options, but for those that are fixed.
    void ModifyOptions(ItemInstance& targetItem, ItemSourceType source) const;

private:
    using Option = ItemGenOptionSpec;

    const GachaTable<const Option*>* OptionsFor(ItemSourceType source, const ItemGenBaseSpec& item) const;
    void FillOptions(ItemInstance& item, ItemSourceType source, int optionCount) const;
    void FillOption(ItemInstance& item, ItemSourceType source, int index, int optionCount) const;

    SpecLoader<ItemGenBaseSpec> items;
    SpecMap<ItemGenBaseSpec, &ItemGenBaseSpec::UniqueIndex> itemsByIndex{items, Repeated::Replaces};
    SpecLoader<ItemGenRarityConfigSpec> rarities;
    SpecLoader<Option> options;
    SpecMap<Option, &Option::UniqueIndex> optionsByIndex{options, Repeated::Replaces};
    SpecDraws<Option, &Option::Frequency, &Option::CreatePlace, &Option::Rarity, &Option::OptionType,
              &Option::IsHonor>
        optionDraws{options};
    SpecLoader<ItemCraftSpec> crafts;
    SpecLoader<ItemGenReinforceSpec> reinforcements;
    SpecLoader<ItemGenModifySpec> modifications;
    SpecMap<ItemGenModifySpec, &ItemGenModifySpec::Rarity, &ItemGenModifySpec::IsHonor> modificationsByRarity{
        modifications, Repeated::Fails};
    SpecLoader<ItemGenInnerGradeSpec> innerGrades;
    SpecLoader<ItemMainValueFactorSpec> mainValueFactors;
};

} // namespace inn
