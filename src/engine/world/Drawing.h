// Draws a frame: each enabled camera in its order, then the interface's panels by depth.
#pragma once

#include "engine/pictures/PictureLoader.h"
#include "engine/pictures/PicturePages.h"
#include "engine/ui/Interface.h"
#include "engine/world/Shapes.h"
#include "engine/world/World.h"

#include <optional>

namespace engine {

class ArtMap;
class Screen;
class Sight;
class Widget;

class Drawing {
public:
    void StartFrame() { frameStart = std::chrono::steady_clock::now(); }
    // Puts layouts right even where nothing is drawn.
    void Draw(Screen& screen);

    // Where small pictures lie.
    PicturePages& Pages() { return pages; }
    PicturePages& PixelArtPages() { return pixelArtPages; }
    PictureLoader& Loader() { return loader; }
    // Made when they are first needed.
    const PlainShapes& Shapes();
    LivingWorld& World() { return world; }

private:
    void DrawFrame(Screen& screen);
    void DrawWorld(Screen& screen, const Sight& sight, Surface* canvas);

    std::chrono::steady_clock::time_point frameStart;
    std::shared_ptr<const ArtMap> art; // stays, with the folders that it has listed, while unused files go
    PicturePages pages;
    PicturePages pixelArtPages{true};
    PictureLoader loader;
    std::optional<PlainShapes> shapes;
    LivingWorld world;
    Interface interface;

    // All that lies behind a veil, as one picture. It is renewed 15 times a second: everything moves on
    // behind a question, and in the dark nobody sees the difference.
    std::shared_ptr<Surface> behindVeil;
    Ref<const Widget> veil;
    int framesShown = 0; // of this picture
};

} // namespace engine
