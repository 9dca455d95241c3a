// Names one skill and says what it does, with the numbers of its level.
#pragma once

#include "heroes/screens/skills/SkillIcons.h"
#include "ui/windows/UiWindow.h"

namespace inn {

// The table's description with its places filled.
std::string DescribeSkill(const SkillSpec& skill);
std::string DescribeSkill(const PassiveSkillSpec& skill);

class UiWinPopUpSkillDetail : public UiWindow {
public:
    // The active one where both are given; no window where neither is.
    static Ref<UiWinPopUpSkillDetail> Create(const SkillSpec* activeSkillSpec,
                                             const PassiveSkillSpec* passiveSkillSpec, int skillLevel,
                                             bool passiveEnabled);

    Ref<StandardSkillIconDefaultHolder> ActiveSkillIcon;
    Ref<StandardPassiveSkillIconDefaultHolder> PassiveSkillIcon;
    Ref<Label> SkillNameLabel, SkillDescLabel;

private:
    void ShowActive(const SkillSpec& skill, int level);
    void ShowPassive(const PassiveSkillSpec& skill, int level, bool enabled);
};

} // namespace inn
