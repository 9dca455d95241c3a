// What the levels of the player, of the lobby and of heroes bring.
#pragma once

#include "data/tables/SpecOfLevel.h"
#include "data/world/PlayerLevelSpecs.h"

#include <string_view>

namespace inn {

class PlayerLevelSpecManager : public SpecInOrderOfLevel<PlayerLevelSpec> {
public:
    explicit PlayerLevelSpecManager(std::string_view table);

    // The last row for all levels above; throws below level 1.
    const PlayerLevelSpec& GetPlayerLevelSpec(int playerLevel) const;

    PlayerLevelExpSpec LevelUpExp;
};

class LobbySpecManager : public SpecByLevel<LobbySpec, &LobbySpec::LobbyLevel> {
    using SpecByLevel::SpecByLevel;
};

class LevelUpSpecManager : public SpecByLevel<LevelUpSpec, &LevelUpSpec::Level> {
public:
    using SpecByLevel::SpecByLevel;

    // Null where there is no such level.
    const LevelUpSpec* GetExp(int currentLevel) const { return GetSpecOfLevel(currentLevel); }
};

} // namespace inn
