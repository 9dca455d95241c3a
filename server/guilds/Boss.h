// The summoned boss of a guild: the damage that its members have dealt, and what they get for it. Fighters
// are paid by their places when the boss falls, or when it outlives the season.
#pragma once

#include "server/game/World.h"
#include "server/guilds/Guild.h"

namespace inn {
struct GuildRaidRewardColumns;
}

namespace inn::server {

int BossStageOf(const Guild& guild); // 0 while none is summoned
std::int64_t BossDamage(const Guild& guild);
List<GuildRaidRankerShortProfile> RankedFighters(const Guild& guild);

// Counts no more than the life that is left, and returns the score for it. The boss must be alive.
double StrikeBoss(World& world, Guild& guild, const Account& member, std::int64_t damage);
void PayFighters(World& world, Guild& guild);

// The prizes of a row, if it has any, each in a mail of its own.
void SendRaidPrizes(Player& member, std::string_view mailType, const GuildRaidRewardColumns& reward);

} // namespace inn::server
