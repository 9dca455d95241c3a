// What the shop sells, and for how much.
#include "data/shop/CashShopSpecs.h"
#include "data/tables/SpecLoader.h"
#include "server/game/Routes.h"
#include "wire/Shop.h"

namespace inn::server {

namespace {

// Clients take the prices of both shops from here and end where one is missing.
ProductCostInfo GetAllProductCost(Player&) {
    ProductCostInfo prices{.ProductCostList = engine::Empty};
    const SpecLoader<CashShopSpec> products("CashshopSpec_CashShop");
    for (const CashShopSpec& product : products.Rows()) {
        if (product.ShopType == CashShopType::GoldShop || product.ShopType == CashShopType::GachaShop)
            prices.ProductCostList.Set(product.UniqueIndex, {product.PriceType, product.Price});
    }
    return prices;
}

const Routes cashShop{
    {&services::CashShop::GetAllProductCost, &GetAllProductCost},
};

} // namespace

} // namespace inn::server
