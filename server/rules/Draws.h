// The second half of every draw. A shop's table chooses a group by its weights; these choose one of the
// group. They refuse a group that is empty.
//
//     Grant(account, DrawHero(row.HeroGachaID));
//     Grant(account, DrawItem(&ItemGenBaseSpec::EquipGachaID, row.EquipGachaID));
#pragma once

#include "data/items/ItemSpecs.h"
#include "wire/Heroes.h"
#include "wire/Items.h"
#include "wire/Records.h"

namespace inn::server {

// By each hero's GachaFrequency.
HeroInfo DrawHero(int heroGachaID);
// Any of those whose column names the group is as likely as another. What only champions get is never drawn.
ItemInfo DrawItem(int ItemGenBaseSpec::* column, int group, int count = 1);

// Both halves, by the jewel shop's tables.
HeroInfo DrawShopHero(const Record<EventInfo>& events);
ItemInfo DrawShopEquipment();

} // namespace inn::server
