#include "app/account/AccountGameRoom.h"

#include "data/constants/SharedConstants.h"
#include "wire/AccountInfo.h"

namespace inn {

void AccountGameRoom::Init(const AccountInfo& info) {
    GameMachinePlayCnt = info.GameMachinePlayCnt;
    GameMachineUseTime = info.GameMachineUseTime;
    GameMachineRecommendConditionIndexList = info.GameMachineRecommendConditionIndexList;
    GameMachineRecommendConditionCheck = info.GameMachineRecommendConditionCheck;
    GameMachineRecentUseHeroId = info.GameMachineRecentUseHeroId;
    GameRoomGuestInitTime = info.GameRoomGuestInitTime;
    GameRoomClearingHouseItemPurchaseCnt = info.GameRoomClearingHouseItemPurchaseCnt;
    GameRoomClearingHouseInitTime = info.GameRoomClearingHouseInitTime;
    GameRoomClearingHouseDailyItemIndex = info.GameRoomClearingHouseDailyItemIndex;
}

void AccountGameRoom::ClearGameMachinePlayCnt() {
    for (int i = 0; i < SharedConstants::GameMachineMaxCount; ++i)
        GameMachinePlayCnt[i] = 0;
}

void AccountGameRoom::ClearGameRoomClearingHouseItemPurchaseCnt() {
    for (int i = 0; i < SharedConstants::GameRoomClearingHouseItemMaxCnt; ++i)
        GameRoomClearingHouseItemPurchaseCnt[i] = 0;
}

} // namespace inn
