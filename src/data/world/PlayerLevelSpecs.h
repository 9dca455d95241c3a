// What levels bring: the player's, the lobby's and the heroes'.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"
#include "wire/types/Shops.h"

#include <cstdint>
#include <vector>

namespace inn {

struct LobbySpec {
    int LobbyLevel = 0;
    float CostReduction = 0;
    int AddFriendsLimit = 0;
};

// Row n is for level n.
struct PlayerLevelSpec {
    int Exp = 0;
    int MaxStamina = 0;
};

struct PlayerLevelExpSpec {
    std::vector<std::int64_t> ExpTable; // by level, from 1
};

struct LevelUpSpec {
    int Level = 0;
    std::int64_t Exp1 = 0, Exp2 = 0, Exp3 = 0, Exp4 = 0, Exp5 = 0;
};

// --- Not used by the game yet

// A present for coming back in the first days.
struct D5RetentionSpec {
    int Day = 0;
    CostType RewardType{};
    int RewardCount = 0;
    HeroGrade MinGrade{};
    HeroGrade MaxGrade{};
    Text UIName;
};

} // namespace inn
