// Large surfaces on which small pictures lie side by side, so that a frame changes its surface
// rarely. A page lives as long as a picture on it.
#pragma once

#include "engine/platform/Screen.h"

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
    std::shared_ptr<Surface> Upload(Screen& screen, const Image& image) const;

    bool isPixelArt;
    // Pictures fill a page in rows, each as high as the first one in it.
    std::shared_ptr<Surface> page;
    int left = 0;
    int top = 0;
    int rowHeight = 0;
};

} // namespace engine
