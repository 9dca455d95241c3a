#include "server/areas/Stamina.h"

#include "data/constants/VornhollowConstants.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "server/areas/Money.h"
#include "server/game/Routes.h"

#include <algorithm>

namespace inn::server {

namespace {

int MaxStamina(const AccountInfo& info) {
    return Need(Specs().PlayerLevelSpec).GetPlayerLevelSpec(info.level).MaxStamina;
}

UpdateStaminaResultInfo UpdateAndGet(Player& player) {
    AccountInfo& info = player.Account.Info;
    SupplyStamina(info);
    return {.Stamina = info.stamina, .NextUpdateTime = info.stamina_next_supply_time};
}

UpdateStaminaResultInfo Refill(Player& player, StaminaRefillType type) {
    const struct {
        CostType Type;
        int Amount;
        int Parts; // of a full supply
    } prices[] = {
        {CostType::Gem, VornhollowConstants.StaminaRefillGemCost, 1},
        {CostType::FriendshipPoint, VornhollowConstants.StaminaRefillFriendshipCost, 1},
        {CostType::Gem, VornhollowConstants.StaminaHalfRefillGemCost, 2},
    };
    const auto choice = static_cast<std::size_t>(type);
    AccountInfo& info = player.Account.Info;
    SupplyStamina(info);
    const int full = MaxStamina(info);
    if (choice >= std::size(prices) || info.stamina >= full)
        Refuse(ServerFailureType::InvalidStaminaRefillRequest);

    const auto& price = prices[choice];
    Pay(player.Account, price.Type, price.Amount);
    info.stamina = std::min(info.stamina + full / price.Parts, full);
    UpdateStaminaResultInfo result = UpdateAndGet(player);
    result.PurchasedCostType = price.Type;
    result.PurchasedAmount = price.Amount;
    return result;
}

const Routes stamina{
    {"/stamina/updateandgetstamina", &UpdateAndGet},
    {"/stamina/refillstamina", &Refill},
};

} // namespace

void SupplyStamina(AccountInfo& info) {
    const auto interval = TimeSpan::FromMinutes(VornhollowConstants.StaminaSupplyIntervalMinutes);
    if (!Specs().PlayerLevelSpec || interval <= TimeSpan())
        return;
    const int full = MaxStamina(info);
    const UTCDateTime now = UTCDateTime::Now();
    for (; info.stamina < full && info.stamina_next_supply_time <= now; ++info.stamina)
        info.stamina_next_supply_time = info.stamina_next_supply_time + interval;
    // The next one is on its way from the moment in which one is missing.
    if (info.stamina >= full)
        info.stamina_next_supply_time = now + interval;
}

} // namespace inn::server
