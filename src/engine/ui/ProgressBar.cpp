#include "engine/ui/ProgressBar.h"

#include "engine/core/Bindable.h"
#include "engine/ui/drawing/Brush.h"

#include <algorithm>

namespace engine {

BINDABLE(ProgressBar, Widget, Value, Back, Filling, BackTint);

void ProgressBar::Draw(Brush& brush) const {
    const float sliver = 0.4f * Size.y / Size.x;
    brush.DrawSprite(backLook.Of(Back), Area(), BackTint);
    brush.DrawSprite(fillingLook.Of(Filling), Area(), Tint,
                     {Value > 0 ? std::max(Value, sliver) : 0, FillWay::FromLeft});
}

} // namespace engine
