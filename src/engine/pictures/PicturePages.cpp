#include "engine/pictures/PicturePages.h"

#include <algorithm>

namespace engine {

namespace {

constexpr int largestShared = 320;
constexpr int border = 1;

// With its outermost pixels once more around it: filtering reads a little beyond a picture's edge.
Image Bordered(const Image& image) {
    Image bordered{image.Width + 2 * border, image.Height + 2 * border, {}};
    bordered.Pixels.reserve(static_cast<std::size_t>(bordered.Width) * bordered.Height);
    for (int y = -border; y < image.Height + border; ++y) {
        for (int x = -border; x < image.Width + border; ++x) {
            const int fromX = std::clamp(x, 0, image.Width - 1);
            const int fromY = std::clamp(y, 0, image.Height - 1);
            bordered.Pixels.push_back(image.Pixels[static_cast<std::size_t>(fromY) * image.Width + fromX]);
        }
    }
    return bordered;
}

} // namespace

std::shared_ptr<Surface> PicturePages::Upload(Screen& screen, const Image& image) const {
    auto surface = screen.Upload(image);
    surface->IsPixelArt = isPixelArt;
    return surface;
}

PicturePages::Place PicturePages::Add(Screen& screen, const Image& image) {
    const int pageSide = isPixelArt ? 1024 : 2048;
    if (std::max(image.Width, image.Height) > largestShared)
        return {Upload(screen, image), {{0, 0}, {1, 1}}};

    const Image bordered = Bordered(image);
    if (left + bordered.Width > pageSide) {
        left = 0;
        top += rowHeight;
        rowHeight = 0;
    }
    if (!page || top + bordered.Height > pageSide) {
        page = Upload(screen, {pageSide, pageSide, std::vector<std::uint32_t>(pageSide * pageSide)});
        left = top = rowHeight = 0;
    }
    screen.Update(*page, bordered, left, top);
    const Vec2 start = Vec2(left + border, top + border) / static_cast<float>(pageSide);
    const Vec2 size = Vec2(image.Width, image.Height) / static_cast<float>(pageSide);
    left += bordered.Width;
    rowHeight = std::max(rowHeight, bordered.Height);
    return {page, {start, start + size}};
}

} // namespace engine
