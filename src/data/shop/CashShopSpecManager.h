// The products of the shops, and the packages among them.
#pragma once

#include "data/shop/CashShopSpecs.h"
#include "data/tables/SpecMap.h"

#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

class CashShopSpecManager {
public:
    CashShopSpecManager(std::string_view products, std::string_view packages);

    std::span<const CashShopSpec> GetAllSpecs() const { return products.Rows(); }
    // Null where there is no such product.
    const CashShopSpec* GetCashShopSpecByIndex(int index) const { return byIndex.Find(index); }
    const PackageProductSpec* GetPackageWithPackageId(int id) const;

    // Both in the order in which they are shown.
    std::vector<const CashShopSpec*> GetProductList(CashShopType shopType) const;
    // One tab of a window. What is paid for by watching advertisements is only for those who may see them.
    std::vector<const CashShopSpec*> GetProductList(std::int64_t userID, ShopWindowType winType,
                                                    int tabIndex) const;

    // The server names its own prices while the game starts. Whoever holds the product sees them.
    void SetPrice(int index, CostType type, int price);

private:
    SpecLoader<CashShopSpec> products;
    SpecMap<CashShopSpec, &CashShopSpec::UniqueIndex> byIndex{products, Repeated::Fails};
    SpecLoader<PackageProductSpec> packages;
};

} // namespace inn
