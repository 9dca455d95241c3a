// Money, prices, rewards and everything that is for sale.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

// What an account holds as a number.
NAMED_ENUM(MoneyTypes, Invalid, Gem, Gold, Mileage, Stamina, FriendshipPoint, InfiniteCoin, PaidGem);

// What a price is paid in, or a reward consists of.
NAMED_ENUM(CostType, Gold, Gem, Mileage, Coupon, FreePurchase, Cash, Stamina, Equipment, Hero, Consumable,
           FriendshipPoint, Rune, InfiniteCoin, PaidGem, Medal, GuildPoint, SummonPoint, Ads, None);

NAMED_ENUM(RewardType, Equipment, Gem, Gold, Hero, HonorPoint, Stamina);

// How the player pays for stamina.
NAMED_ENUM(StaminaRefillType, FullGem, FullFriendshipPoint, HalfGem);

NAMED_ENUM(CashShopType, GachaShop, GemShop, GoldShop, PackageShop);

NAMED_ENUM(CashShopProductType, Gem, Gold, HeroGacha, EquipGacha, Package, ArenaTicket, HonorArenaTicket,
           Subscription);

NAMED_ENUM(CashShopPackageType, MonthlyPackage, TranscendPackage, CatalystPackage, MonthlyStaminaPackage,
           StaminaPackage, SubscriptionPackage);

NAMED_ENUM(CashShopPackageProductType, Invalid, Gem, Gold, Equipment, Hero, DealerStone, TankerStone,
           SupporterStone, ArcherStone, MagicianStone, Weapon, Armor, Accessory, Catalyst, Stamina, Rune,
           Consumable, RandomHeroGrade, SelectHeroGrade);

NAMED_ENUM(CashShopPackageIntervalType, None, Day, Week, Month, Year, Limited);
NAMED_ENUM(CashShopPopupType, Invalid, Starter, Weekly, Monthly, DungeonMaster);

NAMED_ENUM(CashShopBonusType, HeroBonusGacha, EquipBonusGacha, CollaboHeroBonusGacha,
           CollaboPaidHeroBonusGacha, CollaboEquipBonusGacha, CollaboPaidEquipBonusGacha, RelicBonusGacha,
           None);

NAMED_ENUM(ShopWindowType, KingdomShop, NorseShop);
NAMED_ENUM(LuckyShopShopType, Invalid, EquipShop, PackageShop);
NAMED_ENUM(LuckyShopPackageType, Invalid, Nickname, Item, GoldGacha, ArenaTicket, HonorArenaTicket);
NAMED_ENUM(PeddlerSellingPriceType, Normal, Expensive, Overcharging);
NAMED_ENUM(PeddlerStatus, Ready, Searching, Selling);

NAMED_ENUM(HonorGachaType, HonorGacha_All, HonorGacha_Grade1, HonorGacha_Grade2, HonorGacha_Grade3,
           HonorGacha_Grade4, HonorGacha_Grade5);

// The boxes of the infinite dungeon's shop.
NAMED_ENUM(InfiniteGachaType, GoldMimicBox, SilverMimicBox, WoodMimicBox);

NAMED_ENUM(InfinitePointRewardType, None, Equipment, Gold, Rune);
NAMED_ENUM(GuildShopGachaType, Invalid, Hero, Item);
NAMED_ENUM(GuildShopProductType, Money, DropSet);
NAMED_ENUM(GuildRaidRewardType, RewardGacha, Gold);

// Whether a reward is for a place or for the best so many percent.
NAMED_ENUM(RankingRewardDataRankType, Rank, Percentage);

NAMED_ENUM(EventRewardConditionType, Invalid, TavernLevel, ClearedScenarioDungeonIndex, PackagePurchased);

// Events of limited time.
NAMED_ENUM(LimitedEventType, Invalid, HeroMaxLevel, GrowthPackage, AttendCheck, ExpBoost, GuerrillaGoldBoost,
           StepUpGacha, GachaDiscount, MaintenanceReward, ShortComeback, Reclassify, HeroGachaUP,
           GuerrillaDungeon, Halloween, GoldBoost, ExplorationItemBoost);

} // namespace inn
