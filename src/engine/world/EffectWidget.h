// Shows the sparks and flipbooks below its object in the interface, at its own depth among the widgets.
// Cameras do not see them.
#pragma once

#include "engine/ui/Widget.h"

namespace engine {

class Renderer;

class EffectWidget : public Widget {
public:
    static bool Shows(const Renderer& renderer);

    void Draw(Brush& brush) const override;
};

} // namespace engine
