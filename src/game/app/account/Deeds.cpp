#include "app/account/Deeds.h"

#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"

namespace inn {

void Deeds::Tell(const Deed& deed) { Player().Events.DeedDone(deed); }

void Deeds::TellOfItems(int baseItemIndex, int change) {
    Player().Events.ItemCountChanged(baseItemIndex, change);
}

} // namespace inn
