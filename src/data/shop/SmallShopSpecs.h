// The lucky shop and the shop of the infinite dungeon.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Shops.h"

namespace inn {

struct InfiniteShopSpec {
    int UniqueIndex = 0;
    Text UiNameID, IconName, UiNameSubTextID;
    InfiniteGachaType GachaType{};
    int Price = 0;
};

// How likely an item is to be in each of the boxes.
struct InfiniteShopGachaTypeSpec {
    int ItemGachaID = 0;
    int GoldMimicBoxFrequency = 0, SilverMimicBoxFrequency = 0, WoodMimicBoxFrequency = 0;
};

// --- Not used by the game yet

struct LuckyShopSpec {
    int UniqueIndex = 0;
    Text UiNameID, UiDescID, UiTextureName;
    LuckyShopShopType ShopType{};
    LuckyShopPackageType PackageType{};
    int PurchaseLimit = 0, PurchaseDurationDay = 0;
    int PackageID = 0;
    int GemCost = 0;
};

struct LuckyShopPackageSpec {
    int UniqueIndex = 0;
    int ItemIndex = 0;
    int ItemCount = 0;
};

struct LuckyShopGoldGachaSpec {
    int MinValue = 0, MaxValue = 0;
    int Frequency = 0;
};

struct LuckShopEquipGachaSpec {
    int SlotID = 0;
    int EquipGachaID = 0;
    int Frequency = 0;
};

} // namespace inn
