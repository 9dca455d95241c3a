// Looking for a guild, asking to join it, and letting others in.
#include "server/game/Routes.h"
#include "server/guilds/Guilds.h"
#include "server/guilds/ResidentGuilds.h"
#include "server/rules/Friends.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

constexpr int longestList = 50;

// Missing for a player without one. A resident master lets applicants in when they next look.
Record<GuildInfo> GetInfo(Player& player) {
    for (const Guild* const guild : player.World.Store.All<Guild>())
        if (guild->Applicants.Contains(player.Account.Info.userId))
            EditGuild(player.World, *guild);
    if (!FindGuild(player.World, player.Account))
        return {};
    return InfoOf(player, OwnGuild(player));
}

List<GuildShortInfo> ListGuilds(Player& player, const std::function<bool(const Guild&)>& isListed) {
    FoundResidentGuilds(player.World);
    List<GuildShortInfo> list = Empty;
    for (const Guild* const guild : RankedGuilds(player.World))
        if (list.Count() < longestList && isListed(*guild))
            list.Add(ShortInfoOf(player, *guild));
    return list;
}

List<GuildShortInfo> Ranking(Player& player) {
    return ListGuilds(player, [](const Guild&) { return true; });
}

List<GuildShortInfo> Recommend(Player& player) {
    return ListGuilds(player,
                      [](const Guild& guild) { return !IsFull(guild) && !guild.Profile.IsPrivateGuild; });
}

List<GuildShortInfo> AppliedGuilds(Player& player) {
    return ListGuilds(
        player, [&](const Guild& guild) { return guild.Applicants.Contains(player.Account.Info.userId); });
}

const Guild& GuildNamed(World& world, const Text& name, Failure otherwise) {
    FoundResidentGuilds(world);
    return Need(FindGuild(world, name), otherwise);
}

GuildShortInfo Search(Player& player, const Text& name) {
    return ShortInfoOf(player, GuildNamed(player.World, name, Failure::GuildSearchFailed));
}

// Missing where the guild has to be asked.
Record<GuildInfo> Join(Player& player, const Text& name) {
    const Guild& found = GuildNamed(player.World, name, Failure::GuildNotExists);
    Require(!FindGuild(player.World, player.Account), Failure::AlreadyGuildJoined);
    Require(!found.Profile.IsPrivateGuild || !found.Applicants.Contains(player.Account.Info.userId),
            Failure::AlreadySendGuildJoinRequest);
    Guild& guild = EditGuild(player.World, found);
    Require(!IsFull(guild), Failure::GuildIsFull);
    if (guild.Profile.IsPrivateGuild) {
        guild.Applicants.Add(player.Account.Info.userId);
        return {};
    }
    AddMember(player.World, guild, player.Account);
    return InfoOf(player, guild);
}

// The guild may have answered meanwhile, or be gone.
void Withdraw(Player& player, const Text& name) {
    if (const Guild* const guild = FindGuild(player.World, name))
        player.World.Store.Edit<Guild>(guild->ID).Applicants.Remove(player.Account.Info.userId);
}

List<AccountEnquiryResult> Applicants(Player& player) {
    List<AccountEnquiryResult> applicants = Empty;
    for (const std::int64_t userId : OwnGuild(player, GuildMemberType::ViceMaster).Applicants)
        if (const Account* const account = player.World.Accounts.FindByUser(userId))
            applicants.Add(Enquiry(*account));
    return applicants;
}

void Accept(Player& player, const std::int64_t& userId) {
    Guild& guild = OwnGuild(player, GuildMemberType::ViceMaster);
    const Account& applicant =
        Need(player.World.Accounts.FindByUser(userId), Failure::InvalidGuildJoinRequest);
    Require(!FindGuild(player.World, applicant), Failure::AlreadyGuildJoined);
    Require(guild.Applicants.Contains(userId), Failure::InvalidGuildJoinRequest);
    AddMember(player.World, guild, player.World.Accounts.Edit(applicant));
}

void TurnAway(Player& player, const std::int64_t& userId) {
    OwnGuild(player, GuildMemberType::ViceMaster).Applicants.Remove(userId);
}

const Routes joining{
    {&services::Guild::GetGuildInfo, &GetInfo},
    {&services::Guild::GetHighRanking, &Ranking},
    {&services::Guild::GetRecommendGuild, &Recommend},
    {&services::Guild::GetAllJoinRequestGuild, &AppliedGuilds},
    {&services::Guild::SearchGuild, &Search},
    {&services::Guild::JoinGuild, &Join},
    {&services::Guild::CancelGuildJoinRequest, &Withdraw},
    {&services::Guild::GetAllJoinRequestUser, &Applicants},
    {&services::Guild::AcceptJoinGuild, &Accept},
    {&services::Guild::RefuseJoinGuild, &TurnAway},
};

} // namespace

} // namespace inn::server
