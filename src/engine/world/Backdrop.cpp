/*
 * Draws a painter's still pieces, by the cheapest way that their digest allows. A new digest or
 * background draws them straight into the canvas, within the clip. The first repeat renders them
 * whole into the picture, and further repeats just copy that picture.
 */
#include "engine/world/Backdrop.h"

#include <utility>

namespace engine {

void Backdrop::Draw(Screen& screen, Surface* canvas, Painter& painter, const Rect& clip, Colour background) {
    const auto drawStill = [&](Surface* target, const std::optional<Rect>& part) {
        screen.SetTarget(target);
        screen.Clear(background);
        painter.DrawStill(screen, part);
    };
    const std::uint64_t digest = painter.DigestOfStill();
    if (digest != lastDigest || background != lastBackground) {
        lastDigest = digest;
        lastBackground = background;
        isCurrent = false;
        return drawStill(canvas, clip);
    }

    const Vec2 size = painter.Size();
    if (!std::exchange(isCurrent, true)) {
        // The old surface is reused while its size fits.
        if (!picture || Vec2(picture->Width, picture->Height) != size)
            picture = screen.MakeTarget(static_cast<int>(size.x), static_cast<int>(size.y));
        drawStill(picture.get(), {}); // another part of it may be seen later
    }
    screen.SetTarget(canvas);
    DrawWhole(screen, *picture, size, Blend::Solid);
}

void DrawWhole(Screen& screen, const Surface& picture, Vec2 size, Blend blend) {
    // The second pair is the place in the picture: its v falls from 1 to 0 as y rises.
    const Vertex corners[] = {{{0, 0}, {0, 1}}, {{size.x, 0}, {1, 1}}, {size, {1, 0}}, {{0, size.y}, {0, 0}}};
    constexpr int triangles[] = {0, 1, 2, 0, 2, 3};
    screen.Draw(&picture, corners, triangles, blend);
}

} // namespace engine
