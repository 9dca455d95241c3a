/*
 * Draws one hero or item from a group and returns it unowned; no account is touched here. Heroes
 * are picked by weight through DrawTable, items evenly through PickRandomly. The shop variants let
 * the gacha tables choose the group first, then run the same draw with that group's number.
 */
#include "server/rules/Draws.h"

#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/shop/GachaSpecManager.h"
#include "data/tables/SpecDraws.h"
#include "server/game/Refuse.h"
#include "server/rules/Heroes.h"
#include "server/rules/Items.h"

namespace inn::server {

HeroInfo DrawHero(int heroGachaID) {
    std::vector<const HeroSpec*> group = Need(Specs().HeroSpec).CollectableHeroSpecs();
    // The filter works on a local vector, so the spec manager keeps its full list.
    std::erase_if(group, [=](const HeroSpec* hero) { return hero->HeroGachaID != heroGachaID; });
    const auto chances = DrawTable(group, &HeroSpec::GachaFrequency);
    Require(!chances.IsEmpty(), ServerFailureType::NoSpec);
    return NewHero(chances.SelectRandomItem()->UniqueName);
}

ItemInfo DrawItem(int ItemGenBaseSpec::* column, int group, int count) {
    std::vector<const ItemGenBaseSpec*> kinds;
    // The column is a pointer to member, so one loop serves whichever gacha column the caller
    // names.
    for (const ItemGenBaseSpec& kind : Need(Specs().ItemGenSpec).GetAllIItemSpecs())
        if (kind.*column == group && !kind.UserCreated)
            kinds.push_back(&kind);
    return NewItem(Need(PickRandomly(kinds)).UniqueIndex, count);
}

HeroInfo DrawShopHero(const Record<EventInfo>& events) {
    return DrawHero(Need(Specs().GachaSpecManager).SelectRandomGachaHeroSpec(events).HeroGachaID);
}

ItemInfo DrawShopEquipment() {
    return DrawItem(&ItemGenBaseSpec::EquipGachaID,
                    Need(Specs().GachaSpecManager).SelectRandomGachaEquipSpec().EquipGachaID);
}

} // namespace inn::server
