#include "data/formulas/Guild.h"

#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/CheckedRounding.h"
#include "data/formulas/Heroes.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/heroes/HeroSpecManager.h"
#include "foundation/Rounding.h"

#include <algorithm>
#include <stdexcept>

namespace inn::CommonCalculator {

CreateGuildRequestInfo CreateModifyRequestInfoFromGuildInfo(const GuildInfo& guild) {
    return {.Name = guild.Name,
            .CountryCode = guild.CountryCode,
            .LogoID = guild.LogoID,
            .Description = guild.Description,
            .Notice = guild.Notice,
            .IsPrivateGuild = guild.IsPrivateGuild};
}

int CalculateGuildTokenReward(int gemCount, int goldCount) {
    return RoundedOrFail(VornhollowConstants.GuildDonationGoldToToken * static_cast<float>(goldCount)) +
           gemCount * VornhollowConstants.GuildDonationGemToToken;
}

double CurrentGuildReinforceProgress(const GuildFloorStatusInfo& floor, UTCDateTime updateTime) {
    const double total = (floor.ReinforceEndTime - floor.ReinforceStartTime).TotalSeconds();
    return total == 0 ? 0 : (updateTime - floor.ReinforceStartTime).TotalSeconds() / total;
}

float CurrentGuildRaidExplorationSpeed(const GuildRaidExplorationInfo& exploration) {
    float speed = 0;
    for (const auto& user : exploration.ExploreUserInfos)
        speed += user.ExplorationSpeed;
    return speed;
}

float CurrentGuildRaidExplorationSpeedPerUser(const List<HeroInfo>& heroes) {
    int points = 0;
    for (const HeroInfo& hero : heroes)
        points += GetHeroMasteryPoint(HeroMasteryType::Exploration, hero);
    return static_cast<float>(points) * 60 /
           static_cast<float>(VornhollowConstants.GuildExplorationPointFactor);
}

float CurrentGuildExploreProgressPerUser(const GuildRaidExplorationShortUserInfo& user,
                                         UTCDateTime updateTime) {
    const auto minutes = static_cast<float>((updateTime - user.LastPointUpdatedTime).TotalMinutes());
    return user.ExplorationPoint + user.ExplorationSpeed * minutes;
}

float CurrentGuildExploreProgress(const GuildRaidExplorationInfo& exploration, UTCDateTime updateTime) {
    const int index = exploration.ExplorationAreaIndex;
    const GuildExplorationSpec* const area = Specs().GuildRaidSpecManager->GetExplorationSpec(index);
    if (!area)
        throw std::runtime_error(Format("The guild raid has no area {0}.", index));
    float points = 0;
    for (const auto& user : exploration.ExploreUserInfos)
        points += CurrentGuildExploreProgressPerUser(user, updateTime);
    return std::min(points, static_cast<float>(area->CompletePoint));
}

std::int64_t CalculateGuildExplorationAccelerateSoulStoneCount(int gemAmount) {
    return std::int64_t{gemAmount} * VornhollowConstants.GuildExplorationAccSoulStoneFactor;
}

std::int64_t GuildRaidBossLife(int stageIndex) {
    const HeroSpec& boss = Specs().HeroSpec->FindByName(GuildRaidSpecManager::GetBossUniqueName(stageIndex));
    const int level = GuildRaidSpecManager::GetBossStageSpec(stageIndex).StageLevel + boss.LevelMod;
    const double growth = StatGrowthFactor(level, boss.LevelLimit);
    return boss.HPMin + Rounded<std::int64_t>(growth * static_cast<double>(boss.HPMax - boss.HPMin));
}

float CalculateGuildRaidExplorationScore(float amount) {
    return VornhollowConstants.GuildExplorationSoulStoneFactor * amount;
}

float CalculateGuildRaidDungeonScore(std::int64_t damage) {
    return VornhollowConstants.GuildBattlePointFactor * static_cast<float>(damage);
}

int CalculateGuildRaidEnterCountRefreshCost(int refreshCount) {
    return VornhollowConstants.GuildRaidRefreshGemCost +
           refreshCount * VornhollowConstants.GuildRaidRefreshGemCostAdd;
}

} // namespace inn::CommonCalculator
