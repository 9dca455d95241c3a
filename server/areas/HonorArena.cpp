// The honor arena's seasons, one for each week. Nobody has won one yet.
#include "server/game/Routes.h"
#include "wire/Arena.h"

#include <algorithm>

namespace inn::server {

namespace {

// Works out the arena's season from the clock alone, as whole weeks since a fixed Monday, and
// stores nothing; tickets are read from the account, and the winners' names are empty.
ArenaStatusInfo GetStatus(Player& player) {
    const UTCDateTime first(2024, 1, 1); // a Monday
    const UTCDateTime now = UTCDateTime::Now();
    // Ten days after the first Monday, 10 / 7 is 1, so it is season 2, which ends on day 14. A
    // clock set before that Monday still gives season 1.
    const int season = std::max((now - first).Days() / 7, 0) + 1;
    return {
        .Ticket = player.Account.Info.HonorArenaTicket,
        .TicketNextRefillTime = player.Account.Info.ArenaTicketNextRefillTime,
        .TimeStamp = now,
        .HonorArenaSeasonIndex = season,
        .CurrentSeasonID = std::to_string(season),
        .SeasonEndTime = first.AddDays(7 * season),
    };
}

HonorArenaWinnerMascotInfo GetWinnerMascot(Player&) { return {.CharacterUniqueName = "", .UserName = ""}; }
HonorArenaSuperGrandSlamRuneInfo GetSuperGrandSlamRune(Player&) { return {.NamePrefix = ""}; }

const Routes honorArena{
    {&services::HonorArena::Status, &GetStatus},
    {&services::HonorArena::GetWinnerMascotCharacter, &GetWinnerMascot},
    {&services::HonorArena::GetSuperGrandSlamRune, &GetSuperGrandSlamRune},
};

} // namespace

} // namespace inn::server
