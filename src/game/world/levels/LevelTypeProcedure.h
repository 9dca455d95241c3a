// What the inn's menus know of a type of level.
#pragma once

#include "data/presentation/MenuSpecs.h"

namespace inn {

struct LevelTypeProcedure {
    static bool IsInnLevelType(LevelType type);          // a room that can be raised in level
    static MenuItemType GetMenuItemType(LevelType type); // the library for all that have none
    static Text GetIconName(LevelType type);
};

} // namespace inn
