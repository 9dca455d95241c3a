// Raising a guild's floors. Each volunteer adds power hour by hour, until all together have what the next
// level needs. Who may do what is the handlers' matter.
#pragma once

#include "server/game/World.h"
#include "server/guilds/Guild.h"

namespace inn::server {

void AdvanceFloors(Guild& guild); // up to now

// Its level allows it, and it can pay.
bool CanStartFloor(const Guild& guild, GuildFloorType type);
void StartFloor(Guild& guild, GuildFloorType type); // refuses where it can't
// In place of those that the member had sent.
void SetVolunteers(Guild& guild, GuildFloorType type, const Account& member, List<HeroInfo> heroes);
bool IsFloorDone(const Guild& guild, GuildFloorType type);
// The floor gains its level, and all who helped find the result on their cards.
void CompleteFloor(World& world, Guild& guild, GuildFloorType type);
void LeaveFloors(Player& member, Guild& guild);

GuildFloorStatusInfo StatusOf(const Guild& guild, GuildFloorType type, std::int64_t viewerId);

} // namespace inn::server
