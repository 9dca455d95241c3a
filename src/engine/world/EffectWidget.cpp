/*
 * Paints the renderers below a widget as the interface is drawn, through an orthographic view made
 * to match the widget's place and scale on the screen. Camera::Draw skips the same renderers by
 * asking Shows.
 */
#include "engine/world/EffectWidget.h"

#include "engine/core/Bindable.h"
#include "engine/ui/drawing/Brush.h"
#include "engine/world/Painter.h"
#include "engine/world/Renderer.h"

namespace engine {

BINDABLE(EffectWidget, Widget);

bool EffectWidget::Shows(const Renderer& renderer) {
    return static_cast<bool>(renderer.Owner().GetInParents<EffectWidget>());
}

void EffectWidget::Draw(Brush& brush) const {
    const Brush::Canvas canvas = brush.Lend();
    const Vec2 size(canvas.Screen.Width(), canvas.Screen.Height());
    const float pixelsInUnit = glm::length(canvas.Plane.Right) / std::abs(Owner().WorldScale().x);
    // Negated so that NaN, from 0 divided by 0, stops here too.
    if (!(pixelsInUnit > 0))
        return;
    // An eye before the middle of the screen, for which this object is where the interface shows it.
    const Vec3 eye = Owner().Position() + Vec3((size / 2.0f - canvas.Plane.Origin) / pixelsInUnit, -100);
    const View::Lens lens{
        .IsOrthographic = true, .HalfHeight = size.y / 2 / pixelsInUnit, .Aspect = size.x / size.y};
    Painter painter(View(eye, FromEuler({0, 0, 0}), lens), size);
    // Renderers below a nested EffectWidget are left to that one, or they would be painted twice.
    for (const Ref<Renderer>& renderer : Owner().GetAllInChildren<Renderer>())
        if (renderer->IsEnabled() && renderer->Owner().GetInParents<EffectWidget>().Get() == this)
            renderer->Paint(painter);
    painter.DrawMoving(canvas.Screen, canvas.Clip);
}

} // namespace engine
