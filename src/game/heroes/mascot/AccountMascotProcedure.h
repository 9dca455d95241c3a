// The mascot stands for the player in profiles and rankings. Every line of heroes that the player has ever
// hired can be it, at the highest grade owned.
#pragma once

namespace inn {

struct HeroSpec;

struct AccountMascotProcedure {
    static void TryUnlockAccountMascot(const HeroSpec& heroSpec);
};

} // namespace inn
