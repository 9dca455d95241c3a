// Draws a frame: each enabled camera in its order, then the interface's panels by depth.
#pragma once

namespace engine {

class Screen;

class Drawing {
public:
    void Draw(Screen& screen);
};

} // namespace engine
