// The floors on which the player's equipment is on sale to heroes who walk by, by the ids of their levels.
// Lives as long as the player's data. Whatever needs a store throws where there is none.
#pragma once

#include "engine/records/Map.h"
#include "wire/Facilities.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace inn {

struct AccountInfo;

class StoreDataManager {
public:
    // Lasts until the server has answered or refused.
    struct Purchase {
        std::int64_t ItemId = 0;
    };

    void LoadFromServer(const AccountInfo& info);

    bool HasStore(std::int64_t levelId) const { return consignmentSaleInfos.Contains(levelId); }
    ConsignmentSaleInfo& GetConsignmentSaleInfo(std::int64_t levelId);
    std::vector<std::int64_t> GetOnConsignmentSaleProducts(std::int64_t levelId);

    // Asks the server to sell it the first product that the player has, and that nobody else is buying.
    // Expired at once where there is none.
    std::weak_ptr<Purchase> SellToHero(std::int64_t levelId, std::int64_t heroId);
    void SellConsignmentSaleProduct(std::int64_t storeId, std::int64_t itemId,
                                    const SoldEquipmentToHeroInfo& response);

    // --- Not used by the game yet
    void AddConsignmentSaleInfo(const ConsignmentSaleInfo& info) {
        consignmentSaleInfos[info.StoreId] = info;
    }
    void RemoveConsignmentSaleInfo(std::int64_t levelId) { consignmentSaleInfos.Remove(levelId); }
    std::vector<std::int64_t> GetAllProductIdsOnSale() const;

private:
    bool IsUnderWay(std::int64_t itemId);

    Map<std::int64_t, ConsignmentSaleInfo> consignmentSaleInfos = Empty;
    std::vector<std::weak_ptr<Purchase>> purchases;
};

} // namespace inn
