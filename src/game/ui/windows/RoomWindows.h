// What the windows of the inn's rooms share: their title, and the dots on their tabs.
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "engine/core/Ref.h"
#include "foundation/Names.h"
#include "wire/types/Quests.h"

#include <string>
#include <string_view>
#include <vector>

namespace inn {

class LayerTabController;
struct LevelData;

std::string FloorTitle(const LevelData& floor); // the name of its level, and its own

// The dots follow the main menu, for one window at a time, until that calls Release as it closes.
struct TabBadges {
    struct Goal {
        std::string_view Work; // as quests name it
        int Tab = 0;
    };

    // Green on these tabs, while the room's menu item says that a work has finished.
    static void FollowFinishedWork(LayerTabController& tabs, MenuItemType room, std::vector<int> tabIndexes);
    // Red on those whose work the main quest asks for, until it is cleared.
    static void FollowMainQuest(LayerTabController& tabs, PubRareRequestMissionType type,
                                std::vector<Goal> goals);
    static void Release();
};

} // namespace inn
