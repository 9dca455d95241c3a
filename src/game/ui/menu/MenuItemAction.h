// What the main menu's buttons open.
#pragma once

#include "data/presentation/MenuSpecs.h"

namespace inn {

void OpenFromMenu(MenuItemActionType action);

} // namespace inn
