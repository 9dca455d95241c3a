// Heroes who walk by buy what the player has put up for sale on a floor.
#include "server/game/Routes.h"
#include "server/rules/Heroes.h"
#include "server/rules/Items.h"

namespace inn::server {

namespace {

// Moves the item into the floor's sold list and returns that record; no money is added here.
SoldEquipmentToHeroInfo BuyEquipmentByHero(Player& player, const BuyEquipmentByHeroRequestInfo& request) {
    Account& account = player.Account;
    // Stores are keyed by the floor's id as text.
    ConsignmentSaleInfo& store =
        Need(account.Info.ConsignmentSaleInfo.Find(std::to_string(request.StoreLevelId)),
             ServerFailureType::Store_NotOpen);
    OwnHero(account, request.BuyerHeroId);
    // Remove tells whether the item was listed, so a second request for the same item ends here.
    Require(store.ProductsOnSale.Remove(request.TargetItemId), ServerFailureType::Store_NotForSale);
    const SoldOutInfo sold{.Product = TakeEquipment(account, request.TargetItemId),
                           .BuyerId = request.BuyerHeroId};
    // The list can be missing, and has to exist before the sale is added.
    if (store.SoldOutProducts.IsMissing())
        store.SoldOutProducts = Empty;
    store.SoldOutProducts.Add(sold);
    return {.SoldInfo = sold};
}

const Routes stores{{&services::Store::BuyEquipmentByHero, &BuyEquipmentByHero}};

} // namespace

} // namespace inn::server
