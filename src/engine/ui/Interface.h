// Draws the interface over the world: every panel below every Root, by depth.
#pragma once

#include "engine/ui/drawing/NamedLook.h"

#include <memory>

namespace engine {

class Brush;
class Screen;
class Theme;
struct ShownWidget;

class Interface {
public:
    Interface();
    ~Interface();

    // Puts layouts right first, which a screen that draws nothing needs as well.
    void Draw(Screen& screen);

private:
    void Draw(const ShownWidget& widget);

    std::unique_ptr<Brush> brush;
    std::shared_ptr<const Theme> theme; // in use as long as there is an interface
    NamedLook mark;                     // around the button that the keys have chosen
};

} // namespace engine
