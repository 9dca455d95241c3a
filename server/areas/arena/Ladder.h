// One of the two arenas, as the server keeps it: a board for each season, and where each player stands.
// The residents are on every board from its first look on, with scores that stay as they are.
#pragma once

#include "server/game/World.h"
#include "server/rules/Seasons.h"
#include "wire/Arena.h"

#include <optional>
#include <string_view>
#include <vector>

namespace inn::server {

struct Contender {
    std::int64_t UserID = 0;
    int Score = 0;
    // As it has last fought. Missing before the first fight, and for residents, who bring theirs when asked.
    List<HeroInfo> Party{};
    Record<inn::PartyInfo> PartyInfo{};
};

struct Board {
    static constexpr std::string_view Collection = "arena boards"; // by ladder and season

    List<Contender> Contenders = Empty; // the best first; of equals, who was there first

    std::int64_t RankOf(std::int64_t userID) const; // -1 for one who is not on it
};

struct Standing {
    static constexpr std::string_view Collection = "arena standings"; // by ladder and user id

    int Season = 0; // joined last; 0 for none
    bool IsCalculated = false;
    int WinningStreak = 0;
    Record<ArenaPlayerInfo> Opponent; // of a fight whose end is not reported yet
    List<std::int64_t> Candidates;    // on offer in the honor arena
};

struct Ladder {
    static constexpr SeasonCalendar Calendar{.Days = 7};
    static const Ladder Arena, Honor;

    std::string_view Name;
    RetryDungeonType Retry;
    int AccountInfo::* Tickets;
    ServerFailureType NoTicket;
    int BestResidentScore;

    bool IsHonor() const { return Retry == RetryDungeonType::HonorArena; }

    // --- What is kept. A board is made when it is first needed.
    const Board* FindBoard(World& world, int season) const;
    const Board& BoardOf(World& world, int season) const;
    const Standing& StandingOf(const Player& player) const;
    Standing& EditStanding(Player& player) const;

    // --- Those on a board. None where the account is gone.
    std::optional<ArenaRankerShortProfile> ProfileAt(World& world, int season, std::int64_t rank) const;
    std::optional<ArenaPlayerInfo> FighterAt(World& world, int season, std::int64_t rank) const;
    // So many others of the running season, drawn among those whose parties are nearest to this one's
    // strength.
    std::vector<ArenaPlayerInfo> DrawOpponents(Player& player, const List<HeroInfo>& party, int count) const;

    // --- A player's season
    ArenaStatusInfo Status(Player& player) const;
    void Join(Player& player) const; // settles the one before; a second time it does nothing
    ArenaSeasonRewardInfo Settle(Player& player) const; // a season that is over is paid by mail, once

    // --- A fight. One that was left open is lost. Its end counts once.
    ArenaPlayerInfo Begin(Player& player, const PartyInfo& party, const List<std::int64_t>& members,
                          int helpItem, const ArenaPlayerInfo& opponent) const;
    void End(Player& player, bool isVictory) const;

private:
    Board& EditBoard(World& world, int season) const;
    void CheckParty(Player& player, const PartyInfo& party, const List<std::int64_t>& members) const;
    int ScoreAfter(const Standing& standing, int score, bool isVictory) const;
};

inline int CurrentArenaSeason() { return Ladder::Calendar.Current().Index; }

// Copies of those of the account's heroes, in that order.
List<HeroInfo> HeroesOf(Account& account, const List<std::int64_t>& ids);

} // namespace inn::server
