// How accepted commissions hear what the player has done (app/account/Deeds.h). One report advances every
// one that asks for it.
#pragma once

namespace inn {

class Deed;

struct PubRequestProcedure {
    static void UpdateCommissionProgress(const Deed& deed);
    // After so many units of a stackable item have come or gone.
    static void CheckBaseCommission(int baseItemIndex, int stackCount);
};

} // namespace inn
