// Shops, subscriptions, stamina, and the commands for testing.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/types/Shops.h"

#include <cstdint>

namespace inn {

// The shop. Prices come from the server.

struct ProductCostInfoPair {
    inn::CostType CostType{};
    int Value = 0;
};

// All prices by product.
struct ProductCostInfo {
    Map<int, ProductCostInfoPair> ProductCostList;
};

// When a product that is free now and then was taken, and when it is free again.
struct FreePurchaseHistoryInfo {
    UTCDateTime LastPurchaseTime;
    UTCDateTime NextPurchaseTime;
    int LastIntervalHour = 0;
    int CashShopSpecIndex = 0;
};

// A running subscription.
struct SubscriptionPurchaseInfo {
    int CashShopSpecIndex = 0;
    UTCDateTime StartDateTime;
    UTCDateTime EndDateTime;
    UTCDateTime LastReceiveDateTime;
    bool HasExpBonus = false;
};

// What watching a video has brought on.
struct PurchaseResultByAds {
    UTCDateTime LastWatchTime;
    Text AdsID;
    int AdsCount = 0; // the videos watched today
    bool ClearHistory = false;
};

// Buys a product.
struct BuyCashShopProductRequestInfo {
    int ProductIndex = 0;
    CostType PurchaseCostType{};
    int CostAmount = 0;
    Text HeroNameToPurchase;
};

// The product, and everything the purchase has changed.
struct BoughtCashShopProductInfo {
    CostType UsedType{};
    int UsedAmount = 0;
    Record<FreePurchaseHistoryInfo> UsedFreePurchase; // missing unless the product was free
    List<HeroInfo> NewHeroes;
    List<ItemInfo> NewEquips;
    List<ItemInfo> NewMiscItems;
    Map<int, UTCDateTime> PackageProductPurchaseTime;
    Map<int, int> PackageProductPurchaseCount;
    Map<CostType, int> ReceivedMoneys;
    int FirstReceivedAmount = 0;
    UTCDateTime ServiceEndTime;
    UTCDateTime NextReceiveTime;
    std::int64_t PaidGemAmount = 0;
    std::int64_t PaidGoldAmount = 0;
    Record<SubscriptionPurchaseInfo> NewSubscriptionInfo;
    Record<PurchaseResultByAds> AdsStatus;
};

// Takes the daily goods of a subscription.
struct SubscriptionGoodsRequestInfo {
    int CashShopUniqueIndex = 0;
};

struct SubscriptionGoodsResultInfo {
    Map<CostType, int> Amounts;
    List<ItemInfo> Equipments;
    List<ItemInfo> MiscItems;
    Record<SubscriptionPurchaseInfo> SubscriptionInfo;
};

// How much of the player's gems and gold was paid for.
struct GemGoldDetailInfo {
    std::int64_t ChargedGem = 0;
    std::int64_t FreeGem = 0;
    std::int64_t ChargedGold = 0;
    std::int64_t FreeGold = 0;
};

// The player's month of birth, which limits what can be spent.
struct PurchaseLimitByAgeInfo {
    int Year = 0;
    int Month = 0;
};

// The infinite dungeon's shop.

// Opens a mimic box.
struct InfiniteShopRequestInfo {
    InfiniteGachaType GachaType{};
};

struct InfiniteShopResponseInfo {
    List<ItemInfo> ResultItems;
    int ResultInfinitePoint = 0;
};

// Stamina and the floors' own income.

// The stamina as the server counts it, and what a refill has cost.
struct UpdateStaminaResultInfo {
    int Stamina = 0;
    UTCDateTime NextUpdateTime;
    CostType PurchasedCostType{};
    int PurchasedAmount = 0;
};

// Takes the income of a floor.
struct EarnMaintenanceExpenseRequestInfo {
    std::int64_t TargetLevelId = 0;
};

struct EarnedMaintenanceExpenseInfo {
    int EarnedGoldAmount = 0;
    UTCDateTime NewGainTime;
};

// Commands for testing, which only development servers carry out.

struct HotkeyForTestInfo {
    NAMED_MEMBER_ENUM(CommandType, CreateItemMaterial, CreateRandomEquipment, CreateRandomRune, GetAllHero,
                      LevelUpAllHero, LevelDownAllHero, LevelMaxAllHero, GiveHeroExp2k, GiveHeroExpLarge,
                      GetRich, OpenAllStages, AddPartyMaxCount, GetGold, GetGem, GetMedal, GetInfiniteStamina,
                      ClearScenarioStage, GetAllEquipmentItem, CreateConsumableItem, AccountLevelUp,
                      ExtendInventory, MainQuestForceComplete, QuestReset, GetTutorialReward, FloorLevelUp,
                      FloorLevelUpMax, OpenAllExplorationRegions, GetAllGrade1NormalHero,
                      GetAllGrade5NormalHero, GetAllGrade1HonorHero, GetAllGrade5HonorHero,
                      ReinforceUpAllEquipments, ReinforceDownAllEquipments, Add1000HonorPvPAccount,
                      SkillLevelUpAllHero, UseCustomDayOfWeek, NotUseCustomDayOfWeek,
                      RemoveSuperGrandSlamRuneRecord, GetGuildPoint, ReservePush, ClearAllEquipmentItem,
                      ClearAllMiscItem, GetVoiceTestHeroes, ResetEventQuest, Add2500HonorPvPAccount_TieBreak,
                      Add2500PvPAccount_TieBreak, Add2500MimicAccount_TieBreak, CreateDummyGuild,
                      TestDocumentLockWithDelay, TestDocumentLockWithoutDelay, CreateRandomRelic,
                      CreateGameRoom, SendGuildRaidReward, SendTestGuildNoticeMessage,
                      GenerateSessionExpired);

    CommandType command{};
    int value = 0;
};

// Shared with the server, but neither sent nor received by this client.

// --- Not used by the game yet

struct InventoryChangedByTestInfo {
    Map<std::int64_t, ItemInfo> EquipmentItemInventory;
    Map<std::int64_t, ItemInfo> MiscItemInventory;
    List<HeroInfo> heroList;
};

} // namespace inn
