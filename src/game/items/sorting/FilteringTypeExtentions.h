// What the player can narrow a list to. A selection is a list of these types; one that is empty or holds
// All keeps everything.
#pragma once

#include "engine/records/List.h"
#include "heroes/HeroLists.h"
#include "items/Items.h"
#include "wire/types/Items.h"

#include <string>

namespace inn {

NAMED_ENUM(HeroFilteringType, Dealer, Tanker, Supporter, Archer, Magician, Grade1, Grade2, Grade3, Grade4,
           Grade5, PartyAssigned, All, Invalid);

NAMED_ENUM(EquipFilteringType, Weapon, Armor, Accessory, AtkRelic, DefRelic, HpRelic, AtkRune, DefRune,
           HpRune, Grade1, Grade2, Grade3, Grade4, Grade5, InnerGradeD, InnerGradeC, InnerGradeB, InnerGradeA,
           InnerGradeS, InnerGradeSR, All, Invalid);

NAMED_ENUM(MiscFilteringType, Food, EvolutionStone, ModifyStone, ReinforcePowder, Material, Consumable,
           Recipe, Essence, RelicFragment, All, Invalid);

struct FilteringTypeExtentions {
    NAMED_MEMBER_ENUM(FilterItemType, Hero, Equip, Misc, Invalid);

    // "(N/A)" for grades, which have a picture instead.
    static std::string ToString(HeroFilteringType type);
    static std::string ToString(EquipFilteringType type);
    static std::string ToString(MiscFilteringType type);

    // Grade1 for what is no grade.
    static Rarity ToRarity(HeroFilteringType type);
    static Rarity ToRarity(EquipFilteringType type);
    static ItemInnerGrade ToInnerGrade(EquipFilteringType type); // Invalid for what is no quality
};

// Of one of the selected classes, of one of the selected grades, and in a party where that is selected and
// leaves anybody. A group of which nothing is selected keeps all.
void FilterHeroList(HeroDataList& heroes, const List<HeroFilteringType>& selection);
// The same by kind and grade. Qualities narrow nothing.
void FilterEquipList(ItemList& items, const List<EquipFilteringType>& selection);
void FilterMiscList(ItemList& items, const List<MiscFilteringType>& selection); // of any selected kind

} // namespace inn
