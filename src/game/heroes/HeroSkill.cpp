/*
 * Turns the skill names and ids of a SkillInfo into rows of the spec tables, and back into a
 * SkillInfo. Every way of filling the object ends in InitFromInfo, which sets the level and then
 * rebuilds the active and passive lists. Each list is a pair of vectors in which a key and its row
 * share an index, so they must grow and shrink together.
 */
#include "heroes/HeroSkill.h"

#include "data/SpecManagers.h"
#include "data/formulas/HeroGrowth.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/skills/SkillSpecManager.h"
#include "foundation/log/LoggerYelt.h"
#include "wire/Heroes.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

// A key that is named twice keeps its first place.
template <class Key, class Row>
void Hold(std::vector<Key>& keys, std::vector<const Row*>& rows, const Key& key, const Row* row) {
    // Skipping both pushes for a repeated key keeps the vectors equally long: A, B, A gives A, B.
    if (std::ranges::find(keys, key) != keys.end())
        return;
    keys.push_back(key);
    rows.push_back(row);
}

// Throws only for an unknown key. A known key whose row was missing from the tables returns null.
template <class Key, class Row>
const Row* Held(const std::vector<Key>& keys, const std::vector<const Row*>& rows, const Key& key) {
    const auto found = std::ranges::find(keys, key);
    if (found == keys.end())
        throw std::out_of_range(Format("The hero does not have the skill {0}.", key));
    return rows[found - keys.begin()];
}

} // namespace

HeroSkill::HeroSkill(const HeroSpec& spec, const Record<SkillInfo>& skillInfo) {
    // Without a record the skills start at level 1.
    if (skillInfo)
        InitFromInfo(*skillInfo);
    else
        InitFromSpec(spec, 1);
}

void HeroSkill::InitFromSpec(const HeroSpec& spec, int skillLevel) {
    InitFromInfo(CommonCalculator::GetSkillsOfHero(spec, skillLevel));
}

void HeroSkill::InitFromInfo(const SkillInfo& info) {
    // Comes first, since both lookups below use SkillLevel and not the level in info.
    SkillLevel = info.SkillLevel;
    InitActiveSkillsFromInfo(info);
    InitPassiveSkillsFromInfo(info);
}

void HeroSkill::InitActiveSkillsFromInfo(const SkillInfo& info) {
    activeNames.clear();
    activeSkills.clear();
    for (const Text& name : info.ActiveSkillNames) {
        const SkillSpec* const skill = Specs().SkillSpec->FindByNameAndLevel(name, SkillLevel);
        // The missing skill is logged but still held as null, so later skills keep their positions
        // and GenSkillInfo still names it.
        if (!skill)
            LoggerYelt::Error("No Such Skill : {0}, level: {1}", name, SkillLevel);
        Hold(activeNames, activeSkills, name, skill);
    }
}

void HeroSkill::InitPassiveSkillsFromInfo(const SkillInfo& info) {
    passiveIDs.clear();
    passiveSkills.clear();
    for (const int id : info.PassiveSkillIDs) {
        const PassiveSkillSpec* const skill = Specs().PassiveSkillSpec->GetSpecByIdAndLevel(id, SkillLevel);
        if (!skill)
            LoggerYelt::Error("No Such Passive Skill : {0}, level: {1}", id, SkillLevel);
        Hold(passiveIDs, passiveSkills, id, skill);
    }
}

// Built from the keys, not the rows. Repeated keys are not restored.
SkillInfo HeroSkill::GenSkillInfo() const {
    return {.SkillLevel = SkillLevel,
            .ActiveSkillNames = List<Text>(activeNames),
            .PassiveSkillIDs = List<int>(passiveIDs)};
}

const SkillSpec* HeroSkill::ActiveSkill(std::string_view skillName) const {
    return Held(activeNames, activeSkills, Text(skillName));
}

const PassiveSkillSpec* HeroSkill::PassiveSkill(int id) const { return Held(passiveIDs, passiveSkills, id); }

} // namespace inn
