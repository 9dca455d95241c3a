/*
 * Draws two small pictures in code, adds them to the picture pages and can lay the first flat in
 * the world as a soft spot. The constructor fills both places once. PaintSpot fetches the running
 * engine's shapes at each call, so that engine and its drawing must exist by then.
 */
#include "engine/world/Shapes.h"

#include "engine/core/Engine.h"
#include "engine/platform/PixelUnits.h"
#include "engine/world/Drawing.h"

namespace engine {

namespace {

constexpr int side = 64;

// Calls pixelAt at the middle of each pixel, in coordinates from -1 to 1: column 0 gives 0.5 / 64
// * 2 - 1 = -0.984, column 63 gives 0.984.
template <class PixelAt> Image Drawn(PixelAt pixelAt) {
    Image image{side, side, {}};
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x)
            image.Pixels.push_back(
                PixelOf(pixelAt((Vec2(x, y) + 0.5f) / static_cast<float>(side) * 2.0f - 1.0f)));
    return image;
}

} // namespace

PlainShapes::PlainShapes(Screen& screen, PicturePages& pages)
    : SoftDot(pages.Add(screen, Drawn([](Vec2 at) {
                            // The corners lie further than 1 from the middle and are held at 0.
                            // The curve is flat at both ends, so no edge shows; half way out it
                            // gives 0.25 * 2 = 0.5.
                            const float share = std::max(1 - glm::length(at), 0.0f);
                            return Colour{1, 1, 1, share * share * (3 - 2 * share)};
                        }))),
      Tile(pages.Add(screen, Drawn([](Vec2 at) {
                         // Pixels 0 and 1 lie at -0.984 and -0.953, pixel 2 at -0.922, so the rim
                         // is two pixels wide.
                         const float grey = std::max(std::abs(at.x), std::abs(at.y)) > 0.94f ? 0.44f : 0.58f;
                         return Colour{grey, grey * 0.94f, grey * 0.86f, 1};
                     }))) {}

const PlainShapes& Shapes() { return Engine::Current().Drawing().Shapes(); }

void PaintSpot(Painter& painter, Vec3 at, float radius, Colour colour, const std::optional<Rect>& clip,
               PaintLayer layer) {
    const PicturePages::Place& dot = Shapes().SoftDot;
    const auto corner = [&](float x, float z) {
        return PieceCorner{at + Vec3(x * radius, 0, z * radius),
                           dot.Uv.Min + (Vec2(x, z) + 1.0f) / 2.0f * dot.Uv.Size(), colour};
    };
    painter.AddQuad({.Layer = layer, .At = at, .Page = dot.Page.get(), .Clip = clip},
                    {corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)});
}

} // namespace engine
