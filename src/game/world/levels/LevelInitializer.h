// Builds the account's levels while the game starts: all at once, beside whatever else loads.
#pragma once

#include "engine/core/Routine.h"
#include "foundation/Names.h"
#include "wire/Records.h"

#include <exception>
#include <map>
#include <memory>

namespace inn {

struct LevelData;

class LevelInitializer {
public:
    // One of AccountInfo::LevelInventory with its NPC, on the floor that the server says or else on top.
    Routine BuildLevelInstance(LevelInfo info, bool hasFloor);
    // Throws what has kept that level from being built.
    Routine WaitForLevelBuildAndAttachUI(LevelInfo info);
    // What the rooms of the inn stand on.
    static Routine InitLevelBottomDeco();

private:
    struct Build {
        std::shared_ptr<LevelData> Level; // once it is complete
        std::exception_ptr Failure;
    };

    std::multimap<std::int64_t, Build> builds; // by id, until the level has its widget
};

} // namespace inn
