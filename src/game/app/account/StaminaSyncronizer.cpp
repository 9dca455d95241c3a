#include "app/account/StaminaSyncronizer.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/AccountData.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Currencies.h"
#include "data/account/Stamina.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "net/NetworkAPI.h"
#include "wire/Shop.h"

#include <utility>

namespace inn {

namespace {

const ShortageNotice& ShortageOf(CostType type) {
    return type == CostType::Gem ? NotEnoughGem : NotEnoughFriendshipPoint;
}

} // namespace

void StaminaSyncronizer::SyncToServer(std::function<void()> action) {
    const UTCDateTime now = TimeManager::Now();
    if (account.StaminaNextSupplyTime > now) {
        // The countdown on the screen may end before the server's clock is there.
        SceneObjects().RealTimeEventManager->RegisterInstantEvent(
            now.AddSeconds(0.5), Bind(this, [this, action = std::move(action)] { SyncToServer(action); }));
        return;
    }
    const auto take = [this, action = std::move(action)](const UpdateStaminaResultInfo& result) {
        Take(result);
        if (action)
            action();
    };
    network.Stamina.UpdateAndGetStamina(Bind(this, take));
}

void StaminaSyncronizer::RefillStamina(StaminaRefillType type) {
    const StaminaRules::Refill refill = StaminaRules::RefillOf(type);
    if (!AccountProcedure::CanPay(refill.Type, refill.Price)) {
        RefillTooExpensive(ShortageOf(refill.Type));
        return;
    }
    const auto take = [this](const UpdateStaminaResultInfo& result) {
        if (result.PurchasedAmount > 0)
            AccountProcedure::Pay(result.PurchasedCostType, result.PurchasedAmount);
        Take(result);
        account.StaminaChanged();
        Refilled();
    };
    network.Stamina.RefillStamina(type, Bind(this, take));
}

void StaminaSyncronizer::Take(const UpdateStaminaResultInfo& result) {
    account.UpdateStamina(result.Stamina);
    account.UpdateNextSupplyTime(result.NextUpdateTime);
}

void StaminaSyncronizer::OnAccountLevelUp(int level) { AddShownLate(StaminaRules::ForReaching(level)); }

void StaminaSyncronizer::AddShownLate(int stamina) {
    account.UpdateStamina(account.Stamina + stamina);
    account.StaminaChanged();
    network.Stamina.UpdateAndGetStamina(Bind(this, [this](const UpdateStaminaResultInfo& result) {
        Take(result);
        account.StaminaChanged();
    }));
}

} // namespace inn
