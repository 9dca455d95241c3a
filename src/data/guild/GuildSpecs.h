// Guilds: their levels, floors and shop.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Inn.h"
#include "wire/types/Shops.h"

namespace inn {

// Row n is for level n.
struct GuildLevelSpec {
    int Exp = 0; // from the level below
};

struct GuildAttendSpec {
    int GuildLevel = 0;
    int AttendCheckedMembers = 0; // the fewest it takes
    int StaminaAmount = 0;
};

// One level of a floor.
struct GuildReinforceSpec {
    int UniqueID = 0;
    int SortIndex = 0;
    int Level = 0;
    inn::GuildFloorType GuildFloorType{};
    int ReinforceGuildPointCost = 0;
    int RequiredProductionPower = 0;
    Text IconSpriteName;
    int ReinforceValue = 0, ReinforceValueDiv = 0; // shown as a percentage of the divisor unless that is 1
    Text ReinforceDescriptionID, ReinforceStringFormatID;
};

// What it costs to hasten the work for the n-th time.
struct GuildReinforceAccelerateSpec {
    int Count = 0;
    int GemCost = 0;
    int AcceleratePoint = 0;
};

struct GuildShopSpec {
    int UniqueIndex = 0;
    int SortNumber = 0;
    Text TitleNameID, UiNameID, UiNameSubTextID;
    Text IconName;
    GuildShopProductType ProductType{};
    int MaxPurchaseCount = 0;
    CostType PriceType{};
    int Price = 0;
    CostType ProductMoneyType{};
    int ProductAmount = 0;
    int DropSetID = 0;
    int GachaID = 0;
    GuildShopGachaType GachaType{};
};

struct GuildShopGachaSpec {
    int GachaID = 0;      // the product's
    int GachaGroupID = 0; // what is drawn
    int GachaFrequency = 0;
};

} // namespace inn
