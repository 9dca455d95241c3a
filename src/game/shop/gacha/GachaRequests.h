// The shop's draws of heroes and equipment. The server decides what comes out; its answer is in the account
// before the book opens.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Shops.h"

namespace inn {

struct CashShopSpec;

struct RequestGachaProcedure {
    // An account's first one is the free draw of the shop's tutorial.
    static void RequestHeroGacha(CostType type, int cost, int index);
    static void RequestEquipGacha(CostType type, int cost, int index);
};

// After the player has agreed to the price: draws, or says what is lacking. Both throw for a price that is
// not in gold, gems or mileage.
struct CreateGachaPopUpProcedure {
    static void CreateConfirmHeroGachaPopUp(const CashShopSpec& spec);
    static void CreateConfirmEquipGachaPopUp(const CashShopSpec& spec);
};

} // namespace inn
