// The part of SortingTypeExtentions that is about items.
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "items/ItemRules.h"
#include "items/sorting/SortKeys.h"
#include "items/sorting/SortingTypeExtentions.h"

#include <array>
#include <tuple>

namespace inn {

namespace {

using Messages = InterfaceMessages;
using Equip = EquipSortingType;
using Main = ItemMainValueType;

// One row links a sorting key, its stat and the main value that feeds the stat, so the table can
// be searched by any of the three.
struct EquipKey {
    Equip Type;
    MessageKey Name;
    ParamType Stat = ParamType::Invalid;
    Main MainValue = Main::Invalid; // the one that raises this stat
    bool IsShown = true;
};

// Accuracy and Evade are hidden: they can still be sorted by, but ShownStatOf and EquipKeyShowing
// answer Invalid for them. Accuracy also has no main value, so its stat comes from options alone.
constexpr EquipKey equipKeys[] = {
    {Equip::Grade, &Messages::UI_Sorting_Grade},
    {Equip::Reinforcement, &Messages::UI_Sorting_Reinforcement},
    {Equip::Type, &Messages::UI_Sorting_Type},
    {Equip::PhysicalAtk, &Messages::UI_Sorting_PhysicalAttack, ParamType::PhysicalAtk, Main::PhysicalAtk},
    {Equip::MagicalAtk, &Messages::UI_Sorting_MagicalAttack, ParamType::MagicalAtk, Main::MagicalAtk},
    {Equip::PhysicalAC, &Messages::UI_Sorting_PhysicalDefence, ParamType::PhysicalAC, Main::PhysicalAC},
    {Equip::MagicalAC, &Messages::UI_Sorting_MagicalDefence, ParamType::MagicalAC, Main::MagicalAC},
    {Equip::HP, &Messages::UI_Sorting_HP, ParamType::HP, Main::HP},
    {Equip::Critical, &Messages::UI_Sorting_Critical, ParamType::Critical, Main::Critical},
    {Equip::Accuracy, &Messages::UI_Sorting_Accuracy, ParamType::Hit, Main::Invalid, false},
    {Equip::Evade, &Messages::UI_Sorting_Evade, ParamType::Dodge, Main::Dodge, false},
    {Equip::CriticalDmg, &Messages::UI_Sorting_CriticalDmg, ParamType::CriticalDmg, Main::CriticalDmg},
    {Equip::Atk_Multiply, &Messages::UI_Sorting_AtkMultiply, ParamType::Atk_Multiply, Main::Atk_Multiply},
    {Equip::HP_Multiply, &Messages::UI_Sorting_HPMultiply, ParamType::HP_Multiply, Main::HP_Multiply},
    {Equip::AC_Multiply, &Messages::UI_Sorting_ACMultiply, ParamType::AC_Multiply, Main::AC_Multiply},
    {Equip::CriticalDmg_Addition, &Messages::UI_Sorting_CriticalAddition, ParamType::CriticalDmg_Addition,
     Main::CriticalDmg_Addition},
};

constexpr struct {
    MiscSortingType Type;
    MessageKey Name;
} miscKeys[] = {{MiscSortingType::Type, &Messages::UI_Sorting_Type},
                {MiscSortingType::Grade, &Messages::UI_Sorting_Grade}};

// The member pointer picks the column to search, and the first match wins. Invalid stands in
// several rows, so searching for it can return an unrelated one such as Grade; callers rule it out
// where that matters. The fallback is static because a reference to it is returned.
template <class Value> const EquipKey& KeyWith(Value EquipKey::* field, Value value) {
    static constexpr EquipKey none{Equip::Invalid, nullptr};
    const auto key = std::ranges::find(equipKeys, value, field);
    return key == std::end(equipKeys) ? none : *key;
}

// What an item adds to each stat.
class ItemStats {
public:
    // Main value and options go into the same totals, so a main PhysicalAtk of 100 and an option
    // of 15 on that stat make 115.
    explicit ItemStats(const ItemInstance& item) {
        if (const Main type = item.BaseSpec().MainValueType; type != Main::Invalid)
            Add(KeyWith(&EquipKey::MainValue, type).Stat, item.MainValue);
        const ItemGenSpecManager& specs = *Specs().ItemGenSpec;
        // Stops at the shorter of the two lists, so that an option is always read with its value.
        // Places holding 0 and options that the specs do not know are skipped.
        for (int place = 0; place < std::min(item.Options.Count(), item.OptionValues.Count()); ++place)
            if (const ItemGenOptionSpec* const option =
                    item.Options[place] ? specs.FindOption(item.Options[place]) : nullptr)
                Add(option->ParamType, item.OptionValues[place]);
    }
    float Of(ParamType stat) const { return IsStat(stat) ? totals[static_cast<int>(stat)] : 0; }

private:
    // Guards the array index: a stat outside the range is ignored by Add and reads as 0 in Of.
    static bool IsStat(ParamType stat) { return stat >= ParamType{} && stat < ParamType::MAX; }
    void Add(ParamType stat, float value) {
        if (IsStat(stat))
            totals[static_cast<int>(stat)] += value;
    }

    std::array<float, static_cast<int>(ParamType::MAX)> totals{};
};

// Takes finished stats, so that a sort adds up an item's options once and not again for each
// phase. Quest has no sign, so its value is the same in both directions.
float ValueOf(Equip type, const ItemInstance& item, const ItemStats& stats, bool isAscending) {
    const ItemGenBaseSpec& spec = item.BaseSpec();
    const float sign = isAscending ? -1 : 1;
    switch (type) {
    case Equip::Quest: return spec.QuestType == ItemQuestType::Quest;
    case Equip::Grade: return sign * static_cast<float>(spec.Rarity);
    case Equip::Honor: return sign * static_cast<float>(spec.IsHonor);
    case Equip::Reinforcement: return sign * static_cast<float>(item.ReinforceLevel);
    case Equip::Type: return sign * static_cast<float>(spec.ItemSubCategory);
    default: return sign * stats.Of(KeyWith(&EquipKey::Type, type).Stat);
    }
}

} // namespace

std::string SortingTypeExtentions::ToString(Equip type) { return DisplayNameIn(equipKeys, type); }
std::string SortingTypeExtentions::ToString(MiscSortingType type) { return DisplayNameIn(miscKeys, type); }

// Type, Accuracy and Evade are not among the fourteen usual phases; choosing one of them makes
// fifteen, which is the room that SortEquipList has.
std::vector<Equip> SortingTypeExtentions::SortingMethodPhases(Equip type) {
    using enum EquipSortingType;
    return WithFirst(type,
                     {Grade, Honor, Reinforcement, PhysicalAtk, MagicalAtk, PhysicalAC, MagicalAC, HP,
                      Critical, CriticalDmg, Atk_Multiply, AC_Multiply, HP_Multiply, CriticalDmg_Addition});
}

std::vector<MiscSortingType> SortingTypeExtentions::SortingMethodPhases(MiscSortingType type) {
    return WithFirst(type, {MiscSortingType::Type, MiscSortingType::Grade, MiscSortingType::Honor});
}

float SortingTypeExtentions::GetValue(Equip type, const ItemInstance& item, bool isAscending) {
    return ValueOf(type, item, ItemStats(item), isAscending);
}

float SortingTypeExtentions::GetValue(MiscSortingType type, const ItemInstance& item, bool isAscending) {
    // Must follow the numbering of MiscSortingType, as the type's number is the index. A negative
    // number becomes a huge one in the cast, so it gives 0 like any other beyond the end.
    constexpr Equip sameKeys[] = {Equip::Type, Equip::Grade, Equip::Honor, Equip::Quest};
    const auto place = static_cast<std::size_t>(type);
    return place < std::size(sameKeys) ? GetValue(sameKeys[place], item, isAscending) : 0;
}

float SortingTypeExtentions::GetItemValue(const ItemInstance& item, ParamType type) {
    return ItemStats(item).Of(type);
}

Main SortingTypeExtentions::MainValueTypeFromItemOptionValueType(ParamType type) {
    return KeyWith(&EquipKey::Stat, type).MainValue;
}

ParamType SortingTypeExtentions::ShownStatOf(Equip type) {
    const EquipKey& key = KeyWith(&EquipKey::Type, type);
    return key.IsShown ? key.Stat : ParamType::Invalid;
}

// Without the test for Invalid the search would stop at Grade, whose row has no stat.
Equip SortingTypeExtentions::EquipKeyShowing(ParamType stat) {
    const EquipKey& key = KeyWith(&EquipKey::Stat, stat);
    return key.IsShown && stat != ParamType::Invalid ? key.Type : Equip::Invalid;
}

void SortEquipList(ItemList& items, Equip type, bool isAscending) {
    const auto phases = SortingTypeExtentions::SortingMethodPhases(type);
    // Keys are negated so that the greatest value comes first. Reinforcements 3 and 7 give -3 and
    // -7, which puts 7 in front; ascending, ValueOf has already changed the sign, the keys are 3
    // and 7, and 3 leads. The instance id settles what is still equal, so the result does not
    // depend on the earlier order.
    SortByKey(items, [&](const ItemPtr& item) {
        const ItemStats stats(*item);
        std::array<float, 15> values{};
        for (std::size_t phase = 0; phase < phases.size(); ++phase)
            values.at(phase) = -ValueOf(phases[phase], *item, stats, isAscending);
        return std::pair(values, item->InstanceID);
    });
}

void SortMiscList(ItemList& items, MiscSortingType type, bool isAscending) {
    const auto phases = SortingTypeExtentions::SortingMethodPhases(type);
    // Empty entries must go before sorting, since the key reads the item. Their number is kept to
    // put them back: of ten entries with three empty, seven are sorted and three empty ones
    // follow.
    const std::size_t emptyEntries = std::erase(items, nullptr);
    SortByKey(items, [&](const ItemPtr& item) {
        std::array<float, 4> values{};
        for (std::size_t phase = 0; phase < phases.size(); ++phase)
            values.at(phase) = -SortingTypeExtentions::GetValue(phases[phase], *item, isAscending);
        const ItemGenBaseSpec& spec = item->BaseSpec();
        // False sorts before true, so event items lead and usable ones come next, whichever
        // direction is chosen. Only then do the phases count, followed by the item's index, the
        // larger stack and the instance id.
        return std::tuple(spec.ItemSubCategory != ItemSubCategory::EventItem, !IsUsable(spec), values,
                          spec.UniqueIndex, -item->StackCount(), item->InstanceID);
    });
    // Growing the list again appends null entries, so it gets back its former length with the
    // empty places at the end.
    items.resize(items.size() + emptyEntries);
}

} // namespace inn
