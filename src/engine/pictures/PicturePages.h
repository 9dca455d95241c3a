// Large surfaces on which small pictures lie side by side, so that a frame changes its surface
// rarely. A page lives as long as a picture on it. The place of one that is gone serves the next of its
// size, so that icons which come and go all day do not fill page after page.
#pragma once

#include "engine/platform/Screen.h"

#include <map>

namespace engine {

class PicturePages {
public:
    struct Place {
        std::shared_ptr<const Surface> Page;
        Rect Uv; // Min is the upper left corner
    };

    explicit PicturePages(bool isPixelArt = false) : isPixelArt(isPixelArt) {}

    // Large pictures get a surface of their own.
    Place Add(Screen& screen, const Image& image);

private:
    struct Slot {
        std::weak_ptr<Surface> Page;
        int Left, Top;
        std::weak_ptr<const Surface> Holder; // expired: it is free
    };

    std::shared_ptr<Surface> Upload(Screen& screen, const Image& image) const;
    Slot& FreeSlot(Screen& screen, int width, int height);

    bool isPixelArt;
    std::map<std::pair<int, int>, std::vector<Slot>> slots; // by width and height
    // Pictures fill a page in rows, each as high as the highest in it.
    std::shared_ptr<Surface> page;
    int left = 0;
    int top = 0;
    int rowHeight = 0;
};

} // namespace engine
