#include "engine/ui/Sprite.h"

#include "engine/core/Bindable.h"
#include "engine/ui/drawing/Brush.h"

namespace engine {

BINDABLE(Sprite, Widget, Name, Fill, FillWay, FlipX, FlipY);

Vec2 Sprite::NaturalSize() const { return look.Of(Name).NaturalSize(); }

void Sprite::Draw(Brush& brush) const {
    brush.DrawSprite(look.Of(Name), Area(), Tint, {Fill, FillWay}, {FlipX, FlipY});
}

} // namespace engine
