// The player's items: a copy of the server's two inventories, filled at login and changed only by its
// answers. What a hero wears is in neither list. PlayerData owns the one there is.
//
//     Player().InventoryData->RemoveMiscItem(wheat, 3);
//
// Adding never refuses: what exceeds the size of an inventory lies in its temporary slots.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "items/Items.h"
#include "wire/Records.h"
#include "wire/types/Items.h"

#include <cstdint>

namespace inn {

class AccountData;

class ItemInventoryData {
public:
    explicit ItemInventoryData(AccountData& account) : account(account) {}

    ItemList EquipItemList; // equipment and runes, in the order in which they came
    // Stacks of all else. Those of one kind stand together, the smallest last.
    ItemList MiscItemList;

    // As the player has last chosen, for all lists that show them.
    EquipSortingType EquipSorting = EquipSortingType::Grade;
    MiscSortingType MiscSorting = MiscSortingType::Type;

    void LoadFromServer(const AccountInfo& info);
    void RefreshEquipInventory(int size, const Map<std::int64_t, ItemInfo>& items);
    void RefreshMiscInventory(int size, const Map<std::int64_t, ItemInfo>& items);
    void ResetMiscItemList(const List<ItemInfo>& items);

    // --- Adding. Equipment is kept itself, and marked where it is new; all else only fills stacks.
    void AddItem(const ItemPtr& item, bool isNew);
    void AddMiscItem(const ItemInstance& item);
    void AddMiscItem(int baseIndex, int count);

    // --- Removing. Of more than there is, all goes, and the log is told.
    void RemoveItem(const ItemPtr& item);
    void RemoveMiscItem(int baseIndex, int count);
    // After a main quest, unless the one that follows it needs them.
    void RemoveAllQuestItem(int currQuestIndex);

    // Materials last; then the higher index first, then the fuller stack.
    void SortMiscItemList();

    // --- Finding. Null where there is none.
    bool HasItemInstanceID(ItemCategory category, std::int64_t instanceId) const;
    ItemPtr FindEquipmentItem(std::int64_t instanceId) const;
    ItemPtr FindEquipmentItemWithHeroInventory(std::int64_t instanceId) const;
    ItemList FindMiscItems(int baseIndex) const;
    int GetMiscItemTotalCount(int baseIndex) const;

    // --- Room, also for heroes
    bool IsUsingTemporarySlots(InventoryType type) const;
    bool IsSizeMax(InventoryType type) const;
    void ExtendInventory(InventoryType type); // once the server has

private:
    int* SizeOf(InventoryType type) const; // null for a value that is no inventory
    int CountOf(InventoryType type) const;

    AccountData& account;
};

} // namespace inn
