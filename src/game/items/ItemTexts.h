// What windows say about an item, in the reader's language.
#pragma once

#include "items/Items.h"

#include <optional>
#include <string>
#include <vector>

namespace inn {

struct ItemStatText {
    std::string Name;
    std::string Value;
};

struct ItemTexts {
    static std::string Name(const ItemInstance& item);           // with its quality or its champion
    static std::string ReinforcedName(const ItemInstance& item); // and "+3"
    // What it is good for, with its numbers. None where the table names more of them than there are.
    static std::optional<std::string> Use(const ItemGenBaseSpec& spec);

    static ItemStatText MainStat(const ItemInstance& item);
    static std::string MainValueRange(const ItemInstance& item); // for one whose quality is still to be drawn
    // Those in so many of its places, without the empty ones.
    static std::vector<ItemStatText> Options(const ItemInstance& item, int places);
};

} // namespace inn
