// What the main menu's buttons open; nothing during an emergency.
#pragma once

#include "data/presentation/MenuSpecs.h"

namespace inn {

void OpenFromMenu(MenuItemActionType action);

} // namespace inn
