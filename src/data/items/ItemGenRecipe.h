// What an item is made of, as the windows that show what is needed take it.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Items.h"

#include <array>

namespace inn {

// Holds one recipe for making an item, with its materials also available as a list.
// ItemGenMaterials::ParseFrom reads the recipe's Material and Quantity columns, while the recipe
// itself has ItemGenMaterials as a member. So the recipe is only declared here, and defined after
// the type it contains.
struct ItemGenRecipe;

struct ItemGenMaterial {
    int ItemUniqueIndex = 0;
    int Count = 0;
};

struct ItemGenMaterials {
    static constexpr int MaxCount = 4;

    // Place 0 holds Material1 with Quantity1, and so on to place 3. Unused pairs are kept, so a
    // reader has to expect entries with a count of 0.
    std::array<ItemGenMaterial, MaxCount> List;

    static ItemGenMaterials ParseFrom(const ItemGenRecipe& recipe);
};

struct ItemGenRecipe {
    static constexpr int InvalidIndex = 0;

    int UniqueIndex = 0;
    Text UiName;
    int BaseItemId = 0;
    int SetIndex = 0;
    bool IsPreOpen = false;
    Text IconName;
    int ProductCost = 0;
    int Option1 = 0, Option2 = 0, Option3 = 0, Option4 = 0, Option5 = 0;
    // GetValidOptionCount looks at this array, where InvalidOptionIndex marks an empty place.
    std::array<int, 5> Options{};
    float MainValueBonus2 = 0, MainValueBonus3 = 0, MainValueBonus4 = 0, MainValueBonus5 = 0;
    std::array<float, 5> MainValueBonus{};
    std::array<float, 5> SubValueBonus{};
    int Material1 = 0, Quantity1 = 0;
    int Material2 = 0, Quantity2 = 0;
    int Material3 = 0, Quantity3 = 0;
    int Material4 = 0, Quantity4 = 0;
    ItemGenMaterials Materials;
    int ProductTimeInSec = 0;
    int HeroExp = 0;
    ProductType ProductCategory{};
    int RecipeLevel = 0;

    // --- Not used by the game yet
    int GetValidOptionCount() const;
};

} // namespace inn
