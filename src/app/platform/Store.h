// The store that the game comes from.
#pragma once

#include "foundation/Names.h"

#include <string>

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
    void OpenGamePage() override;

    std::string Address; // a setting of the build; without one nothing opens
};

} // namespace inn
