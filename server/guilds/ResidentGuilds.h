// The guilds that every server has, so that one player alone can build and raid in company. Their residents
// attend on most days and each lends a hero; their masters do at once whatever only a master may.
#pragma once

#include "server/game/World.h"
#include "server/guilds/Guild.h"

namespace inn::server {

void FoundResidentGuilds(World& world); // the first time only

// Guilds.cpp calls these as a guild catches up with the clock.
void LetResidentsAttend(World& world, Guild& guild); // on the guild's Day
void LetResidentsLead(World& world, Guild& guild);

} // namespace inn::server
