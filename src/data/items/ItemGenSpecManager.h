// Makes new items out of their tables, by the rules by which the server makes those that it grants. What it
// draws, and in which order, is the server's.
#pragma once

#include "data/items/ItemTables.h"
#include "data/tables/SpecDraws.h"

#include <memory>
#include <vector>

namespace inn {

class ItemInstance;

class ItemGenSpecManager : public ItemTables {
public:
    using ItemTables::ItemTables;

    // Those of the first kind have no options.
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
    std::shared_ptr<ItemInstance> GenerateFromDropSet(int dropSetId) const; // null where nothing drops
    // New random options, but for those that are fixed.
    void ModifyOptions(ItemInstance& targetItem, ItemSourceType source) const;

private:
    const GachaTable<const Option*>* OptionsFor(ItemSourceType source, const ItemGenBaseSpec& item) const;
    void FillOptions(ItemInstance& item, ItemSourceType source, int optionCount) const;
    void FillOption(ItemInstance& item, ItemSourceType source, int index, int optionCount) const;

    SpecDraws<Option, &Option::Frequency, &Option::CreatePlace, &Option::Rarity, &Option::OptionType,
              &Option::IsHonor>
        optionDraws{options};
};

} // namespace inn
