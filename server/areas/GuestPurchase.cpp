// A guest buys a piece that the player has put up for sale in a room. The store keeps it among what it has
// sold.
#include "engine/records/Clone.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"

namespace inn::server {

namespace {

using enum ServerFailureType;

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

const Routes guestPurchase{
    {&services::Store::BuyEquipmentByHero, &BuyEquipmentByHero},
};

} // namespace

} // namespace inn::server
