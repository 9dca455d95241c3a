// A large picture that is loaded for itself, or what a camera sees.
#pragma once

#include "engine/ui/Widget.h"

#include <memory>

namespace engine {

class Texture;

class Picture : public Widget {
public:
    std::shared_ptr<const engine::Texture> Texture; // none shows nothing
    Rect Part{{0, 0}, {1, 1}};              // from its lower left corner

    void Draw(Brush& brush) const override;
};

} // namespace engine
