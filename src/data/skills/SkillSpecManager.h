// Active skills, by name and level.
#pragma once

#include "data/skills/SkillSpecs.h"
#include "data/tables/SpecMap.h"

#include <string_view>
#include <vector>

namespace inn {

struct SpecManagers;

class SkillSpecManager {
public:
    // The buffs must be there already: skills lead to them.
    SkillSpecManager(std::string_view skills, std::string_view carpetEffects, const SpecManagers& specs);

    // All levels of a skill.
    std::vector<const SkillSpec*> FindByName(std::string_view skillName) const {
        return skills.AllWhere([=](const SkillSpec& skill) { return skill.SkillName == skillName; });
    }
    // The first level where there is no such level. Null where there is no such skill, with an error in the
    // log unless the name is empty.
    const SkillSpec* FindByNameAndLevel(std::string_view skillName, int level) const;

private:
    SpecLoader<SkillSpec> skills;
    SpecMap<SkillSpec, &SkillSpec::SkillName, &SkillSpec::Level> byLevel{
        skills, Repeated::IsLeft, "스킬 네임,레벨이 중복됩니다. 데이터 오류: SkillName({0})"};
    SpecLoader<CarpetEffectSpec> carpetEffects;
};

} // namespace inn
