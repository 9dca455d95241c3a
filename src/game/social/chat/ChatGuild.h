// What the chat needs to know of the player's guild.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"

#include <cstdint>

namespace inn::ChatGuild {

std::int64_t Id(); // below 0 without a guild
Text Notice();
bool HasMember(const Text& userName);

} // namespace inn::ChatGuild
