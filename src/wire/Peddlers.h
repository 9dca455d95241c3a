// Peddlers, who carry one player's goods to another player's inn. The server knows them; this client
// neither sends nor receives any of these records.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Items.h"
#include "wire/types/Shops.h"

#include <cstdint>
#include <utility>

namespace inn {

// A piece in the peddler's pack, and who has bought it.
struct PeddlerItemInfo {
    Record<ItemInfo> Item;
    float PriceRatio = 0;
    std::int64_t PurchasedUserID = 0;
};

// A peddler on the road, as the server keeps it.
struct PeddlerInfo {
    PeddlerStatus Status{};
    std::int64_t SenderID = 0;
    Text SenderName;
    std::int64_t StoreID = 0;
    UTCDateTime StartTime;
    UTCDateTime EndTime;
    UTCDateTime ArriveTime;
    List<PeddlerItemInfo> ItemList;
    bool IsDummy = false;

    // One that is ready to go, with an empty pack.
    static PeddlerInfo CreateAndInitialize(std::int64_t userID, Text userName, std::int64_t storeID) {
        return {.SenderID = userID, .SenderName = std::move(userName), .StoreID = storeID, .ItemList = Empty};
    }
};

// A peddler waiting for an inn to visit.
struct PeddlerQueueInfo {
    std::int64_t SenderID = 0;
    Text SenderUserName;
    std::int64_t StoreID = 0;
    UTCDateTime StartTime;
    UTCDateTime EndTime;
    UTCDateTime ArriveTime;
    bool IsDummy = false;
};

// Sending one out.

// A piece to sell and how dear.
struct RegisterItemInfo {
    std::int64_t ItemInstanceID = 0;
    PeddlerSellingPriceType PriceType{};
};

// Sends a peddler out with goods.
struct PeddlerSenderInfo {
    std::int64_t StoreID = 0;
    List<RegisterItemInfo> RegisterItems;
};

// One's own peddler, out on the road.
struct SentPeddlerInfo {
    UTCDateTime ReturnTime;
};

// Calls for a peddler that is back.
struct PeddlerGetInfo {
    std::int64_t UserID = 0;
    std::int64_t StoreID = 0;
    bool IsDummy = false;
};

// What it has sold.
struct ReturnedPeddlerInfo {
    List<PeddlerItemInfo> SalesProducts;
};

// Being visited.

// Another player's peddler in one's own inn.
struct VisitedPeddlerInfo {
    std::int64_t SenderUserId = 0;
    Text SenderUserName;
    List<PeddlerItemInfo> SalesProducts;
    UTCDateTime ReturnTime;
    bool IsDummy = false;
};

// The peddlers who have come since.
struct NewVisitPeddlersInfo {
    UTCDateTime NextVisitedPeddlerRefreshTime;
    Map<std::int64_t, VisitedPeddlerInfo> VisitedPeddlers;
};

// All peddlers, coming and going.
struct CurrentPeddlerStateInfo {
    UTCDateTime NextVisitedPeddlerRefreshTime;
    Map<std::int64_t, VisitedPeddlerInfo> VisitedPeddlers;
    Map<std::int64_t, SentPeddlerInfo> SentPeddlers;
};

// Buys from a visiting peddler.
struct PeddlerBuyerInfo {
    std::int64_t StoreID = 0;
    List<std::int64_t> BuyItemList;
};

struct BoughtVisitedPeddlerStoreProductsInfo {
    List<ItemInfo> BoughtProducts;
};

// Sends a visitor away.
struct LeavePeddlerInfo {
    std::int64_t StoreId = 0;
};

} // namespace inn
