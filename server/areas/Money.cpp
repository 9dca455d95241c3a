#include "server/areas/Money.h"

#include "server/game/Routes.h"

#include <algorithm>

namespace inn::server {

namespace {

struct Purse {
    CostType Type;
    std::int64_t& (*Balance)(Account& account);
    ServerFailureType Lack;
    std::int64_t AccountInfo::* Bought = nullptr; // the part of it that was paid for
};

template <std::int64_t AccountInfo::* Field> std::int64_t& In(Account& account) {
    return account.Info.*Field;
}
std::int64_t& FriendshipPoints(Account& account) { return account.Friends.FriendShipPoint; }

constexpr Purse purses[] = {
    {CostType::Gold, &In<&AccountInfo::gold>, ServerFailureType::NotEnoughGold, &AccountInfo::paidgold},
    {CostType::Gem, &In<&AccountInfo::gem>, ServerFailureType::NotEnoughGem, &AccountInfo::paidgem},
    {CostType::Mileage, &In<&AccountInfo::mileage>, ServerFailureType::NotEnoughMileage},
    {CostType::InfiniteCoin, &In<&AccountInfo::infiniteCoin>, ServerFailureType::NotEnoughInfiniteCoin},
    {CostType::Medal, &In<&AccountInfo::gameroommedal>, ServerFailureType::GameRoom_NoMedal},
    {CostType::FriendshipPoint, &FriendshipPoints, ServerFailureType::NotEnoughFriendshipPoint},
};

} // namespace

void Pay(Account& account, CostType type, std::int64_t amount) {
    const auto purse = std::ranges::find(purses, type, &Purse::Type);
    if (purse == std::end(purses) || amount < 0)
        Refuse(ServerFailureType::InvalidCostType);
    std::int64_t& balance = purse->Balance(account);
    if (balance < amount)
        Refuse(purse->Lack);
    balance -= amount;
    if (purse->Bought) {
        std::int64_t& bought = account.Info.*purse->Bought;
        bought = std::max<std::int64_t>(bought - amount, 0);
    }
}

} // namespace inn::server
