/*
 * Reads active skills and ties them to their buffs and ground effects. Each reading of the table
 * is kept for good, because byLevel holds pointers to its rows and views of their names. A reload
 * therefore only adds: a level that is already known keeps its old row, and pointers handed out
 * before still lead to it.
 */
#include "data/skills/SkillSpecManager.h"

#include "data/SpecManagers.h"
#include "data/skills/BuffSpecManager.h"
#include "data/tables/SpecLinks.h"

#include <limits>

namespace inn {

SkillSpecManager::SkillSpecManager(std::string_view skills, std::string_view carpetEffects,
                                   const SpecManagers& specs)
    : buffs(*specs.BuffSpecManager), carpetEffects(carpetEffects) {
    Add(skills);
}

// The name is copied first, because Add grows the vector that holds the loader it comes from.
void SkillSpecManager::Reload() { Add(std::string(readings.front().Name())); }

void SkillSpecManager::Add(std::string_view table) {
    // This map is needed only while linking; the effects that skills point to belong to the member
    // and outlast it.
    const SpecMap<CarpetEffectSpec, &CarpetEffectSpec::UniqueName> effects(carpetEffects, Repeated::Replaces);
    const auto findEffect = [&](std::string_view name) { return effects.Find(name); };
    const auto findBuff = [&](std::string_view name) { return buffs.Find(name); };
    constexpr std::string_view noBuff = "버프 스펙에 {0} 가 없습니다. 스킬 스펙 데이터가 잘못됐습니다.";

    for (SkillSpec& skill : readings.emplace_back(table).Rows()) {
        skill.TargetBuffSpec = FindLinked(skill.TargetBuffName, noBuff, findBuff);
        skill.CancelBuff = FindLinked(skill.CancelBuffName, noBuff, findBuff);
        skill.CarpetEffectSpec =
            FindLinked(skill.CarpetEffect, "스킬 스펙에 CarpetEffectSpec {0}이 없습니다", findEffect);
        // The first row of a name and level wins. On a reload, each level that was there already
        // comes through here too and is logged.
        if (!byLevel.try_emplace({skill.SkillName, skill.Level}, &skill).second)
            LoggerYelt::Log("스킬 네임,레벨이 중복됩니다. 데이터 오류: SkillName({0})", skill.SkillName);
    }
}

const SkillSpec* SkillSpecManager::Find(std::string_view skillName, int level) const {
    const auto found = byLevel.find({skillName, level});
    return found == byLevel.end() ? nullptr : found->second;
}

std::vector<const SkillSpec*> SkillSpecManager::FindByName(std::string_view skillName) const {
    std::vector<const SkillSpec*> levels;
    // Keys sort by name, then level, so the smallest int lands on the skill's first entry. The
    // levels come out in rising order, and an unknown name gives an empty list.
    for (auto entry = byLevel.lower_bound({skillName, std::numeric_limits<int>::min()});
         entry != byLevel.end() && entry->first.first == skillName; ++entry)
        levels.push_back(entry->second);
    return levels;
}

const SkillSpec* SkillSpecManager::FindByNameAndLevel(std::string_view skillName, int level) const {
    if (skillName.empty())
        return nullptr;
    if (const SkillSpec* const skill = Find(skillName, level))
        return skill;
    // The fallback is level 1, not the nearest: asking for level 7 of a skill that ends at 5 gives
    // level 1.
    const SkillSpec* const first = Find(skillName, 1);
    if (!first)
        LoggerYelt::Error("Failed to Find from SkillNameLevelMap : {0}", skillName);
    return first;
}

} // namespace inn
