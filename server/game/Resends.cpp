/*
 * Tells a repeated request from a new one and hands out the stored answer for the repeat. Resends
 * compares the client's count and then the text; Receipts compares a digest of the whole request.
 * In both, Find comes first, and Remember once the request has its answer.
 */
#include "server/game/Resends.h"

#include "foundation/codes/Digest.h"
#include "server/game/Refuse.h"

#include <algorithm>

namespace inn::server {

const std::string* Resends::Find(std::int64_t count, std::string_view request) const {
    Require(count >= newest, ServerFailureType::Packet_AlreadyProcessed);
    Require(count <= highest, ServerFailureType::PacketIDUnmatched);
    const auto found = std::ranges::find(answered, request, &Answered::Request);
    return count > newest || found == answered.end() ? nullptr : &found->Answer;
}

void Resends::Remember(std::int64_t count, std::string request, std::string answer) {
    constexpr std::size_t mostLost = 8;
    // After an answer for count 7, newest is 7 and highest 8: a 6 is refused as overtaken and a 9
    // as unreachable, until Count(8) raises highest to 9. An empty deque enters here too, so that
    // a first count of 0 also sets highest.
    if (count > newest || answered.empty()) {
        answered.clear();
        newest = count;
        highest = count + 1;
    }
    answered.push_back({std::move(request), std::move(answer)});
    if (answered.size() > mostLost)
        answered.pop_front();
}

void Resends::Count(std::int64_t count) {
    if (count == highest)
        ++highest;
}

static std::string DigestOf(const Request& request) {
    return SHA256Text(request.Path + '\n' + request.AccountId + '\n' + request.SessionIndex + '\n' +
                      request.PacketIndex + '\n' + request.Body);
}

const std::string* Receipts::Find(const Request& request) const {
    const auto found = std::ranges::find(receipts, DigestOf(request), &Receipt::Digest);
    return found == receipts.end() || found->Expiry < UTCDateTime::Now() ? nullptr : &found->Answer;
}

void Receipts::Remember(const Request& request, std::string answer) {
    constexpr std::size_t mostKept = 1000;
    receipts.push_front({DigestOf(request), std::move(answer), UTCDateTime::Now().AddMinutes(5)});
    if (receipts.size() > mostKept)
        receipts.pop_back();
}

} // namespace inn::server
