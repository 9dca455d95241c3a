// An account's items: those that a request names, new ones, and the room for them.
//
// Equipment and runes are single pieces, in the inventory or in a hero's slot. All else lies in stacks,
// and is named by its kind.
#pragma once

#include "server/accounts/Account.h"

#include <vector>

namespace inn {
struct ItemGenBaseSpec;
}

namespace inn::server {

const ItemGenBaseSpec& ItemSpec(int index); // refuses an unknown kind

// --- Pieces

// In the inventory or worn. Refuses an id that is not the account's.
ItemInfo& OwnEquipment(Account& account, std::int64_t id);
// Null for a piece that nobody wears.
HeroInfo* WearerOf(Account& account, std::int64_t id);
// Out of the inventory, to be worn. Refuses one that is worn or under work.
ItemInfo TakeEquipment(Account& account, std::int64_t id);
// The same, to be sold or used up: at least one, each once, and none that is locked.
std::vector<ItemInfo> TakeSpareEquipment(Account& account, const List<std::int64_t>& ids);
// Into the inventory without counting as new, as one that was taken off. One without an id gets one.
ItemInfo& PutEquipment(Account& account, ItemInfo piece);

// --- Stacks

std::int64_t CountItems(const Account& account, int index);
// Refuses a count below 1, and one that the account does not have.
void TakeItems(Account& account, int index, std::int64_t count);
// Counts by kind. Empty pairs, whose kind or count is 0, are passed over: recipes have them.
void TakeItems(Account& account, const Map<int, int>& counts);

// --- New ones

// With quality and options drawn, or a stack of any height. It is nobody's until it is granted.
ItemInfo NewItem(int index, int count = 1);
// Adds it, whatever the inventory's size, and returns it as the client is told: with an id.
ItemInfo Grant(Account& account, const ItemInfo& item);

// Refuses while the inventory holds more than its size. The client checks the same before it asks for
// something that brings more.
void NeedRoom(const Account& account, InventoryType inventory);

} // namespace inn::server
