/*
 * Marks idle heroes as lent by making each its own owner and hands out copies of them, while the
 * caller's list of lent ids later decides which marks TakeBack may clear.
 */
#include "server/guilds/Lending.h"

#include "data/formulas/WorkEstimate.h"
#include "data/heroes/HeroSpec.h"
#include "foundation/ListOf.h"
#include "server/game/Refuse.h"

#include <set>

namespace inn::server {

List<HeroInfo> Lend(Account& account, const List<std::int64_t>& ids, List<std::int64_t>& listed) {
    Require(ids.Count() <= WorkEstimate::MaxWorkers, ServerFailureType::InvalidHero);
    List<HeroInfo> copies = Empty;
    std::set<int> kinds;
    for (HeroInfo* const hero : IdleHeroes(account, ids)) {
        Require(kinds.insert(SpecOf(*hero).SetID).second, ServerFailureType::DuplicatedSelection);
        // Set before the clone, so that the copy carries the mark too.
        hero->OwnerPartyID = hero->InstanceID;
        listed.Add(hero->InstanceID);
        copies.Add(engine::Clone(*hero));
    }
    return copies;
}

void TakeBack(Account& account, const List<std::int64_t>& ids, List<std::int64_t>& listed) {
    // Runs over a copy, since ids may be the very list that Remove shrinks.
    for (const std::int64_t id : ids.Copy())
        if (listed.Remove(id))
            OwnHero(account, id).OwnerPartyID = 0;
}

List<std::int64_t> IdsOf(const List<HeroInfo>& heroes) { return ListOf(heroes, &HeroInfo::InstanceID); }

} // namespace inn::server
