#include "app/account/AccountMoney.h"

#include "app/account/PlayerData.h"
#include "data/account/Money.h"
#include "data/constants/SharedConstants.h"
#include "items/ItemInventoryData.h"
#include "quests/missions/MissionManager.h"
#include "wire/AccountInfo.h"

#include <stdexcept>

namespace inn {

void AccountMoney::Init(const AccountInfo& info) {
    GoldCount = info.gold;
    ChargedGoldCount = info.paidgold;
    GemCount = info.gem;
    ChargedGemCount = info.paidgem;
    Mileage = info.mileage;
    GameRoomMedal = info.gameroommedal;
    InfiniteCoinAmount = info.infiniteCoin;
    AdventPoint = info.adventpoint;
}

void AccountMoney::AddGold(int amount) {
    Add(GoldCount, amount);
    Player().MissionManager->AddMissionCount(QuestMissionTypes::AcquiredGoldAmount, amount);
}

void AccountMoney::AddMileage(int amount) {
    Add(Mileage, amount);
    Player().MissionManager->AddMissionCount(QuestMissionTypes::AcquiredMileageAmount, amount);
}

void AccountMoney::UseAdventTicket(int count) {
    Player().InventoryData->RemoveMiscItem(SharedConstants::AdventTicketBaseIndex, count);
}

void AccountMoney::AddPaidGem(int amount) {
    Add(GemCount, amount);
    Add(ChargedGemCount, amount);
}

void AccountMoney::UpdateChargedMoney(const GemGoldDetailInfo& detail) {
    ChargedGemCount = detail.ChargedGem;
    ChargedGoldCount = detail.ChargedGold;
}

void AccountMoney::RemoveAdventPoint(int amount) {
    if (amount > AdventPoint)
        throw std::invalid_argument("Removing value is bigger than player's.");
    Use(AdventPoint, amount);
}

std::int64_t AccountMoney::Checked(std::int64_t added) {
    if (added < 0)
        throw std::invalid_argument("Adding value can not be negative number.");
    return added;
}

static void CheckUse(std::int64_t balance, std::int64_t amount) {
    if (amount < 0)
        throw std::invalid_argument("Using value can not be negative number.");
    if (amount > balance)
        throw std::invalid_argument("Using value is bigger than player's.");
}

void AccountMoney::Use(std::int64_t& balance, std::int64_t amount) {
    CheckUse(balance, amount);
    balance -= amount;
}

void AccountMoney::Use(std::int64_t& balance, std::int64_t& bought, std::int64_t amount) {
    CheckUse(balance, amount);
    MoneyRules::Use(balance, bought, amount);
}

} // namespace inn
