// How a hero comes by its levels and skills, the same on the client and on the server.
#pragma once

#include "data/constants/SharedConstants.h"
#include "engine/records/Map.h"
#include "foundation/Names.h"

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace inn {

struct AccountMascotInfo;
struct HeroEvolutionSpec;
struct HeroSpec;
struct SkillInfo;

// What the training room does, as quests name it.
namespace GrowthWork {
constexpr std::string_view Training = "Training", Reinforce = "Reinforce";
constexpr std::string_view SkillEnhance = "SkillEnhance", Evolution = "Evolution";
} // namespace GrowthWork

namespace CommonCalculator {

using SharedConstants::MaxHeroReinforceLevel;
constexpr int MaxHeroSkillLevel = 5;

// What it takes to leave a level; 0 where there is no next one.
std::int64_t GetHeroExpToLevelUp(const HeroSpec& hero, int level);
// Answers what each level on the way needed. What goes beyond the hero's last level is lost.
std::vector<std::int64_t> AddHeroExp(const HeroSpec& hero, int& level, std::int64_t& exp,
                                     std::int64_t gained);
// What a hero with these skills makes of a dungeon's experience.
int GetHeroExpFromDungeon(const SkillInfo& skills, int exp);

// All its active skills; the first passive one from the third stage of its line, the second from the fifth.
SkillInfo GetSkillsOfHero(const HeroSpec& hero, int skillLevel);
// The place among its passive skills of the one that this stage brings; none where it brings a new look.
std::optional<std::size_t> GetPassiveSkillLearntAt(const HeroSpec& hero);

// --- The next step, as far as the tables have a price for it
int GetHighestReinforceLevel(const HeroSpec& hero, int level); // that level itself where it is the last
std::optional<int> GetSkillEnhanceCost(const HeroSpec& hero, int skillLevel);
const HeroEvolutionSpec* FindEvolutionCost(const HeroSpec& hero);

// Notes the hero's line among the possible mascots. Its grade there never falls.
void UnlockMascot(Map<std::int64_t, AccountMascotInfo>& unlocked, const HeroSpec& hero);

} // namespace CommonCalculator
} // namespace inn
