// Shows which part of something longer is in view. It lies along its longer side.
#pragma once

#include "engine/ui/Widget.h"
#include "engine/ui/drawing/NamedLook.h"

#include <string>

namespace engine {

class ScrollBar : public Widget {
public:
    float Value = 0;                 // 0 at the start, 1 at the end
    float Part = 1;                  // the share in view, which is the thumb's
    std::string Back = "ScrollBack"; // sprites
    std::string Thumb = "ScrollThumb";
    Colour BackTint;

    void Draw(Brush& brush) const override;

private:
    NamedLook backLook;
    NamedLook thumbLook;
};

} // namespace engine
