// A large picture that is loaded for itself, or what a camera sees.
#pragma once

#include "engine/ui/Widget.h"

#include <memory>

namespace engine {

class Picture; // pictures/Picture.h

class PictureWidget : public Widget {
public:
    std::shared_ptr<const engine::Picture> Picture; // none shows nothing

    void Draw(Brush& brush) const override;
    Rect OpaqueArea() const override;
};

} // namespace engine
