// The guild raid up to its boss: an area is explored until its points are complete, and then the boss is
// summoned. Who may do what is the handlers' matter.
#pragma once

#include "server/game/World.h"
#include "server/guilds/Guild.h"
#include "server/rules/Seasons.h"

namespace inn {
struct GuildExplorationSpec;
}

namespace inn::server {

constexpr SeasonCalendar raidCalendar{.Days = 14};
// The last minutes of a season belong to nobody: no fight shall last into the next one.
UTCDateTime RaidEndTime();
bool IsRaidClosed();
// The next one as soon as the raid is closed: clients let their explorers go when they hear of that.
int RaidSeason();

// Up to now. A new season calls all explorers home.
void AdvanceRaid(World& world, Guild& guild);

const GuildExplorationSpec& AreaOf(const Guild& guild); // refuses while none is chosen
void StartExploration(Guild& guild, int area);
// In place of those that the member had sent.
void SetExplorers(Guild& guild, const Account& member, List<HeroInfo> heroes);
// No more than the area still needs.
void AddExplorationPoints(Guild& guild, const Account& member, float points);
// Pays the explorers by their places, and the guild in experience. They find their heroes on their cards.
void SummonBoss(World& world, Guild& guild);
// Takes its price from the guild.
void RetryExploration(Guild& guild);

// What waited on the player's card; its heroes are free now.
GuildRaidExplorationCompletedInfo CollectExplorers(Player& player);
void LeaveExploration(Player& member, Guild& guild);

GuildRaidExplorationInfo ExplorationInfoOf(Player& player, const Guild& guild);

} // namespace inn::server
