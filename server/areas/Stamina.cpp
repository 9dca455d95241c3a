// Asking for the stamina that has come back, and buying more.
#include "server/rules/Stamina.h"
#include "data/account/Stamina.h"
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
    AccountInfo& info = player.Account.Info;
    const int full = MaxStamina(info);
    // The last point may have come while the player was choosing: then nothing is sold.
    if (info.stamina >= full)
        return UpdateAndGet(player);

    const StaminaRules::Refill refill = StaminaRules::RefillOf(type);
    Pay(player.Account, refill.Type, refill.Price);
    info.stamina = std::min(info.stamina + full / refill.Parts, full);
    RestartSupplyIfFull(info);
    UpdateStaminaResultInfo result = UpdateAndGet(player);
    result.PurchasedCostType = refill.Type;
    result.PurchasedAmount = refill.Price;
    return result;
}

const Routes stamina{
    {&services::Stamina::UpdateAndGetStamina, &UpdateAndGet},
    {&services::Stamina::RefillStamina, &Refill},
};

} // namespace

} // namespace inn::server
