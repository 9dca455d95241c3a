#include "engine/ui/Panel.h"

#include "engine/core/Bindable.h"

namespace engine {

BINDABLE(Panel, Widget, Clips, ClipCentre, ClipOffset);

Rect Panel::ClipRegion() const {
    const Vec2 centre = ClipCentre + ClipOffset;
    return {centre - Size * 0.5f, centre + Size * 0.5f};
}

} // namespace engine
