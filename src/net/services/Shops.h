// Shops, currencies and small services.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"
#include "wire/types/Items.h"
#include "wire/types/Shops.h"

namespace inn::services {

// Gathers purchases, currency and stamina queries, small rewards and a command for testers. Apart
// from that last one, the calls are operations fixed at construction, each with its own path and
// types. The tester command builds its operation when called, because the answer type is not known
// until then.
struct CashShop {
    RawClient& client;

    Operation<BoughtCashShopProductInfo(BuyCashShopProductRequestInfo)> BuyProduct{client,
                                                                                   "/cashshop/buyproduct"};
    // Takes the same request as BuyProduct but answers with another type, so a handler for one
    // purchase cannot serve the other.
    Operation<PurchaseResultByAds(BuyCashShopProductRequestInfo)> BuyProductByAds{
        client, "/cashshop/buyproductbyads"};
    Operation<ProductCostInfo()> GetAllProductCost{client, "/cashshop/getallproductcost"};
    Operation<ClassType()> GetWeeklyHeroClass{client, "/cashshop/getweeklyheroclass"};
    Operation<SubscriptionGoodsResultInfo(SubscriptionGoodsRequestInfo)> GetSubscriptionGoods{
        client, "/cashshop/getsubgoods", InBackground};
};

struct InfiniteShop {
    RawClient& client;

    Operation<InfiniteShopResponseInfo(InfiniteShopRequestInfo)> Purchase{client, "/infiniteshop/purchase"};
};

struct PurchaseLimitByAge {
    RawClient& client;

    Operation<bool(Text)> CheckAgeLimit{client, "/purchaselimitbyage/checkagelimit"};
    Operation<void(PurchaseLimitByAgeInfo)> SetAge{client, "/purchaselimitbyage/setage"};
};

struct GemGoldDetail {
    RawClient& client;

    Operation<GemGoldDetailInfo()> GetInfo{client, "/gemgolddetail/getinfo"};
};

struct Stamina {
    RawClient& client;

    Operation<UpdateStaminaResultInfo()> UpdateAndGetStamina{client, "/stamina/updateandgetstamina",
                                                             InBackground};
    // Answers with the same record as UpdateAndGetStamina, so a refill needs no further query to
    // show the new stamina.
    Operation<UpdateStaminaResultInfo(StaminaRefillType)> RefillStamina{client, "/stamina/refillstamina",
                                                                        InBackground};
};

struct TouchEvent {
    RawClient& client;

    // The number is an item only from 1 upwards: an answer of 0 means nothing was won and must not
    // be looked up as an item.
    Operation<int()> GetTrash{client, "/touchevent/gettrash", InBackground}; // the item won, or none below 1
    Operation<int()> GetGold{client, "/touchevent/getgold", InBackground};
    Operation<int()> GetGem{client, "/touchevent/getgem", InBackground};
};

struct AutoEarning {
    RawClient& client;

    Operation<EarnedMaintenanceExpenseInfo(EarnMaintenanceExpenseRequestInfo)> HarvestMaintenanceExpense{
        client, "/autoearning/maintenanceexpense", InBackground};
};

struct GameRateRecord {
    RawClient& client;

    // Sends no argument and returns no data; the call itself is the whole message.
    Operation<void()> Record{client, "/gamerate/record"};
};

// Commands for testers. The answer is whatever the command gives, or nothing.
struct Hotkey {
    RawClient& client;

    // --- Not used by the game yet
    template <class T = void>
    void Command(const HotkeyForTestInfo& requestInfo, CallbackDelegate<T> callback = {}) const {
        // Builds a temporary operation for the T of this call and invokes it at once; it is gone
        // when the statement ends. Command<int>(info, callback) expects an int back, while a call
        // with neither T nor a callback gets void. The callback was taken by value, so it can be
        // moved on without a further copy. The method can be const because the client is a
        // reference, and constness does not reach through it.
        Operation<T(HotkeyForTestInfo)>{client, "/hotkey", InBackground}(requestInfo, std::move(callback));
    }
};

} // namespace inn::services
