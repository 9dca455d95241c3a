// How the game holds items. Lists, slots, icons and windows share one ItemInstance, so that each of them
// sees a change. This header only names the class: data/items/ItemInstance.h has it.
#pragma once

#include <memory>
#include <vector>

namespace inn {

class ItemInstance;
struct ItemGenBaseSpec;

using ItemPtr = std::shared_ptr<ItemInstance>;
using ItemList = std::vector<ItemPtr>;

} // namespace inn
