// What all screens share: from the engine's colours, places and sizes to whole pixels.
#pragma once

#include "engine/platform/Screen.h"

#include <algorithm>
#include <cmath>

namespace engine {

struct PixelBox {
    int Left = 0, Top = 0, Right = 0, Bottom = 0; // without the last column and row
    bool IsEmpty() const { return Left >= Right || Top >= Bottom; }
};

inline std::uint32_t PixelOf(Colour colour) {
    const auto byte = [](float share) {
        return static_cast<std::uint32_t>(std::clamp(share, 0.0f, 1.0f) * 255 + 0.5f);
    };
    return byte(colour.R) | byte(colour.G) << 8 | byte(colour.B) << 16 | byte(colour.A) << 24;
}

// From y up to rows from the top.
inline PixelBox BoxOf(const Rect& pixels, int height) {
    const auto whole = [](float value) { return static_cast<int>(std::lround(value)); };
    return {whole(pixels.Min.x), height - whole(pixels.Max.y), whole(pixels.Max.x),
            height - whole(pixels.Min.y)};
}

// Empty, and never turned inside out, where they lie apart.
inline PixelBox Common(const PixelBox& a, const PixelBox& b) {
    const int left = std::max(a.Left, b.Left), top = std::max(a.Top, b.Top);
    return {left, top, std::max(left, std::min(a.Right, b.Right)),
            std::max(top, std::min(a.Bottom, b.Bottom))};
}

// A picture drawn at half its size or less shimmers unless a halved copy is drawn in its place.
// Pictures up to this side are never halved.
inline constexpr int smallestHalvedSide = 64;

// How often the picture may be halved and still has a pixel for each on the screen, judged by the
// first triangle.
inline int HalvingsFor(const Surface& picture, std::span<const Vertex> corners,
                       std::span<const int> triangles) {
    if (triangles.size() < 3)
        return 0;
    const Vertex& a = corners[triangles[0]];
    const Vertex& b = corners[triangles[1]];
    const Vertex& c = corners[triangles[2]];
    const auto area = [](Vec2 ab, Vec2 ac) { return std::abs(ab.x * ac.y - ac.x * ab.y); };
    const float onScreen = area(b.Position - a.Position, c.Position - a.Position);
    const float inPicture = area(b.Uv - a.Uv, c.Uv - a.Uv) * static_cast<float>(picture.Width) *
                            static_cast<float>(picture.Height);
    int halvings = 0;
    for (float ratio = inPicture; ratio >= onScreen * 4 && halvings < 8; ratio /= 4)
        ++halvings;
    return halvings;
}

} // namespace engine
