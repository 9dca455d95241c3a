// What a place in a ranking earns, and what a score does: in both arenas and in the infinite dungeon.
//
// Where a look-up takes a row, null stands for having earned none; where it answers with null, there is none.
#pragma once

#include "data/rewards/RankLadder.h"
#include "data/rewards/RankRewardSpecs.h"
#include "data/tables/SpecLoader.h"

#include <algorithm>
#include <cstdint>
#include <functional>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

template <class RankingSpec, class PointSpec> class RankRewardSpecManager {
public:
    RankRewardSpecManager(std::string_view rankings, std::string_view points)
        : rankings(rankings), points(points) {}

    std::span<const RankingSpec> GetAllRankingReward() const { return rankings.Rows(); }
    std::span<const PointSpec> GetAllScoreReward() const { return points.Rows(); }

    // Ranks count from 0.
    const RankingSpec* TryGetRewardFromRank(std::int64_t rank, std::int64_t total) const {
        return RewardForRank(rankings.GetAllSpecList(), rank, total);
    }
    // The next better places. For who has earned none: those of whoever comes after all others.
    const RankingSpec* TryGetNextRankingData(const RankingSpec* data, std::int64_t total) const {
        return data ? Beside(rankings, data, -1) : TryGetRewardFromRank(total, total + 1);
    }

    // The highest that the score reaches.
    const PointSpec* TryGetRewardFromScore(int score) const {
        for (const PointSpec* const row : HighestFirst()) {
            if (row->Point <= score)
                return row;
        }
        return nullptr;
    }
    // The next higher one; the highest is followed by itself. For who has earned none, the lowest: throws
    // where the table has no rows.
    const PointSpec* TryGetNextScoreData(const PointSpec* data) const {
        const auto rows = HighestFirst();
        if (!data)
            return rows.at(rows.size() - 1);
        for (std::size_t at = 1; at < rows.size(); ++at) {
            if (rows[at]->Point <= data->Point)
                return rows[at - 1];
        }
        return nullptr;
    }

    // --- Not used by the game yet
    // The next worse places.
    const RankingSpec* TryGetPrevRankingData(const RankingSpec* data) const {
        return Beside(rankings, data, 1);
    }
    const PointSpec* TryGetPrevScoreData(const PointSpec* data) const { return Beside(points, data, -1); }

private:
    // The row so many places further down the table.
    template <class Row> static const Row* Beside(const SpecLoader<Row>& table, const Row* row, int places) {
        const auto rows = table.GetAllSpecList();
        const auto at = std::ranges::find(rows, row);
        return at == rows.end() ? nullptr : table.OfLevel(static_cast<int>(at - rows.begin()) + 1 + places);
    }
    std::vector<const PointSpec*> HighestFirst() const {
        auto rows = points.GetAllSpecList();
        std::ranges::stable_sort(rows, std::greater(), &PointSpec::Point);
        return rows;
    }

    SpecLoader<RankingSpec> rankings;
    SpecLoader<PointSpec> points;
};

class ArenaRankRewardSpecManager
    : public RankRewardSpecManager<ArenaRankRewardRankingRewardSpec, ArenaRankRewardPointRewardSpec> {
    using RankRewardSpecManager::RankRewardSpecManager;
};
class HonorArenaRankRewardSpecManager
    : public RankRewardSpecManager<HonorArenaRankingRewardSpec, HonorArenaPointRewardSpec> {
    using RankRewardSpecManager::RankRewardSpecManager;
};

// Its scores are waves.
class InfiniteRankRewardSpecManager
    : public RankRewardSpecManager<InfiniteRankingRewardSpec, InfinitePointRewardSpec> {
public:
    using RankRewardSpecManager::RankRewardSpecManager;

    // --- Not used by the game yet
    const InfinitePointRewardSpec* TryGetRewardFromWave(int wave) const {
        return TryGetRewardFromScore(wave);
    }
    const InfinitePointRewardSpec* TryGetNextWaveData(const InfinitePointRewardSpec* data) const {
        return TryGetNextScoreData(data);
    }
};

} // namespace inn
