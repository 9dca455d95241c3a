/*
 * Moves items in and out of an account, as single pieces or as stacks. A piece has an id of its
 * own and lies in the equipment inventory or in a hero's slot. For stacks only the total of a kind
 * matters: taking and granting both work out the new total and let Restack lay it out afresh.
 * NewItem makes an item without an owner, and Grant sends it down one of the two ways by its kind.
 */
#include "server/rules/Items.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "engine/records/Clone.h"
#include "server/game/Refuse.h"
#include "server/rules/Missions.h"

#include <algorithm>
#include <map>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

ItemInfo* FindWorn(HeroInfo& hero, std::int64_t id) {
    for (Record<ItemInfo>& slot : hero.EquipmentsPacked) {
        // An empty slot holds no record, so that is tested before the id.
        if (slot && slot->Id == id)
            return &slot.Edit();
    }
    return nullptr;
}

// At least 1, since CountStacks divides by it and Restack would never finish with stacks of 0.
std::int64_t StackSize(int index) { return std::max(ItemSpec(index).MaxStack, 1); }

// Lays out so many of a kind as the client does: full stacks, then the rest. Returns the last one's id.
std::int64_t Restack(Account& account, int index, std::int64_t total) {
    // With a stack size of 100, stacks of 100 and 30 and a new total of 250, the two become 100
    // and 100, and a new stack takes the last 50. A total of 0 removes every stack of the kind and
    // returns 0.
    Map<Text, ItemInfo>& inventory = account.Info.MiscItemInventory;
    const std::int64_t size = StackSize(index);
    std::int64_t last = 0;
    const auto fill = [&](ItemInfo& stack) {
        // The cast can't lose anything, as the stack size is itself an int.
        stack.StackCount = static_cast<int>(std::min(total, size));
        total -= stack.StackCount;
        last = stack.Id;
    };
    // Collected first and removed after the loop, since the inventory can't lose entries while it
    // is being walked.
    std::vector<Text> emptied;
    for (auto& [key, stack] : inventory) {
        if (stack.BaseItemIndex == index && total > 0)
            fill(stack);
        else if (stack.BaseItemIndex == index)
            emptied.push_back(key);
    }
    for (const Text& key : emptied)
        inventory.Remove(key);
    while (total > 0) {
        const std::int64_t id = NewInstanceId(account);
        ItemInfo& stack = inventory[std::to_string(id)] = NewItem(index);
        stack.Id = id;
        fill(stack);
    }
    return last;
}

std::int64_t CountStacks(const Account& account) {
    std::map<int, std::int64_t> totals;
    for (const auto& [key, stack] : account.Info.MiscItemInventory)
        totals[stack.BaseItemIndex] += stack.StackCount;
    std::int64_t stacks = 0;
    // Rounded up for each kind: 250 at 100 a stack gives (250 + 99) / 100 = 3. Two stacks of 50
    // count as one, because the total decides and not the entries as they lie.
    for (const auto& [index, total] : totals)
        stacks += (total + StackSize(index) - 1) / StackSize(index);
    return stacks;
}

} // namespace

const ItemGenBaseSpec& ItemSpec(int index) {
    return Need(Need(Specs().ItemGenSpec).FindBaseSpec(index), Failure::InvalidItemId);
}

ItemInfo& OwnEquipment(Account& account, std::int64_t id) {
    if (ItemInfo* const piece = account.Info.EquipItemInventory.Find(std::to_string(id)))
        return *piece;
    // WearerOf has found the piece in one of this hero's slots, so FindWorn is not null here.
    return *FindWorn(Need(WearerOf(account, id), Failure::NoTargetItem), id);
}

HeroInfo* WearerOf(Account& account, std::int64_t id) {
    for (auto& [key, hero] : account.Info.HeroInventory) {
        if (FindWorn(hero, id))
            return &hero;
    }
    return nullptr;
}

ItemInfo TakeEquipment(Account& account, std::int64_t id) {
    // A copy, because the reference leads into the inventory that the piece is about to leave.
    ItemInfo piece = OwnEquipment(account, id);
    Require(!piece.IsModifying, Failure::TryingToSellModifyingItem);
    // A worn piece was found above but is not in the inventory, so Remove fails and the request is
    // refused.
    Require(account.Info.EquipItemInventory.Remove(std::to_string(id)), Failure::MaterialAlreadyOwnByHero);
    // A piece that is no longer in the inventory must not stay on sale on any floor.
    for (auto& [floor, store] : account.Info.ConsignmentSaleInfo)
        store.ProductsOnSale.Remove(id);
    return piece;
}

std::vector<ItemInfo> TakeSpareEquipment(Account& account, const List<std::int64_t>& ids) {
    Require(!ids.IsEmpty(), Failure::NoTargetItem);
    std::vector<ItemInfo> pieces;
    for (const std::int64_t id : ids) {
        // Asked before taking. A repeated id is no longer in the inventory by then and would be
        // refused as unknown rather than as a duplicate.
        Require(!std::ranges::count(pieces, id, &ItemInfo::Id), Failure::OverlapItemInstanceID);
        pieces.push_back(TakeEquipment(account, id));
        Require(!pieces.back().IsLocked, Failure::InvalidMaterial);
    }
    return pieces;
}

ItemInfo& PutEquipment(Account& account, ItemInfo piece) {
    if (piece.Id == 0)
        piece.Id = NewInstanceId(account);
    piece.StackCount = 1;
    // Made before the piece is moved from.
    const std::string key = std::to_string(piece.Id);
    return account.Info.EquipItemInventory[key] = std::move(piece);
}

std::int64_t CountItems(const Account& account, int index) {
    std::int64_t count = 0;
    for (const auto& [key, stack] : account.Info.MiscItemInventory)
        count += stack.BaseItemIndex == index ? stack.StackCount : 0;
    return count;
}

void TakeItems(Account& account, int index, std::int64_t count) {
    const std::int64_t held = CountItems(account, index);
    Require(count > 0, Failure::MinusCount);
    Require(count <= held, Failure::NotEnoughItemCount);
    // Restack is given what remains, not what is taken: 3 out of 10 lays out 7.
    Restack(account, index, held - count);
}

void TakeItems(Account& account, const Map<int, int>& counts) {
    for (const auto& [index, count] : counts) {
        // A negative count is not passed over; it goes on and is refused as any count below 1.
        if (index != ItemGenBaseSpec::InvalidIndex && count != 0)
            TakeItems(account, index, count);
    }
}

ItemInfo NewItem(int index, int count) {
    // A count of 1 suits every kind, more only what can be stacked. Zero and negative counts are
    // refused.
    Require(count == 1 || (count > 1 && !ItemGenSpecManager::IsEquipment(ItemSpec(index))),
            Failure::MinusCount);
    ItemInfo item = Specs().ItemGenSpec->GenerateItemFromIndex(ItemSpec(index).UniqueIndex)->Pack();
    item.StackCount = count;
    return item;
}

ItemInfo Grant(Account& account, const ItemInfo& item) {
    ItemInfo granted = Clone(item);
    granted.AcquiredTime = UTCDateTime::Now();
    const int index = item.BaseItemIndex;
    if (ItemGenSpecManager::IsEquipment(ItemSpec(index))) {
        granted.Id = NewInstanceId(account);
        CountMission(account, QuestMissionTypes::NewGainedEquipmentCount);
        // The caller gets a copy, so changing it leaves the inventory alone.
        return Clone(PutEquipment(account, std::move(granted)));
    }
    Require(item.StackCount > 0, Failure::MinusCount);
    // The result keeps the amount granted but names the last stack filled. With 90 held, 30
    // granted and stacks of 100, the inventory has 100 and 20, and the result says 30 with the id
    // of the 20.
    granted.Id = Restack(account, index, CountItems(account, index) + item.StackCount);
    return granted;
}

void NeedRoom(const Account& account, InventoryType inventory) {
    const AccountInfo& info = account.Info;
    switch (inventory) {
    case InventoryType::Hero:
        // A full inventory still passes: 50 heroes in 50 places are fine, 51 are refused.
        return Require(info.HeroInventory.Count() <= info.invenSizeHero, Failure::NoHeroInventorySpace);
    case InventoryType::Equipment:
        return Require(info.EquipItemInventory.Count() <= info.invensizeequip,
                       Failure::NoEquipmentInventorySpace);
    case InventoryType::Miscellaneous:
        return Require(CountStacks(account) <= info.invensizematerial, Failure::NoMiscInventorySpace);
    }
}

} // namespace inn::server
