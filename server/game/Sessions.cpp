/*
 * Makes the keys and indices of sessions, and finds the session that a request's headers name.
 * Make just builds a session; Open files it under account id and index, where Find looks it up
 * until a later login or Close ends it.
 */
#include "server/game/Sessions.h"

#include "foundation/text/ReadNumber.h"
#include "wire/Envelopes.h"

#include <openssl/rand.h>

#include <stdexcept>

namespace inn::server {

std::string RandomText(std::size_t digits) {
    std::string text(digits, '\0');
    if (RAND_bytes(reinterpret_cast<unsigned char*>(text.data()), static_cast<int>(digits)) != 1)
        throw std::runtime_error("This system has no random numbers to offer.");
    // The low four bits pick the digit, so the byte 0xA7 gives '7'. As 16 divides 256, the digits
    // are equally likely.
    for (char& digit : text)
        digit = "0123456789abcdef"[digit & 15];
    return text;
}

// Eight digits reach 4294967295, and half of that, 2147483647, is the largest int.
int RandomNumber() { return static_cast<int>(std::stoul(RandomText(8), nullptr, 16) / 2); }

std::shared_ptr<Session> Sessions::Make(std::int64_t userId) {
    return std::make_shared<Session>(Session{.UserId = userId, .Index = nextIndex++, .Key = RandomText(32)});
}

void Sessions::Open(const std::shared_ptr<Session>& session, const std::string& accountId) {
    // exchange returns the old flag: a session that is marked just now stays for Find to
    // recognise, and one that an earlier login had marked is erased.
    std::erase_if(sessions, [&](const auto& entry) {
        Session& old = *entry.second;
        return old.UserId == session->UserId && std::exchange(old.IsReplaced, true);
    });
    sessions[accountId + "/" + std::to_string(session->Index)] = session;
}

void Sessions::Close(std::int64_t userId) {
    std::erase_if(sessions, [&](const auto& entry) { return entry.second->UserId == userId; });
}

std::shared_ptr<Session> Sessions::Find(const std::string& accountId, const std::string& index) {
    if (accountId.empty() && index.empty())
        return nullptr;
    const auto found = sessions.find(accountId + "/" + index);
    if (found == sessions.end()) {
        int number = 0;
        const bool isOfThisRun =
            ReadNumber(index, number) == std::errc() && number >= firstIndex && number < nextIndex;
        throw GameServerException(isOfThisRun ? ServerFailureType::SessionExpired
                                              : ServerFailureType::TimeOut);
    }
    const auto session = found->second;
    // The mark serves once: the first late request gets Unknown and removes the entry, the next
    // with that index gets SessionExpired.
    if (session->IsReplaced) {
        sessions.erase(found);
        throw GameServerException(ServerFailureType::Unknown, "The session was replaced by a new login.");
    }
    return session;
}

} // namespace inn::server
