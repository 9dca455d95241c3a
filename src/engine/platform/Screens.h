// The screens that need no window: a picture in memory, drawn by software, and one that draws
// nothing. A window's screen comes with its input, see sdl/Window.h.
#pragma once

#include "engine/platform/Screen.h"

namespace engine {

std::unique_ptr<Screen> MakePictureScreen(int width, int height);

// Keeps the sizes of what is uploaded and forgets the rest.
std::unique_ptr<Screen> MakeBlankScreen(int width, int height);

} // namespace engine
