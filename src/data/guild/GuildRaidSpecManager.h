// The guild raid: the areas to explore, their bosses, and the rewards of its rankings.
#pragma once

#include "data/guild/GuildRaidSpecs.h"
#include "data/rewards/RankLadder.h"
#include "data/stages/StageSpecs.h"
#include "data/tables/SpecMap.h"

#include <algorithm>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

// The rewards of one ranking, a ladder for each RewardIndex.
template <class Row> class GuildRaidRewards {
public:
    explicit GuildRaidRewards(std::string_view table) : specs(table) {}

    std::span<const Row> GetAll() const { return specs.Rows(); }
    std::vector<const Row*> Get(int index) const {
        return specs.AllWhere([index](const Row& row) { return row.RewardIndex == index; });
    }
    // For a place, counted from 0, among all that are ranked; null where it earns nothing.
    const Row* TryGetFromRank(std::int64_t rank, std::int64_t total, int index) const {
        return RewardForRank(Get(index), rank, total);
    }

    // The next rungs for better and for worse places. Null at the ends, and for a share of the ranking.
    const Row* GetPrev(const Row& reward) const {
        const auto better = Others(reward, [&](int ranking) { return ranking < reward.Ranking; });
        return better.empty() ? nullptr : *std::ranges::max_element(better, {}, &Row::Ranking);
    }
    const Row* GetNext(const Row& reward) const {
        const auto worse = Others(reward, [&](int ranking) { return ranking > reward.Ranking; });
        return worse.empty() ? nullptr : *std::ranges::min_element(worse, {}, &Row::Ranking);
    }

private:
    template <class Test> std::vector<const Row*> Others(const Row& reward, Test test) const {
        return specs.AllWhere([&](const Row& other) {
            return reward.RankType == RankingRewardDataRankType::Rank &&
                   other.RewardIndex == reward.RewardIndex && test(other.Ranking);
        });
    }

    SpecLoader<Row> specs;
};

class GuildRaidSpecManager {
public:
    GuildRaidSpecManager(std::string_view areas, std::string_view guildRewards,
                         std::string_view explorationRewards, std::string_view battleRewards,
                         std::string_view draws)
        : GuildReward(guildRewards), ExplorationReward(explorationRewards), BattleReward(battleRewards),
          areas(areas), draws(draws) {}

    // Those of the battle and of the guild go by the boss's stage, those of exploration by its area.
    const GuildRaidRewards<GuildRaidGuildRewardSpec> GuildReward;
    const GuildRaidRewards<GuildRaidRewardSpec> ExplorationReward;
    const GuildRaidRewards<GuildRaidRewardSpec> BattleReward;

    auto GetGuildRewardSpec(int index) const { return GuildReward.Get(index); }
    auto GetPrevGuildRewardSpec(const GuildRaidGuildRewardSpec& row) const {
        return GuildReward.GetPrev(row);
    }
    auto TryGetGuildRewardFromRank(std::int64_t rank, std::int64_t total, int index) const {
        return GuildReward.TryGetFromRank(rank, total, index);
    }

    auto GetExplorationRewardSpec(int index) const { return ExplorationReward.Get(index); }
    auto GetPrevExplorationRewardSpec(const GuildRaidRewardSpec& row) const {
        return ExplorationReward.GetPrev(row);
    }
    auto TryGetExplorationRewardFromRank(std::int64_t rank, std::int64_t total, int index) const {
        return ExplorationReward.TryGetFromRank(rank, total, index);
    }

    auto GetBattleRewardSpec(int index) const { return BattleReward.Get(index); }
    auto GetPrevBattleRewardSpec(const GuildRaidRewardSpec& row) const { return BattleReward.GetPrev(row); }
    auto TryGetBattleRewardFromRank(std::int64_t rank, std::int64_t total, int index) const {
        return BattleReward.TryGetFromRank(rank, total, index);
    }

    std::span<const GuildExplorationSpec> GetAllExplorationSpec() const { return areas.Rows(); }
    // Both find null where there is no such area.
    const GuildExplorationSpec* GetExplorationSpec(int index) const { return byIndex.Find(index); }

    // Draws one of a reward's prizes; null where it has none.
    const GuildRaidRewardGachaSpec* SelectRandomRewardGacha(int tableIndex) const;

    // Both throw where there is no such stage.
    static const GuildRaidDungeonStageSpec& GetBossStageSpec(int index);
    // The hero table's name for the boss; missing where the stage is empty.
    static Text GetBossUniqueName(int index);

    // --- Not used by the game yet
    auto GetAllGuildRewardSpec() const { return GuildReward.GetAll(); }
    auto GetNextGuildRewardSpec(const GuildRaidGuildRewardSpec& row) const {
        return GuildReward.GetNext(row);
    }
    auto GetAllExplorationRewardSpec() const { return ExplorationReward.GetAll(); }
    auto GetNextExplorationRewardSpec(const GuildRaidRewardSpec& row) const {
        return ExplorationReward.GetNext(row);
    }
    auto GetAllBattleRewardSpec() const { return BattleReward.GetAll(); }
    auto GetNextBattleRewardSpec(const GuildRaidRewardSpec& row) const { return BattleReward.GetNext(row); }
    const GuildExplorationSpec* GetExplorationRewardSpecByStageIndex(int index) const {
        return areas.FirstWhere([index](const Area& area) { return area.GuildRaidStageIndex == index; });
    }

private:
    using Area = GuildExplorationSpec;
    SpecLoader<Area> areas;
    SpecMap<Area, &Area::UniqueIndex> byIndex{areas, Repeated::IsIgnored};
    SpecLoader<GuildRaidRewardGachaSpec> draws;
};

} // namespace inn
