/*
 * Loads the item tables and answers questions about them. The constructor also turns the numbered
 * cost columns of the reinforcement and modification rows into lists. Searches walk the rows in
 * table order and take the first match, while lookups by key go through the maps. Finders return
 * null for a missing row; the functions that return a reference or a quality factor throw instead.
 * The least and best quality are found by sorting the rows that crafting can produce.
 */
#include "data/items/ItemTables.h"

#include "wire/Envelopes.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <stdexcept>

namespace inn {

namespace {

// What a new item can have, the largest factor first.
template <class Row> std::vector<const Row*> ByFactor(const SpecLoader<Row>& table) {
    // Rows with a CraftFrequency of 0 cannot come out of a craft draw, so they must not count as
    // the least or the best.
    auto rows = table.AllWhere([](const Row& row) { return row.CraftFrequency > 0; });
    // Stable, so that rows with equal factors stay in the table's order.
    std::ranges::stable_sort(rows, std::greater(), &Row::MainValueFactor);
    return rows;
}

// The sorted list is temporary but holds pointers into the table, so the row outlives it. If no
// row can be crafted, at() throws.
template <class Row> const Row& Largest(const SpecLoader<Row>& table) { return *ByFactor(table).at(0); }
template <class Row> const Row& Smallest(const SpecLoader<Row>& table) {
    const auto rows = ByFactor(table);
    // For an empty list size() - 1 wraps round to a huge index, which at() rejects by throwing.
    // Among equal factors this gives the row that comes last in the table.
    return *rows.at(rows.size() - 1);
}

// Factors are floats, so they are compared with a tolerance: 1.0504 matches 1.05, but 1.052 does
// not.
bool IsClose(float factor, float other) { return std::abs(factor - other) < 0.001f; }

} // namespace

// Members are initialized in the order of their declaration, not of this list. Each map is
// declared after the table it is built on, and has to stay there.
ItemTables::ItemTables(std::string_view items, std::string_view rarities, std::string_view options,
                       std::string_view crafts, std::string_view reinforcements,
                       std::string_view modifications, std::string_view innerGrades,
                       std::string_view mainValueFactors)
    : items(items), rarities(rarities), options(options), crafts(crafts), reinforcements(reinforcements),
      modifications(modifications), innerGrades(innerGrades), mainValueFactors(mainValueFactors) {
    // The parameters have the same names as the members and hide them, hence this-> in both loops.
    for (ItemGenReinforceSpec& cost : this->reinforcements.Rows())
        cost.FillLists();
    for (ItemGenModifySpec& cost : this->modifications.Rows()) {
        // Materials and quantities belong together by position. Pairs without a quantity are
        // dropped, so quantities of 3, 0 and 2 give two entries, and a position in Materials need
        // not match the number of its column.
        const auto materials = cost.AllMaterials(), quantities = cost.AllQuantities();
        for (std::size_t at = 0; at < materials.size(); ++at) {
            if (quantities[at] > 0)
                cost.Materials.push_back({materials[at], quantities[at]});
        }
        cost.FixCosts = {cost.FixCost1, cost.FixCost2, cost.FixCost3};
    }
}

const ItemGenBaseSpec* ItemTables::FindBaseSpec(ItemSubCategory subCategory, Rarity rarity) const {
    return items.FirstWhere([=](const ItemGenBaseSpec& item) {
        return item.ItemSubCategory == subCategory && item.Rarity == rarity;
    });
}

const ItemCraftSpec* ItemTables::FindCraftSpec(int index) const {
    return crafts.FirstWhere([index](const ItemCraftSpec& craft) { return craft.RecipeIndex == index; });
}

const ItemGenRarityConfigSpec* ItemTables::FindRarityConfig(Rarity rarity) const {
    return rarities.FirstWhere(
        [rarity](const ItemGenRarityConfigSpec& config) { return config.ConfigRarity == rarity; });
}

// There is one row at most for a rarity and honor, since the map is set to fail on a repeated key.
const ItemGenModifySpec& ItemTables::FindModifySpec(Rarity rarity, bool isHonor) const {
    if (const ItemGenModifySpec* const cost = modificationsByRarity.Find(rarity, isHonor))
        return *cost;
    throw GameServerException(ServerFailureType::NoSpec, "No proper ItemGenModifySpec.");
}

// Expects the level to be reached, not the present one. Both ends of a range belong to it: a row
// from 1 to 5 serves targets 1 and 5, and 6 needs another row. Where ranges overlap, the first row
// in the table wins.
const ItemGenReinforceSpec& ItemTables::GetReinforceSpec(const ItemGenBaseSpec& item,
                                                         int targetReinforceLevel) const {
    const ItemReinforceCategory type = GetReinforceCategory(item.ItemSubCategory, item.UseClass1);
    const ItemGenReinforceSpec* const cost = reinforcements.FirstWhere([&](const ItemGenReinforceSpec& row) {
        return row.Type == type && row.IsHonor == item.IsHonor && row.Rarity == item.Rarity &&
               row.ReinforceLvMin <= targetReinforceLevel && targetReinforceLevel <= row.ReinforceLvMax;
    });
    if (cost)
        return *cost;
    throw GameServerException(ServerFailureType::NoSpec, "No proper ItemGenReinforceSpec.");
}

// The class matters for relics alone; a weapon costs the same whoever uses it.
ItemReinforceCategory ItemTables::GetReinforceCategory(ItemSubCategory subCategory, ClassType useClass) {
    switch (subCategory) {
    case ItemSubCategory::Weapon: return ItemReinforceCategory::Weapon;
    case ItemSubCategory::Armor: return ItemReinforceCategory::Armor;
    case ItemSubCategory::Accessory: return ItemReinforceCategory::Accessory;
    case ItemSubCategory::AtkRelic:
    case ItemSubCategory::DefRelic:
    case ItemSubCategory::HPRelic: return GetReinforceCategoryOfRelicUseClass(useClass);
    // Takes in the three runes, but also every sub-category not named above.
    default: return ItemReinforceCategory::Rune;
    }
}

ItemReinforceCategory ItemTables::GetReinforceCategoryOfRelicUseClass(ClassType useClass) {
    switch (useClass) {
    case ClassType::Supporter: return ItemReinforceCategory::SupporterRelic;
    case ClassType::Dealer: return ItemReinforceCategory::DealerRelic;
    case ClassType::Tanker: return ItemReinforceCategory::TankerRelic;
    case ClassType::Magician: return ItemReinforceCategory::MagicianRelic;
    // Stands for any class not listed, so a new class would pay the archer's price until it gets a
    // case.
    default: return ItemReinforceCategory::ArcherRelic;
    }
}

const ItemGenInnerGradeSpec* ItemTables::GetQualitySpec(ItemInnerGrade grade) const {
    return innerGrades.FirstWhere(
        [grade](const ItemGenInnerGradeSpec& quality) { return quality.InnerGrade == grade; });
}

// Unlike GetQualitySpec, which returns null, this throws, so a missing grade cannot pass for a
// factor of 0.
float ItemTables::GetQualityFactor(ItemInnerGrade innerGrade) const {
    if (const ItemGenInnerGradeSpec* const quality = GetQualitySpec(innerGrade))
        return quality->MainValueFactor;
    throw std::out_of_range("The tables have no quality " + ToText(innerGrade) + ".");
}

// Least and best go by MainValueFactor, not by the number of the grade.
const ItemGenInnerGradeSpec& ItemTables::GetMinQualitySpec() const { return Smallest(innerGrades); }
const ItemGenInnerGradeSpec& ItemTables::GetMaxQualitySpec() const { return Largest(innerGrades); }
const ItemMainValueFactorSpec& ItemTables::GetMinMainValueFactorSpec() const {
    return Smallest(mainValueFactors);
}
const ItemMainValueFactorSpec& ItemTables::GetMaxMainValueFactorSpec() const {
    return Largest(mainValueFactors);
}

// A factor near 0 gives 0 without a search, the same answer as for no match, so the caller cannot
// tell the two apart. If several rows lie within the tolerance, the first one counts.
int ItemTables::GetIndexFromMainValueFactor(float mainValueFactor) const {
    if (IsClose(mainValueFactor, 0))
        return 0;
    const ItemMainValueFactorSpec* const step =
        mainValueFactors.FirstWhere([mainValueFactor](const ItemMainValueFactorSpec& row) {
            return IsClose(mainValueFactor, row.MainValueFactor);
        });
    return step ? step->Index : 0;
}

} // namespace inn
