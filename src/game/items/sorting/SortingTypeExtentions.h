// The order of every list of heroes, equipment and other items. A sort compares key after key, its phases:
// the chosen key first, then the usual ones. The larger value comes first, and equal entries keep their
// order.
#pragma once

#include "heroes/HeroLists.h"
#include "items/Items.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <cstdint>
#include <string>
#include <vector>

namespace inn {

struct SortingTypeExtentions {
    NAMED_MEMBER_ENUM(SortItemType, Hero, Equip, Misc, Invalid);

    // "(N/A)" for a key that no player chooses.
    static std::string ToString(HeroSortingType type);
    static std::string ToString(EquipSortingType type);
    static std::string ToString(MiscSortingType type);

    // Unlocked heroes, then idle ones, may go before all else. Idle ones always do where work is the key.
    static std::vector<HeroSortingType> SortingMethodPhases(HeroSortingType type, bool actionTypeFirst,
                                                            bool usingLocked);
    static std::vector<EquipSortingType> SortingMethodPhases(EquipSortingType type);
    static std::vector<MiscSortingType> SortingMethodPhases(MiscSortingType type);

    static float GetValue(EquipSortingType type, const ItemInstance& item, bool isAscending);
    static float GetValue(MiscSortingType type, const ItemInstance& item, bool isAscending);

    // What its main value and its options add to one stat.
    static float GetItemValue(const ItemInstance& item, ParamType type);

    // The keys whose value icons can show, and back. Invalid for all others.
    static ParamType ShownStatOf(HeroSortingType type);
    static ParamType ShownStatOf(EquipSortingType type);
    static HeroSortingType HeroKeyShowing(ParamType stat);
    static EquipSortingType EquipKeyShowing(ParamType stat);

    // --- Not used by the game yet
    static std::int64_t GetComparisonValue(HeroSortingType type, const HeroData& hero, bool isAscending);
    static ItemMainValueType MainValueTypeFromItemOptionValueType(ParamType type);
};

void SortHeroList(HeroDataList& heroes, HeroSortingType type, bool actionTypeFirst, bool usingLocked);
void SortEquipList(ItemList& items, EquipSortingType type, bool isAscending); // at last by instance id
// Event items come first, then those that can be used; null entries come last.
void SortMiscList(ItemList& items, MiscSortingType type, bool isAscending);

} // namespace inn
