// What heroes are able to do at work, and what raising and trading them costs and earns.
#pragma once

#include "engine/records/Map.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

namespace inn {

struct HeroInfo;
struct HeroSpec;
struct MercenaryBrokerSpec;

namespace CommonCalculator {

// From 0 at the lowest level to 1 at the highest.
double StatGrowthFactor(int heroCurrLevel, int maxLevel);

// A hero's skill at one kind of work: as new, fully grown, and in between. 0 for no kind of work.
int GetHeroMinMastery(HeroMasteryType masteryType, const HeroSpec& hero);
int GetHeroMaxMastery(HeroMasteryType masteryType, const HeroSpec& hero);
int GetHeroMasteryPoint(HeroMasteryType masteryType, const HeroSpec& hero, int level);
// Throws where the tables do not know the hero.
int GetHeroMasteryPoint(HeroMasteryType masteryType, const HeroInfo& hero);
// The same by kind of work.
inline int GetBuildPoint(const HeroSpec& hero, int level) {
    return GetHeroMasteryPoint(HeroMasteryType::Build, hero, level);
}
inline int GetExplorationPoint(const HeroSpec& hero, int level) {
    return GetHeroMasteryPoint(HeroMasteryType::Exploration, hero, level);
}
inline int AlchemyPoint(const HeroInfo& hero) { return GetHeroMasteryPoint(HeroMasteryType::Alchemy, hero); }
inline int BlacksmithPoint(const HeroInfo& hero) {
    return GetHeroMasteryPoint(HeroMasteryType::Blacksmith, hero);
}
inline int CookPoint(const HeroInfo& hero) { return GetHeroMasteryPoint(HeroMasteryType::Cook, hero); }
inline int BuildPoint(const HeroInfo& hero) { return GetHeroMasteryPoint(HeroMasteryType::Build, hero); }
inline int ExplorationPoint(const HeroInfo& hero) {
    return GetHeroMasteryPoint(HeroMasteryType::Exploration, hero);
}

// Adds the materials, by their index, for all levels after the old one. Throws where heroes are not
// reinforced that far.
void GetHeroReinforceRequiredMaterials(int oldLevel, int newLevel, ClassType type, HeroGrade grade,
                                       Map<int, int>& materials);

// What the mercenary broker gives for a hero.
int TradeHeroRewardHonorPoint(const MercenaryBrokerSpec& offer, HeroGrade heroGrade, int reinforce);

// --- Not used by the game yet

inline int GetAlchemyPoint(const HeroSpec& hero, int level) {
    return GetHeroMasteryPoint(HeroMasteryType::Alchemy, hero, level);
}
inline int GetBlacksmithPoint(const HeroSpec& hero, int level) {
    return GetHeroMasteryPoint(HeroMasteryType::Blacksmith, hero, level);
}
inline int GetCookPoint(const HeroSpec& hero, int level) {
    return GetHeroMasteryPoint(HeroMasteryType::Cook, hero, level);
}
int CalculateTargetHeroAdvanceCost(int advanceLevel);
int CalculateMileageRewardForMercenaryTrade(HeroGrade grade);
int CalculateMercenaryTradeAdditionalRewardCountMultiplier(HeroGrade grade);

} // namespace CommonCalculator
} // namespace inn
