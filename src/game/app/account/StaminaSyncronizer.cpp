#include "app/account/StaminaSyncronizer.h"

#include "app/account/AccountData.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Currencies.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "net/NetworkAPI.h"
#include "wire/Shop.h"

#include <utility>

namespace inn {

namespace {

struct Refill {
    CostType Type;
    int Cost;
    const ShortageNotice& Shortage;
};

Refill RefillOf(StaminaRefillType type) {
    switch (type) {
    case StaminaRefillType::HalfGem:
        return {CostType::Gem, VornhollowConstants.StaminaHalfRefillGemCost, NotEnoughGem};
    case StaminaRefillType::FullFriendshipPoint:
        return {CostType::FriendshipPoint, VornhollowConstants.StaminaRefillFriendshipCost,
                NotEnoughFriendshipPoint};
    default: return {CostType::Gem, VornhollowConstants.StaminaRefillGemCost, NotEnoughGem};
    }
}

} // namespace

void StaminaSyncronizer::SyncToServer(std::function<void()> action) {
    const UTCDateTime now = TimeManager::Now();
    if (account.StaminaNextSupplyTime > now) {
        // The countdown on the screen may end before the server's clock is there.
        RealTimeEventManager::Instance->RegisterInstantEvent(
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
    const Refill refill = RefillOf(type);
    if (!AccountProcedure::CanPay(refill.Type, refill.Cost)) {
        RefillTooExpensive(refill.Shortage);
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

void StaminaSyncronizer::OnAccountLevelUp(int level) {
    account.UpdateStamina(account.Stamina + Specs().PlayerLevelSpec->GetPlayerLevelSpec(level).MaxStamina);
    account.StaminaChanged();
}

} // namespace inn
