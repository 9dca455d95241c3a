/*
 * Finds guilds in the store, brings them up to date and changes their members, points and levels.
 * EditGuild prepares a guild for changes: it turns the days, advances floors and raid, and lets
 * residents act before the caller gets it; OwnGuild adds the checks of membership and rank.
 * Membership is kept twice, in the guild's member list and in the account's guildId, and AddMember
 * and RemoveMember change both. Points go through Contribute, which books them as the member's
 * recent ones, by which guilds are ranked, and also as the guild's balance to spend.
 */
#include "server/guilds/Guilds.h"

#include "data/SpecManagers.h"
#include "data/guild/GuildSpecManagers.h"
#include "engine/records/Derive.h"
#include "server/accounts/Residents.h"
#include "server/game/Refuse.h"
#include "server/guilds/Exploration.h"
#include "server/guilds/Floors.h"
#include "server/guilds/ResidentGuilds.h"

#include <algorithm>
#include <limits>

DESCRIBE(inn::server::GuildContribution);
DESCRIBE(inn::server::GuildMember);
DESCRIBE(inn::server::GuildFloor);
DESCRIBE(inn::server::RaidFighter);
DESCRIBE(inn::server::GuildRaidState);
DESCRIBE(inn::server::Guild);
DESCRIBE(inn::server::GuildCard);

namespace inn::server {

namespace {

using Failure = ServerFailureType;

constexpr int recentDays = 7;
constexpr int attendancePoints = 50, attendanceExp = 50;

// Seven days including today: on the 20th, a contribution of the 14th still counts and one of the
// 13th does not.
bool IsRecent(const GuildContribution& contribution) {
    return contribution.Day > UTCDateTime::Today().AddDays(-recentDays);
}

std::int64_t RecentPoints(const GuildMember& member) {
    std::int64_t points = 0;
    for (const GuildContribution& contribution : member.Recent)
        points += IsRecent(contribution) ? contribution.Points : 0;
    return points;
}

int RecentPoints(const Guild& guild) {
    std::int64_t points = 0;
    for (const GuildMember& member : guild.Members)
        points += RecentPoints(member);
    // Summed in 64 bits and capped, so that a very large total can't wrap into a negative number
    // and sink the guild in the ranking.
    return static_cast<int>(std::min<std::int64_t>(points, std::numeric_limits<int>::max()));
}

// This floor's value is the member limit itself, not a percentage to be added as in RaisedBy.
int MaxMemberCount(const Guild& guild) {
    return FloorSpec(guild, GuildFloorType::MemberManage).ReinforceValue;
}

// Days that are no longer recent are skipped. One after tomorrow is that of a clock that has been set right.
void TurnDays(World& world, Guild& guild) {
    const UTCDateTime today = UTCDateTime::Today();
    // A guild last turned on the 1st and fetched on the 20th starts at the 13th and goes through
    // seven turns, the 14th to the 20th. A Day of tomorrow is kept, and the loop simply does not
    // run until the clock has passed it.
    guild.Day = guild.Day > today.AddDays(1) ? today : std::max(guild.Day, today.AddDays(-recentDays));
    while (guild.Day < today) {
        // Attend books on guild.Day and counts in AttendedToday, so the day moves on and the count
        // is emptied before residents attend.
        guild.Day = guild.Day.AddDays(1);
        guild.AttendedYesterday = std::exchange(guild.AttendedToday, 0);
        LetResidentsAttend(world, guild);
    }
}

void WithdrawApplications(World& world, std::int64_t userId) {
    for (const Guild* const guild : world.Store.All<Guild>())
        if (guild->Applicants.Contains(userId))
            world.Store.Edit<Guild>(guild->ID).Applicants.Remove(userId);
}

GuildMemberInfo MemberInfoOf(const GuildMember& member, const Account& account) {
    // The same seven days as for points, but only entries made by attending are counted, not other
    // contributions.
    const auto attended = std::ranges::count_if(
        member.Recent, [](const GuildContribution& each) { return each.IsAttendance && IsRecent(each); });
    return {.UserID = member.UserID,
            .UserName = account.Info.name,
            .AccountLevel = account.Info.level,
            .Mascot = account.Info.AccountMascot,
            .MemberType = member.Rank,
            .RecentGuildPoint = RecentPoints(member),
            .RecentAttendCheckCount = static_cast<int>(attended),
            .LastLoginTime = LastSeen(account)};
}

} // namespace

// --- Finding

Guild& OwnGuild(Player& player, GuildMemberType leastRank) {
    // Two things must agree: the account has to name an existing guild, and that guild has to list
    // the player. Either one failing is refused as not being in a guild. The ranks are compared by
    // their order in the enum, with the master's the highest.
    Guild& guild =
        EditGuild(player.World, Need(FindGuild(player.World, player.Account), Failure::GuildNotJoined));
    const GuildMember& member = Need(FindMember(guild, player.Account.Info.userId), Failure::GuildNotJoined);
    Require(member.Rank >= leastRank, Failure::UnauthorizedGuildOperation);
    return guild;
}

const Guild* FindGuild(World& world, const Account& account) {
    return account.Info.guildId > 0 ? world.Store.Find<Guild>(account.Info.guildId) : nullptr;
}

const Guild* FindGuild(World& world, const Text& name) {
    const auto all = world.Store.All<Guild>();
    const auto found = std::ranges::find(all, name, [](const Guild* guild) { return guild->Profile.Name; });
    return found == all.end() ? nullptr : *found;
}

Text GuildNameOf(World& world, const AccountInfo& account) {
    const Guild* const guild = world.Store.Find<Guild>(account.guildId);
    return guild ? guild->Profile.Name : Text("");
}

// The guild is caught up before the caller changes anything. Floor work, for one, is credited at
// the power that the volunteers had until now, before SetVolunteers can alter it.
Guild& EditGuild(World& world, const Guild& found) {
    Guild& guild = world.Store.Edit<Guild>(found.ID);
    TurnDays(world, guild);
    AdvanceFloors(guild);
    AdvanceRaid(world, guild);
    LetResidentsLead(world, guild);
    LetResidentsFight(world, guild);
    return guild;
}

// Only the days are turned here, and only for guilds that are behind; floors and raids have no
// part in the ranking. Guilds with equal points keep the order in which the store lists them.
std::vector<const Guild*> RankedGuilds(World& world) {
    auto guilds = world.Store.All<Guild>();
    for (const Guild* const guild : guilds)
        if (guild->Day < UTCDateTime::Today())
            TurnDays(world, world.Store.Edit<Guild>(guild->ID));
    std::ranges::stable_sort(guilds, std::greater(), [](const Guild* guild) { return RecentPoints(*guild); });
    return guilds;
}

GuildCard& CardOf(World& world, std::int64_t userId) { return world.Store.Edit<GuildCard>(userId); }

// --- Members

GuildMember* FindMember(Guild& guild, std::int64_t userId) {
    const auto found = std::ranges::find(guild.Members, userId, &GuildMember::UserID);
    return found == guild.Members.end() ? nullptr : &*found;
}

// The member of the highest rank, the first listed among equals. When the master has just been
// removed this yields the natural heir, which LeaveGuildsForGood uses. The list must not be empty,
// as the result is dereferenced unchecked.
const GuildMember& MasterOf(const Guild& guild) {
    return *std::ranges::max_element(guild.Members, {}, &GuildMember::Rank);
}

Account* PlayingMember(World& world, Guild& guild, std::int64_t userId) {
    const Account* const account = FindMember(guild, userId) ? world.Accounts.FindByUser(userId) : nullptr;
    return account && !IsResident(*account) ? &world.Accounts.Edit(*account) : nullptr;
}

bool IsFull(const Guild& guild) { return guild.Members.Count() >= MaxMemberCount(guild); }

Guild& FoundGuild(World& world, Account& master, const CreateGuildRequestInfo& profile) {
    const std::int64_t id = world.Store.Next("guilds");
    Guild& guild = world.Store.Edit<Guild>(id);
    guild.ID = id;
    guild.Profile = profile;
    guild.Day = UTCDateTime::Today();
    // The floors must be there before the first member joins: AddMember asks IsFull, which reads
    // the limit from the MemberManage floor.
    for (const GuildFloorType type : Need(Specs().GuildReinforceSpecManager).AllFloorTypes())
        guild.Floors[type] = {};
    AddMember(world, guild, master);
    // AddMember gives everyone the lowest rank, so the founder, who is the only entry, is raised
    // afterwards.
    guild.Members[0].Rank = GuildMemberType::Master;
    return guild;
}

// Both refusals come before the first change, so a refused player keeps all applications.
void AddMember(World& world, Guild& guild, Account& account) {
    Require(!FindGuild(world, account), Failure::AlreadyGuildJoined);
    Require(!IsFull(guild), Failure::GuildIsFull);
    WithdrawApplications(world, account.Info.userId);
    guild.Members.Add({.UserID = account.Info.userId});
    account.Info.guildId = guild.ID;
}

// Heroes are called home first, while the guild is still there to be changed. The account's
// guildId is cleared together with the entry in the list; left behind, it would make AddMember
// refuse the player elsewhere.
void RemoveMember(World& world, Guild& guild, Account& account) {
    Player member{world, account};
    LeaveFloors(member, guild);
    LeaveExploration(member, guild);
    std::erase_if(guild.Members.Edit(),
                  [&](const GuildMember& each) { return each.UserID == account.Info.userId; });
    account.Info.guildId = 0;
    if (guild.Members.IsEmpty())
        world.Store.Remove<Guild>(guild.ID);
}

// The old master steps down first, because MasterOf goes by the highest rank and could pick the
// heir once there were two masters. The heir must be an entry of this guild's list; if it is the
// master already, nothing changes in the end.
void PassMastership(Guild& guild, GuildMember& heir) {
    FindMember(guild, MasterOf(guild).UserID)->Rank = GuildMemberType::Member;
    heir.Rank = GuildMemberType::Master;
}

// RemoveMember may leave the guild without a master. MasterOf then finds the highest rank that
// remains, and that member is given the master's. Applications and the card go as well, whether or
// not the account was in a guild.
void LeaveGuildsForGood(World& world, const Account& account) {
    if (const Guild* const found = FindGuild(world, account)) {
        Guild& guild = EditGuild(world, *found);
        RemoveMember(world, guild, world.Accounts.Edit(account));
        if (!guild.Members.IsEmpty())
            FindMember(guild, MasterOf(guild).UserID)->Rank = GuildMemberType::Master;
    }
    WithdrawApplications(world, account.Info.userId);
    world.Store.Remove<GuildCard>(account.Info.userId);
}

bool IsGuildMaster(World& world, const Account& account) {
    const Guild* const guild = FindGuild(world, account);
    return guild && MasterOf(*guild).UserID == account.Info.userId;
}

// --- Growth

void Contribute(Guild& guild, GuildMember& member, const GuildContribution& contribution) {
    // Old entries are dropped at each contribution, which keeps the list short. The guild's own
    // Points are not reduced by this: they shrink only when spent.
    std::erase_if(member.Recent.Edit(), std::not_fn(IsRecent));
    member.Recent.Add(contribution);
    guild.Points += contribution.Points;
}

void Attend(Guild& guild, GuildMember& member) {
    ++guild.AttendedToday;
    // Booked on the guild's Day and not on today's date, since TurnDays may be catching up on days
    // gone by. The Warehouse floor raises the points, the TrainingRoom floor the experience.
    Contribute(guild, member,
               {guild.Day, RaisedBy(guild, GuildFloorType::Warehouse, attendancePoints), true});
    GiveGuildExp(guild, RaisedBy(guild, GuildFloorType::TrainingRoom, attendanceExp));
}

void GiveGuildExp(Guild& guild, int exp) {
    const GuildLevelSpecManager& levels = Need(Specs().GuildLevelSpecManager);
    guild.Exp += exp;
    // One gift can bring several levels. If 100 and then 150 are needed, a guild with 280 rises
    // twice and keeps 30. A need of 0 or less ends the climb, and experience then just gathers.
    for (int needed; (needed = levels.ExpToNextLevel(guild.Level)) > 0 && guild.Exp >= needed; ++guild.Level)
        guild.Exp -= needed;
}

// The row for the level that the floor has now; a floor being raised keeps its old effect until
// CompleteFloor.
const GuildReinforceSpec& FloorSpec(const Guild& guild, GuildFloorType type) {
    const GuildFloor& floor = Need(guild.Floors.Find(type));
    return Need(Need(Specs().GuildReinforceSpecManager).FindByFloorTypeAndLevel(type, floor.Level));
}

int RaisedBy(const Guild& guild, GuildFloorType type, int amount) {
    const GuildReinforceSpec& floor = FloorSpec(guild, type);
    // The addition is cut to a whole number: an amount of 50 with a value of 15 over 100 gives 57.
    return amount + amount * floor.ReinforceValue / floor.ReinforceValueDiv;
}

// --- As clients see them

GuildShortInfo ShortInfoOf(Player& player, const Guild& guild) {
    // The rank is found by address, so the guild passed in must be the store's own object and not
    // a copy. It counts from 0 for the best guild.
    const auto ranked = RankedGuilds(player.World);
    const Account* const master = player.World.Accounts.FindByUser(MasterOf(guild).UserID);
    return {.ID = guild.ID,
            .Name = guild.Profile.Name,
            .CountryCode = guild.Profile.CountryCode,
            .LogoID = guild.Profile.LogoID,
            .Description = guild.Profile.Description,
            .IsPrivateGuild = guild.Profile.IsPrivateGuild,
            .MasterUserName = master ? master->Info.name : Text(""),
            .Level = guild.Level,
            .MaxMemberCount = MaxMemberCount(guild),
            .Rank = std::ranges::find(ranked, &guild) - ranked.begin(),
            .RecentGuildPoint = RecentPoints(guild),
            .MemberCount = guild.Members.Count(),
            .IsJoinRequested = guild.Applicants.Contains(player.Account.Info.userId)};
}

GuildInfo InfoOf(Player& player, const Guild& guild) {
    const GuildShortInfo outside = ShortInfoOf(player, guild);
    const GuildCard& card = CardOf(player.World, player.Account.Info.userId);
    GuildInfo info{.ID = guild.ID,
                   .Name = outside.Name,
                   .CountryCode = outside.CountryCode,
                   .LogoID = outside.LogoID,
                   .Description = outside.Description,
                   .Notice = guild.Profile.Notice,
                   .IsPrivateGuild = outside.IsPrivateGuild,
                   .MasterUserName = outside.MasterUserName,
                   .Level = guild.Level,
                   .MaxMemberCount = outside.MaxMemberCount,
                   .GuildExp = guild.Exp,
                   .GuildPoint = guild.Points,
                   .RecentGuildPoint = outside.RecentGuildPoint,
                   .LastAttendCheckedUserCount = guild.AttendedYesterday,
                   .AttendCheckedUserCount = guild.AttendedToday,
                   .Rank = outside.Rank,
                   .MemberInfos = Empty,
                   .JoinRequestUserIDs = guild.Applicants,
                   .FloorStatus = Empty,
                   .CompletedReinforceExists = !card.UnseenFloors.IsEmpty(),
                   .ProductPurchasedCount = card.Purchases};
    // Members whose accounts can't be found are left out here, though they still count in
    // MemberCount and towards the limit.
    for (const GuildMember& member : guild.Members)
        if (const Account* const account = player.World.Accounts.FindByUser(member.UserID))
            info.MemberInfos.Add(MemberInfoOf(member, *account));
    for (const auto& [type, floor] : guild.Floors)
        info.FloorStatus[type] = StatusOf(guild, type, player.Account.Info.userId);
    return info;
}

} // namespace inn::server
