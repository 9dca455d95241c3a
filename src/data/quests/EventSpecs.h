// What events of limited time give.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"
#include "wire/types/Items.h"
#include "wire/types/Shops.h"

#include <vector>

namespace inn {

// A step of an event's ladder of rewards.
struct EventRewardSpec {
    int UniqueIndex = 0;
    LimitedEventType EventType{};
    int ConditionCount = 0; // the count that reaches it
    EventRewardConditionType ConditionType{};
    CostType RewardType{};
    int RewardAmount = 0;
    int RewardEquipGachaID = 0, RewardEquipGachaTableIndex = 0, RewardEquipUniqueIndex = 0;
    int RewardHeroGachaID = 0, RewardHeroGachaTableIndex = 0;
    Text RewardHeroUniqueName;
    Text UiConditionID;
    int MaxRepeatCount = 0;
    Text RewardSpriteName, RewardTextureName;
    bool RewardHonorHero = false;
    ItemSubCategory RewardItemSubCategory{};
};

struct EventRewardGachaHeroSpec {
    int TableIndex = 0;
    int HeroGachaID = 0;
    int Frequency = 0;
};

struct EventRewardGachaEquipSpec {
    int TableIndex = 0;
    int EquipGachaID = 0;
    int Frequency = 0;
};

// Items to collect for a reward.
struct CollectEventColumns {
    int UniqueID = 0;
    inn::CollaborationType CollaborationType{};
    int CollectItemID_01 = 0, Count_01 = 0;
    int CollectItemID_02 = 0, Count_02 = 0;
    int CollectItemID_03 = 0, Count_03 = 0;
    int RewardID = 0;
};

struct CollectEventSpec : CollectEventColumns {
    std::vector<int> CollectItemIndexs;
    Map<int, int> CollectItemCounts = Empty; // by item
};

} // namespace inn
