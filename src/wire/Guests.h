// What the inn offers to its guests: beds, the game room, the mercenary broker and the pub, where
// people come with requests.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/types/Arcade.h"
#include "wire/types/Quests.h"

#include <cstdint>

namespace inn {

// Bedrooms. A hero who has slept well fights better for a while.

// Sends a hero to bed.
struct UseBedRequestInfo {
    int BedIndex = 0;
    std::int64_t UsingHeroId = 0;
};

// A hero asleep.
struct UsingBedInfo {
    int BedLevel = 0;
    int BedIndex = 0;
    std::int64_t UsingHeroId = 0;
    int UsedGold = 0;
    UTCDateTime StartTime;
    UTCDateTime FinishTime;
};

// Wakes a hero too early.
struct CancelUsingBedRequestInfo {
    int BedIndex = 0;
};

// Wakes a hero. Gems pay for the time that is left.
struct CompleteUsingBedRequestInfo {
    int BedIndex = 0;
    int GemCost = 0;
};

// A hero who has slept well, and how long it lasts.
struct BedroomBuffInfo {
    int BedLevel = 0;
    std::int64_t UsingHeroId = 0;
    UTCDateTime BuffFinishTime;
};

// The game room. Guests play at its machines and leave medals, which the player spends at the slot
// machine and at the clearing house.

// Sends a guest to a machine.
struct GameMachineRequestInfo {
    int GameMachineIndex = 0;
    std::int64_t UsingHeroId = 0;
};

// A guest at a machine.
struct UsingGameMachineInfo {
    int GameMachineIndex = 0;
    std::int64_t UsingHeroId = 0;
    UTCDateTime StartTime;
    UTCDateTime FinishTime;
    // whether this is a guest whom the machine asks for today
    bool GameMachineRecommendConditionCheck = false;
};

// Calls a guest away.
struct CancelUsingGameMachineRequestInfo {
    int GameMachineIndex = 0;
};

// Takes a guest's medals. Gems pay for the time that is left.
struct CompleteUsingGameMachineRequestInfo {
    int GameMachineIndex = 0;
    int GemCost = 0;
    int RewardMedal = 0;
};

// A new day at the machines: the guests they ask for today.
struct GameMachineInitTimeResponseInfo {
    UTCDateTime InitTime;
    List<int> ArcadeGuestConditionSpecIndexList;
};

// A visiting hero has sat down to play.
struct GamerInfo {
    std::int64_t HeroID = 0;
    std::int64_t GameRoomID = 0;
    Text Personality;
};

// The gold that the visitor leaves.
struct GamerAfterPlayInfo {
    int UsedGold = 0;
};

// The medals to play with.
struct GameRoomSlotMachineEnterInfo {
    std::int64_t PossessionMedal = 0;
};

// A symbol of the slot machine. It is a row of the game room's tables, and the server sends such
// rows back.
struct ArcadeSlotSpec {
    int UniqueIndex = 0;
    Text IconName;
    int Frequency = 0;
    int RewardRatio = 0;
    inn::BonusType BonusType{};
    int BonusAmount = 0;
};

// A pull at the slot machine.
struct GameRoomBetRequestInfo {
    int BetMedalCount = 0;
    List<bool> SelectLine; // the lines bet on
    int BetLineCount = 0;
    bool NoCharge = false;
};

// Where the reels stop, and what it wins.
struct GameRoomBetResponseInfo {
    std::int64_t UseMedalCount = 0;
    List<Record<ArcadeSlotSpec>> RewardSpec; // one for each line, missing where it wins nothing
    std::int64_t PossessionMedal = 0;
    List<ArcadeSlotSpec> SelectMarkSpec; // the nine symbols in view, reel by reel
};

// A new day at the clearing house: its offer of the day.
struct GameRoomClearingHouseInitTimeResponseInfo {
    UTCDateTime InitTime;
    int DailyShopDataSpecIndex = 0;
};

// Buys a draw for medals, gold or stamina.
struct GameRoomClearingHouseRewardGachaRequestInfo {
    int UniqueIndex = 0;
    int RewardGachaTableIndex = 0;
};

struct GameRoomClearingHouseRewardGachaResponseInfo {
    int UseMedal = 0;
    int RewardMedal = 0;
    int RewardGold = 0;
    int RewardStamina = 0;
};

// Buys a draw for a hero, equipment or materials; which of them is the path's business.
struct GameRoomClaeringHouseGachaRequestInfo {
    int UniqueIndex = 0;
};

struct GameRoomClaeringHouseHeroGachaResponseInfo {
    Record<HeroInfo> Hero;
    int UseMedal = 0;
};

struct GameRoomClearingHouseEquipGachaResponseInfo {
    List<ItemInfo> NewEquips;
    int UseMedal = 0;
};

struct GameRoomClearingHouseMaterialGachaResponseInfo {
    List<ItemInfo> ResultItems;
    int UseMedal = 0;
};

// The mercenary broker, who takes heroes off the player's hands.

// The trades on offer, and when they change.
struct MercenaryBrokerInfo {
    List<int> TradeIds;
    UTCDateTime NextUpdateTime;
};

// Hands over the heroes that a trade asks for.
struct MercenaryTradeRequestInfo {
    int TradeId = 0;
    bool IsTutorial = false;
    Text TutoHeroName;
    List<std::int64_t> HeroListToTrade;
};

struct MercenaryTradeResultInfo {
    int HonorPoint = 0;
    int Gem = 0;
};

// The pub's requests.

// A request the player has taken on.
struct PurchasedPubRequestInfo {
    std::int64_t InstanceID = 0;
    int RequestSpecIndex = 0;
    PubRequestType RequestType{};
    int CurrentProgress = 0;
    UTCDateTime RequestEndTime;
};

// Everything at the pub, by instance id: what is on offer, taken on, done and given up.
struct PubRequestInfo {
    UTCDateTime NextFreeCommissionTime;
    Map<std::int64_t, int> CurrentCommissionList; // the request's row by instance id
    Map<std::int64_t, PurchasedPubRequestInfo> PurchasedCommissionList;
    List<std::int64_t> CompletedCommissionList;
    List<std::int64_t> CanceledCommissionList;
    List<int> ClearedUniqueRequests; // the rows of those that come only once
};

// Asks for new requests: once a day for nothing, else for gems.
struct RefreshPubRequestInfo {
    int UseGem = 0;
};

struct RefreshPubRequestResultInfo {
    Map<std::int64_t, int> CommissionList;
    UTCDateTime NextFreeCommissionTime;
};

// Takes on a request.
struct StartPubRequestInfo {
    std::int64_t InstanceID = 0;
    int RequestSpecIndex = 0;
    PubRequestType RequestType{};
    int RequestRunningTime = 0;
};

struct StartPubRequestResultInfo {
    std::int64_t InstanceID = 0;
};

// Hands in a finished request, or gives one up.
struct CompletePubRequestInfo {
    std::int64_t InstanceID = 0;
};

// The reward, and the request that follows from this one.
struct CompletePubRequestResultInfo {
    int RewardGold = 0;
    int RewardBonusGold = 0;
    int RewardAccountExp = 0;
    List<ItemInfo> RewardItems;
    std::int64_t NextRequestInstanceID = 0;
    int NextRequestSpecIndex = 0;
};

// Shared with the server, but neither sent nor received by this client.

// --- Not used by the game yet

struct IncreasedGoldByNoblesseInfo {
    int amount = 0;
};

struct MercenaryBrokerUpdateInfo {
    int UsedGem = 0;
};

struct MercenaryBrokerUpdatePermitInfo {
    int UsedGem = 0;
    Record<MercenaryBrokerInfo> Info;
};

struct PubCommissionInfo {
    std::int64_t InstanceID = 0;
};

struct UpdatePubEmergencyRequestInfo {
    std::int64_t InstanceID = 0;
    int CurrentProgress = 0;
};

} // namespace inn
