// Client and server keep the account each by their own code. Where the two drift apart, a player finds it
// as lost gold after the next start, so every test of GameFixture ends with this comparison.
//
// The parts of the account's record that the client holds as they are come into it by themselves. A feature
// that keeps something in another form adds it in AccountAgreement.cpp.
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
