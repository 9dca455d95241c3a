// A small picture by its name in the theme or the art mapping. An unknown or empty name shows
// nothing. Pictures with edges stretch between them and keep their corners.
#pragma once

#include "engine/ui/Widget.h"
#include "engine/ui/drawing/NamedLook.h"

#include <string>

namespace engine {

NAMED_ENUM(FillWay, FromLeft, FromRight, FromBottom, FromTop, Clockwise, CounterClockwise);

class Sprite : public Widget {
public:
    std::string Name;
    float Fill = 1; // the share that is shown, 0 to 1
    engine::FillWay FillWay = engine::FillWay::FromLeft;
    bool FlipX = false;
    bool FlipY = false;

    Vec2 NaturalSize() const; // zero for a name that shows nothing
    void Draw(Brush& brush) const override;

private:
    NamedLook look;
};

} // namespace engine
