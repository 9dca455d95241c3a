/*
 * Applies DESCRIBE once to each record of wire/Shop.h, in the header's order.
 */
#include "wire/Shop.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::ProductCostInfoPair);
DESCRIBE(inn::ProductCostInfo);
DESCRIBE(inn::FreePurchaseHistoryInfo);
// Both BoughtCashShopProductInfo and SubscriptionGoodsResultInfo hold this record, so a change to
// its fields alters both answers.
DESCRIBE(inn::SubscriptionPurchaseInfo);
DESCRIBE(inn::PurchaseResultByAds);
DESCRIBE(inn::BuyCashShopProductRequestInfo);
DESCRIBE(inn::BoughtCashShopProductInfo);
DESCRIBE(inn::SubscriptionGoodsRequestInfo);
DESCRIBE(inn::SubscriptionGoodsResultInfo);
DESCRIBE(inn::GemGoldDetailInfo);
DESCRIBE(inn::PurchaseLimitByAgeInfo);
DESCRIBE(inn::InfiniteShopRequestInfo);
DESCRIBE(inn::InfiniteShopResponseInfo);
DESCRIBE(inn::UpdateStaminaResultInfo);
DESCRIBE(inn::EarnMaintenanceExpenseRequestInfo);
DESCRIBE(inn::EarnedMaintenanceExpenseInfo);
DESCRIBE(inn::HotkeyForTestInfo);
DESCRIBE(inn::InventoryChangedByTestInfo);
