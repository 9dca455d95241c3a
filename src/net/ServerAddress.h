// Where the setting of a server leads.
//
// What travels there is worth stealing. A server elsewhere is reached by https, unless its setting spells
// out "http://", which leaves a warning; one on this machine needs no secrecy.
#pragma once

#include <string>
#include <string_view>

namespace inn {

// "chat.inn.example:8000" becomes "https://chat.inn.example:8000", "127.0.0.1:8000" becomes
// "http://127.0.0.1:8000". An address that names its protocol stays as it is.
std::string ServerAddress(std::string_view setting);

} // namespace inn
