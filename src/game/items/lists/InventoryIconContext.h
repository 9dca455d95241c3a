// One entry of an inventory list, with how its icon shall look. Windows select by changing these, and the
// icon follows in the same frame. It outlasts scrolling, but every build of the list makes new ones.
#pragma once

#include "engine/core/Bind.h"
#include "foundation/Names.h"
#include "items/Items.h"

#include <memory>
#include <string>

namespace inn {

class HeroData;

template <class T> struct InventoryIconContext {
    T TargetData;
    bool IsChecked = false;
    bool IsButtonColorActive = true;   // false greys it
    bool IsInPartyLabelActive = false; // for heroes
    int SellCount = 0;                 // for items: so many are marked for sale
    bool IsNeedToCheckParty = false;   // for heroes: has the icon drawn anew, once

    bool IsSellTarget() const { return SellCount > 0; }
    // A chosen entry is ticked and grey.
    void SetChosen(bool isChosen) {
        IsChecked = isChosen;
        IsButtonColorActive = !isChosen;
    }
};

template <class T> using ContextPtr = std::shared_ptr<InventoryIconContext<T>>;
// What a list tells of a tap: the entry, and whether it was held long.
template <class T> using InventoryIconContextDelegate = Event<const ContextPtr<T>&, bool>;

using ItemContext = ContextPtr<ItemPtr>;
using HeroContext = ContextPtr<std::shared_ptr<HeroData>>;
using PictureContext = ContextPtr<std::string>; // by the name of the picture

} // namespace inn
