#include "engine/ui/ScrollBar.h"

#include "engine/core/Bindable.h"
#include "engine/ui/drawing/Brush.h"

#include <algorithm>

namespace engine {

BINDABLE(ScrollBar, Widget, Value, Part, Back, Thumb, BackTint);

void ScrollBar::Draw(Brush& brush) const {
    const Rect area = Area();
    brush.DrawSprite(backLook.Of(Back), area, BackTint);

    const bool isUpright = Size.y > Size.x;
    const float length = isUpright ? Size.y : Size.x;
    const float thumb = std::max(std::clamp(Part, 0.0f, 1.0f) * length, std::min(Size.x, Size.y));
    const float start = std::clamp(Value, 0.0f, 1.0f) * (length - thumb);
    const Rect place = isUpright
                           ? Rect{{area.Min.x, area.Max.y - start - thumb}, {area.Max.x, area.Max.y - start}}
                           : Rect{{area.Min.x + start, area.Min.y}, {area.Min.x + start + thumb, area.Max.y}};
    brush.DrawSprite(thumbLook.Of(Thumb), place, Tint);
}

} // namespace engine
