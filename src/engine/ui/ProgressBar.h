// How much of something there is. Its tint colours the filled part.
#pragma once

#include "engine/ui/Widget.h"

#include <string>

namespace engine {

class ProgressBar : public Widget {
public:
    float Value = 0;     // 0 to 1
    std::string Back;    // sprites: the empty bar, and what fills it
    std::string Filling;
    Colour BackTint;

    void Draw(Brush& brush) const override;
};

} // namespace engine
