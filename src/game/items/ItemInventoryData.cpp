#include "items/ItemInventoryData.h"

#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "quests/missions/MissionManager.h"

#include <algorithm>
#include <limits>
#include <ranges>
#include <tuple>

namespace inn {

namespace {

ItemPtr FindById(const ItemList& items, std::int64_t instanceId) {
    const auto found = std::ranges::find_if(
        items, [&](const ItemPtr& item) { return item && item->InstanceID == instanceId; });
    return found == items.end() ? nullptr : *found;
}

auto IsOfKind(int baseIndex) {
    return [baseIndex](const ItemPtr& item) { return item->BaseItemIndex == baseIndex; };
}

int StackLimit(const ItemGenBaseSpec& spec) {
    if (spec.MaxStack >= 1)
        return spec.MaxStack;
    LoggerYelt::Error("Item {0} has a MaxStack of {1}: it is kept in one stack.", spec.UniqueIndex,
                      spec.MaxStack);
    return std::numeric_limits<int>::max();
}

bool NeedsQuestItems(const MainQuestSpec& quest) {
    if (quest.QuestItemRequestSpec)
        return true;
    const ItemGenBaseSpec* const collected =
        quest.CollectingSpec ? Specs().ItemGenSpec->FindBaseSpec(quest.CollectingSpec->ItemID_01) : nullptr;
    return collected && collected->QuestType == ItemQuestType::Quest;
}

} // namespace

// --- What the server has

void ItemInventoryData::LoadFromServer(const AccountInfo& info) {
    for (const auto* const inventory : {&info.EquipItemInventory, &info.MiscItemInventory})
        for (const auto& [id, item] : *inventory)
            AddItem(ItemInstance::Unpack(item), false);
    SortMiscItemList();
}

void ItemInventoryData::RefreshEquipInventory(int size, const Map<std::int64_t, ItemInfo>& items) {
    account.EquipItemInventorySize = size;
    EquipItemList.clear();
    for (const auto& [id, item] : items)
        AddItem(ItemInstance::Unpack(item), false);
}

void ItemInventoryData::RefreshMiscInventory(int size, const Map<std::int64_t, ItemInfo>& items) {
    account.MiscItemInventorySize = size;
    MiscItemList.clear();
    for (const auto& [id, item] : items)
        AddItem(ItemInstance::Unpack(item), false);
}

void ItemInventoryData::ResetMiscItemList(const List<ItemInfo>& items) {
    MiscItemList.clear();
    for (const ItemInfo& item : items)
        AddItem(ItemInstance::Unpack(item), false);
}

// --- Adding

void ItemInventoryData::AddItem(const ItemPtr& item, bool isNew) {
    if (!item->HasBaseSpec())
        return LoggerYelt::Log("아이템 스펙 없음 : 유니크 인덱스 {0}", item->BaseItemIndex);
    if (!ItemGenSpecManager::IsEquipment(item->BaseSpec()))
        return AddMiscItem(*item);
    EquipItemList.push_back(item);
    if (!isNew)
        return;
    Player().LocalStorage.NewEquipmentStorage.Add(item->InstanceID);
    Player().MissionManager->AddMissionCount(QuestMissionTypes::NewGainedEquipmentCount, 1);
}

void ItemInventoryData::AddMiscItem(const ItemInstance& item) {
    const int limit = StackLimit(item.BaseSpec());
    const int added = item.StackCount();
    int left = added;

    const auto last = std::ranges::find_if(MiscItemList | std::views::reverse, IsOfKind(item.BaseItemIndex));
    const bool isNewKind = last == MiscItemList.rend();
    if (!isNewKind) {
        const int fitting = std::clamp(limit - (*last)->StackCount(), 0, left);
        (*last)->IncreaseStackCount(fitting);
        left -= fitting;
    }
    for (auto place = isNewKind ? MiscItemList.end() : last.base(); left > 0; ++place) {
        const ItemPtr stack = ItemInstance::Unpack(item.Pack());
        stack->SetStackCountBeyondMaxStack(std::min(left, limit));
        left -= stack->StackCount();
        place = MiscItemList.insert(place, stack);
    }
    if (isNewKind)
        SortMiscItemList();
    Deeds::TellOfItems(item.BaseItemIndex, added);
}

void ItemInventoryData::AddMiscItem(int baseIndex, int count) {
    if (const ItemPtr item = Specs().ItemGenSpec->GenerateItemFromIndex(baseIndex)) {
        item->SetStackCountBeyondMaxStack(count);
        AddMiscItem(*item);
    }
}

// --- Removing

void ItemInventoryData::RemoveItem(const ItemPtr& item) {
    if (!item)
        return;
    // It may be the list's own pointer, which does not outlast the removal.
    const int baseIndex = item->BaseItemIndex;
    const int count = item->StackCount();
    if (!ItemGenSpecManager::IsEquipment(item->BaseSpec()))
        return RemoveMiscItem(baseIndex, count);
    const auto held =
        std::ranges::find_if(EquipItemList, [&](const ItemPtr& other) { return other->IsSameWith(*item); });
    if (held == EquipItemList.end())
        return;
    Player().LocalStorage.NewEquipmentStorage.Remove((*held)->InstanceID);
    EquipItemList.erase(held);
    Deeds::TellOfItems(baseIndex, count);
}

void ItemInventoryData::RemoveMiscItem(int baseIndex, int count) {
    if (count == 0 || baseIndex == ItemGenBaseSpec::InvalidIndex)
        return;
    int left = count;
    for (const ItemList stacks = FindMiscItems(baseIndex);
         const ItemPtr& stack : stacks | std::views::reverse) {
        if (left < stack->StackCount()) {
            stack->DecreaseStackCount(std::exchange(left, 0));
            break;
        }
        left -= stack->StackCount();
        std::erase(MiscItemList, stack);
    }
    if (left > 0)
        LoggerYelt::Error("Failed to remove item @{0}", baseIndex);
    Deeds::TellOfItems(baseIndex, count);
}

void ItemInventoryData::RemoveAllQuestItem(int currQuestIndex) {
    const MainQuestSpec* const next = Specs().MainQuestSpecManager->FindQuestByIndex(currQuestIndex + 1);
    if (!next || NeedsQuestItems(*next))
        return;
    for (ItemList* const items : {&EquipItemList, &MiscItemList})
        std::erase_if(*items,
                      [](const ItemPtr& item) { return item->BaseSpec().QuestType == ItemQuestType::Quest; });
}

void ItemInventoryData::SortMiscItemList() {
    std::ranges::stable_sort(MiscItemList, {}, [](const ItemPtr& stack) {
        return std::tuple(stack->BaseSpec().ItemCategory == ItemCategory::Material, -stack->BaseItemIndex,
                          -stack->StackCount());
    });
}

// --- Finding

bool ItemInventoryData::HasItemInstanceID(ItemCategory category, std::int64_t instanceId) const {
    const bool isWorn = category == ItemCategory::Equipment || category == ItemCategory::Rune;
    return FindById(isWorn ? EquipItemList : MiscItemList, instanceId) != nullptr;
}

ItemPtr ItemInventoryData::FindEquipmentItem(std::int64_t instanceId) const {
    return FindById(EquipItemList, instanceId);
}

ItemPtr ItemInventoryData::FindEquipmentItemWithHeroInventory(std::int64_t instanceId) const {
    if (const ItemPtr spare = FindEquipmentItem(instanceId))
        return spare;
    for (const auto& hero : Player().HeroManager->AllHiredHeroes)
        for (const ItemPtr& worn : hero->Equipments)
            if (worn && worn->InstanceID == instanceId)
                return worn;
    return nullptr;
}

ItemList ItemInventoryData::FindMiscItems(int baseIndex) const {
    ItemList stacks;
    std::ranges::copy_if(MiscItemList, std::back_inserter(stacks), IsOfKind(baseIndex));
    return stacks;
}

int ItemInventoryData::GetMiscItemTotalCount(int baseIndex) const {
    int total = 0;
    for (const ItemPtr& stack : MiscItemList | std::views::filter(IsOfKind(baseIndex)))
        total += stack->StackCount();
    return total;
}

// --- Room

int* ItemInventoryData::SizeOf(InventoryType type) const {
    switch (type) {
    case InventoryType::Hero: return &account.HeroInventorySize;
    case InventoryType::Equipment: return &account.EquipItemInventorySize;
    case InventoryType::Miscellaneous: return &account.MiscItemInventorySize;
    }
    return nullptr;
}

int ItemInventoryData::CountOf(InventoryType type) const {
    if (type == InventoryType::Hero)
        return static_cast<int>(Player().HeroManager->AllHiredHeroes.size());
    return static_cast<int>((type == InventoryType::Equipment ? EquipItemList : MiscItemList).size());
}

bool ItemInventoryData::IsUsingTemporarySlots(InventoryType type) const {
    const int* const size = SizeOf(type);
    return !size || *size < CountOf(type);
}

bool ItemInventoryData::IsSizeMax(InventoryType type) const {
    const int* const size = SizeOf(type);
    return size && *size >= SharedConstants::InventoryMaxSize;
}

void ItemInventoryData::ExtendInventory(InventoryType type) {
    if (int* const size = SizeOf(type))
        *size += VornhollowConstants.InventoryExtendedSize;
}

} // namespace inn
