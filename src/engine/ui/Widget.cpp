#include "engine/ui/Widget.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Panel.h"

#include <glm/common.hpp>

#include <optional>

namespace engine {

BINDABLE(Widget, Component, Size, Pivot, Depth, Alpha, Tint, Visible);

Vec2 ShareOf(Side side) {
    switch (side) {
    case Side::Left: return {0, 0.5f};
    case Side::Right: return {1, 0.5f};
    case Side::Top: return {0.5f, 1};
    case Side::Bottom: return {0.5f, 0};
    case Side::TopLeft: return {0, 1};
    case Side::TopRight: return {1, 1};
    case Side::BottomLeft: return {0, 0};
    case Side::BottomRight: return {1, 0};
    default: return {0.5f, 0.5f};
    }
}

Rect Widget::Area() const {
    const Vec2 size = ShownSize();
    const Vec2 low = -size * ShareOf(Pivot);
    return {low, low + size};
}

Rect BoundsOf(const Object& tree, const Object& space) {
    std::optional<Rect> bounds;
    const auto add = [&](const Object& object, const Rect& area) {
        for (const Vec2 corner :
             {area.Min, area.Max, Vec2(area.Min.x, area.Max.y), Vec2(area.Max.x, area.Min.y)}) {
            const Vec2 place = space.ToLocal(object.ToWorld({corner, 0}));
            bounds = bounds ? Rect{glm::min(bounds->Min, place), glm::max(bounds->Max, place)}
                            : Rect{place, place};
        }
    };
    const auto visit = [&](const auto& self, const Object& object) -> void {
        for (const auto& component : object.Components()) {
            const Widget* const widget = component->IsEnabled() ? As<Widget>(*component) : nullptr;
            const Panel* const panel = widget ? As<Panel>(*component) : nullptr;
            if (panel && panel->Clips) {
                add(object, panel->ClipRegion());
                return; // the rest of it is out of sight
            }
            if (widget && !panel)
                add(object, widget->Area());
        }
        for (const Object* const child : object.Children())
            if (child->IsActive())
                self(self, *child);
    };
    visit(visit, tree);
    const Vec2 own = space.ToLocal(tree.Position());
    return bounds.value_or(Rect{own, own});
}

} // namespace engine
