// The game's window: what is seen, touched and typed there.
//
// It opens with its screen and closes when all of its parts are gone. Without a display, opening
// it throws with one line that says so.
#pragma once

#include "engine/platform/Canvas.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"

#include <memory>
#include <string>
#include <string_view>

struct SDL_Window;

namespace engine {

struct WindowSettings {
    std::string Title;
    // Pixels. Without a size, a phone's shape that fits the display.
    int Width = 0;
    int Height = 0;
};

struct Window {
    std::unique_ptr<engine::Screen> Screen;
    std::unique_ptr<engine::Input> Input;
};

Window OpenWindow(const WindowSettings& settings);

// False while it is minimised.
bool IsShown(SDL_Window& window);
CanvasPlace CanvasOf(SDL_Window& window);

// Of the desktop that the window stands on; only while it is open.
std::string ClipboardText();
void SetClipboardText(std::string_view text);

} // namespace engine
