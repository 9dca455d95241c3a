#include "facilities/store/StoreDataManager.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "wire/AccountInfo.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

void StoreDataManager::LoadFromServer(const AccountInfo& info) {
    for (const auto& [levelId, store] : info.ConsignmentSaleInfo) {
        const std::int64_t id = std::stoll(std::string(levelId));
        if (HasStore(id))
            throw std::invalid_argument("Two stores on level " + std::to_string(id));
        consignmentSaleInfos[id] = store;
    }
}

ConsignmentSaleInfo& StoreDataManager::GetConsignmentSaleInfo(std::int64_t levelId) {
    if (!HasStore(levelId))
        throw std::out_of_range("check HasStore() please.");
    return consignmentSaleInfos[levelId];
}

std::vector<std::int64_t> StoreDataManager::GetOnConsignmentSaleProducts(std::int64_t levelId) {
    const List<std::int64_t>& products = GetConsignmentSaleInfo(levelId).ProductsOnSale;
    return {products.begin(), products.end()};
}

std::vector<std::int64_t> StoreDataManager::GetAllProductIdsOnSale() const {
    std::vector<std::int64_t> all;
    for (const auto& [levelId, store] : consignmentSaleInfos)
        all.insert(all.end(), store.ProductsOnSale.begin(), store.ProductsOnSale.end());
    return all;
}

bool StoreDataManager::IsUnderWay(std::int64_t itemId) {
    std::erase_if(purchases, [](const auto& purchase) { return purchase.expired(); });
    return std::ranges::any_of(purchases,
                               [&](const auto& purchase) { return purchase.lock()->ItemId == itemId; });
}

std::weak_ptr<StoreDataManager::Purchase> StoreDataManager::SellToHero(std::int64_t levelId,
                                                                       std::int64_t heroId) {
    for (const std::int64_t itemId : GetOnConsignmentSaleProducts(levelId)) {
        const ItemPtr item = Player().InventoryData->FindEquipmentItem(itemId);
        if (!item || IsUnderWay(itemId))
            continue;
        const auto purchase = std::make_shared<Purchase>(itemId); // the request keeps it
        Game().Network().Store.BuyEquipmentByHero(
            {.StoreLevelId = levelId, .TargetItemId = itemId, .BuyerHeroId = heroId},
            [levelId, item, purchase](const SoldEquipmentToHeroInfo& sold) {
                Player().InventoryData->RemoveItem(item);
                Player().StoreDataManager->SellConsignmentSaleProduct(levelId, purchase->ItemId, sold);
            });
        return purchases.emplace_back(purchase);
    }
    return {};
}

void StoreDataManager::SellConsignmentSaleProduct(std::int64_t storeId, std::int64_t itemId,
                                                  const SoldEquipmentToHeroInfo& response) {
    ConsignmentSaleInfo& store = GetConsignmentSaleInfo(storeId);
    store.ProductsOnSale.Remove(itemId);
    if (store.SoldOutProducts.IsMissing())
        store.SoldOutProducts = Empty;
    store.SoldOutProducts.Add(*response.SoldInfo);
}

} // namespace inn
