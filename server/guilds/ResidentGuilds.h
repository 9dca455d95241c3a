// The guilds that every server has, so that one player alone can build and raid in company. Their residents
// attend on most days and each lends a hero; their masters do at once whatever only a master may.
#pragma once

#include "server/game/World.h"
#include "server/guilds/Guild.h"

#include <optional>

namespace inn::server {

void FoundResidentGuilds(World& world); // the first time only

// Guilds.cpp calls these as a guild catches up with the clock.
void LetResidentsAttend(World& world, Guild& guild); // on the guild's Day
void LetResidentsLead(World& world, Guild& guild);
// Beside players, they wear a boss down in its first two days, and leave the rest of it to the players.
void LetResidentsFight(World& world, Guild& guild);

// What a guild without any player scores in the raid each day. None for another guild.
struct RaidDay {
    int StageIndex = 0;
    double Score = 0;
};
std::optional<RaidDay> RaidDayOfResidents(World& world, const Guild& guild);

} // namespace inn::server
