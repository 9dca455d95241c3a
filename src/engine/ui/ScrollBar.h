// Shows which part of something longer is in view.
#pragma once

#include "engine/ui/Widget.h"

#include <string>

namespace engine {

class ScrollBar : public Widget {
public:
    float Value = 0; // 0 at the start, 1 at the end
    float Part = 1;  // the share in view, which is the thumb's
    std::string Back; // sprites
    std::string Thumb;
    Colour BackTint;

    void Draw(Brush& brush) const override;
};

} // namespace engine
