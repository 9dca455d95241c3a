// What the player owns, and what the smithy does with it.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"
#include "wire/types/Items.h"

namespace inn::services {

// Gives typed access to what can be done with owned things: selling, using, locking, equipping and
// working on them. Each operation sends one request and returns a result record, or nothing where
// the signature says void. The inventory itself is not held here, so callers bring their own copy
// up to date from the answers or ask for a refresh.
struct Inventory {
    RawClient& client;

    Operation<void(ExtendInventoryRequestInfo)> Extend{client, "/inventory/extend"};
    // Shares its answer type with the sale of miscellaneous items, so the proceeds of both can be
    // handled by the same code; only the requests differ.
    Operation<SaleInventoryResultInfo(SaleInventoryEquipItemsRequestInfo)> SaleEquipments{
        client, "/inventory/saleequips"};
    Operation<SaleInventoryResultInfo(SaleInventoryMiscItemsRequestInfo)> SaleMiscItems{
        client, "/inventory/salemiscs"};
    Operation<GemstoneTransformResultInfo(GemstoneTransformRequestInfo)> GemstoneTransform{
        client, "/inventory/gemstonetransform"};
    // The same path and types as SaleMiscItems, with InBackground as the only difference. A change
    // to the path or the records must be made in both.
    Operation<SaleInventoryResultInfo(SaleInventoryMiscItemsRequestInfo)> SaleMiscItemsOnLoading{
        client, "/inventory/salemiscs", InBackground};
    // Asks for one InventoryType at a time, so refreshing two kinds takes two calls.
    Operation<InventoryRefreshResultInfo(InventoryType)> RefreshInventory{client,
                                                                          "/inventory/refreshinventory"};
    Operation<UseExpBoostItemResultInfo(UseExpBoostItemRequestInfo)> UseExpBoostItem{
        client, "/inventory/useexpboostitem"};
    Operation<UseGoldBoostItemResultInfo(UseGoldBoostItemRequestInfo)> UseGoldBoostItem{
        client, "/inventory/usegoldboostitem"};
    Operation<UseItemResultInfo(UseItemRequestInfo)> UseItem{client, "/inventory/useitem"};
    Operation<UseStaminaItemResultInfo(UseStaminaItemRequestInfo)> UseStaminaItem{
        client, "/inventory/usestaminaitem"};
    Operation<LockItemResultInfo(LockItemRequestInfo)> LockEquipment{client, "/inventory/lockequipment"};
};

struct Item {
    RawClient& client;

    // Neither equipping nor unequipping returns an item, so the caller cannot read the new state
    // from the answer.
    Operation<void(ItemEquipInfo)> Equip{client, "/item/equip"};
    Operation<void(ItemUnequipInfo)> Unequip{client, "/item/unequip"};
    Operation<DisassembledEquipmentsInfo(DisassembleEquipmentsRequestInfo)> Disassemble{client,
                                                                                        "/item/disassemble"};
    Operation<ReinforceEquipmentPermitInfo(ReinforceEquipmentRequestInfo)> Reinforce{client,
                                                                                     "/item/reinforce"};
    // Opens a modification that ModifyDone or ModifyCancel closes. Only ModifyDone answers with a
    // permit; cancelling returns nothing.
    Operation<ModifyWorkInfo(ModifyWorkBeginRequestInfo)> ModifyBegin{client, "/item/modifybegin"};
    Operation<void(ModifyWorkCancelRequestInfo)> ModifyCancel{client, "/item/modifycancel"};
    Operation<ModifyWorkCompletePermitInfo(ModifyWorkCompleteRequestInfo)> ModifyDone{client,
                                                                                      "/item/modifydone"};
    Operation<ItemInfo(std::int64_t)> Craft{client, "/item/craft"};
    Operation<ItemInfo(ReclassifyRequestInfo)> Reclassify{client, "/item/reclassify"};
};

} // namespace inn::services
