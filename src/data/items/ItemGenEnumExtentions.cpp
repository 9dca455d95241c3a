/*
 * Gives the sub-categories an item can have as one sorted list, and tells the equipment slot that
 * belongs to each.
 */
#include "data/items/ItemGenEnumExtentions.h"

#include <algorithm>

namespace inn::ItemGenEnumExtentions {

// Built from the enum's own members on the first call and kept for the whole run, so the reference
// stays valid and a new sub-category appears here by itself.
const std::vector<ItemSubCategory>& SubCategoryList() {
    static const auto all = [] {
        std::vector<ItemSubCategory> list;
        for (const EnumInfo::Member& member : InfoOf<ItemSubCategory>().Members())
            list.push_back(static_cast<ItemSubCategory>(member.Value));
        std::erase(list, ItemSubCategory::Invalid);
        std::ranges::sort(list);
        return list;
    }();
    return all;
}

ItemSlotType ToSlotType(ItemSubCategory subCategory) {
    switch (subCategory) {
    case ItemSubCategory::Weapon: return ItemSlotType::Weapon;
    case ItemSubCategory::Armor: return ItemSlotType::Armor;
    case ItemSubCategory::Accessory: return ItemSlotType::Accessory;
    case ItemSubCategory::AtkRune: return ItemSlotType::AtkRune;
    case ItemSubCategory::DefRune: return ItemSlotType::DefRune;
    case ItemSubCategory::HpRune: return ItemSlotType::HpRune;
    case ItemSubCategory::AtkRelic: return ItemSlotType::AtkRelic;
    case ItemSubCategory::DefRelic: return ItemSlotType::DefRelic;
    case ItemSubCategory::HPRelic: return ItemSlotType::HpRelic;
    // A new wearable sub-category needs its own case above; without one it lands here and counts
    // as unwearable.
    default: return ItemSlotType::NoEquip;
    }
}

} // namespace inn::ItemGenEnumExtentions
