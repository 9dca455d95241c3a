// How guilds fare: donations, the raising of their floors, and the guild raid.
#pragma once

#include "engine/records/List.h"
#include "foundation/Names.h"
#include "wire/Guild.h"

#include <cstdint>

namespace inn::CommonCalculator {

// A request that changes nothing yet.
CreateGuildRequestInfo CreateModifyRequestInfoFromGuildInfo(const GuildInfo& guild);

int CalculateGuildTokenReward(int gemCount, int goldCount);

// Exploration, in points and in points a minute.
float CurrentGuildRaidExplorationSpeed(const GuildRaidExplorationInfo& exploration);
float CurrentGuildRaidExplorationSpeedPerUser(const List<HeroInfo>& heroes);
float CurrentGuildExploreProgressPerUser(const GuildRaidExplorationShortUserInfo& user,
                                         UTCDateTime updateTime);
// Never more than the area needs. Throws where there is no such area.
float CurrentGuildExploreProgress(const GuildRaidExplorationInfo& exploration, UTCDateTime updateTime);
std::int64_t CalculateGuildExplorationAccelerateSoulStoneCount(int gemAmount);

// That of a fresh monster of the boss's kind and level. Throws where there is no such stage.
std::int64_t GuildRaidBossLife(int stageIndex);

float CalculateGuildRaidExplorationScore(float amount);
float CalculateGuildRaidDungeonScore(std::int64_t damage);
int CalculateGuildRaidEnterCountRefreshCost(int refreshCount); // in gems

// --- Not used by the game yet
// From 0 to 1 while a floor is being raised, below before and above after it.
double CurrentGuildReinforceProgress(const GuildFloorStatusInfo& floor, UTCDateTime updateTime);

} // namespace inn::CommonCalculator
