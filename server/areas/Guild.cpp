// Guilds. None can be founded yet.
#include "wire/Guild.h"
#include "server/game/Routes.h"

namespace inn::server {

namespace {

// Missing for a player without one.
Record<GuildInfo> GetInfo(Player&) { return {}; }

const Routes guild{
    {&services::Guild::GetGuildInfo, &GetInfo},
};

} // namespace

} // namespace inn::server
