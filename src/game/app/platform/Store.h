// The store that the game comes from.
#pragma once

#include "foundation/Names.h"

#include <string>
#include <utility>

namespace inn {

class Store {
public:
    virtual ~Store() = default;
    // The game's own page: to rate it, or to get a newer version.
    virtual void OpenGamePage() = 0;
};

// A page on the web.
class LocalStore : public Store {
public:
    explicit LocalStore(std::string address) : address(std::move(address)) {}
    void OpenGamePage() override; // nothing opens without an address

private:
    std::string address;
};

} // namespace inn
