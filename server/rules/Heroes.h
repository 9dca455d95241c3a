// An account's heroes: those that a request names, new ones, and their experience.
#pragma once

#include "server/accounts/Account.h"

#include <string_view>
#include <vector>

namespace inn {
struct HeroSpec;
}

namespace inn::server {

// These refuse an id that is not one of the account's heroes.
HeroInfo& OwnHero(Account& account, std::int64_t id);
// Nothing keeps it busy. A handler that does sets its OwnerPartyID.
HeroInfo& IdleHero(Account& account, std::int64_t id);
// Each at most once. Empty places, which are 0, are left out.
std::vector<HeroInfo*> OwnHeroes(Account& account, const List<std::int64_t>& ids);
std::vector<HeroInfo*> IdleHeroes(Account& account, const List<std::int64_t>& ids);
// Idle and not locked: it may be traded or used up.
HeroInfo& SpareHero(Account& account, std::int64_t id);

const HeroSpec& SpecOf(const HeroInfo& hero);

// At its lowest level, with its first skills and empty slots. It is nobody's until it is granted.
HeroInfo NewHero(std::string_view uniqueName);
// Gives it an id and a place in the inventory, whatever its size, and collects it.
HeroInfo& Grant(Account& account, const HeroInfo& hero);
// Enters it in the hero book and unlocks its mascot. Also for a hero that has turned into another.
void Collect(Account& account, const HeroInfo& hero);
// With all that it wears, and its bedroom buff. It leaves the saved parties of both kinds, and those that
// are empty then go too. References to other heroes do not outlast this.
void RemoveHero(Account& account, std::int64_t id);

// What is left over at its highest level is lost.
void GiveHeroExp(Account& account, HeroInfo& hero, std::int64_t exp);

} // namespace inn::server
