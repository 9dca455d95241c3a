#include "shop/StarRange.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

#include <algorithm>

namespace inn {

BINDABLE(StarRange, Component, MinStarLabel, MaxStarLabel);

void StarRange::Set(std::span<const int> stars) {
    Owner().SetActive(true);
    MinStarLabel->Text =
        Format(ConstString.UI_RangeStartFormat, stars.empty() ? -1 : std::ranges::min(stars));
    MaxStarLabel->Text = Format("{0}", stars.empty() ? -1 : std::ranges::max(stars));
}

} // namespace inn
