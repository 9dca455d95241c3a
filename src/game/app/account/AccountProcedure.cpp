#include "app/account/AccountProcedure.h"

#include "app/account/Currencies.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/sound/UiSoundManager.h"
#include "data/SpecManagers.h"
#include "data/account/InnLevel.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Work.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "foundation/text/Format.h"
#include "world/levels/LevelDataManager.h"

#include <cmath>
#include <stdexcept>
#include <utility>

namespace inn {

static AccountData& Account() { return Player().AccountData; }

bool AccountProcedure::CanPay(CostType type, int cost) {
    const Currency& currency = CurrencyOf(type);
    return currency.Balance && currency.Balance(Account()) >= cost;
}

void AccountProcedure::Pay(CostType type, int cost) {
    if (cost == 0)
        return;
    const Currency& currency = CurrencyOf(type);
    if (!currency.Use)
        throw std::invalid_argument(Format("Not implemented pay by this cost type({0})", type));
    currency.Use(Account(), cost);
}

void AccountProcedure::IncreaseGold(int goldValue, bool needSoundExplicitly) {
    Account().AddGold(goldValue);
    if (needSoundExplicitly)
        UiSoundManager::PlayGold(goldValue);
}

void AccountProcedure::IncreaseGem(int value) { Account().AddGem(value); }
void AccountProcedure::IncreasePaidGem(int value) { Account().AddPaidGem(value); }
void AccountProcedure::IncreaseMedal(int value) { Account().AddMedal(value); }
void AccountProcedure::IncreaseInfiniteCoin(int value) { Account().AddInfiniteCoin(value); }
void AccountProcedure::IncreaseFriendshipPoint(int value) { Account().AddFriendshipPoint(value); }
void AccountProcedure::IncreaseAdventPoint(int value) { Account().AddAdventPoint(value); }

void AccountProcedure::IncreaseMileage(int value) {
    Account().AddMileage(value);
    Deeds::Tell(Deed::OfEarning(MoneyTypes::Mileage, value));
}

void AccountProcedure::IncreaseStamina(int staminaValue) {
    AccountData& account = Account();
    account.UpdateStamina(account.Stamina + staminaValue);
    account.StaminaChanged();
}

std::int64_t AccountProcedure::GetMaxExp(int lv) { return InnLevel::ExpToNext(lv); }

float AccountProcedure::GetExpRatio() {
    const AccountData& account = Account();
    if (account.AccountLevel < 1 || account.AccountLevel == Specs().PlayerLevelSpec->MaxLevel())
        return 0;
    return static_cast<float>(account.AccountExp) / static_cast<float>(GetMaxExp(account.AccountLevel));
}

int AccountProcedure::GetMaxSerializedWorkCount() {
    return CommonCalculator::GetMaxSerializedWorkCount(
        Account().IsSubscriptionActivated(VornhollowConstants.CashShopIndex_For_MaxSerializedWorkBonus));
}

TimeSpan AccountProcedure::CalculateProductCreatTime(int heroCount) {
    const auto smithy = Player().LevelManager->FindLevel(LevelType::Blacksmith);
    const TimeSpan alone(0, 24 - (smithy ? smithy->Level : 0), 0, 0);
    return TimeSpan(static_cast<std::int64_t>(std::ldexp(static_cast<double>(alone.Ticks()), -heroCount)));
}

void AccountProcedure::IncreaseGameMachinePlayCnt(int index) { Account().AddGameMachinePlayCnt(index); }
void AccountProcedure::ClearGameMachinePlayCnt() { Account().ClearGameMachinePlayCnt(); }
void AccountProcedure::IncreaseGameRoomClearingHouseItemPurchaseCnt(int index) {
    Account().AddGameRoomClearingHouseItemPurchaseCnt(index);
}
void AccountProcedure::ClearGameRoomClearingHouseItemPurchaseCnt() {
    Account().ClearGameRoomClearingHouseItemPurchaseCnt();
}
void AccountProcedure::SetGameMachineRecommendCondition(List<int> indexes) {
    Account().SetGameMachineRecommendCondition(std::move(indexes));
}
void AccountProcedure::SetGameMachineRecommendConditionCheck(int index, bool isMet) {
    Account().SetGameMachineRecommendConditionCheck(index, isMet);
}
bool AccountProcedure::GetGameMachineRecommendConditionCheck(int index) {
    return Account().GameMachineRecommendConditionCheck[index];
}
UTCDateTime AccountProcedure::GetGameMachineUseTime() { return Account().GameMachineUseTime; }
void AccountProcedure::SetGameMachineUseTime(UTCDateTime time) { Account().SetGameMachineUseTime(time); }
void AccountProcedure::SetGameMachineRecentUseHeroId(int index, std::int64_t id) {
    Account().SetGameMachineRecentUseHeroId(index, id);
}
std::int64_t AccountProcedure::GetGameMachineRecentUseHeroId(int index) {
    return Account().GetGameMachineRecentUseHeroId(index);
}
void AccountProcedure::SetGameRoomGuestInitTime(UTCDateTime time) {
    Account().SetGameRoomGuestInitTime(time);
}
void AccountProcedure::SetGameRoomClearingHouseInitTime(UTCDateTime time) {
    Account().SetGameRoomClearingHouseInitTime(time);
}
void AccountProcedure::SetGameRoomClearingHouseDailyItem(int index) {
    Account().SetGameRoomClearingHouseDailyItem(index);
}

} // namespace inn
