/*
 * Hands a hero's spec to the shared unlock rule along with the account's own unlock table, which
 * that rule works on.
 */
#include "heroes/mascot/AccountMascotProcedure.h"

#include "app/account/PlayerData.h"
#include "data/formulas/HeroGrowth.h"

namespace inn {

void AccountMascotProcedure::TryUnlockAccountMascot(const HeroSpec& heroSpec) {
    CommonCalculator::UnlockMascot(Player().AccountData.AccountMascotUnlockState, heroSpec);
}

} // namespace inn
