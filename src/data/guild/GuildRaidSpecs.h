// The guild raid: its areas and what each place in the ranking earns.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Shops.h"

namespace inn {

// An area to explore, with a boss.
struct GuildExplorationSpec {
    int UniqueIndex = 0;
    Text UiNameId, UiSubNameId;
    Text BackgroundImage;
    int CompletePoint = 0;
    int RewardExplorationPoint = 0;
    int GuildRaidStageIndex = 0;
    int ExplorationRewardIndex = 0;
    Text MonsterDescriptionID, RewardDescriptionID;
};

// Both kinds of reward are for the places up to Ranking, from 1, or for the best so many hundredths of a
// percent.
struct GuildRaidRewardColumns {
    int RewardIndex = 0; // the rows of one index form a ladder
    RankingRewardDataRankType RankType{};
    int Ranking = 0;
    GuildRaidRewardType RewardType{};
    int RewardAmount = 0;
    int RewardGachaTableIndex = 0;
    Text RewardTextureName;
};

struct GuildPointColumn {
    int GuildPointReward = 0;
};

// For the guild.
struct GuildRaidGuildRewardSpec : GuildRaidRewardColumns, GuildPointColumn {};

struct GoldColumn {
    int GoldReward = 0;
};

// For a member, who is ranked for exploring and for fighting.
struct GuildRaidRewardSpec : GuildRaidRewardColumns, GoldColumn {};

struct GuildRaidRewardGachaSpec {
    int TableIndex = 0;
    int EquipGachaID = 0;
    int Frequency = 0;
};

} // namespace inn
