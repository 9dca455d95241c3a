// A repository for the server with tables that a test makes up.
#pragma once

#include "tests/support/TempFolder.h"

#include <map>
#include <string>

namespace inn::server {

class ServerHome : public engine::TempFolder {
public:
    ServerHome();
    // The table of the game's numbers: those given, and 1 for all others.
    void WriteNumbers(const std::map<std::string, int>& numbers) const;
};

} // namespace inn::server
