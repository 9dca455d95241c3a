// Selling and locking items. The answers change the account whether or not the window that asked is still
// there; it binds what it shows to itself.
#pragma once

#include "engine/records/Map.h"
#include "foundation/Names.h"
#include "items/Items.h"

#include <functional>

namespace inn {

using ItemCounts = Map<int, int>; // by kind, in the order in which they were picked

// Neither worn, nor locked, nor with the blacksmith: the server buys no other.
bool IsSpare(const ItemInstance& equipment);

struct SaleSteps {
    bool IsGoldFirst = false; // otherwise the items go first
    std::function<void()> AfterRemoval{};
    bool ShowsGain = true;
    std::function<void()> Done{};
};

// The gold is what the server says, bonuses included. A refusal takes the default policy and calls nobody.
void SellEquipment(const ItemList& items, SaleSteps steps);
void SellMiscItems(const ItemCounts& counts, SaleSteps steps);
void TransformIntoGemstones(const ItemCounts& counts, std::function<void(int gemstones)> onTransformed);

// A refusal is dropped without a word.
void ToggleLock(const ItemPtr& equipment, std::function<void()> onChanged);

} // namespace inn
