// What coming back each day brings.
#pragma once

#include "wire/types/Heroes.h"
#include "wire/types/Items.h"
#include "wire/types/Shops.h"

#include <string>

namespace inn {

struct AttendSpec {
    int Day = 0;
    std::string UiName;
    CostType RewardType{};
    int RewardCount = 0;
    Rarity RewardItemRarity{};
    ItemSubCategory RewardItemSubCategory{};
    HeroGrade RewardHeroGrade{};
};

} // namespace inn
