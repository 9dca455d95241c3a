// Rewards for places in a ranking. A row is for all places up to its Ranking, counted from 1, or for the best
// so many hundredths of a percent. The best places come first.
#pragma once

#include "wire/types/Shops.h"

#include <cstdint>
#include <vector>

namespace inn {

// The first row that covers a place, counted from 0, among all that are ranked; null where none does.
template <class Row>
const Row* RewardForRank(const std::vector<const Row*>& ladder, std::int64_t rank, std::int64_t total) {
    if (rank < 0 || total == 0)
        return nullptr;
    const float share = static_cast<float>(rank) / static_cast<float>(total) * 10000;
    for (const Row* const row : ladder) {
        const bool covers = row->RankType == RankingRewardDataRankType::Percentage
                                ? share <= static_cast<float>(row->Ranking)
                                : rank < row->Ranking;
        if (covers)
            return row;
    }
    return nullptr;
}

} // namespace inn
