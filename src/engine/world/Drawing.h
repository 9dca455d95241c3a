// Draws a frame: each enabled camera in its order, then the interface's panels by depth.
#pragma once

#include "engine/pictures/PicturePages.h"

namespace engine {

class Screen;

class Drawing {
public:
    // Puts layouts and cameras right even where nothing is drawn.
    void Draw(Screen& screen);

    // Where small pictures lie.
    PicturePages& Pages() { return pages; }

private:
    PicturePages pages;
};

} // namespace engine
