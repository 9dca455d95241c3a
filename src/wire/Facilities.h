// The inn's floors and the work that heroes do there: building, cooking, alchemy, expeditions, and the
// store where guests buy equipment.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Items.h"
#include "wire/types/Levels.h"

#include <cstdint>

namespace inn {

// A floor of the inn: its place, its level and its state as flags.
struct LevelInfo {
    std::int64_t InstanceID = 0;
    Text SpecName;
    int floor = 0;
    int Level = 0;
    int RawStatusFlag = 0;
};

// Building. A floor closes while heroes raise its level.

// Has heroes raise a floor to its next level.
struct InnCustomizeReinforceStartRequestInfo {
    inn::LevelType LevelType{};
    int TargetLevel = 0;
    List<std::int64_t> Heroes;
};

// A floor being raised.
struct FloorReinforceStatusInfo {
    UTCDateTime BeginTime;
    UTCDateTime EndTime;
    std::int64_t LevelID = 0;
    List<std::int64_t> HeroIdList;
    int UsedGold = 0;
    int TotalSecondsInSpec = 0; // the whole time, from which the price for finishing at once is worked out
    int SpecIndex = 0;
};

// Opens the raised floor. Gems pay for the time that is left.
struct InnCustomizeReinforceCompleteRequestInfo {
    std::int64_t LevelInstanceID = 0;
    int UseGem = 0;
};

// The kitchen.

// Has heroes cook a dish, once or several times.
struct StartRestaurantProductionRequestInfo {
    List<std::int64_t> WorkersID;
    int RestaurantSpecIndex = 0;
    int Count = 0;
};

// Dishes being cooked.
struct RestaurantProductionInfo {
    std::int64_t InstanceID = 0;
    int WorkSpecIndex = 0;
    List<std::int64_t> WorkersID;
    UTCDateTime StartTime;
    UTCDateTime EndTime;
    int Count = 0;
    int UsedGold = 0;
};

// Fetches the dishes. Gems pay for the time that is left.
struct CompleteRestaurantProductionRequestInfo {
    std::int64_t WorkInstanceID = 0;
    int UseGem = 0;
};

// Sends the cooks away.
struct CancelRestaurantProductionRequestInfo {
    std::int64_t WorkInstanceID = 0;
};

// The dishes, and the heroes who are free again.
struct RestaurantProductInfo {
    List<std::int64_t> WorkersID;
    Record<ItemInfo> ResultProduct;
    int UseGem = 0;
};

// Shortens the time for a watched video.
struct RestaurantAccelerationRequestInfo {
    std::int64_t WorkInstanceID = 0;
};

struct RestaurantAccelerationResultInfo {
    bool IsSuccess = false;
    std::int64_t WorkInstanceID = 0;
    UTCDateTime EndTime;
};

// The alchemy room.

// Has heroes brew something, once or several times.
struct StartAlchemyProductionRequestInfo {
    List<std::int64_t> WorkersID;
    int SpecIndex = 0;
    int Count = 0;
};

// Something being brewed.
struct AlchemyProductionInfo {
    std::int64_t InstanceID = 0;
    int SpecIndex = 0;
    List<std::int64_t> WorkersID;
    UTCDateTime StartTime;
    UTCDateTime EndTime;
    int Count = 0;
    int UsedGold = 0;
    double TotalProductionPower = 0;
};

// Fetches what was brewed. Gems pay for the time that is left.
struct CompleteAlchemyProductionRequestInfo {
    std::int64_t WorkInstanceID = 0;
    int UseGem = 0;
};

// Sends the brewers away.
struct CancelAlchemyProductionRequestInfo {
    std::int64_t WorkInstanceID = 0;
};

// What was brewed, and the heroes who are free again.
struct AlchemyProductInfo {
    List<std::int64_t> WorkersID;
    Record<ItemInfo> ResultProduct;
    int UseGem = 0;
};

// Shortens the time for a watched video.
struct AlchemyAccelerationRequestInfo {
    std::int64_t WorkInstanceID = 0;
};

struct AlchemyAccelerationResultInfo {
    bool IsSuccess = false;
    std::int64_t WorkInstanceID = 0;
    UTCDateTime EndTime;
};

// Expeditions.

// Sends a party to explore a region.
struct StartExplorationRequestInfo {
    int ExplorationId = 0;
    List<std::int64_t> PartyMembers;
    int HelpItemIndex = 0;
};

// A party on its way.
struct ExplorationInfo {
    std::int64_t InstanceID = 0;
    int ExplorationIndex = 0;
    List<std::int64_t> PartyMembers;
    UTCDateTime StartedTime;
    UTCDateTime EndTime;
    double TotalProdPower = 0;
    int HelpItemIndex = 0;
    int UsedGold = 0;
};

// Calls a party home with its finds. Gems pay for the time that is left.
struct FinishExplorationRequestInfo {
    std::int64_t ExplorationId = 0;
    int GemCost = 0;
};

// What the party has found.
struct ExplorationResultInfo {
    List<ItemInfo> RewardItems;
};

// Calls a party home before it has found anything.
struct CancelExplorationRequestInfo {
    std::int64_t ExplorationId = 0;
};

// Shortens the time for a watched video.
struct AccelerateExplorationRequestInfo {
    std::int64_t ExplorationId = 0;
};

struct AccelerateExplorationResultInfo {
    bool IsSuccess = false;
    std::int64_t ExplorationId = 0;
    UTCDateTime EndTime;
};

// The store.

// A sold piece and the hero who has it now.
struct SoldOutInfo {
    Record<ItemInfo> Product;
    std::int64_t BuyerId = 0;
};

// Puts equipment up for sale.
struct SellEquipmentsRequestInfo {
    std::int64_t StoreLevelId = 0;
    List<std::int64_t> EquipmentIdsToSell;
};

// What a store offers and what it has sold.
struct ConsignmentSaleInfo {
    std::int64_t StoreId = 0;
    int StoreLevel = 0;
    List<std::int64_t> ProductsOnSale;
    List<SoldOutInfo> SoldOutProducts;
};

// A hero buys a piece.
struct BuyEquipmentByHeroRequestInfo {
    std::int64_t StoreLevelId = 0;
    std::int64_t TargetItemId = 0;
    std::int64_t BuyerHeroId = 0;
};

struct SoldEquipmentToHeroInfo {
    Record<SoldOutInfo> SoldInfo;
};

// Closes a store and takes its earnings.
struct CloseStoreRequestInfo {
    std::int64_t StoreLevelId = 0;
};

struct IncomeResultInfo {
    int EarnedGold = 0;
    int EarnedExp = 0;
};

// Shared with the server, but neither sent nor received by this client.

// --- Not used by the game yet

struct BoostAlchemyProductionRequestInfo {
    std::int64_t WorkInstanceID = 0;
};

struct BoostRestaurantProductionRequestInfo {
    std::int64_t WorkInstanceID = 0;
};

struct InnCustomizeBuildRequestInfo {
    inn::LevelType LevelType{};
    bool IsDevelopment = false;
};

struct InnCustomizeReinforceBoostRequestInfo {
    std::int64_t LevelInstanceID = 0;
};

} // namespace inn
