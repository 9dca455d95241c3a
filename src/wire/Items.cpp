/*
 * Applies DESCRIBE once to each record declared in wire/Items.h, in the order of the header. A
 * record added there is not covered until it gets a line of its own here.
 */
#include "wire/Items.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::ItemInfo);
DESCRIBE(inn::ItemEquipInfo);
DESCRIBE(inn::ItemUnequipInfo);
DESCRIBE(inn::LockItemRequestInfo);
DESCRIBE(inn::LockItemResultInfo);
DESCRIBE(inn::ExtendInventoryRequestInfo);
DESCRIBE(inn::SaleInventoryEquipItemsRequestInfo);
// The lists pair up by position: indices {7, 9} with counts {3, 1} mean three of 7 and one of 9.
DESCRIBE(inn::SaleInventoryMiscItemsRequestInfo);
DESCRIBE(inn::SaleInventoryResultInfo);
DESCRIBE(inn::DisassembleEquipmentsRequestInfo);
DESCRIBE(inn::DisassembledEquipmentsInfo);
DESCRIBE(inn::GemstoneTransformRequestInfo);
DESCRIBE(inn::GemstoneTransformResultInfo);
DESCRIBE(inn::UseItemRequestInfo);
// Carries no item index, unlike the stamina result, so the stack must be known from the request.
DESCRIBE(inn::UseItemResultInfo);
DESCRIBE(inn::UseStaminaItemRequestInfo);
DESCRIBE(inn::UseStaminaItemResultInfo);
DESCRIBE(inn::UseExpBoostItemRequestInfo);
DESCRIBE(inn::UseExpBoostItemResultInfo);
DESCRIBE(inn::UseGoldBoostItemRequestInfo);
DESCRIBE(inn::UseGoldBoostItemResultInfo);
DESCRIBE(inn::ReinforceEquipmentRequestInfo);
DESCRIBE(inn::ReinforceEquipmentPermitInfo);
DESCRIBE(inn::ReclassifyRequestInfo);
DESCRIBE(inn::ModifyWorkBeginRequestInfo);
DESCRIBE(inn::ModifyWorkInfo);
DESCRIBE(inn::ModifyWorkCancelRequestInfo);
DESCRIBE(inn::ModifyWorkCompleteRequestInfo);
DESCRIBE(inn::ModifyWorkCompletePermitInfo);
DESCRIBE(inn::ItemSynthesisRequestInfo);
DESCRIBE(inn::ModifyWorkBoostRequestInfo);
