// A row of rewards whose icons appear one by one: UI2/Window/ResultWinBase/ItemRewards. What has no slot left
// is not shown.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/List.h"
#include "items/Items.h"

#include <vector>

namespace inn {

class StandardIconHandler;
struct ItemInfo;

class UiItemRewardResult : public Component {
public:
    // Those of one kind become one stack.
    static ItemList MakeRewardItemInstanceList(const List<ItemInfo>& rewards);

    void Init(const List<ItemInfo>& rewards, int additionalGem); // empty slots, so far
    Routine ShowReward();

private:
    void SetIconSizeZeroPointNine() const; // they are drawn smaller, but touched as ever

    std::vector<Ref<Object>> ItemRewardResultHolders;
    std::vector<Ref<StandardIconHandler>> rewardIcons;
    ItemList rewardList;
    int rewardGem = 0; // after the items
};

} // namespace inn
