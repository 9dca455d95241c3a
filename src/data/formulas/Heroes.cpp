#include "data/formulas/Heroes.h"

#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/CheckedRounding.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/rooms/MercenaryBrokerSpec.h"
#include "foundation/Rounding.h"
#include "wire/Heroes.h"

#include <cmath>
#include <stdexcept>

namespace inn::CommonCalculator {

namespace {

struct Mastery {
    HeroMasteryType Type;
    int HeroColumns::* Min;
    int HeroColumns::* Max;
};

constexpr Mastery masteries[] = {
    {HeroMasteryType::Alchemy, &HeroSpec::AlchemyPoint, &HeroSpec::AlchemyMax},
    {HeroMasteryType::Blacksmith, &HeroSpec::BlacksmithPoint, &HeroSpec::BlacksmithMax},
    {HeroMasteryType::Cook, &HeroSpec::CookPoint, &HeroSpec::CookMax},
    {HeroMasteryType::Build, &HeroSpec::BuildPoint, &HeroSpec::BuildMax},
    {HeroMasteryType::Exploration, &HeroSpec::ExplorationPoint, &HeroSpec::ExplorationMax},
};

int PointsOf(const HeroSpec& hero, HeroMasteryType type, int HeroColumns::* Mastery::* end) {
    for (const Mastery& mastery : masteries) {
        if (mastery.Type == type)
            return hero.*(mastery.*end);
    }
    return 0;
}

float TradeFactor(HeroGrade grade) {
    switch (grade) {
    case HeroGrade::Grade2: return VornhollowConstants.TradeNormalCalculatorGrade2;
    case HeroGrade::Grade3: return VornhollowConstants.TradeNormalCalculatorGrade3;
    case HeroGrade::Grade4: return VornhollowConstants.TradeNormalCalculatorGrade4;
    case HeroGrade::Grade5: return VornhollowConstants.TradeNormalCalculatorGrade5;
    default: return VornhollowConstants.TradeNormalCalculatorGrade1;
    }
}

} // namespace

double StatGrowthFactor(int heroCurrLevel, int maxLevel) {
    const int first = VornhollowConstants.HeroMinLevel;
    const double part = static_cast<double>(heroCurrLevel - first) / (maxLevel - first);
    return std::pow(part, static_cast<double>(VornhollowConstants.HeroStatGrowthFactor));
}

int GetHeroMinMastery(HeroMasteryType masteryType, const HeroSpec& hero) {
    return PointsOf(hero, masteryType, &Mastery::Min);
}

int GetHeroMaxMastery(HeroMasteryType masteryType, const HeroSpec& hero) {
    return PointsOf(hero, masteryType, &Mastery::Max);
}

int GetHeroMasteryPoint(HeroMasteryType masteryType, const HeroSpec& hero, int level) {
    const int min = GetHeroMinMastery(masteryType, hero);
    const int max = GetHeroMaxMastery(masteryType, hero);
    return min + RoundedOrFail(StatGrowthFactor(level, hero.LevelLimit) * (max - min));
}

int GetHeroMasteryPoint(HeroMasteryType masteryType, const HeroInfo& hero) {
    return GetHeroMasteryPoint(masteryType, Specs().HeroSpec->FindByName(hero.UniqueName), hero.CurrentLevel);
}

void GetHeroReinforceRequiredMaterials(int oldLevel, int newLevel, ClassType type, HeroGrade grade,
                                       Map<int, int>& materials) {
    for (int level = oldLevel + 1; level <= newLevel; ++level) {
        const HeroReinforceSpec* const step = Specs().HeroReinforceSpec->GetSpec(type, grade, level);
        if (!step)
            throw std::runtime_error(
                Format("No hero of {0} and {1} is reinforced to level {2}.", type, grade, level));
        AddMaterials(materials, step->Materials, step->Quantitiies);
    }
}

int CalculateTargetHeroAdvanceCost(int advanceLevel) { return advanceLevel + 1; }

int TradeHeroRewardHonorPoint(const MercenaryBrokerSpec& offer, HeroGrade heroGrade, int reinforce) {
    if (!offer.RewardCalculator.IsEmpty() && offer.RewardCalculator != "Normal")
        return 0;
    const float honor = TradeFactor(heroGrade) * static_cast<float>(offer.HonorPoint);
    const float perLevel = (VornhollowConstants.TradeNormalReinforceMaxValue - 1) / 100;
    return Truncated(honor + honor * perLevel * static_cast<float>(reinforce) + 0.5f);
}

int CalculateMileageRewardForMercenaryTrade(HeroGrade grade) {
    return grade >= HeroGrade::Grade1 && grade <= HeroGrade::Grade9 ? 100 << static_cast<int>(grade) : 0;
}

int CalculateMercenaryTradeAdditionalRewardCountMultiplier(HeroGrade grade) {
    return static_cast<int>(grade) + 1;
}

} // namespace inn::CommonCalculator
