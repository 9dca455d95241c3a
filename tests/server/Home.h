// A repository for the server with tables that a test makes up.
#pragma once

#include "tests/stage/TempFolder.h"

#include <map>
#include <string>

namespace inn::server {

class Home : public engine::TempFolder {
public:
    Home();
    // The table of the game's numbers: those given, and 1 for all others.
    void WriteNumbers(const std::map<std::string, int>& numbers) const;
};

} // namespace inn::server
