/*
 * Fits an upright canvas into a window and converts window pixels to canvas coordinates.
 */
#include "engine/platform/Canvas.h"

#include <algorithm>

namespace engine {

CanvasPlace CanvasPlace::In(int windowWidth, int windowHeight) {
    // A window of 1920 by 1080 gives a width of 607, and the height stays 1080 as 21:9 would allow
    // 1416. At least 1 keeps a collapsed window from giving an empty canvas.
    const int width = std::max(std::min(windowWidth, windowHeight * 9 / 16), 1);
    const int height = std::max(std::min(windowHeight, width * 21 / 9), 1);
    return {(windowWidth - width) / 2, (windowHeight - height) / 2, width, height};
}

Vec2 CanvasPlace::FromWindow(Vec2 pixel) const {
    return {pixel.x - static_cast<float>(Left), static_cast<float>(Top + Height) - pixel.y};
}

} // namespace engine
