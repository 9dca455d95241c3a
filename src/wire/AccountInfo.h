// The whole account, read once after the login. Everything that the features show at start comes
// from here. Any list, map or record in it may be missing.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Dungeons.h"
#include "wire/Facilities.h"
#include "wire/Guests.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/Quests.h"
#include "wire/Shop.h"
#include "wire/types/Inn.h"

#include <cstdint>

namespace inn {

// What the client keeps as it comes, and what both sides change by the same names. A field that is new in
// one of these parts is there after the login, and tests compare it.

struct AccountProgress {
    int LoginCount = 0;

    List<Text> CollectedHeroSet;
    List<Text> MaxLevelHeroSet;
    int HeroMaxLevelCount = 0;
    int HeroMaxLevelCountLastReward = 0;
    Map<std::int64_t, AccountMascotInfo>
        AccountMascotUnlockState; // the highest grade seen, by line of heroes
    Record<AccountMascotInfo> AccountMascot;
    Map<std::int64_t, inn::PartyInfo> PartyInfo;
    Map<std::int64_t, inn::InfinitePartyInfo> InfinitePartyInfo;

    Map<std::int64_t, FloorReinforceStatusInfo> FloorReinforceStatus; // by the floor's instance id
    List<Text> ClearedTutorialNames;
    bool IsExplorationTutoCleared = false;
    bool IsShopTutoCleared = false;
    bool IsGuildRaidEntered = false;
    bool HasRatedThisGame = false;
    bool InviteCodeEntered = false;
    Record<EventCraftInfo> EventCraft;
};

// The counters of achievements and of daily and weekly missions, by the name of a QuestMissionTypes member,
// and which of them are rewarded.
struct AccountMissions {
    std::int64_t QuestScore = 0;
    Map<Text, int> MissionStates;
    List<int> AchievementClearList;
    Map<Text, int> DailyMissionStates;
    List<int> DailyMissionClearList;
    Map<Text, int> WeeklyMissionStates;
    List<int> WeeklyMissionList;
    List<int> WeeklyMissionClearList;
};

struct AccountPurchases {
    // by the product's index in the cash shop
    Map<int, FreePurchaseHistoryInfo> FreePurchaseHistory;
    Map<int, UTCDateTime> PackageProductPurchaseTime;
    Map<int, int> PackageProductPurchaseCount;
    Map<int, SubscriptionPurchaseInfo> SubscriptionList;

    int ExpBoostValue = 0; // in percent
    UTCDateTime ExpBoostEndTime;
    int GoldBoostValue = 0;
    UTCDateTime GoldBoostEndTime;

    UTCDateTime LastAdsWatchTime;
    Map<Text, int> DailyAdsHistory; // videos watched on the day of the last one, by advert

    int SummonPoint = 0;
    bool HasLambertTransformTicket = false;
    bool HasWrenTransformTicket = false;
};

// What was played and bought in the game room since the last reset. Each list has one entry for each
// machine or each place in the shop.
struct AccountGames {
    List<int> GameMachinePlayCnt;
    UTCDateTime GameMachineUseTime;
    List<int> GameMachineRecommendConditionIndexList;
    List<bool> GameMachineRecommendConditionCheck;
    List<std::int64_t> GameMachineRecentUseHeroId;
    UTCDateTime GameRoomGuestInitTime;
    List<int> GameRoomClearingHouseItemPurchaseCnt;
    UTCDateTime GameRoomClearingHouseInitTime;
    int GameRoomClearingHouseDailyItemIndex = 0;
};

// What the honor arena's seasons have left.
struct AccountSeasons {
    int HonorArenaFreeMatchingListRefreshCount = 0; // free looks at other opponents
    UTCDateTime HonorArenaNextFreeMatchingListRefreshCountRefillTime;

    // the last season's winner, whose mascot everyone sees
    Text HonorArenaWinnerMascotCharacterUniqueName;
    int HonorArenaSeasonIndoexOfMascotCharacter = 0;
    Text HonorArenaWinnerName;

    // the rune for winning everything, which its winner can buy for a while
    Text HonorArenaSuperGrandSlamRunePrefix;
    int HonorArenaSuperGrandSlamRuneUniqueIndex = 0;
    int HonorArenaSuperGrandSlamSeasonIndex = 0;
    UTCDateTime HonorArenaSuperGrandSlamRuneSaleEndTime;
    bool HasNewHonorArenaSuperGrandSlamRune = false;
};

// What the client keeps in a form of its own, or not at all.
struct AccountRest {
    Text accountId;
    std::int64_t userId = 0;
    Text name;
    UTCDateTime name_timestamp;
    std::int64_t guildId = 0;
    Text language;

    int level = 0;
    std::int64_t exp = 0;
    int confirmedLevel = 0;
    std::int64_t mileage = 0;

    std::int64_t gold = 0;
    std::int64_t gameroommedal = 0;
    std::int64_t gem = 0;
    std::int64_t paidgold = 0;
    std::int64_t paidgem = 0;
    std::int64_t infiniteCoin = 0;
    std::int64_t adventpoint = 0;

    int invensizeequip = 0;
    int invensizematerial = 0;
    int invenSizeHero = 0;
    int maxpartysize = 0;
    Text sortingmethodhero;

    int stamina = 0;
    UTCDateTime stamina_next_supply_time;
    std::int64_t friendshippoint = 0;

    UTCDateTime AccountCreateTime;
    UTCDateTime lastLoginTime;
    bool isHighLoginUser = false;
    bool isLowLoginUser = false;

    Text sortingmethoditem;
    int ActingpowerDecreaseTimePassive = 0;
    int ActingpowerIncreaseValuePassive = 0;

    Map<Text, HeroInfo> HeroInventory; // heroes and items by instance id, here and below
    Map<Text, LevelInfo> LevelInventory;
    Map<Text, ItemInfo> EquipItemInventory;
    Map<Text, ItemInfo> MiscItemInventory;

    List<int> UnlockedExplorationRegions;
    List<Text> UnlockedScenarioDungeonStageNames;
    Text UnlockedMaxScenarioDungeonStageName;
    List<Text> ClearedScenarioDungeonStageNames;
    List<Text> ClearedAdventDungeonStageNames;

    Map<Text, ModifyWorkInfo> ItemOptionModifyWork;
    Map<Text, inn::ConsignmentSaleInfo> ConsignmentSaleInfo;
    Map<int, HeroTrainingInfo> TrainingRoomInfo;
    List<ExplorationInfo> PartiesInExploration;
    Map<int, UsingBedInfo> BedInfo;
    Map<std::int64_t, BedroomBuffInfo> BedroomBuffs;

    Map<int, UsingGameMachineInfo> GameMachineInfo;

    Text CurrentTutorialName;
    bool ShowSynopsisFlag = false;

    Map<Text, UTCDateTime> MaintenanceExpenses;

    int WeeklyDungeonClearedCount = 0;
    UTCDateTime WeeklyDungeonClearedTime;
    bool WeeklyDungeonListRefreshed = false;
    Map<Text, inn::GuerrillaDungeonOpenInfo> GuerrillaDungeonOpenInfo;
    UTCDateTime EventDungeonClearedTime;

    Record<MercenaryBrokerInfo> MercenaryBroker;

    std::int64_t RecentlyUsedFormationID = 0;
    std::int64_t RecentlyUsedFormationIDOnBasicArena = 0;
    std::int64_t RecentlyUsedFormationIDOnHonorArena = 0;
    std::int64_t RecentlyUsedFormationIDOnInfinite = 0;
    List<int> FormationInventory;

    Map<std::int64_t, inn::RestaurantProductionInfo> RestaurantProductionInfo;
    Map<std::int64_t, ModifyWorkInfo> BlacksmithWorkInfo;
    Map<std::int64_t, inn::AlchemyProductionInfo> AlchemyProductionInfo;

    Record<inn::PubRequestInfo> PubRequestInfo;
    bool PubRequestRefreshed = false;
    Record<inn::AdventQuestInfo> AdventQuestInfo;
    Record<inn::MainQuestInfo> MainQuestInfo;
    Record<inn::EventQuestInfo> EventQuestInfo;

    Map<int, Text> RecentlyEnteredScenarioDungeon; // the last stage by dungeon
    Text RecentlyEnteredWeeklyDungeon;
    Text RecentlyEnteredGuerrillaDungeon;
    Text RecentlyEnteredEventDungeon;

    Record<inn::EventInfo> EventInfo;

    bool HasUnfinishedDungeonRecord = false;
    Map<GuildFloorType, List<std::int64_t>> GuildReinforceStatus; // heroes lent to the guild's floors
    List<std::int64_t> GuildExplorationStatus; // heroes lent to the guild raid's exploration

    bool UseAutoSkillAtScenarioDungeon = false;
    bool UseAutoSkillAtGuerrillaDungeon = false;
    bool UseAutoSkillAtWeeklyDungeon = false;
    bool UseAutoSkillAtInfiniteDungeon = false;
    bool UseAutoSkillAtPvP = false;
    bool UseAutoSkillAtGuildRaidDungeon = false;

    int TouchEventGoldAcquiredCount = 0;
    UTCDateTime LastTouchEventGoldTime;
    int TouchEventGemAcquiredCount = 0;
    UTCDateTime LastTouchEventGemTime;
    int GuerrillaDungeonClearLimitCount = 0;
    UTCDateTime LastGuerrillaClearLimitCountResetTime;

    bool ArenaRewardEventActivated = false;
    int ArenaTicket = 0;
    int HonorArenaTicket = 0;
    UTCDateTime ArenaTicketNextRefillTime;
};

struct AccountInfo : AccountRest,
                     AccountProgress,
                     AccountMissions,
                     AccountPurchases,
                     AccountGames,
                     AccountSeasons {};

} // namespace inn
