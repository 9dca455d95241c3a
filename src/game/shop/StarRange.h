// The fewest and the most stars that a draw can bring: UI2/Window/CashShop/StarRange.
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <span>

namespace inn {

class StarRange : public Component {
public:
    Ref<Label> MinStarLabel, MaxStarLabel;

    void Set(std::span<const int> stars); // -1 for both where there are none
    void Clear() { Owner().SetActive(false); }
};

} // namespace inn
