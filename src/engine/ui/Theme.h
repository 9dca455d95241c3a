// The looks that all windows share: colours by name, fonts, frames, buttons and bars, from one
// file, theme.json. It is read when an engine starts and stays the same while it runs.
#pragma once

#include "engine/core/Math.h"

#include <string_view>

namespace engine {

// A colour of the theme by its name, or "#RRGGBB" and the like.
Colour ThemeColour(std::string_view nameOrDigits);

} // namespace engine
