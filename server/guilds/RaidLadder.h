// The guilds by their score in this season of the raid. When it is over, each is paid for its place by the
// table of the hardest boss that it has fought: points for the guild, and a mail for each member.
#pragma once

#include "server/game/World.h"
#include "server/guilds/Guild.h"

namespace inn::server {

void AddRaidScore(World& world, const Guild& guild, int stageIndex, double score);
List<GuildRaidGuildRankingInfo> RaidRanking(World& world); // the best first
void SettleRaidLadder(World& world);                       // once for a season that is over

} // namespace inn::server
