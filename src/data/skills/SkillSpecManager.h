// Active skills, by name and level.
#pragma once

#include "data/skills/SkillSpecs.h"
#include "data/tables/SpecMap.h"

#include <map>
#include <string_view>
#include <utility>
#include <vector>

namespace inn {

class BuffSpecManager;
struct SpecManagers;

class SkillSpecManager {
public:
    // The buffs must be there already: skills lead to them.
    SkillSpecManager(std::string_view skills, std::string_view carpetEffects, const SpecManagers& specs);

    // All levels of a skill.
    std::vector<const SkillSpec*> FindByName(std::string_view skillName) const;
    // The first level where there is no such level. Null where there is no such skill, with an error in the
    // log unless the name is empty.
    const SkillSpec* FindByNameAndLevel(std::string_view skillName, int level) const;

    // Reads the skills' table again, and adds the levels that are new. Those that were there stay.
    void Reload();

private:
    void Add(std::string_view table);
    const SkillSpec* Find(std::string_view skillName, int level) const;

    const BuffSpecManager& buffs;
    SpecLoader<CarpetEffectSpec> carpetEffects;
    std::vector<SpecLoader<SkillSpec>> readings; // of the table, the first at the start
    std::map<std::pair<std::string_view, int>, const SkillSpec*> byLevel;
};

} // namespace inn
