// Selling items, turning them into gemstones, and the lock that keeps a piece from being sold or broken down.
#include "data/SpecManagers.h"
#include "data/items/Gemstone.h"
#include "data/items/ItemInstance.h"
#include "data/quests/PubRequestSpecManager.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Money.h"
#include "server/rules/Quests.h"

#include <cmath>

namespace inn::server {

namespace {

// A better pub finds better buyers.
SaleInventoryResultInfo PayOut(Account& account, std::int64_t listPrice) {
    // A pub at level 0 is treated as level 1 when the bonus is looked up.
    const int pubLevel = std::max(HoldingsOf(account).FloorLevel(LevelType::Pub), 1);
    const float bonus = Need(Specs().PubRequestSpecManager).GetSellPriceBonus(pubLevel);
    // The bonus is a fraction, rounded to whole gold: a list price of 1000 with 0.15 pays 1150.
    // The product is made in double because a float would lose digits on large sums.
    const int gold = Price(listPrice + std::llround(static_cast<double>(listPrice) * bonus), 1);
    Grant(account, CostType::Gold, gold);
    return {.FinalGolds = account.Info.gold, .TotalSellPrice = gold, .SellPriceBonus = bonus};
}

SaleInventoryResultInfo SellEquipment(Player& player, const SaleInventoryEquipItemsRequestInfo& request) {
    std::int64_t listPrice = 0;
    // Prices are read from the pieces that were really taken, and added up in 64 bits before
    // PayOut makes an int of them.
    for (const ItemInfo& piece : TakeSpareEquipment(player.Account, request.EquipItemInstanceIdList))
        listPrice += ItemInstance::Unpack(piece)->SellPrice();
    return PayOut(player.Account, listPrice);
}

// Takes what a request's two lists name, and sums up what each item is worth.
template <class Request, class Worth>
std::int64_t TakeListed(Account& account, const Request& request, Worth worth) {
    const List<int>& kinds = request.MiscItemUniqueIndexList;
    const List<int>& counts = request.MiscItemCountList;
    // The lists belong together place by place. Empty lists or lists of different length are
    // refused before any item is taken.
    Require(!kinds.IsEmpty() && kinds.Count() == counts.Count(), ServerFailureType::NoTargetItem);
    std::int64_t sum = 0;
    for (int place = 0; place < kinds.Count(); ++place) {
        // Each place is taken before it is valued, so an item listed twice has to be there for
        // both. Two at a worth of 50 and three at 10 come to 130.
        TakeItems(account, kinds[place], counts[place]);
        sum += Price(worth(ItemSpec(kinds[place])), counts[place]);
    }
    return sum;
}

SaleInventoryResultInfo SellMiscItems(Player& player, const SaleInventoryMiscItemsRequestInfo& request) {
    // The worth is the kind's list price; PayOut adds the pub's bonus to the whole sum and not to
    // single items.
    return PayOut(player.Account, TakeListed(player.Account, request,
                                             [](const ItemGenBaseSpec& kind) { return kind.Price; }));
}

GemstoneTransformResultInfo Transform(Player& player, const GemstoneTransformRequestInfo& request) {
    // Gemstones can't be their own material. This is checked before TakeListed takes anything.
    Require(!request.MiscItemUniqueIndexList.Contains(GemstoneItemIndex), ServerFailureType::InvalidMaterial);
    // With a worth of 1 for every item the sum is simply their number: two of one kind and three
    // of another become 5 gemstones.
    const int count = Price(TakeListed(player.Account, request, [](const ItemGenBaseSpec&) { return 1; }), 1);
    Grant(player.Account, NewItem(GemstoneItemIndex, count));
    return {.ResultCount = {count}, .ResultItemIndex = {GemstoneItemIndex}};
}

LockItemResultInfo LockEquipment(Player& player, const LockItemRequestInfo& request) {
    // Sets the state that was asked for and does not toggle it, so a repeated request does no
    // harm.
    OwnEquipment(player.Account, request.InstanceID).IsLocked = request.IsLocked;
    return {.InstanceID = request.InstanceID, .IsLocked = request.IsLocked};
}

const Routes itemSales{
    {&services::Inventory::SaleEquipments, &SellEquipment},
    {&services::Inventory::SaleMiscItems, &SellMiscItems},
    {&services::Inventory::GemstoneTransform, &Transform},
    {&services::Inventory::LockEquipment, &LockEquipment},
};

} // namespace

} // namespace inn::server
