/*
 * Looks up the player's hero records by id, and sets or clears on them one work's flag together
 * with the owner, so that the two change as a pair.
 */
#include "guild/GuildWork.h"

#include "app/account/PlayerData.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "wire/Heroes.h"

namespace inn {

// The result keeps the order and the number of the ids: a repeated id is looked up and added
// again.
GuildWork::Heroes GuildWork::Find(const List<std::int64_t>& ids) {
    Heroes found = Empty;
    for (const std::int64_t id : ids)
        found.Add(Player().HeroManager->FindById(id));
    return found;
}

GuildWork::Heroes GuildWork::Find(const List<HeroInfo>& heroes) {
    Heroes found = Empty;
    for (const HeroInfo& hero : heroes)
        found.Add(Player().HeroManager->FindById(hero.InstanceID));
    return found;
}

bool GuildWork::Holds(const HeroData& hero) const { return hero.ActionType.HasActionType(Flag); }

void GuildWork::Mark(const Heroes& heroes) const {
    for (const auto& hero : heroes) {
        hero->ActionType.AddActionType(Flag);
        hero->OwnerPartyID = hero->InstanceID;
    }
}

void GuildWork::Release(HeroData& hero) const {
    hero.ActionType.ClearActionType(Flag);
    // Zero undoes the ownership that Mark has set to the hero's own id.
    hero.OwnerPartyID = 0;
}

void GuildWork::Release(const Heroes& heroes) const {
    for (const auto& hero : heroes)
        Release(*hero);
}

} // namespace inn
