#include "engine/ui/ProgressBar.h"

#include "engine/core/Bindable.h"
#include "engine/ui/drawing/Brush.h"

namespace engine {

BINDABLE(ProgressBar, Widget, Value, Back, Filling, BackTint);

void ProgressBar::Draw(Brush& brush) const {
    brush.DrawSprite(backLook.Of(Back), Area(), BackTint);
    brush.DrawSprite(fillingLook.Of(Filling), Area(), Tint, {Value, FillWay::FromLeft});
}

} // namespace engine
