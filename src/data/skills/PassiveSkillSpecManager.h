// Passive skills, by id and level.
#pragma once

#include "data/skills/SkillSpecs.h"
#include "data/tables/SpecMap.h"

#include <string_view>
#include <vector>

namespace inn {

class PassiveSkillSpecManager {
public:
    explicit PassiveSkillSpecManager(std::string_view table) : specs(table) {}

    // Null where there is no such level.
    const PassiveSkillSpec* GetSpecByIdAndLevel(int id, int level) const { return byLevel.Find(id, level); }
    const PassiveSkillSpec& Need(int id, int level) const; // throws there

    // What the skill raises, or Invalid.
    static ParamType GetTypeOfSpec(const PassiveSkillSpec& spec);
    // By how much it raises that; 0 for what no skill raises.
    static float GetMainValueOfSpec(const PassiveSkillSpec& spec, ParamType type);
    // Whether skills raise it by a share, and not by a number.
    static bool IsPercentageType(ParamType type);

    // --- Not used by the game yet
    // All levels of a skill.
    std::vector<const PassiveSkillSpec*> GetSpecsById(int id) const {
        return specs.AllWhere([id](const PassiveSkillSpec& skill) { return skill.ID == id; });
    }

private:
    SpecLoader<PassiveSkillSpec> specs;
    SpecMap<PassiveSkillSpec, &PassiveSkillSpec::ID, &PassiveSkillSpec::Level> byLevel{specs,
                                                                                       Repeated::Replaces};
};

} // namespace inn
