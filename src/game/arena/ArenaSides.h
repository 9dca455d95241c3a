// The two sides of a fight, as the server names them, and the heroes behind them.
#pragma once

#include "heroes/HeroLists.h"
#include "wire/Arena.h"

#include <memory>

namespace inn {

class Party;

// The player's own heroes are the roster's records; those of others are made for the occasion. Id 0 is an
// empty place.
struct ArenaPlayerInfoExtension {
    static ArenaPlayerInfo PlayerSide(HeroDataSpan heroes, const PartyInfo& party, std::int64_t rank,
                                      int score);
    static HeroDataList GetHeroes(const ArenaPlayerInfo& playerInfo);
    // Throws where a place names a hero that the party lacks.
    static std::shared_ptr<Party> GetFormation(const ArenaPlayerInfo& playerInfo);
    // A copy whose ids can't be taken for the player's. It has only those heroes who have a place, and no
    // more than can fight.
    static ArenaPlayerInfo WithTemporaryIDs(const ArenaPlayerInfo& enemyInfo);
};

} // namespace inn
