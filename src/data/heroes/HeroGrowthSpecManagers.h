// What it costs to raise a hero.
#pragma once

#include "data/heroes/HeroGrowthSpecs.h"
#include "data/heroes/HeroSpec.h"
#include "data/tables/SpecMap.h"

#include <string_view>

namespace inn {

class HeroEvolutionSpecManager {
public:
    explicit HeroEvolutionSpecManager(std::string_view table) : specs(table) {
        for (HeroEvolutionSpec& step : specs.Rows())
            step.FillLists();
    }

    // Null where there is no such step.
    const HeroEvolutionSpec* GetSpec(HeroGrade grade, ClassType classType, int evolutionLevel) const {
        return bySteps.Find(grade, evolutionLevel, classType);
    }

private:
    using Spec = HeroEvolutionSpec;
    SpecLoader<Spec> specs;
    SpecMap<Spec, &Spec::HeroGrade, &Spec::EvolutionLevel, &Spec::HeroClassType> bySteps{specs,
                                                                                         Repeated::Fails};
};

class HeroReinforceSpecManager {
public:
    explicit HeroReinforceSpecManager(std::string_view table) : specs(table) {
        for (HeroReinforceSpec& step : specs.Rows())
            step.FillLists();
    }

    // Null where heroes are not reinforced that far.
    const HeroReinforceSpec* GetSpec(ClassType type, HeroGrade grade, int reinforceLevel) const {
        return specs.FirstWhere([=](const HeroReinforceSpec& step) {
            return step.HeroClassType == type && step.HeroGrade == grade &&
                   step.ReinforceLvMin <= reinforceLevel && reinforceLevel <= step.ReinforceLvMax;
        });
    }
    // By which share of a value reinforcement raises it.
    static double GetBonusIncrementRatioByReinforceLevel(const HeroSpec& hero, int reinforceLv);

private:
    SpecLoader<HeroReinforceSpec> specs;
};

class SkillLevelUpSpecManager {
public:
    explicit SkillLevelUpSpecManager(std::string_view table) : specs(table) {}

    // In gold; -1 where skills do not get that far.
    int GetSkillLevelUpCost(HeroGrade grade, int skillLevel) const {
        const SkillLevelUpSpec* const step = byLevel.Find(grade, skillLevel);
        return step ? step->GoldCost : -1;
    }

private:
    using Spec = SkillLevelUpSpec;
    SpecLoader<Spec> specs;
    SpecMap<Spec, &Spec::HeroGrade, &Spec::SkillLevel> byLevel{specs, Repeated::Fails};
};

} // namespace inn
