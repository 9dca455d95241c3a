#include "data/skills/SkillSpecManager.h"

#include "data/SpecManagers.h"
#include "data/skills/BuffSpecManager.h"
#include "data/tables/SpecLinks.h"

namespace inn {

SkillSpecManager::SkillSpecManager(std::string_view skills, std::string_view carpetEffects,
                                   const SpecManagers& specs)
    : skills(skills), carpetEffects(carpetEffects) {
    const SpecMap<CarpetEffectSpec, &CarpetEffectSpec::UniqueName> effects(this->carpetEffects,
                                                                           Repeated::Replaces);
    const auto findEffect = [&](std::string_view name) { return effects.Find(name); };
    const auto findBuff = [&](std::string_view name) { return specs.BuffSpecManager->Find(name); };
    constexpr std::string_view noBuff = "버프 스펙에 {0} 가 없습니다. 스킬 스펙 데이터가 잘못됐습니다.";

    for (SkillSpec& skill : this->skills.Rows()) {
        skill.TargetBuffSpec = FindLinked(skill.TargetBuffName, noBuff, findBuff);
        skill.CancelBuff = FindLinked(skill.CancelBuffName, noBuff, findBuff);
        skill.CarpetEffectSpec =
            FindLinked(skill.CarpetEffect, "스킬 스펙에 CarpetEffectSpec {0}이 없습니다", findEffect);
    }
}

const SkillSpec* SkillSpecManager::FindByNameAndLevel(std::string_view skillName, int level) const {
    if (skillName.empty())
        return nullptr;
    if (const SkillSpec* const skill = byLevel.Find(skillName, level))
        return skill;
    const SkillSpec* const first = byLevel.Find(skillName, 1);
    if (!first)
        LoggerYelt::Error("Failed to Find from SkillNameLevelMap : {0}", skillName);
    return first;
}

} // namespace inn
