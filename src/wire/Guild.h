// Guilds: their members, the floors they raise together, and the guild raid of each season.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/types/Inn.h"

#include <cstdint>

namespace inn {

// A member as the others see it.
struct GuildMemberInfo {
    std::int64_t UserID = 0;
    Text UserName;
    int AccountLevel = 0;
    Record<AccountMascotInfo> Mascot;
    GuildMemberType MemberType{};
    std::int64_t RecentGuildPoint = 0; // what the member has brought in lately
    int RecentAttendCheckCount = 0;
    UTCDateTime LastLoginTime;
};

// A guild as outsiders see it: in searches, rankings and recommendations.
struct GuildShortInfo {
    std::int64_t ID = 0;
    Text Name;
    Text CountryCode;
    int LogoID = 0;
    Text Description;
    bool IsPrivateGuild = false;
    Text MasterUserName;
    int Level = 0;
    int MaxMemberCount = 0;
    std::int64_t Rank = 0;
    int RecentGuildPoint = 0; // what the members have brought in lately
    int MemberCount = 0;
    bool IsJoinRequested = false;
};

// A member's heroes at work on a guild floor, and what they have done so far.
struct GuildReinforceDetailUserInfo {
    std::int64_t UserID = 0;
    Text UserName;
    Record<AccountMascotInfo> Mascot;
    double CollectedProductionPower = 0;
    double CurrentProductionPower = 0;
    List<HeroInfo> Heroes;
    GuildFloorType FloorType{};
};

// The same without the heroes, for the list of all who help.
struct GuildReinforceUserInfo {
    std::int64_t UserID = 0;
    Text UserName;
    Record<AccountMascotInfo> Mascot;
    GuildFloorType FloorType{};
    double CollectedProductionPower = 0;
    double CurrentProductionPower = 0;
    UTCDateTime LastCollectionTime;
    UTCDateTime CompletedTime;
};

// A floor of the guild's house, and who is raising it.
struct GuildFloorStatusInfo {
    GuildFloorType FloorType{};
    int Level = 0;
    bool IsReinforcing = false;
    UTCDateTime ReinforceStartTime;
    UTCDateTime ReinforceEndTime;
    List<GuildReinforceUserInfo> ReinforceUserInfos;
    Record<GuildReinforceDetailUserInfo> MyReinforceInfo; // the player's own share, missing without one
};

// The player's guild in full.
struct GuildInfo {
    std::int64_t ID = 0;
    Text Name;
    Text CountryCode;
    int LogoID = 0;
    Text Description;
    Text Notice;
    bool IsPrivateGuild = false;
    Text MasterUserName;
    int Level = 0;
    int MaxMemberCount = 0;
    std::int64_t GuildExp = 0;
    std::int64_t GuildPoint = 0;
    int RecentGuildPoint = 0;
    int LastAttendCheckedUserCount = 0;
    int AttendCheckedUserCount = 0;
    std::int64_t Rank = 0;
    List<GuildMemberInfo> MemberInfos;
    List<std::int64_t> JoinRequestUserIDs;
    Map<GuildFloorType, GuildFloorStatusInfo> FloorStatus;
    bool CompletedReinforceExists = false;
    Map<int, int> ProductPurchasedCount; // by product of the guild's shop
};

// Founds a guild, or changes its description.
struct CreateGuildRequestInfo {
    Text Name;
    Text CountryCode;
    int LogoID = 0;
    Text Description;
    Text Notice;
    bool IsPrivateGuild = false;
};

// Gives gold and gems to the guild.
struct GuildDonateRequestInfo {
    int GoldCount = 0;
    int GemCount = 0;
};

struct GuildDonateResponseInfo {
    int TokenCount = 0;
};

// The master makes a member vice master.
struct GuildAddViceMasterRequestInfo {
    std::int64_t UserID = 0;
};

struct GuildAddViceMasterResultInfo {};

// The master takes the rank back.
struct GuildRemoveViceMasterRequestInfo {
    std::int64_t UserID = 0;
};

struct GuildRemoveViceMasterResultInfo {};

// Raising the guild's floors with heroes lent by the members.

// Lends heroes to a floor.
struct GuildReinforceRequestInfo {
    GuildFloorType FloorType{};
    List<std::int64_t> Heroes;
};

struct GuildReinforceResultInfo {
    GuildFloorType FloorType{};
    Record<GuildFloorStatusInfo> FloorStatusInfo;
};

// Asks which heroes a member has lent.
struct GuildReinforceUserDetailRequestInfo {
    std::int64_t UserID = 0;
    GuildFloorType FloorType{};
};

// A raised floor and everyone who had a part in it.
struct GuildReinforceCompleteInfo {
    GuildFloorType FloorType{};
    int FloorLevel = 0;
    List<GuildReinforceDetailUserInfo> ParticipatedUserInfos;
};

// The guild raid: the members explore an area together until its boss shows itself, then fight it.

// A member's place within the guild.
struct GuildRaidRankerShortProfile {
    Record<AccountMascotInfo> Mascot;
    std::int64_t Rank = 0;
    std::int64_t UserID = 0;
    Text UserName;
    double Score = 0;
};

// A member who takes part in the exploration.
struct GuildRaidExplorationShortUserInfo {
    std::int64_t UserID = 0;
    Text UserName;
    Record<AccountMascotInfo> Mascot;
    float ExplorationPoint = 0;
    float ExplorationSpeed = 0;
    UTCDateTime LastPointUpdatedTime;
};

// The player's own part in it, with the heroes.
struct GuildRaidExplorationDetailUserInfo {
    std::int64_t UserID = 0;
    Text UserName;
    Record<AccountMascotInfo> Mascot;
    float ExplorationPoint = 0;
    float ExplorationSpeed = 0;
    List<HeroInfo> Heroes;
};

// How far the exploration has come.
struct GuildRaidExplorationInfo {
    int ExplorationAreaIndex = 0;
    int CurrentPoint = 0;
    List<GuildRaidRankerShortProfile> RankersInfo;
    bool AmIGuildMaster = false;
    bool IsMaintenanceTime = false;
    UTCDateTime SeasonEndTime;
    List<GuildRaidExplorationShortUserInfo> ExploreUserInfos;
    Record<GuildRaidExplorationDetailUserInfo> MyExploreInfo; // missing while the player does not take part
    UTCDateTime CompleteTime;
    bool IsBossSummoned = false;
    bool IsBossEliminated = false;
    bool IsExistsCompletedExploration = false;
};

// The last finished exploration, and the player's heroes who come home from it.
struct GuildRaidExplorationCompletedInfo {
    int UniqueIndex = 0;
    List<std::int64_t> Heroes;
};

// The boss, what it has suffered so far, and who did it.
struct GuildRaidBossInfo {
    int TargetStageIndex = 0;
    std::int64_t DamagedHPAmount = 0;
    List<GuildRaidRankerShortProfile> RankersInfo;
    bool IsMaintenanceTime = false;
    UTCDateTime SeasonEndTime;
    int RemainEnterCount = 0; // the fights the player has left today
    int RefreshCount = 0;
    bool IsExistsCompletedExploration = false;
};

// Sends a party against the boss.
struct GuildRaidDungeonEnterInfo {
    Text TargetStageSpec;
    List<std::int64_t> PartyMembers;
    int HelpItemUniqueIndex = 0;
};

struct GuildRaidDungeonEnterPermitInfo {
    std::int64_t PartyID = 0;
};

// The fight is over.
struct GuildRaidDungeonReturnInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
    int DamagedHPAmount = 0;
};

struct GuildRaidDungeonReturnPermitInfo {
    std::int64_t PartyID = 0;
    List<std::int64_t> PartyMembers;
    int TotalGold = 0;
    List<ItemInfo> RewardItems;
    double EarnedScore = 0;
};

// A guild's place among all guilds.
struct GuildRaidGuildRankingInfo {
    std::int64_t ID = 0;
    Text Name;
    std::int64_t Rank = 0;
    int LogoID = 0;
    int Level = 0;
    double Score = 0;
};

// What the guild's place in the last season is worth.
struct GuildRaidSeasonRewardInfo {
    Text SeasonID;
    std::int64_t Rank = 0;
    std::int64_t Total = 0;
    int GuildPointReward = 0;
};

// Shared with the server, but neither sent nor received by this client.

// --- Not used by the game yet

struct GuildRaidDungeonProgressInfo {
    List<std::int64_t> PartyMembers;
    List<int> CurrentHPs;
    List<std::int64_t> HeroesInBattle;
    std::int64_t PartyID = 0;
};

struct UserGuildInfo {
    std::int64_t GuildID = 0;
    bool AttendChecked = false;
    std::int64_t GuildPoint = 0;
    std::int64_t RecentGuildPoint = 0;
    GuildMemberType MemberType{};
};

} // namespace inn
