// In which kinds of battle the player lets the heroes use their skills by themselves.
#pragma once

#include "wire/AccountInfo.h"
#include "wire/types/Levels.h"

#include <map>

namespace inn {

class AutoSkillFlagManager {
public:
    void Init(const AccountInfo& info);

    // The advent's battles have no such switch: it stays off.
    bool GetUseAutoSkillFlagByType(StageType stageType) const;
    bool IsOnSomewhere() const;
    void SetAutoSkillFlag(StageType stageType, bool isOn);

private:
    std::map<StageType, bool> flags;
};

} // namespace inn
