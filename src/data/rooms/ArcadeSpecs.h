// The game room: its slot machine, its guests and its shop.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"
#include "wire/types/Arcade.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

namespace inn {

// A machine that heroes play at.
struct ArcadeGuestSpec {
    int UniqueIndex = 0;
    int UnlockLevel = 0;
    int RunningTime = 0;
    int RewardMedal = 0, BonusMedal = 0;
    int MaxPlayCount = 0;
};

// Which heroes come to play.
struct ArcadeGuestConditionSpec {
    int UniqueIndex = 0;
    inn::ConditionType ConditionType{};
    Text Personality;
    inn::HeroGrade HeroGrade{};
    inn::ClassType ClassType{};
    inn::GenderType GenderType{};
    int Frequency = 0;
};

// A product of the shop, which draws a prize from the table its kind names.
struct ArcadeShopDataSpec {
    int UniqueIndex = 0;
    Text UiNameID, IconName, UiNameSubTextID;
    int SlotIndex = 0;
    ArcadeShopGachaType GachaType{};
    int RewardGachaTableIndex = 0, HeroGachaTableIndex = 0;
    int EquipGachaTableIndex = 0, MaterialGachaTableIndex = 0;
    bool IsDailyItem = false;
    int DailyItemFrequency = 0;
    int MaxPurchaseCount = 0;
    int Price = 0;
};

struct ArcadeShopRewardGachaSpec {
    int TableIndex = 0;
    arcade::RewardType RewardType{};
    int RewardAmount = 0;
    int Frequency = 0;
};

struct ArcadeShopHeroGachaSpec {
    int TableIndex = 0;
    int HeroGachaID = 0;
    int Frequency = 0;
};

struct ArcadeShopEquipGachaSpec {
    int TableIndex = 0;
    int EquipGachaID = 0;
    int Frequency = 0;
};

struct ArcadeShopMaterialGachaSpec {
    int TableIndex = 0;
    int MaterialGachaID = 0;
    int RewardAmountMin = 0, RewardAmountMax = 0;
    int Frequency = 0;
};

} // namespace inn
