#include "social/chat/ChatGuild.h"

namespace inn::ChatGuild {

// TODO(guild): GuildDataManager's GuildID, its guild's notice, and the user names of its members
std::int64_t Id() { return -1; }
Text Notice() { return {}; }
bool HasMember(const Text&) { return false; }

} // namespace inn::ChatGuild
