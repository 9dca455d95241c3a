// How a hero comes by its levels and skills, the same on the client and on the server.
#pragma once

#include "engine/records/Map.h"
#include "foundation/Names.h"

#include <cstdint>
#include <vector>

namespace inn {

struct AccountMascotInfo;
struct HeroSpec;
struct SkillInfo;

namespace CommonCalculator {

// What it takes to leave a level; 0 where there is no next one.
std::int64_t GetHeroExpToLevelUp(const HeroSpec& hero, int level);
// Answers what each level on the way needed. What goes beyond the hero's last level is lost.
std::vector<std::int64_t> AddHeroExp(const HeroSpec& hero, int& level, std::int64_t& exp,
                                     std::int64_t gained);

// All its active skills; the first passive one from the third stage of its line, the second from the fifth.
SkillInfo GetSkillsOfHero(const HeroSpec& hero, int skillLevel);

// Notes the hero's line among the possible mascots. Its grade there never falls.
void UnlockMascot(Map<std::int64_t, AccountMascotInfo>& unlocked, const HeroSpec& hero);

} // namespace CommonCalculator
} // namespace inn
