// The players that every server has, so that nobody plays alone: friends, opponents, guild mates.
//
// They are made by rule, the same on every server, when a handler first asks for them, and are stored
// like any other account from then on. Nobody can sign in as one, and none ever makes a request: what a
// resident does, a handler of the feature does for it. Each has a name, a level, a mascot, five
// equipped heroes (one of each class) and one saved party of them.
//
// A feature enters them in records of its own at its first need:
//
//     for (const Account* resident : ResidentsNewTo(world, "arena"))
//         world.Store.Edit<Fighter>(resident->Info.userId).Points = 1000 + 20 * RankOf(*resident);
#pragma once

#include "server/accounts/Account.h"

#include <string_view>
#include <vector>

namespace inn::server {

struct World;

constexpr int residentCount = 36;

// The weakest first: their heroes range from level 3 to 60. Change one through world.Accounts.Edit.
std::vector<const Account*> Residents(World& world);
// All of them the first time that it is asked with this name, such as "guilds" or "arena season 7", and
// none after that. A request that is refused has not asked.
std::vector<const Account*> ResidentsNewTo(World& world, std::string_view name);

bool IsResident(const Account& account);
int RankOf(const Account& resident); // its place in Residents(), from 0
const PartyInfo& PartyOf(const Account& resident);

// When any player was last there, as others see it. Residents look in every day.
UTCDateTime LastSeen(const Account& account);

} // namespace inn::server
