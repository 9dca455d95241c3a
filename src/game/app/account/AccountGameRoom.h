// What the account has played and bought in its game room since the last reset. Each list has one entry
// for each machine or each place in the shop; an index beyond it throws.
#pragma once

#include "engine/records/List.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Records.h"

#include <cstdint>
#include <utility>

namespace inn {

class AccountGameRoom {
public:
    List<int> GameMachinePlayCnt;
    UTCDateTime GameMachineUseTime;
    List<int> GameMachineRecommendConditionIndexList;
    List<bool> GameMachineRecommendConditionCheck;
    List<std::int64_t> GameMachineRecentUseHeroId;
    UTCDateTime GameRoomGuestInitTime;
    List<int> GameRoomClearingHouseItemPurchaseCnt;
    UTCDateTime GameRoomClearingHouseInitTime;
    int GameRoomClearingHouseDailyItemIndex = 0;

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

protected:
    void Init(const AccountInfo& info);
};

} // namespace inn
