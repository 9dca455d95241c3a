#include "engine/ui/PictureWidget.h"

#include "engine/core/Bindable.h"
#include "engine/ui/drawing/Brush.h"

namespace engine {

BINDABLE(PictureWidget, Widget, Picture);

void PictureWidget::Draw(Brush& brush) const {
    if (Picture)
        brush.DrawPicture(*Picture, Area(), Tint);
}

Rect PictureWidget::OpaqueArea() const { return Picture && Picture->IsOpaque ? Area() : Rect(); }

} // namespace engine
