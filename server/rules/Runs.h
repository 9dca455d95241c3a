// A party's way through a dungeon or the arena, from its entry to its return: Account::Run. The fight is the
// client's; the server hears who has fallen, and a party that returns with anybody alive has won.
//
//     const std::int64_t partyID = BeginRun(account, stage, request.PartyMembers, helpItem, stamina);
//     ...
//     if (const auto run = TakeRun(account, PartyType::WeeklyDungeon, request.PartyID); run && !IsLost(*run))
#pragma once

#include "server/accounts/Account.h"

#include <optional>

namespace inn {
struct StageSpec;
}

namespace inn::server {

// Refuses a name that the mode's table lacks.
const StageSpec& NeedStage(StageType type, std::string_view name, ServerFailureType otherwise);

// Takes the stamina and the help item, makes the heroes busy and counts the entry. A run that was left open
// is lost. The formation is that of the recent party; a mode with parties of its own sets Retry.FormID anew.
Run& BeginRun(Account& account, const StageSpec& stage, const List<std::int64_t>& members, int helpItem,
              int stamina, int mostMembers = 5);
// The same without a stage or stamina, as in the arena.
Run& BeginRun(Account& account, PartyType party, std::optional<RetryDungeonType> retry,
              const List<std::int64_t>& members, int helpItem, int mostMembers = 5);

// Refuses where that one is not under way.
Run& NeedRun(Account& account, PartyType type, std::int64_t partyID);
bool IsLost(const Run& run); // given up, or all have fallen

// Ends it for its return. None where it has ended before: a return that comes again brings nothing.
std::optional<Run> TakeRun(Account& account, PartyType type, std::int64_t partyID);
void EndRun(Account& account); // whichever it is, without a reward

} // namespace inn::server
