// The guest's token, which opens the account of whoever plays on this device without signing in. It is the
// account's only key: never show or log it.
#pragma once

#include "foundation/Names.h"

#include <optional>
#include <string>
#include <string_view>

namespace inn {

struct LocalAccountAPI {
    // The kept one, or else the one that the device's identifier gives, which is kept.
    static std::string GenAccessToken();
    // None where the file is missing, empty or damaged.
    static std::optional<std::string> TryLoadLocalAccessToken();
    static void SaveLocalAccessToken(std::string_view token);
    // Says so, and empties the file.
    static void Logout();
};

} // namespace inn
