// The two arenas. Battles are fought on the device; the server hears how they ended.
#pragma once

#include "net/Operation.h"
#include "wire/Records.h"
#include "wire/types/Heroes.h"

namespace inn::services {

// Binds each arena call to its path on the server, with the types of its argument and answer in
// the template parameter. Both structs only hold a reference to the RawClient, which must outlive
// them, and declare it first because the operations below are initialised with it. The client
// sends requests in the order they are made, which matters for battles: EndBattle brings a single
// bool and nothing that names a battle, so it belongs after its own BeginBattle.
struct Arena {
    RawClient& client;

    Operation<void()> Enter{client, "/arena/enter"};
    Operation<ArenaPlayerInfo(ArenaBeginRequestInfo)> BeginBattle{client, "/arena/beginbattle"};
    Operation<void(bool)> EndBattle{client, "/arena/endbattle"};
    Operation<ArenaSeasonRewardInfo()> Calculate{client, "/arena/calculate"};
    Operation<ArenaStatusInfo()> Status{client, "/arena/status"};
    Operation<List<ArenaRankerShortProfile>(ArenaLeaderboardSelectRequestInfo)> SelectLeaderboard{
        client, "/arena/selectleaderboard"};
    Operation<ArenaPlayerInfo(std::int64_t)> GetPartyInfo{client, "/arena/getpartyinfo"};
};

struct HonorArena {
    RawClient& client;

    Operation<void()> Enter{client, "/honorarena/enter"};
    Operation<HonorArenaFreeRefreshMatchingCountCheckInfo()> CheckFreeRefreshCount{
        client, "/honorarena/checkfreerefreshcount"};
    Operation<HonorArenaRefreshMatchingResultInfo()> RefreshMatching{client, "/honorarena/refreshmatching"};
    Operation<HonorArenaMatchingCandidatesInfo()> GetMatching{client, "/honorarena/getmatching"};
    // Answers with the same type as the BeginBattle of Arena but takes a request type of its own.
    Operation<ArenaPlayerInfo(HonorArenaBeginRequestInfo)> BeginBattle{client, "/honorarena/beginbattle"};
    Operation<void(bool)> EndBattle{client, "/honorarena/endbattle"};
    Operation<HonorArenaSeasonRewardInfo()> Calculate{client, "/honorarena/calculate"};
    Operation<ArenaStatusInfo()> Status{client, "/honorarena/status"};
    // Argument and answer have the same types as in Arena, so the path alone tells the server
    // which leaderboard is meant.
    Operation<List<ArenaRankerShortProfile>(ArenaLeaderboardSelectRequestInfo)> SelectLeaderboard{
        client, "/honorarena/selectleaderboard"};
    Operation<List<ArenaRankerShortProfile>()> GetHonorArenaRankerOfTheLast5Weeks{
        client, "/honorarena/rankersof5weeks"};
    Operation<HonorArenaRankerListInfo(HeroGrade)> GetHonorArenaRankerOfTheGradeListInfo{
        client, "/honorarena/rankersofthegrade"};
    // The path speaks of a season, while the signature has a bare int that the compiler cannot
    // tell from any other, such as the one for SetSuperGrandSlamRune.
    Operation<HonorArenaRankerPartyInfo(int)> GetHonorArenaRankerPartyInfo{
        client, "/honorarena/rankerpartyoftheseason"};
    Operation<ArenaRankerShortProfile()> GetSuperGrandSlamUserProfile{client,
                                                                      "/honorarena/getsupergrandslammer"};
    Operation<HonorArenaSuperGrandSlamRankerParyInfo()> GetSuperGrandSlamPartyInfo{
        client, "/honorarena/getsupergrandslamparty"};
    // The answer carries no value, so a caller who wants to see what the server holds afterwards
    // has to ask with GetSuperGrandSlamRune.
    Operation<void(int)> SetSuperGrandSlamRune{client, "/honorarena/setsupergrandslamrune"};
    Operation<HonorArenaSuperGrandSlamRuneInfo()> GetSuperGrandSlamRune{client,
                                                                        "/honorarena/getsupergrandslamrune"};
    // Set and get differ in type here as well: a Text goes out, a record comes back.
    Operation<void(Text)> SetWinnerMascotCharacter{client, "/honorarena/setwinnermascot"};
    Operation<HonorArenaWinnerMascotInfo()> GetWinnerMascotCharacter{client, "/honorarena/getwinnermascot"};
    Operation<ArenaPlayerInfo(std::int64_t)> GetPartyInfo{client, "/honorarena/getpartyinfo"};
};

} // namespace inn::services
