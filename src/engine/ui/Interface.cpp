/*
 * Draws the widgets it is given in their order, with one Brush and the clip that fits each.
 * StartFrame makes the brush once there is a Root and must come before Draw, which uses it
 * unasked.
 */
#include "engine/ui/Interface.h"

#include "engine/ui/Layout.h"
#include "engine/ui/Root.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Touch.h"
#include "engine/ui/drawing/Brush.h"
#include "engine/ui/drawing/Sight.h"

namespace engine {

Interface::Interface() = default;
// Defined here because the header only declares Brush, and destroying a unique_ptr needs the
// complete type.
Interface::~Interface() = default;

void Interface::LayOut() {
    for (const Root* const root : Root::All())
        engine::LayOut(root->Owner());
}

void Interface::StartFrame(Screen& screen) {
    const auto roots = Root::All();
    if (roots.empty())
        return;
    if (!brush) {
        brush = std::make_unique<Brush>(screen);
        theme = CurrentTheme();
    }
    brush->StartFrame(*theme, roots.front()->PixelsInUnit());
}

void Interface::Draw(const Layers& layers, std::span<const SeenWidget> widgets) {
    if (widgets.empty())
        return;
    int panel = -1;
    for (const auto& [shown, gaps] : widgets) {
        // A widget with gaps is drawn once for each, clipped to it. The chosen one is drawn whole,
        // under its panel's clip.
        if (!gaps.empty() && Touches().Chosen() != &shown->Widget->Owner()) {
            for (const Rect& gap : gaps) {
                brush->SetClip(gap);
                Draw(*shown);
            }
            // The gaps have replaced the clip, so the next widget must set its panel's again.
            panel = -1;
            continue;
        }
        if (shown->Place.Panel != panel) {
            panel = shown->Place.Panel;
            brush->SetClip(layers.ClipOf(shown->Place));
        }
        Draw(*shown);
    }
    brush->Finish();
}

void Interface::Draw(const ShownWidget& shown) {
    brush->Enter(shown.Plane, shown.Shade);
    shown.Widget->Draw(*brush);
    if (Touches().Chosen() != &shown.Widget->Owner())
        return;
    constexpr float margin = 7;
    const Rect area = shown.Widget->Area();
    brush->DrawSprite(mark.Of("Chosen"), {area.Min - margin, area.Max + margin}, {});
}

} // namespace engine
