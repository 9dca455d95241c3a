// How much of something there is. Its tint colours the filled part, which can be seen however little it is.
#pragma once

#include "engine/ui/Widget.h"
#include "engine/ui/drawing/NamedLook.h"

#include <string>

namespace engine {

class ProgressBar : public Widget {
public:
    float Value = 0;              // 0 to 1
    std::string Back = "BarBack"; // sprites: the empty bar, and what fills it
    std::string Filling = "BarFilling";
    Colour BackTint;

    void Draw(Brush& brush) const override;

private:
    NamedLook backLook;
    NamedLook fillingLook;
};

} // namespace engine
