// The outside world of a person who plays in a window on a desktop.
#pragma once

#include "engine/platform/Platform.h"
#include "engine/platform/sdl/Window.h"

#include <filesystem>
#include <string>

namespace engine {

// Without a folder, persistent files last as long as this run; without a language it is the system's.
Platform MakeWindowPlatform(const WindowSettings& window, const std::filesystem::path& data = {},
                            std::string language = {});

} // namespace engine
