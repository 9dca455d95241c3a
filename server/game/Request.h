// A posted request and its reply, without the network that carries them.
#pragma once

#include "foundation/Names.h"

#include <map>
#include <string>

namespace inn::server {

struct Request {
    std::string Path;
    // The headers of the same names: who asks in which session, and how many answers the client has had.
    std::string AccountId{};
    std::string SessionIndex{};
    std::string PacketIndex{};
    std::string Body{};
};

struct Reply {
    int Status = 200;
    std::string Body{};
    std::map<std::string, std::string> Headers{};
};

} // namespace inn::server
