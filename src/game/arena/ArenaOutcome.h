// What a fight in either arena has come to: what the controller reports, and what the result's window shows.
#pragma once

#include "heroes/HeroLists.h"
#include "wire/Arena.h"

#include <cstdint>
#include <map>
#include <memory>
#include <vector>

namespace inn {

using ArenaAnalysisMap = std::map<std::int64_t, int>; // the damage that each hero has dealt, by instance id

int SumOfDamages(const ArenaAnalysisMap& damages); // at most the largest int

// One hero's share of its side's damage.
struct ArenaBattleAnalysisInfo {
    std::shared_ptr<HeroData> Hero;
    int ResultValue = 0;
    float ResultRatio = 0;
};

struct ArenaBattleResultInfo {
    bool IsVictory = false;
    int CurrentScore = 0, ScoreDelta = 0;
    std::int64_t PrevRank = 0, CurrentRank = 0;
    std::vector<ArenaBattleAnalysisInfo> EnemyBattleAnalysis, MyBattleAnalysis; // in the parties' order
    std::int64_t RankDelta = 0;                                                 // below 0 for a climb
};

// The player's neighbours on the ladder. Either may be missing.
struct ArenaRivals {
    Record<ArenaRankerShortProfile> prevRival, lastRival; // below, above

    // Among the rows around that rank, which may hold the player's own.
    static ArenaRivals Around(std::int64_t rank, const List<ArenaRankerShortProfile>& rows,
                              std::int64_t userID);
};

// What the controller knows of a fight once it is over.
struct ArenaOutcome {
    bool IsVictory = false, IsHonorArena = false;
    ArenaPlayerInfo PlayerInfo, EnemyInfo;
    ArenaAnalysisMap PlayerAnalysisMap, EnemyAnalysisMap;
};

} // namespace inn
