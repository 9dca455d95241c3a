#include "arena/ArenaOutcome.h"

#include "app/account/PlayerData.h"
#include "arena/ArenaProcedure.h"
#include "arena/ArenaSides.h"
#include "arena/Ladder.h"
#include "arena/windows/Results.h"
#include "heroes/HeroData.h"

#include <algorithm>
#include <limits>

namespace inn {

int SumOfDamages(const ArenaAnalysisMap& damages) {
    std::int64_t sum = 0;
    for (const auto& [id, dealt] : damages)
        sum += dealt;
    return static_cast<int>(std::min<std::int64_t>(sum, std::numeric_limits<int>::max()));
}

static std::vector<ArenaBattleAnalysisInfo> Analyse(const ArenaPlayerInfo& side,
                                                    const ArenaAnalysisMap& damages) {
    const auto total = static_cast<float>(std::max(SumOfDamages(damages), 1));
    std::vector<ArenaBattleAnalysisInfo> shares;
    for (const auto& hero : ArenaPlayerInfoExtension::GetHeroes(side)) {
        const auto found = damages.find(hero->InstanceID);
        const int dealt = found == damages.end() ? 0 : found->second;
        shares.push_back({hero, dealt, static_cast<float>(dealt) / total});
    }
    return shares;
}

void ArenaProcedure::ReportAndShowResult(const ArenaOutcome& outcome) {
    const Ladder& ladder = Ladder::Of(outcome.IsHonorArena);
    const auto showWithRivals = [&ladder, outcome](const ArenaStatusInfo& status) {
        ladder.Service().SelectLeaderboard(
            {status.Rank - 1, status.Rank + 1}, [outcome, status](const List<ArenaRankerShortProfile>& rows) {
                ShowResultPopup(outcome, status,
                                ArenaRivals::Around(status.Rank, rows, Player().AccountData.UserID));
            });
    };
    EndBattle(outcome.IsVictory, ladder.IsHonor,
              [&ladder, showWithRivals] { ladder.Service().Status(showWithRivals); });
}

ArenaRivals ArenaRivals::Around(std::int64_t rank, const List<ArenaRankerShortProfile>& rows,
                                std::int64_t userID) {
    std::vector<ArenaRankerShortProfile> others(rows.begin(), rows.end());
    std::erase_if(others, [userID](const ArenaRankerShortProfile& row) { return row.UserID == userID; });
    std::ranges::stable_sort(others, {}, &ArenaRankerShortProfile::Rank);
    const bool hasBoth = others.size() > 1;
    const bool hasAbove = hasBoth || (!others.empty() && others.front().Rank < rank);
    const bool hasBelow = hasBoth || (!others.empty() && !hasAbove);

    ArenaRivals rivals;
    if (hasAbove && rank > 0) {
        rivals.lastRival = others.front();
        rivals.lastRival.Edit().Rank = rank - 1;
    }
    if (hasBelow && rank != 0) {
        rivals.prevRival = others.back();
        rivals.prevRival.Edit().Rank = rank + 1;
    }
    return rivals;
}

void ArenaProcedure::ShowResultPopup(const ArenaOutcome& outcome, const ArenaStatusInfo& newStatus,
                                     const ArenaRivals& rivals) {
    const ArenaPlayerInfo& before = outcome.PlayerInfo;
    const ArenaBattleResultInfo result{.IsVictory = outcome.IsVictory,
                                       .CurrentScore = newStatus.Score,
                                       .ScoreDelta = newStatus.Score - before.Score,
                                       .PrevRank = before.Rank,
                                       .CurrentRank = newStatus.Rank,
                                       .EnemyBattleAnalysis =
                                           Analyse(outcome.EnemyInfo, outcome.EnemyAnalysisMap),
                                       .MyBattleAnalysis = Analyse(before, outcome.PlayerAnalysisMap),
                                       .RankDelta = before.Rank == NoRank ? 0 : newStatus.Rank - before.Rank};
    const auto create =
        outcome.IsHonorArena ? UiWinPopupHonorArenaResult::Create : UiWinPopupArenaResult::Create;
    create({result, newStatus, before, outcome.EnemyInfo, rivals});
}

} // namespace inn
