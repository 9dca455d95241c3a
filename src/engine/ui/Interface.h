// Draws the interface over the world: every panel below every Root, by depth.
#pragma once

#include "engine/ui/drawing/NamedLook.h"

#include <memory>
#include <span>

namespace engine {

class Brush;
class Layers;
class Screen;
class Theme;
struct SeenWidget;
struct ShownWidget;

class Interface {
public:
    Interface();
    ~Interface();

    // A screen that draws nothing needs this as well.
    void LayOut();
    void StartFrame(Screen& screen);
    // Where the screen draws now, from the back to the front.
    void Draw(const Layers& layers, std::span<const SeenWidget> widgets);

private:
    void Draw(const ShownWidget& widget);

    std::unique_ptr<Brush> brush;
    std::shared_ptr<const Theme> theme; // in use as long as there is an interface
    NamedLook mark;                     // around the button that the keys have chosen
};

} // namespace engine
