// The four draws of the clearing house: the request, what its answer does to the account, and what is shown.
#pragma once

#include "items/Items.h"
#include "shop/gacha/CardRevealWindow.h"

namespace inn {

struct ArcadeShopDataSpec;

struct GameRoomClearingHouseItemGachaBuyProcedure {
    // The call comes with the answer, as the presentation begins.
    static void Buy(const ArcadeShopDataSpec& spec, const std::function<void()>& whenBought);
};

// One card for all the pieces, which are of one kind.
class UiWinPopupGameRoomClearingHouseMaterialGachaPopupResult : public CardRevealWindow {
public:
    static void Create(const ItemList& newItems);
};

} // namespace inn
