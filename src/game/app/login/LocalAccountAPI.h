// The guest's token, which opens the account of whoever plays on this device without signing in. It is the
// account's only key: never show or log it.
#pragma once

#include "foundation/Names.h"

#include <string>

namespace inn {

struct LocalAccountAPI {
    // The kept one, or else a new one, which is kept.
    static std::string GenAccessToken();
};

} // namespace inn
