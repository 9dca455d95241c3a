/*
 * Lists the records of the bedrooms, game room, broker and pub for DESCRIBE. Beds and machines are
 * addressed by their index in each request, while pub requests go by instance id from the offer to
 * the reward.
 */
#include "wire/Guests.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::UseBedRequestInfo);
DESCRIBE(inn::UsingBedInfo);
DESCRIBE(inn::CancelUsingBedRequestInfo);
DESCRIBE(inn::CompleteUsingBedRequestInfo);
DESCRIBE(inn::BedroomBuffInfo);
DESCRIBE(inn::GameMachineRequestInfo);
DESCRIBE(inn::UsingGameMachineInfo);
DESCRIBE(inn::CancelUsingGameMachineRequestInfo);
DESCRIBE(inn::CompleteUsingGameMachineRequestInfo);
DESCRIBE(inn::GameMachineInitTimeResponseInfo);
DESCRIBE(inn::GamerInfo);
DESCRIBE(inn::GamerAfterPlayInfo);
DESCRIBE(inn::GameRoomSlotMachineEnterInfo);
DESCRIBE(inn::ArcadeSlotSpec);
DESCRIBE(inn::GameRoomBetRequestInfo);
// RewardSpec keeps an entry for a line that wins nothing, so that positions still match the lines;
// dropping the missing ones would credit a win to the wrong line.
DESCRIBE(inn::GameRoomBetResponseInfo);
DESCRIBE(inn::GameRoomClearingHouseInitTimeResponseInfo);
DESCRIBE(inn::GameRoomClearingHouseRewardGachaRequestInfo);
DESCRIBE(inn::GameRoomClearingHouseRewardGachaResponseInfo);
DESCRIBE(inn::GameRoomClaeringHouseGachaRequestInfo);
DESCRIBE(inn::GameRoomClaeringHouseHeroGachaResponseInfo);
DESCRIBE(inn::GameRoomClearingHouseEquipGachaResponseInfo);
DESCRIBE(inn::GameRoomClearingHouseMaterialGachaResponseInfo);
DESCRIBE(inn::MercenaryBrokerInfo);
DESCRIBE(inn::MercenaryTradeRequestInfo);
DESCRIBE(inn::MercenaryTradeResultInfo);
DESCRIBE(inn::PurchasedPubRequestInfo);
// CurrentCommissionList maps an id to a row: 7 to 3 means that instance 7 is an offer of row 3.
// Once taken on, a request has a full PurchasedPubRequestInfo instead.
DESCRIBE(inn::PubRequestInfo);
DESCRIBE(inn::RefreshPubRequestInfo);
DESCRIBE(inn::RefreshPubRequestResultInfo);
DESCRIBE(inn::StartPubRequestInfo);
DESCRIBE(inn::StartPubRequestResultInfo);
DESCRIBE(inn::CompletePubRequestInfo);
// NextRequestInstanceID starts at 0, the value that SharedConstant keeps for no instance.
DESCRIBE(inn::CompletePubRequestResultInfo);
DESCRIBE(inn::IncreasedGoldByNoblesseInfo);
DESCRIBE(inn::MercenaryBrokerUpdateInfo);
DESCRIBE(inn::MercenaryBrokerUpdatePermitInfo);
DESCRIBE(inn::PubCommissionInfo);
DESCRIBE(inn::UpdatePubEmergencyRequestInfo);
