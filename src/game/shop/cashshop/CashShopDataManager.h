// What the shops know beside the account and the tables. PlayerData owns the one there is.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

namespace inn {

struct CashShopSpec;

class CashShopDataManager {
public:
    // What a store would charge, by PurchaseProductID. This platform has no store that says so.
    Map<Text, Text> CashPrices = Empty;

    static bool IsJewelShopEventActivated(); // cheaper draws, or better heroes
    static bool IsHeroGachaUp();
};

struct CashShopCostProcedure {
    // Takes the server's prices for gold and draws into the table. Ends the game where one is missing.
    static void GetAllProductsCost();
};

struct UICashShopUtils {
    static bool IsPassingLevelLimit(const CashShopSpec* spec); // whether the player is offered it at all
    static std::string NameOf(const CashShopSpec& spec);
    static int ShownPrice(const CashShopSpec& spec); // with an event's discount; never less than will be paid
    static bool IsPackageAvailable(const CashShopSpec& spec);
};

} // namespace inn
