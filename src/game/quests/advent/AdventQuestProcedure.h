// How the started advent quest hears what the player has done (app/account/Deeds.h).
#pragma once

namespace inn {

class Deed;

struct AdventQuestProcedure {
    static void UpdateCommissionProgress(const Deed& deed);
    // After so many units of a stackable item have come or gone.
    static void CheckBaseCommission(int baseItemIndex, int stackCount);
};

} // namespace inn
