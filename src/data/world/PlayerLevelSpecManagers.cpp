#include "data/world/PlayerLevelSpecManagers.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

PlayerLevelSpecManager::PlayerLevelSpecManager(std::string_view table) : SpecInOrderOfLevel(table) {
    for (const PlayerLevelSpec& level : specs.Rows())
        LevelUpExp.ExpTable.push_back(level.Exp);
}

const PlayerLevelSpec& PlayerLevelSpecManager::GetPlayerLevelSpec(int playerLevel) const {
    if (const PlayerLevelSpec* const level = Find(std::min(playerLevel, MaxLevel())))
        return *level;
    throw std::out_of_range("There is no player level " + std::to_string(playerLevel) + ".");
}

} // namespace inn
