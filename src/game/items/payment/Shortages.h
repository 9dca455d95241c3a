// Tells a player what there is too little of, and offers the way to more where there is one.
//
//     TellShortage(CurrencyOf(CostType::Gem).BriefShortage);
//     TellShortage(&NotEnoughFriendshipPoint);
#pragma once

#include "app/account/Currencies.h"
#include "wire/types/Items.h"

namespace inn {

// Nothing to say for none.
void TellShortage(const ShortageNotice* notice);
// Heroes, equipment or other things have no room left.
void TellFullInventory(InventoryType type);

} // namespace inn
