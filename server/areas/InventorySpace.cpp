// The three inventories as wholes: more room in one, and all that is in one for a client that was wrong.
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "server/game/Routes.h"
#include "server/rules/Money.h"

namespace inn::server {

namespace {

// Finds the account field that holds an inventory's size, for Extend to raise and for Refresh to
// report. Extend takes gems for each step, while Refresh copies out everything the inventory
// holds. Both begin here, so an unknown type is refused before anything is paid or listed.
int& SizeOf(AccountInfo& info, InventoryType type) {
    switch (type) {
    case InventoryType::Hero: return info.invenSizeHero;
    case InventoryType::Equipment: return info.invensizeequip;
    case InventoryType::Miscellaneous: return info.invensizematerial;
    }
    Refuse(ServerFailureType::InvalidInventoryType);
}

void Extend(Player& player, const ExtendInventoryRequestInfo& request) {
    // A reference into the account, so the addition at the end changes the stored size itself.
    int& size = SizeOf(player.Account.Info, request.TargetInventoryType);
    Require(size < SharedConstants::InventoryMaxSize, ServerFailureType::MaxInventorySpace);
    Pay(player.Account, CostType::Gem, VornhollowConstants.InventoryExtendGemCost);
    size += VornhollowConstants.InventoryExtendedSize;
}

InventoryRefreshResultInfo Refresh(Player& player, InventoryType type) {
    AccountInfo& info = player.Account.Info;
    InventoryRefreshResultInfo answer{.InvenSize = SizeOf(info, type)};
    // SizeOf has already refused unknown types, so what is not Hero is Equipment or Miscellaneous.
    // Those two share ItemInventory in the answer.
    if (type == InventoryType::Hero)
        for (const auto& [key, hero] : info.HeroInventory)
            answer.HeroInventory.Set(hero.InstanceID, hero);
    else
        for (const auto& [key, item] :
             type == InventoryType::Equipment ? info.EquipItemInventory : info.MiscItemInventory)
            answer.ItemInventory.Set(item.Id, item);
    return answer;
}

const Routes inventorySpace{
    {&services::Inventory::Extend, &Extend},
    {&services::Inventory::RefreshInventory, &Refresh},
};

} // namespace

} // namespace inn::server
