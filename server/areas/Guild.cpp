// Guilds. None can be founded yet.
#include "wire/Guild.h"
#include "server/game/Answers.h"

namespace inn::server {

namespace {

// Missing for a player without one.
Record<GuildInfo> GetInfo(Player&) { return {}; }

const Answers guild{
    {"/guild/getinfo", &GetInfo},
};

} // namespace

} // namespace inn::server
