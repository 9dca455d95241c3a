// A member's place among the guild's explorers or fighters: UI2/Window/Guild/Raid/LeaderboardItem.
#pragma once

#include "social/ranking/RankingRow.h"

namespace inn {

class GuildRaidLeaderboardItem : public RankingRow {
public:
    void OnSetItemData(int, ListEntry entry) override;
};

} // namespace inn
