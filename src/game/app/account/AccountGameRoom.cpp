#include "app/account/AccountGameRoom.h"

#include "data/constants/SharedConstants.h"

namespace inn {

void AccountGameRoom::ClearGameMachinePlayCnt() {
    for (int i = 0; i < SharedConstants::GameMachineMaxCount; ++i)
        GameMachinePlayCnt[i] = 0;
}

void AccountGameRoom::ClearGameRoomClearingHouseItemPurchaseCnt() {
    for (int i = 0; i < SharedConstants::GameRoomClearingHouseItemMaxCnt; ++i)
        GameRoomClearingHouseItemPurchaseCnt[i] = 0;
}

} // namespace inn
