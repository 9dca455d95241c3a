// The one road into and out of a fight in either arena. It keeps no state: all that it needs travels with
// its requests. The fight itself is the ArenaBattleDungeonController's.
#pragma once

#include "heroes/HeroLists.h"
#include "wire/Arena.h"

#include <functional>
#include <map>

namespace inn {

class Party;
struct Ladder;
struct RetryDungeonInfo;

using ArenaAnalysisMap = std::map<std::int64_t, int>; // the damage that each hero has dealt, by instance id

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

struct ArenaProcedure {
    // --- Opening a window
    static bool NeedCalculate(const ArenaStatusInfo& arenaStatus); // a season is over, and not yet paid
    // Gives up a fight that was left open and settles a season that is over; then hands on the status.
    static void SettleThenOpen(const Ladder& ladder, std::function<void(const ArenaStatusInfo&)> open);

    // --- Entering
    static ArenaPlayerInfo PlayerSide(HeroDataSpan heroes, const PartyInfo& party, std::int64_t rank,
                                      int score);
    // Joins the season where that is due. Only the honor arena lets the player name the enemy.
    static void EnterArenaProcess(const ArenaStatusInfo& arenaStatus, const ArenaPlayerInfo& playerInfo,
                                  bool useGem, int helpItemIndex, bool isHonorArena,
                                  const Record<ArenaPlayerInfo>& enemy = {});

    // --- Leaving
    static void EndBattle(bool isVictory, bool isHonorArena, std::function<void()> callback);
    // Ends it, asks where that leaves the player, and shows the result.
    static void ReportAndShowResult(const ArenaOutcome& outcome);
    static void ShowResultPopup(const ArenaOutcome& outcome, const ArenaStatusInfo& newStatus,
                                const ArenaRivals& rivals);

    static std::int64_t GetCurrentHPSum(HeroDataSpan heroList); // of the living
    static int SumOfDamages(const ArenaAnalysisMap& damages);   // at most the largest int
};

// A fight that was cut off is played again from its beginning, and costs nothing.
struct ArenaRecoverControl {
    static void ReloadArena(const RetryDungeonInfo& info, bool isHonorArena);
};

// The player's own heroes are the roster's records; those of others are made for the occasion. Id 0 is an
// empty place.
struct ArenaPlayerInfoExtension {
    static HeroDataList GetHeroes(const ArenaPlayerInfo& playerInfo);
    // Throws where a place names a hero that the party lacks.
    static std::shared_ptr<Party> GetFormation(const ArenaPlayerInfo& playerInfo);
    // A copy whose ids can't be taken for the player's. It has only those heroes who have a place, and no
    // more than can fight.
    static ArenaPlayerInfo WithTemporaryIDs(const ArenaPlayerInfo& enemyInfo);
};

} // namespace inn
