// Fights against the parties of other players: the arena and the honor arena. A fight runs on the
// device; the server hears who has won.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Heroes.h"
#include "wire/types/Heroes.h"
#include "wire/types/Shops.h"

#include <cstdint>

namespace inn {

// An opponent and the party to beat.
struct ArenaPlayerInfo {
    std::int64_t UserID = 0;
    int Score = 0;
    std::int64_t Rank = 0;
    Record<AccountMascotInfo> Mascot;
    List<HeroInfo> Party; // the heroes, to whom PartyInfo gives their places
    bool IsDummy = false; // made up by the server, for want of players
    Text UserName;
    Record<inn::PartyInfo> PartyInfo;
};

// Where the player stands in this season.
struct ArenaStatusInfo {
    int Score = 0;
    std::int64_t Rank = 0;
    std::int64_t TotalRank = 0;
    int Ticket = 0;
    UTCDateTime TicketNextRefillTime;
    int WinningStreak = 0;
    Text SeasonID; // the season the player has joined, which may be over
    int LastReceiveRewardScore = 0;
    bool IsCalculated = false; // whether the reward of that season is settled
    UTCDateTime TimeStamp;
    Record<ArenaPlayerInfo> CurrentInBattlePlayer; // the opponent of a fight that was cut off
    int HonorArenaSeasonIndex = 0;
    bool ArenaRewardEventActivated = false;
    Text CurrentSeasonID;
    UTCDateTime SeasonEndTime;
};

// Starts a fight.
struct ArenaBeginRequestInfo {
    Record<inn::PartyInfo> PartyInfo;
    List<std::int64_t> DungeonPartyInfo; // the heroes who take part
    bool UseGem = false;                 // pays with gems in place of a ticket
    int HelpItemUniqueIndex = 0;
};

// Asks for a stretch of either arena's ranking.
struct ArenaLeaderboardSelectRequestInfo {
    std::int64_t Start = 0;
    std::int64_t End = 0;
};

// One line of a ranking.
struct ArenaRankerShortProfile {
    Record<AccountMascotInfo> Mascot;
    std::int64_t Rank = 0;
    std::int64_t UserID = 0;
    Text UserName;
    int Score = 0;
    int AchievedSeasonIndex = 0;
    bool IsSuperGrandSlam = false;
    Text GuildName;
};

// What the player's place in the last season is worth.
struct ArenaSeasonRewardInfo {
    Text SeasonID;
    std::int64_t Rank = 0;
    std::int64_t Total = 0;
    inn::CostType CostType{};
    int RewardAmount = 0;
};

// The honor arena, where the player picks the opponent.

// The opponents to choose from.
struct HonorArenaMatchingCandidatesInfo {
    List<ArenaPlayerInfo> Candidates;
};

// How often they can be changed for nothing.
struct HonorArenaFreeRefreshMatchingCountCheckInfo {
    int Count = 0;
    UTCDateTime NextRefreshTime;
};

// The opponents have changed; this is what is left of gems and free changes.
struct HonorArenaRefreshMatchingResultInfo {
    std::int64_t ResultGem = 0;
    int ResultFreeRefreshCount = 0;
    UTCDateTime NextRefreshTime;
};

// Starts a fight against the chosen opponent.
struct HonorArenaBeginRequestInfo {
    Record<inn::PartyInfo> PartyInfo;
    List<std::int64_t> DungeonPartyInfo;
    bool UseGem = false;
    int HelpItemUniqueIndex = 0;
    Record<ArenaPlayerInfo> MatchingTargetUser;
};

// What the player's place in the last season is worth.
struct HonorArenaSeasonRewardInfo {
    Text SeasonID;
    std::int64_t Rank = 0;
    std::int64_t Total = 0;
    int HonorPointReward = 0;
};

// The hall of fame. Whoever wins a season of every grade gets a rune named after them and put up
// for sale.

// The winners of one grade.
struct HonorArenaRankerListInfo {
    List<ArenaRankerShortProfile> RankerList;
};

// The party that won a season.
struct HonorArenaRankerPartyInfo {
    Record<AccountMascotInfo> Mascot;
    Text UserName;
    List<HeroInfo> Party;
};

// The winning parties of every grade.
struct HonorArenaSuperGrandSlamRankerParyInfo {
    Map<HeroGrade, List<HeroInfo>> PartyRecords;
};

// The rune for sale, and the name it carries.
struct HonorArenaSuperGrandSlamRuneInfo {
    Text NamePrefix;
    int RuneUniqueIndex = 0;
    int AchievedSeasonIndex = 0;
    UTCDateTime SaleEndTime;
    bool HasNewRune = false;
};

// The hero whom the last winner has chosen as mascot.
struct HonorArenaWinnerMascotInfo {
    Text CharacterUniqueName;
    Text UserName;
    int SeasonIndex = 0;
};

// Shared with the server, but neither sent nor received by this client.

// --- Not used by the game yet

struct HonorArenaRankerListRequestInfo {
    HeroGrade SeasonGrade{};
};

struct HonorArenaRankerPartyRequestInfo {
    int seasonIndex = 0;
    HeroGrade SeasonGrade{};
};

} // namespace inn
