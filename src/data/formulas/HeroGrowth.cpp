#include "data/formulas/HeroGrowth.h"

#include "data/SpecManagers.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/heroes/HeroSpec.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "foundation/Rounding.h"
#include "wire/Heroes.h"

#include <algorithm>

namespace inn::CommonCalculator {

std::int64_t GetHeroExpToLevelUp(const HeroSpec& hero, int level) {
    const LevelUpSpec* const next = Specs().LevelUp->GetExp(level + 1);
    if (!next)
        return 0;
    switch (hero.Grade) {
    case HeroGrade::Grade1: return next->Exp1;
    case HeroGrade::Grade2: return next->Exp2;
    case HeroGrade::Grade3: return next->Exp3;
    case HeroGrade::Grade5: return next->Exp5;
    default: return next->Exp4;
    }
}

std::vector<std::int64_t> AddHeroExp(const HeroSpec& hero, int& level, std::int64_t& exp,
                                     std::int64_t gained) {
    std::vector<std::int64_t> needed;
    while (gained > 0 && level < hero.MaxLevel) {
        const std::int64_t need = needed.emplace_back(GetHeroExpToLevelUp(hero, level));
        if (need <= 0) {
            exp = 0;
            break;
        }
        if (gained < need - exp) {
            exp += gained;
            break;
        }
        gained -= need - exp;
        exp = 0;
        ++level;
    }
    return needed;
}

int GetHeroExpFromDungeon(const SkillInfo& skills, int exp) {
    double share = 1;
    for (const int id : skills.PassiveSkillIDs)
        if (const auto* const skill = Specs().PassiveSkillSpec->GetSpecByIdAndLevel(id, skills.SkillLevel))
            share += skill->HeroExp;
    return Rounded(exp * share);
}

SkillInfo GetSkillsOfHero(const HeroSpec& hero, int skillLevel) {
    SkillInfo skills{.SkillLevel = skillLevel, .ActiveSkillNames = Empty, .PassiveSkillIDs = Empty};
    for (const Text& name : hero.SkillSpecNames)
        if (!name.IsEmpty())
            skills.ActiveSkillNames.Add(name);
    int learntAt = 0;
    for (const int id : hero.PassiveSkillIDs) {
        learntAt += 2;
        if (hero.EvolutionLevel >= learntAt && Specs().PassiveSkillSpec->GetSpecByIdAndLevel(id, skillLevel))
            skills.PassiveSkillIDs.Add(id);
    }
    return skills;
}

std::optional<std::size_t> GetPassiveSkillLearntAt(const HeroSpec& hero) {
    if (hero.EvolutionLevel != 2 && hero.EvolutionLevel != 4)
        return std::nullopt;
    return hero.EvolutionLevel / 2 - 1;
}

int GetHighestReinforceLevel(const HeroSpec& hero, int level) {
    while (level < MaxHeroReinforceLevel &&
           Specs().HeroReinforceSpec->GetSpec(hero.HeroClassType, hero.Grade, level + 1))
        ++level;
    return level;
}

std::optional<int> GetSkillEnhanceCost(const HeroSpec& hero, int skillLevel) {
    const int gold = Specs().SkillLevelUpSpecManager->GetSkillLevelUpCost(hero.Grade, skillLevel + 1);
    return gold >= 0 && skillLevel < MaxHeroSkillLevel ? std::optional(gold) : std::nullopt;
}

const HeroEvolutionSpec* FindEvolutionCost(const HeroSpec& hero) {
    return Specs().HeroEvolutionSpec->GetSpec(hero.Grade, hero.HeroClassType, hero.EvolutionLevel + 1);
}

void UnlockMascot(Map<std::int64_t, AccountMascotInfo>& unlocked, const HeroSpec& hero) {
    unlocked.Add(hero.SetID, {hero.SetID, hero.Grade});
    HeroGrade& grade = unlocked.At(hero.SetID).Grade;
    grade = std::max(grade, hero.Grade);
}

} // namespace inn::CommonCalculator
