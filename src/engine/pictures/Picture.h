// A picture of the game by its name: an entry of the art mapping, or a file below content/.
//
//     auto sword = Files().Load<Picture>("icons/sword");
//     DrawPart(screen, sword->Page.get(), sword->Uv);
//
// Small ones share large pages, so that a frame needs few of them. A name that nothing stands for
// is a missing resource. Where it is known but its file is not installed, a quiet plain shape takes
// its place, with the same natural size whenever the mapping tells it.
//
// Its size is known at once. In a window its pixels may come some frames later (PictureLoader.h).
#pragma once

#include "engine/platform/Screen.h"
#include "engine/resources/Resources.h"

namespace engine {

// Widths of the edges that keep their size when the rest of a frame is stretched, in pixels.
struct Edges {
    float Left = 0, Top = 0, Right = 0, Bottom = 0;
};

class Picture : public Resource {
public:
    int Width = 0; // the natural size, in units of the interface
    int Height = 0;
    std::shared_ptr<const Surface> Page; // none as long as it has no pixels
    Rect Uv{{0, 0}, {1, 1}};             // its part of the page; Min is the upper left corner
    Edges Fixed;
    mutable bool IsOpaque = false; // nothing shows through it anywhere

    static std::shared_ptr<Picture> Read(Resources& files, std::string_view path);
};

} // namespace engine
