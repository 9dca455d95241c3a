// The shop of the infinite dungeon: its boxes, and what may be in them.
#pragma once

#include "data/shop/SmallShopSpecs.h"
#include "data/tables/SpecDraws.h"
#include "data/tables/SpecMap.h"

#include <span>
#include <string_view>
#include <vector>

namespace inn {

// Finds a box's own row by its type; what the box may hold is the business of the next class.
class InfiniteShopSpecManager {
public:
    explicit InfiniteShopSpecManager(std::string_view table) : specs(table) {}

    std::span<const InfiniteShopSpec> GetAllList() const { return specs.Rows(); }
    // Null where there is no such box.
    const InfiniteShopSpec* FindSpec(InfiniteGachaType type) const { return byType.Find(type); }

private:
    SpecLoader<InfiniteShopSpec> specs;
    // A repeated type does not fail: the later row takes the place of the earlier. The map is
    // built from specs, which must therefore be declared before it.
    SpecMap<InfiniteShopSpec, &InfiniteShopSpec::GachaType> byType{specs, Repeated::Replaces};
};

// All boxes share one table of items. Each has its own frequency column, and so its own draw table
// over the same rows.
class InfiniteShopGachaTypeSpecManager {
    using Spec = InfiniteShopGachaTypeSpec;

public:
    explicit InfiniteShopGachaTypeSpecManager(std::string_view table) : specs(table) {}

    // Throws where the box is empty.
    const Spec& SelectRandomGachaItem(InfiniteGachaType type) const {
        return *ContentOf(type).SelectRandomItem();
    }
    // The reference is to a list inside this manager and must not outlive it.
    const std::vector<const Spec*>& GetTableList(InfiniteGachaType type) const {
        return ContentOf(type).GetItemList();
    }

private:
    const GachaTable<const Spec*>& ContentOf(InfiniteGachaType type) const {
        switch (type) {
        case InfiniteGachaType::GoldMimicBox: return gold;
        case InfiniteGachaType::SilverMimicBox: return silver;
        // Any type other than gold and silver gets the wooden box, so an unexpected value still
        // draws something.
        default: return wood;
        }
    }

    // Must stay above the three draw tables: members are made in the order of declaration, and
    // those point at its rows.
    SpecLoader<Spec> specs;
    GachaTable<const Spec*> gold = DrawTable(specs.GetAllSpecList(), &Spec::GoldMimicBoxFrequency);
    GachaTable<const Spec*> silver = DrawTable(specs.GetAllSpecList(), &Spec::SilverMimicBoxFrequency);
    GachaTable<const Spec*> wood = DrawTable(specs.GetAllSpecList(), &Spec::WoodMimicBoxFrequency);
};

} // namespace inn
