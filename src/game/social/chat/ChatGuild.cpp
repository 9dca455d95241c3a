/*
 * Reads the guild's id, notice and members from the player's guild data at each call and keeps no
 * copy, so the answers follow that data.
 */
#include "social/chat/ChatGuild.h"

#include "app/account/PlayerData.h"
#include "guild/GuildDataManager.h"

#include <algorithm>

namespace inn::ChatGuild {

std::int64_t Id() { return Player().GuildDataManager->GuildID(); }

Text Notice() { return Player().GuildDataManager->Info()->Notice; }

bool HasMember(const Text& userName) {
    return std::ranges::count(Player().GuildDataManager->Info()->MemberInfos, userName,
                              &GuildMemberInfo::UserName) > 0;
}

} // namespace inn::ChatGuild
