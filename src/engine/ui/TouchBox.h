// Where an object can be touched. Its components are told of it: OnPress, OnDrag, OnClick.
//
// The topmost box under a finger catches it, seen or not, and keeps it until it is lifted. A box
// lies as high as the widget on its object, or else as the lowest of those below.
#pragma once

#include "engine/core/Component.h"

namespace engine {

class TouchBox : public Component {
public:
    Vec2 Centre{0, 0};
    Vec2 Size{0, 0};  // 0: that of the widget on its object
    Vec2 Scale{1, 1}; // apart from the picture: a small icon may be easy to hit

    // In the space of its object.
    Rect Area() const;
};

} // namespace engine
