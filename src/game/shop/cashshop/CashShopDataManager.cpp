#include "shop/cashshop/CashShopDataManager.h"

#include "app/GameInstance.h"
#include "app/account/LimitedEvents.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Events.h"
#include "data/formulas/Shop.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

bool CashShopDataManager::IsJewelShopEventActivated() {
    return IsEventOn(LimitedEventType::GachaDiscount) || IsHeroGachaUp();
}

bool CashShopDataManager::IsHeroGachaUp() { return IsEventOn(LimitedEventType::HeroGachaUP); }

void CashShopCostProcedure::GetAllProductsCost() {
    Game().Network().CashShop.GetAllProductCost([](const ProductCostInfo& prices) {
        CashShopSpecManager& table = *Specs().CashShopSpecManager;
        for (const CashShopType shop : {CashShopType::GoldShop, CashShopType::GachaShop}) {
            for (const CashShopSpec* product : table.GetProductList(shop)) {
                const ProductCostInfoPair* const price = prices.ProductCostList.Find(product->UniqueIndex);
                if (!price)
                    throw std::runtime_error("No enter here!");
                table.SetPrice(product->UniqueIndex, price->CostType, price->Value);
            }
        }
    });
}

bool UICashShopUtils::IsPassingLevelLimit(const CashShopSpec* spec) {
    const AccountData& account = Player().AccountData;
    return spec && CommonCalculator::IsProductOffered(*spec, account.AccountLevel,
                                                      account.PackageProductPurchaseCount);
}

std::string UICashShopUtils::NameOf(const CashShopSpec& spec) {
    return Format(Specs().CashShopLang->FindByName(spec.UiNameID), spec.TotalSupplyAmount());
}

int UICashShopUtils::ShownPrice(const CashShopSpec& spec) {
    constexpr double secondsToServer = 5; // for a discount may end while the answer is under way
    const auto priceAt = [&](UTCDateTime time) {
        return CommonCalculator::ProductPrice(spec, Player().AccountData.EventInfo(), time);
    };
    const UTCDateTime now = TimeManager::Now();
    return std::max(priceAt(now), priceAt(now.AddSeconds(secondsToServer)));
}

bool UICashShopUtils::IsPackageAvailable(const CashShopSpec& spec) {
    const AccountData& account = Player().AccountData;
    return CommonCalculator::PackageProductEnable(spec, account.PackageProductPurchaseTime,
                                                  account.PackageProductPurchaseCount, TimeManager::Now());
}

} // namespace inn
