/*
 * Merges the rewards of a run into stacks and reveals them slot by slot. Init decides what fits
 * and lays out blank icons, and ShowReward later fills them in the same order, so it needs Init
 * before it. Items take the first places and the gems, if any, the one after them; both methods
 * rely on that order.
 */
#include "dungeons/results/UiItemRewardResult.h"

#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "engine/ui/TouchBox.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "ui/icons/StandardIconHolders.h"
#include "wire/Items.h"

namespace inn {

BINDABLE(UiItemRewardResult, Component, ItemRewardResultHolders);

ItemList UiItemRewardResult::MakeRewardItemInstanceList(const List<ItemInfo>& rewards) {
    std::vector<ItemInfo> stacks;
    for (const ItemInfo& info : rewards) {
        // Stacks keep the order in which their kinds first appear. Two of kind 5, one of kind 8
        // and three more of kind 5 become five of kind 5, then one of kind 8. Everything but the
        // count comes from the first entry.
        const auto same = std::ranges::find(stacks, info.BaseItemIndex, &ItemInfo::BaseItemIndex);
        if (same == stacks.end())
            stacks.push_back(info);
        else
            same->StackCount += info.StackCount;
    }
    ItemList merged;
    for (const ItemInfo& stack : stacks)
        merged.push_back(ItemInstance::Unpack(stack));
    return merged;
}

void UiItemRewardResult::Init(const List<ItemInfo>& rewards, int additionalGem) {
    // Icons of an earlier call are destroyed, or they would stay in the slots beneath the new
    // ones.
    for (const Ref<StandardIconHandler>& icon : std::exchange(rewardIcons, {}))
        icon->Owner().Destroy();
    const std::size_t slots = ItemRewardResultHolders.size();
    rewardList = MakeRewardItemInstanceList(rewards);
    rewardList.resize(std::min(rewardList.size(), slots));
    // Gems get a slot only if the items leave one. With 4 slots, 3 items and 10 gems fill the row;
    // with 4 items or more the gems are set to 0.
    rewardGem = rewardList.size() < slots ? std::max(additionalGem, 0) : 0;
    for (std::size_t slot = 0; slot < slots; ++slot) {
        // The comparison adds 1 for the gems' slot, or 0 without gems.
        const bool isUsed = slot < rewardList.size() + (rewardGem > 0);
        ItemRewardResultHolders[slot]->SetActive(isUsed);
        if (!isUsed)
            continue;
        rewardIcons.emplace_back(StandardIconCache::CreateIconObjectUnder(*ItemRewardResultHolders[slot]));
        rewardIcons.back()->ClearAndShowBaseBackgroundImage(slot < rewardList.size() ? HandlerType::Consumable
                                                                                     : HandlerType::Gem);
    }
    SetIconSizeZeroPointNine();
}

void UiItemRewardResult::SetIconSizeZeroPointNine() const {
    for (const Ref<StandardIconHandler>& icon : rewardIcons)
        icon->Owner().Get<TouchBox>()->Scale = Vec2(1.1112f);
}

Routine UiItemRewardResult::ShowReward() {
    for (std::size_t slot = 0; slot < rewardIcons.size(); ++slot) {
        StandardIconHandler& icon = *rewardIcons[slot];
        if (slot < rewardList.size())
            icon.UpdateFrom(rewardList[slot]);
        else
            icon.OtherItemIconControl->UpdateFromGem(rewardGem);
        // No icon reacts to clicks while the row is still filling up.
        icon.SetClickHandlerType(StandardIconClickHandler::NoClick);
        co_await Seconds(0.1f);
    }
    // Only the items become clickable; the loop ends before the gems' icon.
    for (std::size_t slot = 0; slot < rewardList.size(); ++slot)
        rewardIcons[slot]->SetClickHandlerType(StandardIconClickHandler::Default);
}

} // namespace inn
