// Finding guilds, the rights of their members, and who comes and goes.
//
//     Guild& guild = OwnGuild(player, GuildMemberType::Master);
//
// The server has no timers: a guild catches up with the clock whenever it is fetched to be changed.
#pragma once

#include "server/game/World.h"
#include "server/guilds/Guild.h"

#include <vector>

namespace inn {
struct GuildReinforceSpec;
}

namespace inn::server {

// --- Finding
// Refuses a player without one, and one whose rank is lower.
Guild& OwnGuild(Player& player, GuildMemberType leastRank = GuildMemberType::Member);
const Guild* FindGuild(World& world, const Account& account); // null without one
const Guild* FindGuild(World& world, const Text& name);
Text GuildNameOf(World& world, const AccountInfo& account); // for rankings; empty without one
Guild& EditGuild(World& world, const Guild& guild);
std::vector<const Guild*> RankedGuilds(World& world); // by recent points, the best first
GuildCard& CardOf(World& world, std::int64_t userId);

// --- Members
GuildMember* FindMember(Guild& guild, std::int64_t userId);
const GuildMember& MasterOf(const Guild& guild);
// To be changed. Null for residents, for those who have left, and where the account can't be read.
Account* PlayingMember(World& world, Guild& guild, std::int64_t userId);
bool IsFull(const Guild& guild);

Guild& FoundGuild(World& world, Account& master, const CreateGuildRequestInfo& profile);
// The player's requests to other guilds are withdrawn. Refuses a member of any guild, and a full guild.
void AddMember(World& world, Guild& guild, Account& account);
// The heroes come home. The guild ends with its last member; its master must be that one.
void RemoveMember(World& world, Guild& guild, Account& account);
void PassMastership(Guild& guild, GuildMember& heir);
// For an account that is closed. A master's guild goes to the member of the highest rank.
void LeaveGuildsForGood(World& world, const Account& account);
bool IsGuildMaster(World& world, const Account& account);

// --- Growth
void Contribute(Guild& guild, GuildMember& member, const GuildContribution& contribution);
void Attend(Guild& guild, GuildMember& member); // on the guild's Day
void GiveGuildExp(Guild& guild, int exp);
const GuildReinforceSpec& FloorSpec(const Guild& guild, GuildFloorType type);
// With the percentage that the floor adds.
int RaisedBy(const Guild& guild, GuildFloorType type, int amount);

// --- As clients see them
GuildInfo InfoOf(Player& player, const Guild& guild);
GuildShortInfo ShortInfoOf(Player& player, const Guild& guild);

} // namespace inn::server
