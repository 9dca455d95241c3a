// How often a day heroes drop gold and gems for the player to pick up. The client decides on the drops, and
// the server holds the same limits.
#pragma once

#include "data/constants/SharedConstants.h"

namespace inn {

struct TouchDropLimit {
    int MostInADay;
    int ResetHour; // after midnight
};

constexpr TouchDropLimit TouchGoldLimit{SharedConstants::GoldDropMaxADay,
                                        SharedConstants::GoldDropCountResetTime};
constexpr TouchDropLimit TouchGemLimit{SharedConstants::GemDropMaxADay, 0};

} // namespace inn
