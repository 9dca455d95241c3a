// Client and server keep the account each by their own code. Where the two drift apart, a player finds it
// as lost gold after the next start, so every test of GameFixture ends with this comparison.
//
// A feature that keeps something of the account on the client adds it in AccountAgreement.cpp.
#pragma once

#include "server/accounts/Account.h"

#include <string>
#include <vector>

namespace inn {

struct Disagreement {
    std::string Name; // "gold", or "heroes/17/level"
    std::string OnClient;
    std::string OnServer;
};

std::vector<Disagreement> CompareWithClient(const server::Account& stored);

} // namespace inn
