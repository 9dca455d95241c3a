// Draws the interface over the world: every panel below every Root, by depth.
#pragma once

namespace engine {

class Screen;

// Puts layouts right first, which a screen that draws nothing needs as well.
void DrawInterface(Screen& screen);

} // namespace engine
