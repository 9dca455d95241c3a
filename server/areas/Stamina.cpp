// Asking for the stamina that has come back, and buying more.
#include "server/rules/Stamina.h"
#include "data/constants/VornhollowConstants.h"
#include "server/game/Routes.h"
#include "server/rules/Money.h"

#include <algorithm>

namespace inn::server {

namespace {

UpdateStaminaResultInfo UpdateAndGet(Player& player) {
    const AccountInfo& info = player.Account.Info;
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
    AccountInfo& info = player.Account.Info;
    const int full = MaxStamina(info);
    // The last point may have come while the player was choosing: then nothing is sold.
    if (info.stamina >= full)
        return UpdateAndGet(player);

    const auto& price = prices[static_cast<std::size_t>(type)];
    Pay(player.Account, price.Type, price.Amount);
    info.stamina = std::min(info.stamina + full / price.Parts, full);
    RestartSupplyIfFull(info);
    UpdateStaminaResultInfo result = UpdateAndGet(player);
    result.PurchasedCostType = price.Type;
    result.PurchasedAmount = price.Amount;
    return result;
}

const Routes stamina{
    {&services::Stamina::UpdateAndGetStamina, &UpdateAndGet},
    {&services::Stamina::RefillStamina, &Refill},
};

} // namespace

} // namespace inn::server
