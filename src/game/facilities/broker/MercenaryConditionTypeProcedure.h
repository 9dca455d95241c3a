// What an offer of the broker asks of a hero: whether one meets it, and how it reads.
#pragma once

#include "wire/types/Battle.h"
#include "wire/types/Heroes.h"

#include <string>

namespace inn {

class HeroData;

struct MercenaryConditionTypeProcedure {
    // Stats count with equipment and buffs.
    static bool IsMet(MercenaryConditionType type, float value, const HeroData& hero);
    static ParamType ToParamType(MercenaryConditionType type); // Invalid for one that tests no stat

    // --- Not used by the game yet
    static std::string GetConditionString(MercenaryConditionType type, float value);
};

} // namespace inn
