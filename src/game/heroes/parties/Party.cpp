/*
 * Keeps the heroes of a line-up by seat and translates between the live records and the instance
 * ids that requests and saved data use. The roster decides which ids can become heroes again.
 * Questions about membership compare record addresses, so another record with the same instance id
 * does not count as the same hero.
 */
#include "heroes/parties/Party.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/heroes/FormationSpecManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"

#include <algorithm>

namespace inn {

Party::Party(std::int64_t instanceID, HeroMap heroList, int formationSpecID, Text partyName)
    : InstanceID(instanceID), SpecID(formationSpecID), UserDefinedName(std::move(partyName)) {
    SetHeroes(std::move(heroList));
}

const FormationSpec* Party::Spec() const { return Specs().FormationSpecManager->FindByIndex(SpecID); }

Map<int, std::int64_t> Party::HeroInstanceIDs() const {
    Map<int, std::int64_t> ids = Empty;
    // Seats that hold a null hero are skipped, so the result may have fewer keys than Heroes.
    for (const auto& [key, hero] : Heroes)
        if (hero)
            ids.Set(key, hero->InstanceID);
    return ids;
}

bool Party::Holds(const HeroData& hero) const {
    return std::ranges::any_of(Heroes, [&hero](const auto& entry) { return entry.second.get() == &hero; });
}

bool Party::IsReserve(const HeroData& hero) const {
    // The key decides: a hero at 9 is a starter, one at 10 a reserve.
    return std::ranges::any_of(Heroes, [&hero](const auto& seat) {
        return seat.first >= FirstReserve && seat.second.get() == &hero;
    });
}

bool Party::HasStarter() const {
    return std::ranges::any_of(Heroes, [](const auto& seat) { return seat.first < FirstReserve; });
}

void Party::SetHeroes(HeroMap heroes) {
    if (heroes.IsMissing())
        Heroes.Clear();
    else
        Heroes = std::move(heroes);
}

void Party::SetHeroInstanceIDs(const Map<int, std::int64_t>& ids) {
    // Starts from an empty map, so seats absent from the ids do not keep their former heroes.
    Heroes = Empty;
    for (const auto& [key, id] : ids)
        if (const auto* const hero = Player().HeroManager->HeroIdMap.Find(id))
            Heroes.Set(key, *hero);
}

} // namespace inn
