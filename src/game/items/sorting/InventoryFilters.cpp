/*
 * Keeps a few ready-made item conditions under fixed names for an InventoryFilterController to
 * switch on and off. Initialize must run before Get or GetAll, as the map is empty until then.
 */
#include "items/sorting/InventoryFilters.h"

#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/records/Map.h"

namespace inn {

static Map<std::string, ItemFilterPreset::Action> presets;

static ItemFilterPreset::Action OnlyOf(ItemSubCategory kind, const Text& displayName) {
    return std::make_shared<InventoryFilterAction<ItemInstance>>(
        displayName.Value(),
        [kind](const ItemInstance& item) { return item.BaseSpec().ItemSubCategory == kind; });
}

void ItemFilterPreset::Initialize() {
    // Replaces the actions with new objects. Controllers know an action by its pointer, so one
    // registered before this call is not matched by the one that Get returns afterwards.
    presets = {{"ArmorOnly", OnlyOf(ItemSubCategory::Armor, ConstString.ItemSubCategory_Armor)},
               {"WeaponOnly", OnlyOf(ItemSubCategory::Weapon, ConstString.ItemSubCategory_Weapon)},
               {"AccessoryOnly", OnlyOf(ItemSubCategory::Accessory, ConstString.ItemSubCategory_Accessory)}};
}

ItemFilterPreset::Action ItemFilterPreset::Get(std::string_view presetName) {
    return presets.At(std::string(presetName));
}

std::vector<ItemFilterPreset::Action> ItemFilterPreset::GetAll() {
    std::vector<Action> all;
    for (const auto& [name, action] : presets)
        all.push_back(action);
    return all;
}

} // namespace inn
