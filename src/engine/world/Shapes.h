// Plain shapes that need no art: a soft dot for shadows and sparks, a tile for unknown pictures.
#pragma once

#include "engine/pictures/PicturePages.h"
#include "engine/world/Painter.h"

namespace engine {

class PlainShapes {
public:
    PlainShapes(Screen& screen, PicturePages& pages);

    PicturePages::Place SoftDot; // white, fading towards its edge
    PicturePages::Place Tile;    // grey, with a darker rim
};

// Those of the running engine.
const PlainShapes& Shapes();

// A soft spot on the floor: the shadow of something round.
void PaintSpot(Painter& painter, Vec3 at, float radius, Colour colour, const std::optional<Rect>& clip,
               PaintLayer layer = PaintLayer::Ground);

} // namespace engine
