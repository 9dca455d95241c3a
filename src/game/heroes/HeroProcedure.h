// What several features do to heroes: dress them, heal and hurt them, let them gain experience, and put
// their actors on levels and take them away. Nothing here asks the server or checks a price.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Record.h"
#include "foundation/Names.h"
#include "heroes/HeroLists.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace inn {

class ItemInstance;
struct ItemInfo;

struct HeroProcedure {
    // --- Equipment. What is worn is in no list of the inventory.
    static void EquipItems(HeroData& heroData, const List<Record<ItemInfo>>& equipmentsPacked);
    // What the slot held is lost: take it off first.
    static void EquipItem(HeroData& heroData, std::shared_ptr<ItemInstance> equipment, int index);
    static std::shared_ptr<ItemInstance> UnequipItem(HeroData& heroData, int index); // null for an empty slot

    // --- Hit points
    static void ModifylHp(HeroData& heroData, float value);          // by so much, within 0 and the maximum
    static void ModifyCurrentHP(HeroData& hero, std::int64_t newHP); // unchecked
    static void ReadyForBattle(HeroData& hero);                      // full HP, and no skill in use

    // --- Experience
    static std::int64_t BaseExpNeededToLevelUp(const HeroData& heroData); // 0 where there is no next level
    // What each level on the way needed, for the bar of a result window. Beyond the last level it is lost.
    static std::vector<std::int64_t> HandleExpGained(HeroData& heroData, std::int64_t baseExpGained);
    static void ForceToLevelUp(HeroData& heroData); // throws at its last level

    static bool CanRecruit(const HeroData& hero); // nothing holds it
};

// Counts a hero at its last level for the account, and for the event that rewards it.
struct HeroMaxLevelEventController {
    static void UpdateHeroMaxLevelEventProgress(const HeroData& targetHero);
};

} // namespace inn
