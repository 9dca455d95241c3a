// The requests of both arenas: seasons, rankings, opponents and fights.
#include "data/account/ArenaTickets.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "server/areas/arena/Ladder.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Money.h"
#include "server/rules/Runs.h"

#include <algorithm>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// These refer to static objects, so they can be template arguments below: each ladder gets plain
// functions of its own to route to.
constexpr const Ladder &arena = Ladder::Arena, &honor = Ladder::Honor;

// --- What time does

// A fight does not outlast its season: its end is refused, which must not keep its heroes.
void CatchUpWithClock(Player& player) {
    AccountInfo& info = player.Account.Info;
    ArenaTickets::CatchUp(info.ArenaTicket, info.HonorArenaTicket, info.ArenaTicketNextRefillTime,
                          UTCDateTime::Now());
    // The party type does not say which arena the fight is in; the retry type does. Whatever is
    // not honor's counts as the arena's.
    if (const Run& run = player.Account.Run; run.Party == PartyType::Pvp)
        if ((run.Retry.Type == honor.Retry ? honor : arena).StandingOf(player).Season != CurrentArenaSeason())
            EndRun(player.Account);
}

const CatchUp ticketsAndSeasons{{.Timers = &CatchUpWithClock}};

// --- Alike in both

template <const Ladder& Of> ArenaStatusInfo Status(Player& player) { return Of.Status(player); }
template <const Ladder& Of> void Enter(Player& player) { Of.Join(player); }
template <const Ladder& Of> void EndBattle(Player& player, bool isVictory) { Of.End(player, isVictory); }

// Ranks count from 0 and both ends are included: Start -5 and End 9 ask for ranks 0 to 9. At most
// 100 rows are returned, however far End reaches. A rank without a profile is left out and does
// not use up a row.
template <const Ladder& Of> List<ArenaRankerShortProfile>
SelectLeaderboard(Player& player, const ArenaLeaderboardSelectRequestInfo& request) {
    constexpr int mostRows = 100;
    const int season = CurrentArenaSeason(), count = Of.BoardOf(player.World, season).Contenders.Count();
    List<ArenaRankerShortProfile> rows = Empty;
    for (auto rank = std::max<std::int64_t>(request.Start, 0);
         rank <= request.End && rank < count && rows.Count() < mostRows; ++rank)
        if (const auto profile = Of.ProfileAt(player.World, season, rank))
            rows.Add(*profile);
    return rows;
}

std::optional<ArenaPlayerInfo> FindFighter(const Ladder& ladder, World& world, int season,
                                           std::int64_t userID) {
    const std::int64_t rank = ladder.BoardOf(world, season).RankOf(userID);
    return rank < 0 ? std::nullopt : ladder.FighterAt(world, season, rank);
}

// A lobby may outlast its season, and the accounts that it lists.
template <const Ladder& Of> ArenaPlayerInfo GetPartyInfo(Player& player, std::int64_t userID) {
    // The current season goes before the last one. FindBoard is asked first, so that a season
    // without a board is passed over.
    for (const int season : {CurrentArenaSeason(), CurrentArenaSeason() - 1})
        if (Of.FindBoard(player.World, season))
            if (const auto fighter = FindFighter(Of, player.World, season, userID))
                return *fighter;
    // A user found in neither season is no failure: rank -1 and an empty party are the answer.
    return {.UserID = userID, .Rank = -1, .Party = Empty, .UserName = ""};
}

// --- The arena, where the server picks the opponent

ArenaPlayerInfo BeginBattle(Player& player, const ArenaBeginRequestInfo& request) {
    const auto drawn = arena.DrawOpponents(player, HeroesOf(player.Account, request.DungeonPartyInfo), 1);
    // The draw may come back empty, and drawn[0] below needs an entry.
    Require(!drawn.empty(), Failure::ArenaNotYetStarted);
    return arena.Begin(player, *request.PartyInfo, request.DungeonPartyInfo, request.HelpItemUniqueIndex,
                       drawn[0]);
}

ArenaSeasonRewardInfo Calculate(Player& player) { return arena.Settle(player); }

// --- The honor arena, where the player does

List<HeroInfo> RecentHonorParty(Account& account) {
    // The request for candidates names no party, so the last one used here stands in. If it is no
    // longer saved, the list stays empty.
    List<std::int64_t> ids = Empty;
    if (const PartyInfo* const party =
            account.Info.PartyInfo.Find(account.Info.RecentlyUsedFormationIDOnHonorArena))
        for (const auto& [cell, id] : party->HeroList)
            ids.Add(id);
    return HeroesOf(account, ids);
}

// They stay the same until the next fight or refresh.
HonorArenaMatchingCandidatesInfo GetMatching(Player& player) {
    constexpr int rows = 4;
    // This refers to the list in the standing, so what is written to it below is kept.
    // BeginHonorBattle accepts nobody outside it.
    List<std::int64_t>& offered = honor.EditStanding(player).Candidates;
    List<ArenaPlayerInfo> candidates = Empty;
    // Only ids are stored, so each fighter is looked up again; those who are not on the board or
    // have no party drop out.
    for (const std::int64_t userID : offered)
        if (const auto fighter = FindFighter(honor, player.World, CurrentArenaSeason(), userID);
            fighter && !fighter->Party.IsEmpty())
            candidates.Add(*fighter);
    // One missing row replaces the whole list: with 3 of 4 still valid, a new draw of 4 is made,
    // not just of the fourth.
    if (candidates.Count() < rows)
        candidates =
            List<ArenaPlayerInfo>(honor.DrawOpponents(player, RecentHonorParty(player.Account), rows));
    offered = Empty;
    for (const ArenaPlayerInfo& candidate : candidates)
        offered.Add(candidate.UserID);
    return {candidates};
}

// One comes back each hour.
HonorArenaFreeRefreshMatchingCountCheckInfo CheckFreeRefreshCount(Player& player) {
    int& count = player.Account.Info.HonorArenaFreeMatchingListRefreshCount;
    UTCDateTime& next = player.Account.Info.HonorArenaNextFreeMatchingListRefreshCountRefillTime;
    constexpr int most = SharedConstants::HonorArenaMaxFreeMatchingListRefreshCount;
    const UTCDateTime now = UTCDateTime::Now();
    // With count 0 and next at 10:00, a call at 12:30 adds one each for 10:00, 11:00 and 12:00. If
    // the maximum allows it, the count is then 3 and next is 13:00.
    for (; count < most && next <= now; next = next.AddHours(1))
        ++count;
    // While the count is full no time is saved up: the hour starts again at each call.
    // RefreshMatching calls this before it spends one, so from a full count the wait is an hour
    // from the spending.
    if (count >= most)
        next = now.AddHours(1);
    return {count, next};
}

HonorArenaRefreshMatchingResultInfo RefreshMatching(Player& player) {
    AccountInfo& info = player.Account.Info;
    // The count is brought up to date first, so gems are paid only when no free refresh is left.
    if (CheckFreeRefreshCount(player).Count > 0)
        --info.HonorArenaFreeMatchingListRefreshCount;
    else
        Pay(player.Account, CostType::Gem, VornhollowConstants.HonorArenaMatchingListRefreshCostGem);
    // An empty list makes GetMatching draw a new one.
    honor.EditStanding(player).Candidates = {};
    return {info.gem, info.HonorArenaFreeMatchingListRefreshCount,
            info.HonorArenaNextFreeMatchingListRefreshCountRefillTime};
}

// Of the opponent that the request describes, only the user id is believed.
ArenaPlayerInfo BeginHonorBattle(Player& player, const HonorArenaBeginRequestInfo& request) {
    const std::int64_t chosen = request.MatchingTargetUser->UserID;
    const auto opponent = FindFighter(honor, player.World, CurrentArenaSeason(), chosen);
    // The opponent must be on this season's board with a party, and among those last offered, so
    // naming any other user's id is refused.
    Require(opponent && !opponent->Party.IsEmpty() && honor.StandingOf(player).Candidates.Contains(chosen),
            Failure::HonorArenaNoSuchTargetEnemyInfo);
    return honor.Begin(player, *request.PartyInfo, request.DungeonPartyInfo, request.HelpItemUniqueIndex,
                       *opponent);
}

// Settles through the same method as the arena, then copies the result into the honor arena's own
// type.
HonorArenaSeasonRewardInfo CalculateHonor(Player& player) {
    const ArenaSeasonRewardInfo reward = honor.Settle(player);
    return {reward.SeasonID, reward.Rank, reward.Total, reward.RewardAmount};
}

const Routes arenas{
    {&services::Arena::Status, &Status<arena>},
    {&services::Arena::Enter, &Enter<arena>},
    {&services::Arena::SelectLeaderboard, &SelectLeaderboard<arena>},
    {&services::Arena::GetPartyInfo, &GetPartyInfo<arena>},
    {&services::Arena::BeginBattle, &BeginBattle},
    {&services::Arena::EndBattle, &EndBattle<arena>},
    {&services::Arena::Calculate, &Calculate},
    {&services::HonorArena::Status, &Status<honor>},
    {&services::HonorArena::Enter, &Enter<honor>},
    {&services::HonorArena::SelectLeaderboard, &SelectLeaderboard<honor>},
    {&services::HonorArena::GetPartyInfo, &GetPartyInfo<honor>},
    {&services::HonorArena::GetMatching, &GetMatching},
    {&services::HonorArena::CheckFreeRefreshCount, &CheckFreeRefreshCount},
    {&services::HonorArena::RefreshMatching, &RefreshMatching},
    {&services::HonorArena::BeginBattle, &BeginHonorBattle},
    {&services::HonorArena::EndBattle, &EndBattle<honor>},
    {&services::HonorArena::Calculate, &CalculateHonor},
};

} // namespace

} // namespace inn::server
