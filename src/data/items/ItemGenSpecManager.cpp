/*
 * Creates items by chance: a kind is looked up, a plain item is made of it, and equipment then
 * gets a random quality, random options and a random main value factor. Options are filled place
 * by place; each draw comes from the table for the item's source, rarity, option type and honor,
 * and is repeated until its ParamType is not taken. The other draws weigh rows by a frequency
 * column. As the draws come one after another, their order is part of the result.
 */
#include "data/items/ItemGenSpecManager.h"

#include "data/SpecManagers.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemInstance.h"
#include "wire/Envelopes.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

std::shared_ptr<ItemInstance> ItemGenSpecManager::GenerateVanillaItem(int itemBaseIndex,
                                                                      ItemInnerGrade innerGrade, int count) {
    const auto item = std::make_shared<ItemInstance>();
    item->BaseItemIndex = itemBaseIndex;
    item->SetStackCount(count);
    item->InnerGrade = innerGrade;
    item->MainValueFactor = 1;
    // Has to come last: it finds the kind and works the main value out from the quality and factor
    // set above. Until then the kind is unknown, so SetStackCount does not hold the count against
    // MaxStack.
    item->Initialize();
    return item;
}

std::shared_ptr<ItemInstance> ItemGenSpecManager::GenerateItemFromIndex(int itemUniqueIndex) const {
    const ItemGenBaseSpec* const spec = FindBaseSpec(itemUniqueIndex);
    if (!spec)
        return nullptr;
    if (!IsEquipment(*spec))
        return GenerateVanillaItem(itemUniqueIndex, ItemInnerGrade::Grade1, 1);

    // The order of draws is quality, number of options, the options, then the factor. Swapping any
    // two would make a different item from the same random sequence.
    const auto item = GenerateVanillaItem(itemUniqueIndex, SelectRandomInnerGrade(), 1);
    AddRandomOptions(*item, ItemSourceType::Gacha);
    item->MainValueFactor = SelectRandomMainValueFactor(); // its main value stays that of a factor of 1
    return item;
}

std::shared_ptr<ItemInstance> ItemGenSpecManager::GenerateItemFromIndex(int itemUniqueIndex,
                                                                        int stackCount) const {
    const auto item = GenerateItemFromIndex(itemUniqueIndex);
    // The kind is known by now, so MaxStack applies: asking for 5 where MaxStack is 1 leaves the
    // stack of one that was generated.
    if (item)
        item->SetStackCount(stackCount);
    return item;
}

// Where nothing drops the item id is 0, which finds no kind and so gives null.
std::shared_ptr<ItemInstance> ItemGenSpecManager::GenerateFromDropSet(int dropSetId) const {
    return GenerateItemFromIndex(Specs().ItemDropSetManager->SelectRandomDropInfo(dropSetId).itemId);
}

// Runes pass, since IsEquipment includes them. Relics are refused quietly, while anything that is
// not equipment also logs an error.
static bool CanHaveOptions(const ItemGenBaseSpec& item) {
    if (!ItemGenSpecManager::IsEquipment(item)) {
        LoggerYelt::Error("try to add options to non equipment item.");
        return false;
    }
    return item.ItemSubCategory != ItemSubCategory::AtkRelic &&
           item.ItemSubCategory != ItemSubCategory::DefRelic &&
           item.ItemSubCategory != ItemSubCategory::HPRelic;
}

// Unlike ModifyOptions, this draws the number of options only after the item has passed the check,
// so a relic uses up no draw here.
void ItemGenSpecManager::AddRandomOptions(ItemInstance& dstItem, ItemSourceType source) const {
    if (CanHaveOptions(dstItem.BaseSpec()))
        FillOptions(dstItem, source, SelectRandomRarityConfig(dstItem.ItemRarity()).OptionCount);
}

void ItemGenSpecManager::ModifyOptions(ItemInstance& targetItem, ItemSourceType source) const {
    // The server draws this for every item, also for one that cannot have options.
    const int optionCount = SelectRandomRarityConfig(targetItem.ItemRarity()).OptionCount;
    if (CanHaveOptions(targetItem.BaseSpec()))
        FillOptions(targetItem, source, optionCount);
}

void ItemGenSpecManager::FillOptions(ItemInstance& item, ItemSourceType source, int optionCount) const {
    for (int index = 0; index < optionCount; ++index) {
        // A fixed place is left as it is, even when empty. A new item has four places, so the
        // option count in the rarity table must not exceed 4.
        if (item.Options[index] == Option::InvalidOptionIndex && !item.OptionFixed[index])
            FillOption(item, source, index, optionCount);
    }
}

void ItemGenSpecManager::FillOption(ItemInstance& item, ItemSourceType source, int index,
                                    int optionCount) const {
    // The kinds of value that this place may not repeat: those of the places before it, and those
    // of fixed places wherever they stand. When place 1 of 4 is filled and place 3 is fixed,
    // places 0 and 3 count.
    std::vector<ParamType> taken;
    for (int other = 0; other < optionCount; ++other) {
        const Option* const option = FindOption(item.Options[other]);
        if (option && (other < index || item.OptionFixed[other]))
            taken.push_back(option->ParamType);
    }
    const auto fits = [&](const Option* option) { return !std::ranges::count(taken, option->ParamType); };

    // Drawn before the check below, so a place that stays empty still uses up one draw. Moving
    // this line after the check would shift the draws that follow.
    const Option* option = &SelectRandomOptionSpec(source, item.BaseSpec());
    // Then drawing on would never end.
    if (std::ranges::none_of(GetAvailableOptionList(source, item.BaseSpec()), fits)) {
        LoggerYelt::Error("Too few kinds of options for item {0}: place {1} stays empty.", item.BaseItemIndex,
                          index);
        return;
    }
    // Ends because the check above found at least one option in the same list whose kind is still
    // free.
    while (!fits(option))
        option = &SelectRandomOptionSpec(source, item.BaseSpec());
    SetOption(item, index, *option);
}

// The value lies as far between ValueMin and ValueMax as the draw says: from 2 to 6, a draw of
// 0.25 gives 2 + 0.25 * 4 = 3. Where both are equal a draw is still made. Whatever the place held
// before is overwritten.
void ItemGenSpecManager::SetOption(ItemInstance& targetItem, int index, const ItemGenOptionSpec& optSpec) {
    targetItem.Options[index] = optSpec.UniqueIndex;
    const float range = optSpec.ValueMax - optSpec.ValueMin;
    targetItem.OptionValues[index] =
        optSpec.ValueMin + static_cast<float>(SharedRandom().NextDouble() * range);
}

const GachaTable<const ItemGenOptionSpec*>*
ItemGenSpecManager::OptionsFor(ItemSourceType source, const ItemGenBaseSpec& item) const {
    // The arguments must keep the order of the members that optionDraws is declared with:
    // CreatePlace, Rarity, OptionType, IsHonor.
    return optionDraws.Find(source, item.Rarity, item.OptionType, item.IsHonor);
}

const std::vector<const ItemGenOptionSpec*>&
ItemGenSpecManager::GetAvailableOptionList(ItemSourceType source, const ItemGenBaseSpec& item) const {
    if (const auto* const draws = OptionsFor(source, item))
        return draws->GetItemList();
    throw std::runtime_error("No available option list.");
}

const ItemGenOptionSpec& ItemGenSpecManager::SelectRandomOptionSpec(ItemSourceType source,
                                                                    const ItemGenBaseSpec& item) const {
    if (const auto* const draws = OptionsFor(source, item))
        return *draws->SelectRandomItem();
    throw std::runtime_error(Format("Cannot select random option. source:{0}, target item base spec id:{1}",
                                    source, item.UniqueIndex));
}

// The draw table lives only during the call, but it holds pointers to the rows, so the reference
// returned points into the manager's own table.
const ItemGenRarityConfigSpec& ItemGenSpecManager::SelectRandomRarityConfig(Rarity rarity) const {
    using Config = ItemGenRarityConfigSpec;
    const auto configs =
        rarities.AllWhere([rarity](const Config& config) { return config.ConfigRarity == rarity; });
    return *DrawTable(configs, &Config::Frequency).SelectRandomItem();
}

// Weighs by CraftFrequency, not by the column Frequency of the same rows.
ItemInnerGrade ItemGenSpecManager::SelectRandomInnerGrade() const {
    return DrawTable(innerGrades.GetAllSpecList(), &ItemGenInnerGradeSpec::CraftFrequency)
        .SelectRandomItem()
        ->InnerGrade;
}

ItemInnerGrade ItemGenSpecManager::SelectRandomInnerGradeByCatalyst(Rarity stoneGrade) const {
    using Quality = ItemGenInnerGradeSpec;
    // Picks the column to weigh by as a pointer to member, so that one draw serves all five
    // grades: a Grade3 stone draws by FrequencyByCatalystGrade3. Any other grade throws before a
    // draw is made.
    const auto frequency = [stoneGrade] {
        switch (stoneGrade) {
        case Rarity::Grade1: return &Quality::FrequencyByCatalystGrade1;
        case Rarity::Grade2: return &Quality::FrequencyByCatalystGrade2;
        case Rarity::Grade3: return &Quality::FrequencyByCatalystGrade3;
        case Rarity::Grade4: return &Quality::FrequencyByCatalystGrade4;
        case Rarity::Grade5: return &Quality::FrequencyByCatalystGrade5;
        default: throw GameServerException(ServerFailureType::QualityStone_NoSuchGrade);
        }
    }();
    return DrawTable(innerGrades.GetAllSpecList(), frequency).SelectRandomItem()->InnerGrade;
}

// Drawn from a table of its own, independent of the factor that comes with the quality.
float ItemGenSpecManager::SelectRandomMainValueFactor() const {
    return DrawTable(mainValueFactors.GetAllSpecList(), &ItemMainValueFactorSpec::CraftFrequency)
        .SelectRandomItem()
        ->MainValueFactor;
}

} // namespace inn
