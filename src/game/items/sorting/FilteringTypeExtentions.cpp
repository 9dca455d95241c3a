/*
 * Narrows lists of heroes and items in place to what a selection asks for, and names the filter
 * types. Tables tie a type to its name and to the classes or kinds that it lets through; grades
 * are not in them but are worked out from their place in the enum. A filter first returns early if
 * the selection keeps all, then collects the selected values and erases the entries that match
 * none of them.
 */
#include "items/sorting/FilteringTypeExtentions.h"

#include "data/items/ItemInstance.h"
#include "heroes/HeroData.h"
#include "heroes/parties/FormationDataManager.h"
#include "items/sorting/SortKeys.h"

namespace inn {

namespace {

using Messages = InterfaceMessages;
using Hero = HeroFilteringType;
using Equip = EquipFilteringType;
using Misc = MiscFilteringType;
using Kind = ItemSubCategory;

// A row with empty Passes adds a name but no value to compare with; a type of that sort needs its
// own handling in the filter.
template <class FilteringType, class Value> struct FilterRow {
    FilteringType Type;
    MessageKey Name;
    std::vector<Value> Passes = {};
};

// PartyAssigned has no class, so it does not narrow the classes; FilterHeroList asks about parties
// in a separate step.
const FilterRow<Hero, ClassType> heroFilters[] = {
    {Hero::Dealer, &Messages::UI_Filtering_Dealer, {ClassType::Dealer}},
    {Hero::Tanker, &Messages::UI_Filtering_Tanker, {ClassType::Tanker}},
    {Hero::Supporter, &Messages::UI_Filtering_Supporter, {ClassType::Supporter}},
    {Hero::Archer, &Messages::UI_Filtering_Archer, {ClassType::Archer}},
    {Hero::Magician, &Messages::UI_Filtering_Magician, {ClassType::Magician}},
    {Hero::PartyAssigned, &Messages::UI_Filtering_PartyAssigned},
    {Hero::All, &Messages::UI_Filtering_All},
};

// Grades and inner grades have no row here, so selecting them leaves the list of wanted kinds as
// it was.
const FilterRow<Equip, Kind> equipFilters[] = {
    {Equip::Weapon, &Messages::UI_Filtering_Weapon, {Kind::Weapon}},
    {Equip::Armor, &Messages::UI_Filtering_Armor, {Kind::Armor}},
    {Equip::Accessory, &Messages::UI_Filtering_Accessory, {Kind::Accessory}},
    {Equip::AtkRelic, &Messages::UI_Filtering_AtkRelic, {Kind::AtkRelic}},
    {Equip::DefRelic, &Messages::UI_Filtering_DefRelic, {Kind::DefRelic}},
    {Equip::HpRelic, &Messages::UI_Filtering_HpRelic, {Kind::HPRelic}},
    {Equip::AtkRune, &Messages::UI_Filtering_AtkRune, {Kind::AtkRune}},
    {Equip::DefRune, &Messages::UI_Filtering_DefRune, {Kind::DefRune}},
    {Equip::HpRune, &Messages::UI_Filtering_HpRune, {Kind::HpRune}},
    {Equip::All, &Messages::UI_Filtering_All},
};

// One type may stand for several kinds: EvolutionStone lets through six, ReinforcePowder five.
const FilterRow<Misc, Kind> miscFilters[] = {
    {Misc::Food, &Messages::UI_Filtering_Food, {Kind::Food}},
    {Misc::EvolutionStone,
     &Messages::UI_Filtering_EvolutionStone,
     {Kind::EvolutionStone, Kind::DealerEvolutionStone, Kind::TankerEvolutionStone,
      Kind::ArcherEvolutionStone, Kind::MagicianEvolutionStone, Kind::SupporterEvolutionStone}},
    {Misc::ModifyStone, &Messages::UI_Filtering_ModifyStone, {Kind::ModifyStone}},
    {Misc::ReinforcePowder,
     &Messages::UI_Filtering_ReinforcePowder,
     {Kind::ReinforcePowder, Kind::AccessoryOre, Kind::ArmorOre, Kind::RuneOre, Kind::WeaponOre}},
    {Misc::Material, &Messages::UI_Filtering_Material, {Kind::Material}},
    {Misc::Consumable, &Messages::UI_Filtering_Consumable}, // goes by the category
    {Misc::Recipe, &Messages::UI_Filtering_Recipe, {Kind::Recipe}},
    {Misc::Essence, &Messages::UI_Filtering_Essence, {Kind::Essence}},
    {Misc::RelicFragment, &Messages::UI_Filtering_RelicFragment, {Kind::RelicFragment}},
    {Misc::All, &Messages::UI_Filtering_All},
};

template <class Type> bool KeepsAll(const List<Type>& selection) {
    return selection.IsEmpty() || selection.Contains(Type::All);
}

// Relies on Grade1 to Grade5 standing together in both enums. A type put between them would count
// as a grade.
template <class Type> bool IsGrade(Type type) { return type >= Type::Grade1 && type <= Type::Grade5; }

// The distance from Grade1 is the rarity: Grade3 stands two places after it and gives 2, wherever
// the enum begins its grades. What is no grade gives 0 just as Grade1 does, so SelectedGrades asks
// IsGrade first.
template <class Type> Rarity RarityOf(Type type) {
    return static_cast<Rarity>(IsGrade(type) ? static_cast<int>(type) - static_cast<int>(Type::Grade1) : 0);
}

// Walks the table, not the selection, so a type selected twice adds its values once.
template <class Type, class Value, std::size_t Count>
std::vector<Value> SelectedValues(const FilterRow<Type, Value> (&rows)[Count], const List<Type>& selection) {
    std::vector<Value> values;
    for (const auto& row : rows)
        if (selection.Contains(row.Type))
            values.insert(values.end(), row.Passes.begin(), row.Passes.end());
    return values;
}

template <class Type> std::vector<Rarity> SelectedGrades(const List<Type>& selection) {
    std::vector<Rarity> grades;
    for (const Type type : selection)
        if (IsGrade(type))
            grades.push_back(RarityOf(type));
    return grades;
}

template <class Value> bool IsAmong(Value value, const std::vector<Value>& values) {
    return std::ranges::find(values, value) != values.end();
}

// Differs from IsAmong on an empty list: here nothing selected lets the value through, there it
// matches nothing.
template <class Value> bool Passes(Value value, const std::vector<Value>& selected) {
    return selected.empty() || IsAmong(value, selected);
}

} // namespace

std::string FilteringTypeExtentions::ToString(Hero type) { return DisplayNameIn(heroFilters, type); }
std::string FilteringTypeExtentions::ToString(Equip type) { return DisplayNameIn(equipFilters, type); }
std::string FilteringTypeExtentions::ToString(Misc type) { return DisplayNameIn(miscFilters, type); }

Rarity FilteringTypeExtentions::ToRarity(Hero type) { return RarityOf(type); }
Rarity FilteringTypeExtentions::ToRarity(Equip type) { return RarityOf(type); }

// Counts from 1: InnerGradeD gives 1 and InnerGradeSR, five places on, gives 6. The two enums must
// keep the same order.
ItemInnerGrade FilteringTypeExtentions::ToInnerGrade(Equip type) {
    if (type < Equip::InnerGradeD || type > Equip::InnerGradeSR)
        return ItemInnerGrade::Invalid;
    return static_cast<ItemInnerGrade>(static_cast<int>(type) - static_cast<int>(Equip::InnerGradeD) + 1);
}

void FilterHeroList(HeroDataList& heroes, const List<Hero>& selection) {
    if (KeepsAll(selection))
        return;
    const auto classes = SelectedValues(heroFilters, selection);
    const auto grades = SelectedGrades(selection);
    std::erase_if(heroes, [&](const auto& hero) {
        return !Passes(hero->HeroSpec->HeroClassType, classes) ||
               !Passes(static_cast<Rarity>(hero->HeroSpec->Grade), grades);
    });
    const auto isInNoParty = [](const auto& hero) {
        return FormationDataManager::GetFormationIndexOf(*hero) < 0;
    };
    // Looks at the heroes that class and grade have left. If three archers remain and one is in a
    // party, that one stays; if none is, all three stay instead of an empty list.
    if (selection.Contains(Hero::PartyAssigned) && !std::ranges::all_of(heroes, isInNoParty))
        std::erase_if(heroes, isInNoParty);
}

void FilterEquipList(ItemList& items, const List<Equip>& selection) {
    if (KeepsAll(selection))
        return;
    const auto kinds = SelectedValues(equipFilters, selection);
    const auto grades = SelectedGrades(selection);
    // Both groups must agree: Weapon, Armor and Grade2 together keep weapons and armor of the
    // second grade.
    std::erase_if(items, [&](const ItemPtr& item) {
        return !Passes(item->BaseSpec().ItemSubCategory, kinds) || !Passes(item->ItemRarity(), grades);
    });
}

void FilterMiscList(ItemList& items, const List<Misc>& selection) {
    if (KeepsAll(selection))
        return;
    const auto kinds = SelectedValues(miscFilters, selection);
    const bool takesConsumables = selection.Contains(Misc::Consumable);
    // Uses IsAmong, not Passes: with Consumable alone selected, kinds is empty, and Passes would
    // let every item through. Food is taken out of the consumables because it has a filter of its
    // own; selecting both brings it back through kinds.
    const auto isSelected = [&](const ItemGenBaseSpec& spec) {
        return IsAmong(spec.ItemSubCategory, kinds) ||
               (takesConsumables && spec.ItemCategory == ItemCategory::Consumable &&
                spec.ItemSubCategory != Kind::Food);
    };
    // Empty entries are dropped here, and the test must precede BaseSpec, which needs an item. A
    // selection that keeps all has returned earlier and leaves them in.
    std::erase_if(items, [&](const ItemPtr& item) { return !item || !isSelected(item->BaseSpec()); });
}

} // namespace inn
