// Where a feature reports, after its own success, what the player has done. Commissions, the advent quest
// and the main quest hear of it, in this order. The server counts the same by itself (ReportDeed).
//
//     Deeds::Tell({PubRareRequestMissionType::Blacksmith, "Craft"});
//
// Missions have counters of their own, see MissionManager.
#pragma once

#include "data/quests/Deed.h"

namespace inn::Deeds {

void Tell(const Deed& deed);

// So many units of a stackable item have come or gone: whoever collects it counts again.
void TellOfItems(int baseItemIndex, int change);

} // namespace inn::Deeds
