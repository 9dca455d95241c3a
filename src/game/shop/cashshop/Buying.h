// From a tap on a product to its question, its request, and the answer in the account.
//
//     CashShopConfirmBuyingProcedure::ConfirmBuying(product);
//
// Draws go on in shop/gacha/GachaRequests.h. Packages and what adverts pay come by mail.
#pragma once

#include "items/Items.h"
#include "ui/procedures/CommonProcedure.h"
#include "wire/Records.h"

#include <functional>
#include <memory>
#include <vector>

namespace inn {

class HeroData;
struct CashShopSpec;

struct CashShopConfirmBuyingProcedure {
    // Starts nothing for what only real money buys, and for arena tickets.
    static void ConfirmBuying(const CashShopSpec& spec);
    // Offers the free draw where one is due, in place of what comes next.
    static void CheckFreePurchase(const CashShopSpec& spec, const std::function<void()>& next);
    static void ConfirmBuyHandler(const CashShopSpec& spec);
    static void UpdateAdsStatusInUserData(const PurchaseResultByAds& info);
};

struct CashShopHelper {
    static bool CheckCanFreePurchase(const CashShopSpec& spec);
    // Before the shop's tutorial nothing is but one hero. Tells the player so.
    static bool CheckIsOnSale(const CashShopSpec& spec);
    // Whether what a draw brings has a place. Tells the player where it has not.
    static bool CheckRoomFor(const CashShopSpec& spec);

    // --- Each takes its part of an answer into the account, and throws where that is no reward of a shop.
    static void PaymentCost(const BoughtCashShopProductInfo& answer); // nothing before the shop's tutorial
    static void ReceiveGoods(const BoughtCashShopProductInfo& answer);
    static void UpdateChargedMoney(const BoughtCashShopProductInfo& answer);
    static void UpdatePurchaseCounts(const BoughtCashShopProductInfo& answer);
    static std::vector<std::shared_ptr<HeroData>> GetHeroGachaResult(const BoughtCashShopProductInfo& answer);
    static ItemList GetEquipGachaResult(const BoughtCashShopProductInfo& answer);

    static constexpr auto ShowCannotBuyByGemPopUp = &CommonProcedure::CreateNotEnoughGemPopUp;
    static constexpr auto ShowCannotBuyByGoldPopUp = &CommonProcedure::CreateNotEnoughGoldPopUp;
    static constexpr auto ShowCannotBuyByMileagePopUp = &CommonProcedure::CreateNotEnoughMileagePopUp;
};

} // namespace inn
