// Using items from the inventory: boosts, stamina, and any other that has a use. The player is asked first
// and told afterwards.
#pragma once

#include "items/Items.h"

#include <functional>

namespace inn {

// One of the stack, or all of it. The callback follows once they have left the inventory, with whether that
// stack is gone from its list. Where nothing is used it is let go without a call.
void UseItem(const ItemPtr& stack, bool useAll, std::function<void(bool isUsedUp)> onUsed);

} // namespace inn
