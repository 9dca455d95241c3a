// What the client and the server have agreed on and no table changes. TableNames.h and MailTypes.h have
// the rest.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "wire/types/Items.h"

#include <array>
#include <cstdint>
#include <string_view>

namespace inn::SharedConstants {

constexpr std::int64_t InvalidInstanceID = 0; // of heroes, items, parties…

// A hero's slots in the order they are shown.
constexpr std::array HeroEquipmentSlotTypeInfo{
    ItemSlotType::Weapon,   ItemSlotType::Armor,    ItemSlotType::Accessory,
    ItemSlotType::AtkRune,  ItemSlotType::DefRune,  ItemSlotType::HpRune,
    ItemSlotType::AtkRelic, ItemSlotType::DefRelic, ItemSlotType::HpRelic};

constexpr std::array LuckyShopOpenDays{DayOfWeek::Tuesday, DayOfWeek::Thursday, DayOfWeek::Saturday};

// Quests that the tutorial waits for.
constexpr int TutorialQuestExploration = 12;
constexpr int TutorialQuestShop = 3;

// Items, heroes and parties.
constexpr int MaxItemReinforceLevel = 99;
constexpr int MaxHeroReinforceLevel = 99;
constexpr int MaxFormationLevel = 20;
constexpr int InventoryMaxSize = 500;
constexpr int MaxHeroCountInLaborParty = 5;
constexpr int AdventTicketBaseIndex = 100001;
constexpr int MaxClearTicketsAtOnce = 100;

// Friends and names.
constexpr int MaxFriendShipDeleteRemainingCount = 10;
constexpr int UserNameMaxUTF8Bytes = 24;
constexpr int ChangeNameBlockTimeDay = 30;
constexpr int ChannelCountPerLanguage = 200;

// Tapping heroes and litter.
constexpr int GoldDropMaxADay = 100;
constexpr int GemDropMaxADay = 10;
constexpr int GoldDropCountResetTime = 9;

// Arena and infinite dungeon.
constexpr int HonorArenaMaxFreeMatchingListRefreshCount = 5;
constexpr int InfiniteRoundPerDay = 2;

// Shops.
constexpr int GrowthPackageCashShopSpecUniqueID = 501;
constexpr std::string_view EventGemProductPostfix = ".event";

// Game room.
constexpr int GameMachineMaxCount = 5;
constexpr int GameRoomClearingHouseItemMaxCnt = 8;

// Coming back.
constexpr int AttendCheckRewardTablePeriodDays = 25;
constexpr int EventAttendCheckRewardTablePeriodDays = 15;
constexpr int ComebackAttendCheckRewardTablePeriodDays = 15;
constexpr int ComebackDayCount = 30;

// Times.
constexpr int DefaultMailExpireTimeMinutes = 10080;
constexpr int DataTransferCodeValidityPeriodInHours = 48;

// Builds.
constexpr std::string_view BundleIdentifier_Default = "inn.client";

// Levels.
constexpr std::string_view LevelName_Lobby = "Lobby_01";
constexpr std::string_view LevelName_DungeonGate = "DungeonGate_01";
constexpr std::string_view LevelName_Pub = "Pub_01";
constexpr std::string_view LevelName_BlacksmithRoom = "BlacksmithRoom_01";
constexpr std::string_view LevelName_Bedroom = "Bedroom_01";
constexpr std::string_view LevelName_Shop = "Shop_01";
constexpr std::string_view LevelName_InnOwnerRoom = "InnOwnerRoom_01";
constexpr std::string_view LevelName_RestaurantRoom = "Restaurant_01";
constexpr std::string_view LevelName_GameRoom = "GameRoom_01";
constexpr std::string_view LevelName_InnBottom = "InnBottom_01";
constexpr std::string_view LevelName_TrainingRoom = "TrainingRoom_01";

// Headers of the server's replies and of requests to it.
constexpr const char* ServerHeaderName_PacketIndex = "packetindex";
constexpr const char* ServerHeaderName_SessionIndex = "sessionindex";
constexpr const char* ServerHeaderName_Time = "server_time";
constexpr const char* ServerHeaderName_AccountID = "accountid";
constexpr const char* ServerFailureIDHeaderName = "failureid";
constexpr const char* ServerFailureTypeHeaderName = "failuretype";

// --- Nothing here needs those below: to change one changes nothing.

// Items, heroes and parties.
constexpr int ItemOptionMaxCount = 4;
constexpr float HonorHeroReturnFactor = 3;

// Friends and names.
constexpr int FriendSyncIntervalMinutes = 5;
constexpr int FriendDeleteRemainingCountResetHours = 0;
constexpr int DefaultLanguage = 0;

// Tapping heroes and litter.
constexpr int MinGoldGainByTouchHeroViaTrash = 1;
constexpr int MaxGoldGainByTouchHeroViaTrash = 5;
constexpr int MinGoldGainByTouchHero = 50;
constexpr int MaxGoldGainByTouchHero = 100;
constexpr int MinGemGainByTouchHero = 1;
constexpr int MaxGemGainByTouchHero = 3;
constexpr int GemDropCountResetTime = 9;

// Arena and infinite dungeon.
constexpr int InfiniteShopRefreshIntervalHour = 24;
constexpr int InfiniteShopRefreshGemCost = 60;
constexpr int InfiniteShopMaxCount = 8;

// Shops.
constexpr int HonorShopRefreshIntervalHour = 24;
constexpr int HonorShopHeroRefreshGemCost = 60;
constexpr int HonorShopHeroMinCount = 2;
constexpr int HonorShopRuneMinCount = 2;
constexpr int HonorShopMaxCount = 8;
constexpr int HeroShopListCount_Weekday = 3;
constexpr int HeroShopListCount_Weekend = 6;
constexpr DayOfWeek WeeklyPackageInitializeDayOfWeek = DayOfWeek::Friday;
constexpr int CashShopLimitAgeMin = 16;
constexpr int CashShopLimitAgeMax = 19;
constexpr int CashShopLimitByAgeAmountMin = 50000;
constexpr int CashShopLimitByAgeAmountMiddle = 200000;

// Game room.
constexpr int SlotMachineButtonCnt = 14;

// Coming back.
constexpr int ShortComebackDayCount = 7;
constexpr double D1RetentionRewardConditionHours = 24;

// Times.
constexpr int WorkReductionTime = 30;
constexpr int MidnightStartHour = 15;
constexpr int MidnightEndHour = 22;
constexpr std::string_view ShortDateTimeFormat = "yyyy'-'MM'-'dd' 'HH':'mm':'ss K";

// Buttons.
constexpr std::string_view SuccessButtonSpriteName = "ui_img_button_small_rh";
constexpr std::string_view OriginalButtonSpriteName = "ui_img_button_small_r";
constexpr std::string_view OffButtonSpriteName = "ui_img_button_small_g";

// Builds.
constexpr std::string_view BuildTargetAndroid = "Android";
constexpr std::string_view BuildTargetiOS = "iOS";
constexpr std::string_view BuildTargetNone = "None";
constexpr std::string_view NewVersionString = "NEW";
constexpr std::string_view OldVersionString = "OLD";
constexpr std::string_view NotAvailable = "None";

// Levels.
constexpr std::string_view LevelName_InnLastBottom = "InnBottom_02";
constexpr std::string_view LevelName_NormalDungeonTop = "DungeonBossRoom_01";
constexpr std::string_view LevelName_NormalDungeonBottom = "CaveBottom_01";
constexpr std::string_view LevelName_NormalDungeonDoor = "DungeonDoor_01";
constexpr std::string_view LevelName_RaidDungeonBottom = "RaidDungeonBottom_01";
constexpr std::string_view LevelName_GoldMine = "Mine_01";

// Headers of the server's replies and of requests to it.
constexpr const char* ServerHeaderName_AccessToken = "accesstoken";

} // namespace inn::SharedConstants
