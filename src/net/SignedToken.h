// JSON texts that nobody can change on their way: what the client and the game server exchange
// once a session has a key.
//
// A token is "text.signature", both in base64url. The signature also covers a fixed header that
// both sides know and neither sends.
#pragma once

#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

std::string MakeSignedToken(std::string_view json, std::string_view key);
// The text inside. Throws std::runtime_error where this is no token, or not one made with this key.
std::string ReadSignedToken(std::string_view token, std::string_view key);

} // namespace inn
