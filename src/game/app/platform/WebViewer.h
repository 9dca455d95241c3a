// Shows a web page over the game, of which a thin frame stays in sight.
#pragma once

#include "foundation/Names.h"

#include <string_view>

namespace inn {

// --- Not used by the game yet

struct WebViewer {
    static void Show(std::string_view url);
};

} // namespace inn
