#include "engine/ui/Sprite.h"

#include "engine/core/Bindable.h"
#include "engine/core/Object.h"
#include "engine/ui/Button.h"
#include "engine/ui/Theme.h"
#include "engine/ui/drawing/Brush.h"

namespace engine {

BINDABLE(Sprite, Widget, Name, Fill, FillWay, FlipX, FlipY);

Vec2 Sprite::NaturalSize() const { return look.Of(Name).NaturalSize(); }

void Sprite::Draw(Brush& brush) const {
    const NamedLook& usual = look.Of(Name);
    NamedLook disabled;
    if (usual.Frame && !usual.Frame->Disabled.empty())
        if (const Ref<Button> button = Owner().Get<Button>(); button && !button->IsEnabled())
            disabled.Frame = CurrentTheme()->FrameOf(usual.Frame->Disabled);
    brush.DrawSprite(disabled.Frame ? disabled : usual, Area(), Tint, {Fill, FillWay}, {FlipX, FlipY});
}

} // namespace engine
