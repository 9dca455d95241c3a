// Builds the account's levels while the game starts.
#pragma once

#include "wire/Records.h"

namespace inn {

struct LevelInitializer {
    // One of AccountInfo::LevelInventory, on the floor that the server says.
    static void BuildLevelInstance(const LevelInfo& info);
    // What the rooms of the inn stand on.
    static void InitLevelBottomDeco();
};

} // namespace inn
