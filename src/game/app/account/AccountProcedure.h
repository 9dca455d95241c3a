// Paying and being paid: the one place where features ask whether the player's account can afford
// something, where they deduct what the server has confirmed and add what it has granted.
//
//     if (AccountProcedure::CanPay(CostType::Gem, cost))
//         network.GuildRaid.RefreshEnterCount([cost] { AccountProcedure::Pay(CostType::Gem, cost); });
#pragma once

#include "engine/records/List.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Shops.h"

#include <cstdint>

namespace inn {

struct AccountProcedure {
    static bool CanPay(CostType type, int cost);
    // Throws where the balance is short, and for what no account can pay with. No cost is no payment.
    static void Pay(CostType type, int cost);

    static void IncreaseGold(int goldValue, bool needSoundExplicitly = false);
    static void IncreaseGem(int value);
    static void IncreasePaidGem(int value);
    static void IncreaseMedal(int value);
    static void IncreaseInfiniteCoin(int value);
    static void IncreaseFriendshipPoint(int value);
    static void IncreaseAdventPoint(int value);
    static void IncreaseMileage(int value);
    static void IncreaseStamina(int staminaValue);

    // What it takes to leave a level; no amount is enough for the last one.
    static std::int64_t GetMaxExp(int lv);
    // How much of it there is, from 0 to 1.
    static float GetExpRatio();

    // How many works of one kind can be queued in the restaurant and the alchemy room.
    static int GetMaxSerializedWorkCount();

    // --- The game room
    static void IncreaseGameMachinePlayCnt(int index);
    static void ClearGameMachinePlayCnt();
    static void IncreaseGameRoomClearingHouseItemPurchaseCnt(int index);
    static void ClearGameRoomClearingHouseItemPurchaseCnt();
    static void SetGameMachineRecommendCondition(List<int> indexes);
    static void SetGameMachineRecommendConditionCheck(int index, bool isMet);
    static bool GetGameMachineRecommendConditionCheck(int index);
    static void SetGameMachineUseTime(UTCDateTime time);
    static void SetGameMachineRecentUseHeroId(int index, std::int64_t id);
    static std::int64_t GetGameMachineRecentUseHeroId(int index);
    static void SetGameRoomGuestInitTime(UTCDateTime time);
    static void SetGameRoomClearingHouseInitTime(UTCDateTime time);
    static void SetGameRoomClearingHouseDailyItem(int index);

    // --- Not used by the game yet
    // How long the blacksmith takes for a product; each hero who helps halves it.
    static TimeSpan CalculateProductCreatTime(int heroCount);
    static UTCDateTime GetGameMachineUseTime();
};

} // namespace inn
