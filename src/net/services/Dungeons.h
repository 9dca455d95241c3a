// Runs through the dungeons, one service for each mode. Entering permits a run, returning settles it.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"

namespace inn::services {

// Binds typed calls to server paths: a caller names an operation, passes the request record in its
// signature and gets back the answer type given there. In the scenario, weekly, guerrilla, advent,
// event and infinite modes a run opens with Enter and closes with Return, and each of the two
// answers with a permit type of its own. Rebirth, where a mode has it, answers with no data. The
// services keep no record of the run; they hold a reference to the client, which must outlive
// them.
struct ScenarioDungeon {
    // Has to stay ahead of the operations: members are initialised in the order they are declared,
    // and the initialisers below read this reference. There is no constructor, so
    // ScenarioDungeon{client} sets this one member and the operations fill themselves in.
    RawClient& client;

    Operation<ScenarioDungeonEnterPermitInfo(ScenarioDungeonEnterInfo)> Enter{client,
                                                                              "/scenariodungeon/enter"};
    Operation<ScenarioDungeonReturnPermitInfo(ScenarioDungeonReturnInfo)> Return{client,
                                                                                 "/scenariodungeon/return"};
    Operation<void(ScenarioDungeonRebirthInfo)> Rebirth{client, "/scenariodungeon/rebirth"};
    Operation<ScenarioDungeonUseTicketPermitInfo(ScenarioDungeonUseTicketInfo)> UseTicket{
        client, "/scenariodungeon/useticket"};
};

struct HonorScenarioDungeon {
    RawClient& client;

    Operation<void()> EnterWorldFirst{client, "/honorscenario/enterworldfirst"};
};

struct WeeklyDungeon {
    RawClient& client;

    Operation<WeeklyDungeonEnterPermitInfo(WeeklyDungeonEnterInfo)> Enter{client, "/weeklydungeon/enter"};
    Operation<WeeklyDungeonReturnPermitInfo(WeeklyDungeonReturnInfo)> Return{client, "/weeklydungeon/return"};
    Operation<void(WeeklyDungeonRebirthInfo)> Rebirth{client, "/weeklydungeon/rebirth"};
    // Takes no argument, so the request cannot say which weekly dungeon is meant.
    Operation<void()> Reset{client, "/weeklydungeon/reset"};
};

struct GuerrillaDungeon {
    RawClient& client;

    Operation<GuerrillaDungeonEnterPermitInfo(GuerrillaDungeonEnterInfo)> Enter{client,
                                                                                "/guerrilladungeon/enter"};
    Operation<GuerrillaDungeonReturnPermitInfo(GuerrillaDungeonReturnInfo)> Return{
        client, "/guerrilladungeon/return"};
    Operation<void(GuerrillaDungeonRebirthInfo)> Rebirth{client, "/guerrilladungeon/rebirth"};
};

struct AdventDungeon {
    RawClient& client;

    Operation<AdventDungeonEnterPermitInfo(AdventDungeonEnterInfo)> Enter{client, "/adventdungeon/enter"};
    Operation<AdventDungeonReturnPermitInfo(AdventDungeonReturnInfo)> Return{client, "/adventdungeon/return"};
    Operation<void(AdventDungeonRebirthInfo)> Rebirth{client, "/adventdungeon/rebirth"};
};

struct EventDungeon {
    RawClient& client;

    Operation<EventDungeonEnterPermitInfo(EventDungeonEnterInfo)> Enter{client, "/eventdungeon/enter"};
    Operation<EventDungeonReturnPermitInfo(EventDungeonReturnInfo)> Return{client, "/eventdungeon/return"};
    Operation<void(EventDungeonRebirthInfo)> Rebirth{client, "/eventdungeon/rebirth"};
};

struct InfiniteDungeon {
    RawClient& client;

    Operation<InfiniteDungeonEnterPermitInfo(InfiniteDungeonEnterInfo)> Enter{client,
                                                                              "/infinitedungeon/enter"};
    // Goes out with InBackground, which Enter and Return leave out, and brings no data back.
    Operation<void(InfiniteDungeonProgressInfo)> SaveProgress{client, "/infinitedungeon/saveprogress",
                                                              InBackground};
    Operation<InfiniteDungeonReturnPermitInfo(InfiniteDungeonReturnInfo)> Return{client,
                                                                                 "/infinitedungeon/return"};
    Operation<void(int)> UseHelpItem{client, "/infinitedungeon/usehelpitem"};
};

struct Infinite {
    RawClient& client;

    Operation<InfiniteStatusInfo()> Status{client, "/infinite/status"};
    Operation<List<InfiniteRankerShortProfile>(InfiniteLeaderboardSelectRequestInfo)> SelectLeaderboard{
        client, "/infinite/selectleaderboard"};
    // Answers with the same record as Status, so a caller can replace the status it holds without
    // asking again.
    Operation<InfiniteStatusInfo(int)> ResetRound{client, "/infinite/resetround"};
    Operation<InfinitePlayerInfo(std::int64_t)> GetPartyInfo{client, "/infinite/getpartyinfo"};
};

struct RetryDungeon {
    RawClient& client;

    // Neither call here names a run, so the caller has no say in which one is retried or removed;
    // what is known about it comes back in the answer to Retry.
    Operation<RetryDungeonInfo()> Retry{client, "/retrydungeon/retry"};
    Operation<void()> Remove{client, "/retrydungeon/remove"};
};

// Told while a run goes on.
struct DungeonHeroDeath {
    RawClient& client;

    // One death and the death of all have separate records and paths, so the choice between them
    // is made by the caller and not by a field in the request.
    Operation<void(DungeonHeroDeathInfo)> HeroDeath{client, "/dungeonherodeath/singlehero", InBackground};
    Operation<void(DungeonHeroDeathAllInfo)> AllHeroDeath{client, "/dungeonherodeath/allhero", InBackground};
};

} // namespace inn::services
