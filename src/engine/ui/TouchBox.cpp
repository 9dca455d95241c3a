#include "engine/ui/TouchBox.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Panel.h"

namespace engine {

BINDABLE(TouchBox, Component, Centre, Size, Scale);

Rect TouchBox::Area() const {
    Rect area{Centre - Size * 0.5f, Centre + Size * 0.5f};
    if (Size == Vec2(0)) {
        if (const Ref<Panel> panel = Owner().Get<Panel>())
            area = panel->ClipRegion();
        else if (const Ref<Widget> widget = Owner().Get<Widget>())
            area = widget->Area();
    }
    const Vec2 half = area.Size() * Scale * 0.5f;
    return {area.Centre() - half, area.Centre() + half};
}

} // namespace engine
