/*
 * Gathers a recipe's numbered material columns into one list and counts the options it really
 * names.
 */
#include "data/items/ItemGenRecipe.h"

#include "data/items/ItemSpecs.h"

#include <algorithm>

namespace inn {

ItemGenMaterials ItemGenMaterials::ParseFrom(const ItemGenRecipe& recipe) {
    return {.List = {{{recipe.Material1, recipe.Quantity1},
                      {recipe.Material2, recipe.Quantity2},
                      {recipe.Material3, recipe.Quantity3},
                      {recipe.Material4, recipe.Quantity4}}}};
}

// Reads the array Options, not Option1 to Option5. With {7, 0, 9, 0, 0} three places hold
// InvalidOptionIndex, so the result is 5 - 3 = 2.
int ItemGenRecipe::GetValidOptionCount() const {
    return static_cast<int>(Options.size() -
                            std::ranges::count(Options, ItemGenOptionSpec::InvalidOptionIndex));
}

} // namespace inn
