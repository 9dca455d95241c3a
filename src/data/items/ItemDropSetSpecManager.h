// Draws what drops.
#pragma once

#include "data/items/ItemDropSetSpec.h"
#include "data/tables/SpecMap.h"

#include <string_view>

namespace inn {

struct SpecManagers;

class ItemDropSetSpecManager {
public:
    // The items must be there already: a set leaves out those that they lack.
    ItemDropSetSpecManager(std::string_view table, const SpecManagers& specs);

    // Null where there is no such set.
    const ItemDropSetSpec* FindById(int id) const { return byID.Find(id); }
    // An item, through as many sets as lead to it. Its id is 0 where nothing drops.
    ItemDropSetSpec::DropInfo SelectRandomDropInfo(int firstDropSetId) const;

private:
    SpecLoader<ItemDropSetSpec> specs;
    SpecMap<ItemDropSetSpec, &ItemDropSetSpec::id> byID{specs, Repeated::Replaces};
};

} // namespace inn
