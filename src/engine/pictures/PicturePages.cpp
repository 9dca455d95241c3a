/*
 * Packs small pictures onto shared pages and gives larger ones a surface of their own. Add borders
 * the image, gets a slot from FreeSlot, copies the pixels there and returns the page with the
 * picture's part of it. The returned pointer doubles as the claim on the slot: once its last copy
 * is gone, FreeSlot may give the place to another picture of the same size.
 */
#include "engine/pictures/PicturePages.h"

#include <algorithm>
#include <utility>

namespace engine {

namespace {

constexpr int sharedSide = 1024;
constexpr int largestShared = 320;
constexpr int border = 1;

// With its outermost pixels once more around it: filtering reads a little beyond a picture's edge.
Image Bordered(const Image& image) {
    Image bordered{image.Width + 2 * border, image.Height + 2 * border, {}};
    bordered.Pixels.reserve(static_cast<std::size_t>(bordered.Width) * bordered.Height);
    for (int y = -border; y < image.Height + border; ++y) {
        for (int x = -border; x < image.Width + border; ++x) {
            // A place in the border takes the nearest pixel of the image, so 3 by 2 becomes 5 by 4
            // with its edges repeated. The image must not be empty, or there would be no pixel to
            // take.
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
    if (std::max(image.Width, image.Height) > largestShared)
        return {Upload(screen, image), {{0, 0}, {1, 1}}};

    const Image bordered = Bordered(image);
    Slot& slot = FreeSlot(screen, bordered.Width, bordered.Height);
    // Copies of held count on the small object hold, not on the page itself. The pointer inside
    // hold keeps the page alive, while Holder expires as soon as this one picture is gone, even if
    // others still use the page.
    const auto hold = std::make_shared<std::shared_ptr<Surface>>(slot.Page.lock());
    const std::shared_ptr<const Surface> held(hold, hold->get()); // the page, counted for this slot alone
    slot.Holder = held;
    screen.Update(**hold, bordered, slot.Left, slot.Top);
    // Leaves the border out: a picture of 30 by 20 in the slot at 0, 0 starts at 1/1024 and is
    // 30/1024 wide.
    const Vec2 start = Vec2(slot.Left + border, slot.Top + border) / static_cast<float>(sharedSide);
    const Vec2 size = Vec2(image.Width, image.Height) / static_cast<float>(sharedSide);
    return {held, {start, start + size}};
}

PicturePages::Slot& PicturePages::FreeSlot(Screen& screen, int width, int height) {
    std::vector<Slot>& fitting = slots[{width, height}];
    // Slots on pages that no longer exist must go first, as Add relies on locking the page.
    std::erase_if(fitting, [](const Slot& slot) { return slot.Page.expired(); });
    for (Slot& slot : fitting)
        if (slot.Holder.expired())
            return slot;

    // The widest bordered picture has 322 pixels, so three fill 966 and a fourth begins a new row.
    if (left + width > sharedSide) {
        left = 0;
        top += rowHeight;
        rowHeight = 0;
    }
    if (!page || top + height > sharedSide) {
        // The old page now lives only through the pictures on it.
        page = Upload(screen, {sharedSide, sharedSide, {}});
        left = top = rowHeight = 0;
    }
    rowHeight = std::max(rowHeight, height);
    // The slot gets the old left, and the cursor moves on by the width. It counts as free until
    // Add sets its Holder.
    return fitting.emplace_back(page, std::exchange(left, left + width), top);
}

} // namespace engine
