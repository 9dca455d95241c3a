// Work and trade in the rooms of the inn.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"

namespace inn::services {

// Describes the calls for timed work and for trade as typed operations on fixed server paths. Work
// is begun by one call and ended by another, either completed or cancelled, and some kinds can be
// accelerated in between. Nothing here measures time or remembers what was begun, so the caller
// keeps the answer to the first call and makes the later ones itself. The path is a string apart
// from the member name: renaming a member leaves the request as it was, while editing the string
// changes where it goes.
struct Restaurant {
    RawClient& client;

    Operation<RestaurantProductionInfo(StartRestaurantProductionRequestInfo)> StartProduction{
        client, "/restaurant/start"};
    Operation<RestaurantProductInfo(CompleteRestaurantProductionRequestInfo)> CompleteProduction{
        client, "/restaurant/complete"};
    // Answers with the same record as CompleteProduction, so one handler can take the outcome of
    // both; only the request record and the path tell them apart.
    Operation<RestaurantProductInfo(CancelRestaurantProductionRequestInfo)> CancelProduction{
        client, "/restaurant/cancel"};
    Operation<RestaurantAccelerationResultInfo(RestaurantAccelerationRequestInfo)> Accelerate{
        client, "/restaurant/accelerate"};
};

struct Alchemy {
    RawClient& client;

    Operation<AlchemyProductionInfo(StartAlchemyProductionRequestInfo)> StartProduction{client,
                                                                                        "/alchemy/start"};
    Operation<AlchemyProductInfo(CompleteAlchemyProductionRequestInfo)> CompleteProduction{
        client, "/alchemy/complete"};
    Operation<AlchemyProductInfo(CancelAlchemyProductionRequestInfo)> CancelProduction{client,
                                                                                       "/alchemy/cancel"};
    // The types mirror those of the restaurant but are distinct, so a request made for one room
    // does not compile when handed to the other.
    Operation<AlchemyAccelerationResultInfo(AlchemyAccelerationRequestInfo)> Accelerate{
        client, "/alchemy/accelerate"};
};

struct BedRoom {
    RawClient& client;

    Operation<UsingBedInfo(UseBedRequestInfo)> UseBed{client, "/bedroom/use"};
    // Brings no data back, whereas CompleteUsingBed answers with a BedroomBuffInfo. Code that
    // needs the buff must take it from that answer.
    Operation<void(CancelUsingBedRequestInfo)> CancelUsingBed{client, "/bedroom/cancelusing"};
    Operation<BedroomBuffInfo(CompleteUsingBedRequestInfo)> CompleteUsingBed{client,
                                                                             "/bedroom/completeusing"};
};

struct GameRoom {
    RawClient& client;

    // Carries InBackground, as the slot machine calls below do; the game machine and clearing
    // house calls leave it out.
    Operation<GamerAfterPlayInfo(GamerInfo)> Start{client, "/gameroom/start", InBackground};
    // The slot machine plays share one request and one answer type, so the compiler cannot catch a
    // mix-up between them. The rules to play by are chosen by the operation called: the same
    // GameRoomBetRequestInfo sent through SlotMachine2LineWinPlay goes to another path.
    Operation<GameRoomBetResponseInfo(GameRoomBetRequestInfo)> SlotMachinePlay{
        client, "/gameroom/slotmachineplay", InBackground};
    Operation<GameRoomSlotMachineEnterInfo()> SlotMachineEnter{client, "/gameroom/enterslotmachine",
                                                               InBackground};
    Operation<GameRoomBetResponseInfo(GameRoomBetRequestInfo)> SlotMachine2LineWinPlay{
        client, "/gameroom/slotmachine2linewinplay", InBackground};
    Operation<GameRoomBetResponseInfo(GameRoomBetRequestInfo)> SlotMachine2LineOneMoreTimePlay{
        client, "/gameroom/slotmachine2lineonemoreplay", InBackground};
    // Opens a use that is ended by CancelUsingGameMachine or CompleteUsingGameMachine. Neither of
    // those brings data back, so what the caller needs to keep has to come from this answer.
    Operation<UsingGameMachineInfo(GameMachineRequestInfo)> UseGameMachine{client,
                                                                           "/gameroom/usegamemachine"};
    Operation<void(CancelUsingGameMachineRequestInfo)> CancelUsingGameMachine{client,
                                                                              "/gameroom/cancelusing"};
    Operation<void(CompleteUsingGameMachineRequestInfo)> CompleteUsingGameMachine{client,
                                                                                  "/gameroom/completeusing"};
    Operation<GameMachineInitTimeResponseInfo()> GameMachinePlaycntAndRecommendConditionInitialization{
        client, "/gameroom/gamemachineplaycntandrecommendconditioninitialization"};
    Operation<GameRoomClearingHouseInitTimeResponseInfo()> GameRoomClaeringHouseInitialization{
        client, "/gameroom/gameroomclearinghouseinitialization"};
    Operation<GameRoomClearingHouseRewardGachaResponseInfo(GameRoomClearingHouseRewardGachaRequestInfo)>
        ClearingHouseRewardGacha{client, "/gameroom/clearinghouserewardgacha"};
    // The hero, equipment and material draws take the same request type, so the kind of prize is
    // set by the operation and not by the request. Each has its own answer type, and the reward
    // draw above differs in its request as well.
    Operation<GameRoomClaeringHouseHeroGachaResponseInfo(GameRoomClaeringHouseGachaRequestInfo)>
        ClearingHouseHeroGacha{client, "/gameroom/clearinghouseherogacha"};
    Operation<GameRoomClearingHouseEquipGachaResponseInfo(GameRoomClaeringHouseGachaRequestInfo)>
        ClearingHouseEquipGacha{client, "/gameroom/clearinghouseequipgacha"};
    Operation<GameRoomClearingHouseMaterialGachaResponseInfo(GameRoomClaeringHouseGachaRequestInfo)>
        ClearingHouseMaterialGacha{client, "/gameroom/clearinghouseematerialgacha"};
};

struct Exploration {
    RawClient& client;

    Operation<ExplorationInfo(StartExplorationRequestInfo)> Start{client, "/exploration/start"};
    Operation<ExplorationResultInfo(FinishExplorationRequestInfo)> Finish{client, "/exploration/finish"};
    // Answers with no data, unlike Finish, which returns an ExplorationResultInfo.
    Operation<void(CancelExplorationRequestInfo)> Cancel{client, "/exploration/cancel"};
    Operation<AccelerateExplorationResultInfo(AccelerateExplorationRequestInfo)> Accelerate{
        client, "/exploration/accelerate"};
};

struct InnCustomize {
    RawClient& client;

    Operation<FloorReinforceStatusInfo(InnCustomizeReinforceStartRequestInfo)> StartFloorReinforce{
        client, "/inncustomize/start"};
    Operation<void(InnCustomizeReinforceCompleteRequestInfo)> CompleteFloorReinforce{
        client, "/inncustomize/complete"};
    // Takes a bare number where starting and completing take a record, so a stored request from
    // either of those cannot be passed on here.
    Operation<void(std::int64_t)> CancelFloorReinforce{client, "/inncustomize/cancel"};
};

struct PubRequest {
    RawClient& client;

    Operation<RefreshPubRequestResultInfo(RefreshPubRequestInfo)> RefreshPubRequest{client,
                                                                                    "/pubrequest/refresh"};
    Operation<StartPubRequestResultInfo(StartPubRequestInfo)> StartPubRequest{client, "/pubrequest/start"};
    Operation<CompletePubRequestResultInfo(CompletePubRequestInfo)> CompletePubRequest{
        client, "/pubrequest/complete"};
    // Uses the request and answer types of CompletePubRequest, so the path alone marks the request
    // as cancelled. Swapping the two operations would still compile.
    Operation<CompletePubRequestResultInfo(CompletePubRequestInfo)> CancelPubRequest{client,
                                                                                     "/pubrequest/cancel"};
    // Needs only a number and returns nothing, so unlike completing or cancelling it gives the
    // caller no result to apply.
    Operation<void(std::int64_t)> FailPubRequest{client, "/pubrequest/fail"};
};

struct MercenaryBroker {
    RawClient& client;

    Operation<MercenaryTradeResultInfo(MercenaryTradeRequestInfo)> Trade{client, "/mercenarybroker/trade"};
};

struct Store {
    RawClient& client;

    Operation<ConsignmentSaleInfo(SellEquipmentsRequestInfo)> RegisterEquipmentsToSell{
        client, "/store/registerequipmentstosell"};
    // The one call of the store made with InBackground; registering goods and closing the store go
    // without it.
    Operation<SoldEquipmentToHeroInfo(BuyEquipmentByHeroRequestInfo)> BuyEquipmentByHero{
        client, "/store/buyequipmentbyhero", InBackground};
    Operation<IncomeResultInfo(CloseStoreRequestInfo)> CloseStore{client, "/store/closestore"};
};

} // namespace inn::services
