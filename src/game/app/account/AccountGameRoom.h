// What the account has played and bought in its game room. An index beyond one of its lists throws.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "wire/AccountInfo.h"

#include <cstdint>
#include <utility>

namespace inn {

class AccountGameRoom : public AccountGames {
public:
    void AddGameMachinePlayCnt(int index) { ++GameMachinePlayCnt[index]; }
    void ClearGameMachinePlayCnt();
    void SetGameMachineUseTime(UTCDateTime time) { GameMachineUseTime = time; }
    void SetGameMachineRecommendCondition(List<int> indexes) {
        GameMachineRecommendConditionIndexList = std::move(indexes);
    }
    void SetGameMachineRecommendConditionCheck(int index, bool isMet) {
        GameMachineRecommendConditionCheck[index] = isMet;
    }
    void SetGameMachineRecentUseHeroId(int index, std::int64_t id) { GameMachineRecentUseHeroId[index] = id; }
    std::int64_t GetGameMachineRecentUseHeroId(int index) const { return GameMachineRecentUseHeroId[index]; }
    void SetGameRoomGuestInitTime(UTCDateTime time) { GameRoomGuestInitTime = time; }

    void AddGameRoomClearingHouseItemPurchaseCnt(int index) { ++GameRoomClearingHouseItemPurchaseCnt[index]; }
    void ClearGameRoomClearingHouseItemPurchaseCnt();
    void SetGameRoomClearingHouseInitTime(UTCDateTime time) { GameRoomClearingHouseInitTime = time; }
    void SetGameRoomClearingHouseDailyItem(int index) { GameRoomClearingHouseDailyItemIndex = index; }
};

} // namespace inn
