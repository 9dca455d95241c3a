// What a place in a ranking earns, and what a score does. A place's row is for the places up to Ranking,
// from 1, or for the best so many hundredths of a percent.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Items.h"
#include "wire/types/Shops.h"

#include <cstdint>

namespace inn {

struct ArenaRankRewardRankingRewardSpec {
    RankingRewardDataRankType RankType{};
    std::int64_t Ranking = 0;
    CostType RewardType{};
    int RewardAmount = 0;
};

struct ArenaRankRewardPointRewardSpec {
    int Point = 0;
    int RewardAmount = 0;
    CostType RewardType{};
    int ItemIndex = 0;
};

struct HonorArenaRankingRewardSpec {
    RankingRewardDataRankType RankType{};
    std::int64_t Ranking = 0;
    int HonorPointReward = 0;
};

struct HonorArenaPointRewardSpec {
    int Point = 0;
    int HonorPointReward = 0;
};

struct InfiniteRankingRewardSpec {
    RankingRewardDataRankType RankType{};
    std::int64_t Ranking = 0;
    int PointReward = 0;
};

// For the first time a wave of the infinite dungeon is won.
struct InfinitePointRewardSpec {
    int Point = 0; // the wave
    int GemReward = 0;
    InfinitePointRewardType RewardType{};
    int RewardAmount = 0;
    ItemSubCategory RewardItemSubCategory{};
    Rarity RewardItemRarity{};
    Text RewardTextureName;
};

} // namespace inn
