// All that the server keeps of a guild, and of a player's dealings with guilds. Guilds.h finds and changes
// them.
#pragma once

#include "wire/Guild.h"

#include <string_view>

namespace inn::server {

// Points that a member has brought in. They count as recent for a week.
struct GuildContribution {
    UTCDateTime Day;
    int Points = 0;
    bool IsAttendance = false;
};

struct GuildMember {
    std::int64_t UserID = 0;
    GuildMemberType Rank = GuildMemberType::Member;
    List<GuildContribution> Recent = Empty;
};

// Its volunteers keep their names and heroes as they were when they came. One who withdraws or leaves the
// guild stays listed, without heroes: the work that was done remains done.
struct GuildFloor {
    int Level = 1;
    bool IsReinforcing = false;
    UTCDateTime StartTime{};
    UTCDateTime CountedUntil{}; // of the volunteers' work; it stops when that is done
    List<GuildReinforceDetailUserInfo> Volunteers = Empty;
};

NAMED_ENUM(RaidPhase, Ready, Exploring, Complete, Summoned, Eliminated);

// Like an explorer, a fighter stays listed after leaving the guild.
struct RaidFighter {
    std::int64_t UserID = 0;
    Text UserName{};
    Record<AccountMascotInfo> Mascot{};
    std::int64_t Damage = 0;
};

// It begins anew with each season, and when the master has the guild set out again.
struct GuildRaidState {
    int Season = 0;
    RaidPhase Phase = RaidPhase::Ready;
    int Area = 0;
    UTCDateTime CountedUntil{};
    List<GuildRaidExplorationDetailUserInfo> Explorers = Empty; // kept like a floor's volunteers
    std::int64_t BossID = 0;                                    // no two summonings share one
    UTCDateTime SummonedTime{};
    int ResidentRounds = 0;             // that they have fought
    List<RaidFighter> Fighters = Empty; // the hardest hitter first
    UTCDateTime EliminatedTime{};
};

struct Guild {
    static constexpr std::string_view Collection = "guilds"; // by its id

    std::int64_t ID = 0;
    CreateGuildRequestInfo Profile;
    UTCDateTime RenamedTime;
    int Level = 1;
    std::int64_t Exp = 0; // towards the next level
    std::int64_t Points = 0;
    List<GuildMember> Members = Empty; // exactly one is the master
    List<std::int64_t> Applicants = Empty;
    UTCDateTime Day; // "today" of the two counts
    int AttendedToday = 0, AttendedYesterday = 0;
    Map<GuildFloorType, GuildFloor> Floors = Empty; // all five
    GuildRaidState Raid;
    Record<GuildRaidSeasonRewardInfo> UnseenRaidReward; // paid, but the master has not heard of it
};

// It stays with the player, so that changing guilds brings no second helping of anything.
struct GuildCard {
    static constexpr std::string_view Collection = "guild cards"; // by user id

    UTCDateTime AttendedDay, RewardedDay;
    Map<int, int> Purchases = Empty; // of this week, by product
    // Work that others have completed. The player's heroes stay busy until the client has heard of it.
    List<GuildReinforceCompleteInfo> UnseenFloors = Empty;
    Record<GuildRaidExplorationCompletedInfo> UnseenExploration;
    UTCDateTime RaidDay; // of the two counts
    int RaidEntries = 0, RaidRefreshes = 0;
    std::int64_t FoughtBossID = 0; // by the last party that went in
};

} // namespace inn::server
