/*
 * Fills a leaderboard row by handing its entry, which must be a GuildRaidRankerShortProfile, to
 * the base class.
 */
#include "guild/raid/GuildRaidLeaderboardItem.h"

#include "engine/core/Bindable.h"
#include "wire/Guild.h"

namespace inn {

BINDABLE(GuildRaidLeaderboardItem, RankingRow);

void GuildRaidLeaderboardItem::OnSetItemData(int, ListEntry entry) {
    ShowRanker(entry.As<GuildRaidRankerShortProfile>());
}

} // namespace inn
