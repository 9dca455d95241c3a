// Runs through the dungeons: who goes in, who comes out, what they bring. Each kind of dungeon has
// its own records of the same make. The server names the run when it lets a party in (PartyID);
// everything that follows refers to it.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Arena.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/types/Heroes.h"
#include "wire/types/Levels.h"

#include <cstdint>

namespace inn {

// Scenario dungeons, the main road of the game.

// Sends a party in.
struct ScenarioDungeonEnterInfo {
    Text TargetStageSpec;
    List<std::int64_t> PartyMembers;
    bool IsInTutorial = false;
    int HelpItemUniqueIndex = 0; // the item taken along, 0 for none; so in all dungeons
};

// The party may go in.
struct ScenarioDungeonEnterPermitInfo {
    std::int64_t PartyID = 0;
    int UsedAP = 0; // the stamina paid
};

// The battle is over. The server learns who fell, the rest it works out itself.
struct ScenarioDungeonReturnInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> DeadPartyMembers;
};

// What a run has brought.
struct ScenarioDungeonReturnPermitInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
    List<int> HeroExpList; // one for each party member
    int TotalAccountExp = 0;
    int TotalGold = 0;
    List<ItemInfo> RewardItems;
    double ExpBonusRate = 0;
    Text GuerrillaDungeonFound;     // a guerrilla dungeon that this run has opened
    int StaminaReturnByFailure = 0; // the part of the price that a lost run gives back
};

// Brings a fallen party back to its feet for gems; so in all dungeons.
struct ScenarioDungeonRebirthInfo {
    std::int64_t PartyID = 0;
    int UseGem = 0;
};

// Takes the rewards of a cleared stage for tickets, without a fight.
struct ScenarioDungeonUseTicketInfo {
    Text TargetStageSpec;
    int TicketCount = 0;
};

struct ScenarioDungeonUseTicketPermitInfo {
    int TicketCount = 0;
    int AccountExp = 0; // of one run, as is the gold
    int GoldReward = 0;
    List<List<ItemInfo>> ItemRewards; // one list for each run
    Text GuerrillaDungeonFound;
    int GuerrillaDungeonFoundCount = 0;
};

// Weekly dungeons, open on their day of the week.

struct WeeklyDungeonEnterInfo {
    Text TargetStageSpec;
    List<std::int64_t> PartyMembers;
    int HelpItemUniqueIndex = 0;
};

struct WeeklyDungeonEnterPermitInfo {
    std::int64_t PartyID = 0;
};

struct WeeklyDungeonReturnInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
};

struct WeeklyDungeonReturnPermitInfo {
    std::int64_t PartyID = 0;
    int TotalHeroExp = 0;
    int TotalAccountExp = 0;
    int TotalGold = 0;
    List<ItemInfo> RewardItems;
    int ClearCount = 0;
    int StaminaReturnByFailure = 0;
    UTCDateTime ClearedTime;
};

struct WeeklyDungeonRebirthInfo {
    std::int64_t PartyID = 0;
    int UseGem = 0;
};

// Guerrilla dungeons, found by chance in scenario dungeons.

// A dungeon the player has found, and how many entries are left.
struct GuerrillaDungeonOpenInfo {
    Text StageSpecName;
    int StackCount = 0;
};

struct GuerrillaDungeonEnterInfo {
    Text TargetStageSpec;
    List<std::int64_t> PartyMembers;
    int HelpItemUniqueIndex = 0;
};

struct GuerrillaDungeonEnterPermitInfo {
    std::int64_t PartyID = 0;
};

struct GuerrillaDungeonReturnInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
};

struct GuerrillaDungeonReturnPermitInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
    int TotalGold = 0;
    int ClearCountLimit = 0;
};

struct GuerrillaDungeonRebirthInfo {
    std::int64_t PartyID = 0;
    int UseGem = 0;
};

// Advent dungeons.

struct AdventDungeonEnterInfo {
    Text TargetStageSpec;
    List<std::int64_t> PartyMembers;
    bool IsUseTicket = false;
    int HelpItemUniqueIndex = 0;
};

struct AdventDungeonEnterPermitInfo {
    std::int64_t PartyID = 0;
    int UsedAP = 0;
    int AdventPoint = 0;
};

struct AdventDungeonReturnInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
};

struct AdventDungeonReturnPermitInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
    int TotalHeroExp = 0;
    int TotalAccountExp = 0;
    int TotalGold = 0;
    int TotalAdventPoint = 0;
};

struct AdventDungeonRebirthInfo {
    std::int64_t PartyID = 0;
    int UseGem = 0;
};

// Event dungeons.

struct EventDungeonEnterInfo {
    Text TargetStageSpec;
    List<std::int64_t> PartyMembers;
    int HelpItemUniqueIndex = 0;
};

struct EventDungeonEnterPermitInfo {
    std::int64_t PartyID = 0;
};

struct EventDungeonReturnInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
};

struct EventDungeonReturnPermitInfo {
    std::int64_t PartyID = 0;
    int TotalHeroExp = 0;
    int TotalAccountExp = 0;
    int TotalGold = 0;
    List<ItemInfo> RewardItems;
    int ClearCount = 0;
    UTCDateTime ClearedTime;
};

struct EventDungeonRebirthInfo {
    std::int64_t PartyID = 0;
    int UseGem = 0;
};

// The infinite dungeon: rounds of waves, with a season's ranking.

// The best result of one round.
struct InfiniteRecord {
    int Score = 0;
    int Wave = 0;
};

// Where the player stands in this season.
struct InfiniteStatusInfo {
    Map<int, InfiniteRecord> Records; // by round
    std::int64_t Rank = 0;
    std::int64_t TotalRank = 0;
    Text SeasonID;
    int MaxWave = 0;
    UTCDateTime TimeStamp;
    Text CurrentSeasonID;
    UTCDateTime SeasonEndTime;
};

struct InfiniteDungeonEnterInfo {
    Text TargetStageSpec;
    List<std::int64_t> PartyMembers;    // those who start and those who wait
    List<std::int64_t> SkipWaveMembers; // those among the waiting who are set aside to skip waves
    int HelpItemUniqueIndex = 0;
    int Round = 0;
};

struct InfiniteDungeonEnterPermitInfo {
    std::int64_t PartyID = 0;
};

// The state of a run, saved every few waves so that it can be taken up again.
struct InfiniteDungeonProgressInfo {
    int ReachedWaveCount = 0;
    int EarnedScore = 0;
    List<std::int64_t> PartyMembers;
    List<std::int64_t> CurrentHPs;
    List<std::int64_t> HeroesInBattle;
    std::int64_t PartyID = 0;
};

struct InfiniteDungeonReturnInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
    int Round = 0;
    engine::Record<InfiniteRecord> Record;
};

struct InfiniteDungeonReturnPermitInfo {
    std::int64_t PartyID = 0;
    Record<InfiniteStatusInfo> StatusInfo;
    UTCDateTime ClearedTime;
};

// Asks for a stretch of the ranking.
struct InfiniteLeaderboardSelectRequestInfo {
    std::int64_t Start = 0;
    std::int64_t End = 0;
};

// One line of the ranking.
struct InfiniteRankerShortProfile {
    Record<AccountMascotInfo> Mascot;
    std::int64_t Rank = 0; // from 0; so in all rankings
    std::int64_t UserID = 0;
    Text UserName;
    int Score = 0;
    int Wave = 0;
    int AchievedSeasonIndex = 0;
    Text GuildName;
};

// A ranked player with the party that got there.
struct InfinitePlayerInfo {
    std::int64_t UserID = 0;
    int Score = 0;
    int Wave = 0;
    std::int64_t Rank = 0;
    Record<AccountMascotInfo> Mascot;
    List<HeroInfo> Party;
    bool IsDummy = false;
    Text UserName;
    Record<InfinitePartyInfo> PartyInfo;
};

// Heroes that fall, and runs that were cut off.

// A hero has fallen.
struct DungeonHeroDeathInfo {
    inn::PartyType PartyType{};
    std::int64_t PartyID = 0;
    std::int64_t HeroID = 0;
};

// The whole party has fallen.
struct DungeonHeroDeathAllInfo {
    inn::PartyType PartyType{};
    std::int64_t PartyID = 0;
};

// A run or an arena battle that was cut off, with all that is needed to take it up again.
struct RetryDungeonInfo {
    std::int64_t PartyID = 0;
    std::int64_t FormID = 0;
    RetryDungeonType Type{};
    Text TargetStageSpec;
    List<std::int64_t> PartyMembers;
    int HelpItemUniqueIndex = 0;
    Record<ArenaPlayerInfo> ArenaBattlePlayer;
    Record<PartyInfo> MyPartyInfo;
    int MyArenaScore = 0;
    std::int64_t MyArenaRank = 0;
    int InfiniteRound = 0;
    List<std::int64_t> SkipWaveMembers;
    int MaxWave = 0;
    List<std::int64_t> CurHPs;
    int ReachedWaveCount = 0;
    int EarnedScore = 0;
    List<std::int64_t> HeroesInBattle;
};

// Shared with the server, but neither sent nor received by this client.

// --- Not used by the game yet

struct EventDungeonResetInfo {
    int GemCount = 0;
};

struct GuerrillaDungeonAddInfo {
    Text TargetStageSpec;
    UTCDateTime OpenTime;
};

struct GuerrillaDungeonListInfo {
    Map<Text, GuerrillaDungeonOpenInfo> List;
};

struct GuerrillaDungeonRemoveInfo {
    Text TargetStageSpec;
};

struct InfiniteSeasonRewardInfo {
    Text SeasonID;
    std::int64_t Rank = 0;
    std::int64_t Total = 0;
    int GemReward = 0;
};

struct RebirthInfo {
    std::int64_t HeroID = 0;
};

struct WeeklyDungeonResetInfo {
    int GemCount = 0;
};

} // namespace inn
