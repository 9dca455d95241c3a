// What an item's sub-category says about it.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Items.h"

#include <vector>

namespace inn::ItemGenEnumExtentions {

// All but Invalid, in the order of their numbers.
const std::vector<ItemSubCategory>& SubCategoryList();

// Where a hero wears it; NoEquip for what cannot be worn.
ItemSlotType ToSlotType(ItemSubCategory subCategory);

} // namespace inn::ItemGenEnumExtentions
