// The one road into and out of a fight in either arena. It keeps no state: all that it needs travels with
// its requests. The fight itself is the ArenaBattleDungeonController's.
#pragma once

#include "heroes/HeroLists.h"
#include "wire/Arena.h"

#include <functional>

namespace inn {

struct ArenaOutcome;
struct ArenaRivals;
struct Ladder;
struct RetryDungeonInfo;

struct ArenaProcedure {
    // --- Opening a window
    static bool NeedCalculate(const ArenaStatusInfo& arenaStatus); // a season is over, and not yet paid
    // Gives up a fight that was left open and settles a season that is over; then hands on the status.
    static void SettleThenOpen(const Ladder& ladder, std::function<void(const ArenaStatusInfo&)> open);

    // --- Entering
    // Joins the season where that is due. Only the honor arena lets the player name the enemy.
    static void EnterArenaProcess(const ArenaStatusInfo& arenaStatus, const ArenaPlayerInfo& playerInfo,
                                  bool useGem, int helpItemIndex, bool isHonorArena,
                                  const Record<ArenaPlayerInfo>& enemy = {});

    // --- Leaving
    static void EndBattle(bool isVictory, bool isHonorArena, std::function<void()> callback);
    // Ends it, asks where that leaves the player, and shows the result (ArenaOutcome.cpp).
    static void ReportAndShowResult(const ArenaOutcome& outcome);
    static void ShowResultPopup(const ArenaOutcome& outcome, const ArenaStatusInfo& newStatus,
                                const ArenaRivals& rivals);

    static std::int64_t GetCurrentHPSum(HeroDataSpan heroList); // of the living
};

// A fight that was cut off is played again from its beginning, and costs nothing.
struct ArenaRecoverControl {
    static void ReloadArena(const RetryDungeonInfo& info, bool isHonorArena);
};

} // namespace inn
