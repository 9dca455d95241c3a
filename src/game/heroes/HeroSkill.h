// The skills of one hero at its skill level. Each HeroData owns one.
#pragma once

#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

#include <string_view>
#include <vector>

namespace inn {

struct HeroSpec;
struct PassiveSkillSpec;
struct SkillInfo;
struct SkillSpec;

class HeroSkill {
public:
    // As the server's record has them; without one, as a new hero of that kind.
    HeroSkill(const HeroSpec& spec, const Record<SkillInfo>& skillInfo);

    int SkillLevel = 0;
    bool IsMaxLevel() const { return SkillLevel > 4; }

    void InitFromSpec(const HeroSpec& spec, int skillLevel);
    void InitFromInfo(const SkillInfo& info);
    SkillInfo GenSkillInfo() const;

    // An entry is null where the tables lack the skill. The first active one is the main attack.
    const std::vector<const SkillSpec*>& ActiveSkills() const { return activeSkills; }
    const std::vector<const PassiveSkillSpec*>& PassiveSkills() const { return passiveSkills; }
    // Both throw for a skill that the hero does not have.
    const SkillSpec* ActiveSkill(std::string_view skillName) const;

    // --- Not used by the game yet
    void ResetSkill(const SkillInfo& info) { InitFromInfo(info); }
    const PassiveSkillSpec* PassiveSkill(int id) const;

private:
    void InitActiveSkillsFromInfo(const SkillInfo& info);
    void InitPassiveSkillsFromInfo(const SkillInfo& info);

    // Keys and rows side by side, so that the rows can be walked without a copy.
    std::vector<Text> activeNames;
    std::vector<const SkillSpec*> activeSkills;
    std::vector<int> passiveIDs;
    std::vector<const PassiveSkillSpec*> passiveSkills;
};

} // namespace inn
