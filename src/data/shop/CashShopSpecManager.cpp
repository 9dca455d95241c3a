/*
 * Lists products for display and looks up packages, whose contents are gathered from numbered
 * columns when the manager is made. Both product lists filter the rows and then pass through the
 * same sort. Prices are changed in the rows themselves, so lists handed out earlier point at the
 * new ones.
 */
#include "data/shop/CashShopSpecManager.h"

#include "data/constants/VornhollowConstants.h"

#include <algorithm>

namespace inn {

namespace {

bool MayWatchAds(std::int64_t userID) {
    const TunableNumbers& numbers = VornhollowConstants;
    // An ID below 1 names nobody, so a userID of 0 does not match a setting of 0.
    const bool isTheOne = numbers.Int_LimitedAdsUserID >= 1 && numbers.Int_LimitedAdsUserID == userID;
    // The general switch comes first: when it is 0, neither the setting for all nor the single
    // user counts.
    return numbers.Int_EnableAds != 0 && (numbers.Int_EnableAdsToAll == 1 || isTheOne);
}

std::vector<const CashShopSpec*> AsShown(std::vector<const CashShopSpec*> products) {
    // Products with the same number keep the order they had in the filtered list.
    std::ranges::stable_sort(products, {}, &CashShopSpec::SortNumberInTab);
    return products;
}

} // namespace

CashShopSpecManager::CashShopSpecManager(std::string_view products, std::string_view packages)
    : products(products), packages(packages) {
    // The parameter of the same name hides the member, so this-> is needed to reach the loaded
    // rows.
    for (PackageProductSpec& package : this->packages.Rows()) {
        for (const PackageProductContent& content :
             {PackageProductContent{package.ProductType1, package.ItemIndex1, package.ProductRarity1,
                                    package.ProductAmount1},
              {package.ProductType2, package.ItemIndex2, package.ProductRarity2, package.ProductAmount2},
              {package.ProductType3, package.ItemIndex3, package.ProductRarity3, package.ProductAmount3}}) {
            // Only the amount decides; a content with item index 0 is kept.
            if (content.Amount > 0)
                package.Contents.push_back(content);
        }
    }
}

const PackageProductSpec* CashShopSpecManager::GetPackageWithPackageId(int id) const {
    // Should an ID be repeated, the first row wins.
    return packages.FirstWhere([id](const PackageProductSpec& package) { return package.PackageID == id; });
}

std::vector<const CashShopSpec*> CashShopSpecManager::GetProductList(CashShopType shopType) const {
    // Advertisements are not filtered here, since no user is known.
    return AsShown(
        products.AllWhere([=](const CashShopSpec& product) { return product.ShopType == shopType; }));
}

std::vector<const CashShopSpec*>
CashShopSpecManager::GetProductList(std::int64_t userID, ShopWindowType winType, int tabIndex) const {
    // Asked once, since the answer is the same for every product.
    const bool withAds = MayWatchAds(userID);
    return AsShown(products.AllWhere([=](const CashShopSpec& product) {
        return product.WindowType == winType && product.ShopTabIndex == tabIndex &&
               (withAds || product.PriceType != CostType::Ads);
    }));
}

void CashShopSpecManager::SetPrice(int index, CostType type, int price) {
    // An unknown index changes nothing.
    for (CashShopSpec& product : products.Rows()) {
        if (product.UniqueIndex == index) {
            product.PriceType = type;
            product.Price = price;
        }
    }
}

} // namespace inn
