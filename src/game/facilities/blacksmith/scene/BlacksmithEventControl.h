// The shows at the anvil: the camera flies into the room, the materials spiral into the item, the smith
// strikes four times, and what has come of it rises. They change nothing of the account, can't be skipped,
// and play one at a time. The application object owns this, and hosts the routines.
#pragma once

#include "engine/core/Routine.h"
#include "engine/records/Map.h"
#include "foundation/Names.h"
#include "items/Items.h"

#include <functional>

namespace inn {

class BlacksmithEventControl {
public:
    // The callback runs once the interface is back. A material may be null.
    Routine Upgrade(ItemPtr targetItem, ItemPtr resultItem, ItemList materials,
                    std::function<void()> callback);
    Routine Disassemble(ItemList toDisassembleList, Map<int, int> resultMaterials,
                        std::function<void()> callback);
};

} // namespace inn
