// Recognises a request that comes again because its answer was lost.
//
// A client counts its processed answers and sends the count along. A resend repeats the count, but
// so does a different request after one that the client has given up: only the same count with the
// same text is a resend.
#pragma once

#include "foundation/Names.h"

#include <deque>
#include <string>
#include <string_view>

namespace inn::server {

class Resends {
public:
    // The answer that the request got before, or null for a new one. Throws GameServerException for
    // one that was overtaken: its client has long gone on.
    const std::string* Find(std::int64_t count, std::string_view request);
    void Remember(std::string request, std::string answer);

private:
    struct Answered {
        std::string Request;
        std::string Answer;
    };
    std::int64_t newest = 0;
    std::deque<Answered> answered; // with the newest count
};

} // namespace inn::server
