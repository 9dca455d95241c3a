// All that the server keeps of one player.
#pragma once

#include "wire/AccountInfo.h"
#include "wire/Social.h"

#include <string>

namespace inn::server {

// The battle that a player is in. There is one at a time: see rules/Runs.h.
struct Run {
    RetryDungeonInfo Retry; // its PartyID is 0 between two runs
    PartyType Party{};
    List<std::int64_t> Dead; // since the start, the last revival or resumption
    bool IsGivenUp = false;
    int PaidStamina = 0;
    UTCDateTime Begun;
};

// What the game room must remember beyond what the client is told.
struct Gambling {
    UTCDateTime SeatsPaidUntil; // the rounds of guests that were paid take until then
    int FreeSpins = 0;          // won and not yet played,
    int FreeBet = 0;            // with this bet on each
    int FreeLineCount = 0;      // of so many lines
};

// An advent's progress while the clock shows another one. See areas/quests/AdventQuests.cpp.
struct AdventAside {
    UTCDateTime End;
    Record<inn::AdventQuestInfo> Quests;
    std::int64_t Points = 0;
    List<Text> ClearedStages;
};

struct Account {
    static constexpr std::string_view Collection = "accounts"; // by user id
    static constexpr bool NeedsMending = true;

    AccountInfo Info; // as its owner gets it after the login
    FriendSystemData Friends;
    AttendInfo Attendance;
    server::Run Run;
    server::Gambling Gambling;
    server::AdventAside AdventAside;
    std::int64_t LastInstance = 0;
    int DiceSeed = 0;              // see game/Dice.h
    UTCDateTime NextDay, NextWeek; // see game/CatchUp.h
    UTCDateTime AdventEnd;         // of the advent whose progress Info holds
    UTCDateTime SeenSinceLogin;    // to some minutes; see LastSeen in Residents.h
    Text TransferCode; // the digest of the one with which its owner may fetch it to another device
    UTCDateTime TransferCodeExpiry;
    bool WantsMidnightPush = false; // news on the device when a new day begins
};

// The id of the account that a token of that platform opens. The token is the player's only key:
// the id holds its digest, so that neither files nor other players learn it.
std::string AccountIdOf(PlatformTypes platform, std::string_view accessToken);

// For a new hero, item, floor, party or work. No two players share one.
std::int64_t NewInstanceId(Account& account);

// Gives the account every list, map and record that it lacks, since clients read them without asking.
void Complete(Account& account);

} // namespace inn::server
