// What commissions would have counted for everything that the player has done since the inn opened: one for
// each deed that a table may ask for. Every test of GameFixture ends with a comparison of what the client
// and the server were told, so that a feature cannot report to one of them alone.
#pragma once

#include "tests/game/support/AccountAgreement.h"

namespace inn::CountedDeeds {

void Begin(); // for the running game
std::vector<Disagreement> Compare();

} // namespace inn::CountedDeeds
