// What coming back each day brings.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"
#include "wire/types/Shops.h"

namespace inn {

// Holds the reward for one day as a plain row; AttendSpecManager looks rows up by Day in each of
// its three calendars.
struct AttendSpec {
    int Day = 0;
    Text UiName;
    CostType RewardType{};
    int RewardCount = 0;
    Rarity RewardItemRarity{};
    ItemSubCategory RewardItemSubCategory{};
    HeroGrade RewardHeroGrade{};
};

} // namespace inn
