// Fills triangles and quads in memory, one row at a time.
//
// Colours are premultiplied with their alpha here, so that filtering a picture leaves no dark rims.
// Two shapes that share an edge cover each pixel along it exactly once.
#pragma once

#include "engine/platform/PixelUnits.h"

#include <array>

namespace engine {

struct Pixmap {
    int Width = 0;
    int Height = 0;
    std::vector<std::uint32_t> Pixels; // premultiplied, bytes R G B A, rows from the top
    bool IsPixelArt = false;
};

struct RasterCorner {
    Vec2 Place; // pixels, y down
    Vec2 Texel; // pixels of the picture, y down
    std::uint32_t Tint;
    bool operator==(const RasterCorner&) const = default;
};

std::uint32_t Premultiplied(std::uint32_t straight);
void Premultiply(std::span<const std::uint32_t> straight, std::uint32_t* result);
std::uint32_t Straight(std::uint32_t premultiplied);
Pixmap PixmapOf(const Image& image);

// The picture at half its size, each pixel the mean of four.
Pixmap Halved(const Pixmap& picture);

// Convex, its corners in a ring. A triangle has its last one twice.
using RasterShape = std::array<RasterCorner, 4>;

struct RasterBrush {
    const Pixmap* Picture = nullptr; // null: white
    PixelBox Clip;                   // not empty
    engine::Blend Blend = engine::Blend::Mix;
};

// Of the triangle between three corners: below zero if they go round the other way.
float DoubleArea(const RasterCorner& a, const RasterCorner& b, const RasterCorner& c);

// What a shape shows of a picture within a box of the canvas, with all that filtering reads.
PixelBox TexelsIn(const PixelBox& box, const RasterShape& shape, const Pixmap& picture);

class Raster {
public:
    // Only what lies in the window. It does not matter for a pixel where that ends.
    void Draw(const RasterShape& shape, const RasterBrush& brush, Pixmap& canvas, const PixelBox& window);

private:
    std::vector<std::uint32_t> colours; // of one row, before they are mixed in
    std::vector<std::uint32_t> blended; // two rows of a picture
};

} // namespace engine
