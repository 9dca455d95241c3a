// What does not move in a camera's view, kept as one picture: sky, walls and what is fixed to them.
//
// Nobody has to say that something has changed. The still pieces of each frame are compared with those of
// the one before; while they differ they are drawn as they come, and nothing is kept.
#pragma once

#include "engine/world/Painter.h"

namespace engine {

class Backdrop {
public:
    // Fills the canvas, or null for the screen, at least within the clip, and leaves it as the target.
    void Draw(Screen& screen, Surface* canvas, Painter& painter, const Rect& clip, Colour background);

private:
    std::uint64_t lastDigest = 0;
    Colour lastBackground;
    std::shared_ptr<Surface> picture;
    bool isCurrent = false;
};

// Stretches a picture over a target of that size.
void DrawWhole(Screen& screen, const Surface& picture, Vec2 size, Blend blend);

} // namespace engine
