// Equipment that the player has put up for sale in a room. A piece stays in the inventory until a guest buys
// it; the store keeps what it has sold, and pays for that as it closes.
#include "data/formulas/Work.h"
#include "data/items/ItemInstance.h"
#include "engine/records/Clone.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Money.h"

#include <algorithm>

namespace inn::server {

namespace {

using enum ServerFailureType;

bool IsOnSale(const Account& account, std::int64_t piece) {
    return std::ranges::any_of(account.Info.ConsignmentSaleInfo, [&](const auto& entry) {
        return entry.second.ProductsOnSale.Contains(piece);
    });
}

ConsignmentSaleInfo Open(Player& player, const SellEquipmentsRequestInfo& request) {
    Account& account = player.Account;
    const std::string key = std::to_string(request.StoreLevelId);
    const LevelInfo& floor = Need(account.Info.LevelInventory.Find(key), Store_NotUsable);
    Require(!account.Info.ConsignmentSaleInfo.Contains(key), Store_AlreadyBusy);
    const List<std::int64_t>& pieces = request.EquipmentIdsToSell;
    Require(!pieces.IsEmpty(), NoTargetItem);
    Require(pieces.Count() <= CommonCalculator::MaxProductCountWithStoreLevel(floor.Level),
            Store_OverMaxProductCount);

    ConsignmentSaleInfo& store = account.Info.ConsignmentSaleInfo[key] = {.StoreId = floor.InstanceID,
                                                                          .StoreLevel = floor.Level,
                                                                          .ProductsOnSale = Empty,
                                                                          .SoldOutProducts = Empty};
    for (const std::int64_t id : pieces) {
        const ItemInfo& piece = OwnEquipment(account, id);
        Require(!WearerOf(account, id), TryingToSellEquippedItem);
        Require(!piece.IsModifying, TryingToSellModifyingItem);
        Require(!piece.IsLocked, Store_NotForSale);
        Require(!IsOnSale(account, id), Store_AlreadySelling);
        store.ProductsOnSale.Add(id);
    }
    return Clone(store);
}

IncomeResultInfo Close(Player& player, const CloseStoreRequestInfo& request) {
    auto& stores = player.Account.Info.ConsignmentSaleInfo;
    const std::string key = std::to_string(request.StoreLevelId);
    std::int64_t takings = 0;
    for (const SoldOutInfo& sale : Need(stores.Find(key), Store_NotOpen).SoldOutProducts)
        takings += ItemInstance::Unpack(*sale.Product)->SellPrice();
    stores.Remove(key);
    Grant(player.Account, CostType::Gold, takings);
    return {.EarnedGold = Price(takings, 1)};
}

// The buyer is not checked: guests exist only on the client.
SoldEquipmentToHeroInfo BuyEquipmentByHero(Player& player, const BuyEquipmentByHeroRequestInfo& request) {
    ConsignmentSaleInfo& store = Need(
        player.Account.Info.ConsignmentSaleInfo.Find(std::to_string(request.StoreLevelId)), Store_NotOpen);
    Require(store.ProductsOnSale.Remove(request.TargetItemId), Store_NotForSale);
    const SoldOutInfo sale{.Product = TakeEquipment(player.Account, request.TargetItemId),
                           .BuyerId = request.BuyerHeroId};
    store.SoldOutProducts.Add(Clone(sale));
    return {.SoldInfo = sale};
}

const Routes consignment{
    {&services::Store::RegisterEquipmentsToSell, &Open},
    {&services::Store::CloseStore, &Close},
    {&services::Store::BuyEquipmentByHero, &BuyEquipmentByHero},
};

} // namespace

} // namespace inn::server
