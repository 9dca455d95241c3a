// A page of the game's site, in the player's browser. Where nothing can open it, a dialog says its address.
#pragma once

#include "foundation/Names.h"

#include <string_view>

namespace inn {

void OpenWebPage(std::string_view address);

} // namespace inn
