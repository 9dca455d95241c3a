// The lock that keeps a piece of equipment from being sold or broken down.
#include "server/game/Routes.h"
#include "server/rules/Items.h"

namespace inn::server {

namespace {

LockItemResultInfo LockEquipment(Player& player, const LockItemRequestInfo& request) {
    OwnEquipment(player.Account, request.InstanceID).IsLocked = request.IsLocked;
    return {.InstanceID = request.InstanceID, .IsLocked = request.IsLocked};
}

const Routes itemLock{
    {&services::Inventory::LockEquipment, &LockEquipment},
};

} // namespace

} // namespace inn::server
