#include "app/account/AutoSkillFlagManager.h"

#include <algorithm>

namespace inn {

void AutoSkillFlagManager::Init(const AccountInfo& info) {
    flags = {{StageType::Scenario, info.UseAutoSkillAtScenarioDungeon},
             {StageType::Weekly, info.UseAutoSkillAtWeeklyDungeon},
             {StageType::Guerrilla, info.UseAutoSkillAtGuerrillaDungeon},
             {StageType::Pvp, info.UseAutoSkillAtPvP},
             {StageType::Infinite, info.UseAutoSkillAtInfiniteDungeon},
             {StageType::GuildRaid, info.UseAutoSkillAtGuildRaidDungeon}};
}

bool AutoSkillFlagManager::GetUseAutoSkillFlagByType(StageType stageType) const {
    const auto flag = flags.find(stageType);
    return flag != flags.end() && flag->second;
}

bool AutoSkillFlagManager::IsOnSomewhere() const {
    return std::ranges::any_of(flags, [](const auto& flag) { return flag.second; });
}

void AutoSkillFlagManager::SetAutoSkillFlag(StageType stageType, bool isOn) {
    if (const auto flag = flags.find(stageType); flag != flags.end())
        flag->second = isOn;
}

} // namespace inn
