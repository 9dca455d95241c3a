// What can drop, and how likely it is.
#pragma once

#include "foundation/random/GachaTable.h"
#include "wire/types/Items.h"

#include <optional>
#include <vector>

namespace inn {

// Holds a table row of up to ten weighted entries, and the draw table and id list made from it.
// DropItemType tells what the entries are: items for BaseItem, otherwise further drop sets to draw
// from.
struct ItemDropSetColumns {
    static constexpr int InvalidDropSetId = 0;
    using ItemType = inn::DropItemType;

    int id = 0;
    ItemType DropItemType{};
    int Item1 = 0, Frequency1 = 0;
    int Item2 = 0, Frequency2 = 0;
    int Item3 = 0, Frequency3 = 0;
    int Item4 = 0, Frequency4 = 0;
    int Item5 = 0, Frequency5 = 0;
    int Item6 = 0, Frequency6 = 0;
    int Item7 = 0, Frequency7 = 0;
    int Item8 = 0, Frequency8 = 0;
    int Item9 = 0, Frequency9 = 0;
    int Item10 = 0, Frequency10 = 0;
    // The weight of dropping nothing, on the same scale as the others: 20 here beside entries of
    // 30 and 50 means 20 draws in 100.
    int NoDropFrequency = 0;
};

struct ItemDropSetSpec : ItemDropSetColumns {
    struct DropInfo {
        int itemId = 0; // or a further drop set's
    };
    // Has no value until ItemDropSetSpecManager fills it, since a draw table needs a random
    // generator.
    std::optional<GachaTable<DropInfo>> dropSet;
    std::vector<int> ItemIdList;
};

} // namespace inn
