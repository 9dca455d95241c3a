// In which kinds of battle the player lets the heroes use their skills by themselves.
#pragma once

#include "foundation/Names.h"
#include "wire/AccountInfo.h"
#include "wire/types/Levels.h"

#include <algorithm>
#include <map>

namespace inn {

class AutoSkillFlagManager {
public:
    void Init(const AccountInfo& info) {
        flags = {{StageType::Scenario, info.UseAutoSkillAtScenarioDungeon},
                 {StageType::Weekly, info.UseAutoSkillAtWeeklyDungeon},
                 {StageType::Guerrilla, info.UseAutoSkillAtGuerrillaDungeon},
                 {StageType::Pvp, info.UseAutoSkillAtPvP},
                 {StageType::Infinite, info.UseAutoSkillAtInfiniteDungeon},
                 {StageType::GuildRaid, info.UseAutoSkillAtGuildRaidDungeon}};
    }

    // The advent's battles have no such switch: it stays off.
    bool GetUseAutoSkillFlagByType(StageType stageType) const {
        const auto flag = flags.find(stageType);
        return flag != flags.end() && flag->second;
    }
    bool IsOnSomewhere() const {
        return std::ranges::any_of(flags, [](const auto& flag) { return flag.second; });
    }
    void SetAutoSkillFlag(StageType stageType, bool isOn) {
        if (const auto flag = flags.find(stageType); flag != flags.end())
            flag->second = isOn;
    }

private:
    std::map<StageType, bool> flags;
};

} // namespace inn
