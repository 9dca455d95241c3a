// Recognises a request that comes again because its answer was lost.
#pragma once

#include "foundation/time/UTCDateTime.h"
#include "server/game/Request.h"

#include <deque>
#include <string>
#include <string_view>

namespace inn::server {

// Within a session. A client counts its processed answers and sends the count along. A resend repeats
// the count, but so does a different request after one that the client has given up: only the same count
// with the same text is a resend.
class Resends {
public:
    // The first count need not be 0: the client has had other answers before the session began.
    explicit Resends(std::int64_t highestFirst) : highest(highestFirst) {}

    // The answer that the request got before, or null for a new one. Throws GameServerException for one
    // that was overtaken, and for a count that the client can't have reached: no signature covers it.
    const std::string* Find(std::int64_t count, std::string_view request) const;
    void Remember(std::int64_t count, std::string request, std::string answer);
    // For an answer that the client counts, but that need not be kept.
    void Count(std::int64_t count);

private:
    struct Answered {
        std::string Request;
        std::string Answer;
    };
    std::int64_t newest = 0;
    std::int64_t highest;          // that can come next
    std::deque<Answered> answered; // with the newest count
};

// For public requests that can succeed only once, since they open, move or close an account: there is no
// session that outlasts them. Their answers are kept for some minutes.
class Receipts {
public:
    const std::string* Find(const Request& request) const;
    void Remember(const Request& request, std::string answer);

private:
    struct Receipt {
        std::string Digest;
        std::string Answer;
        UTCDateTime Expiry;
    };
    std::deque<Receipt> receipts; // the newest first
};

} // namespace inn::server
