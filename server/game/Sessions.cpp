#include "server/game/Sessions.h"

#include "wire/Envelopes.h"

#include <openssl/rand.h>

#include <stdexcept>

namespace inn::server {

std::string RandomText(std::size_t digits) {
    std::string text(digits, '\0');
    if (RAND_bytes(reinterpret_cast<unsigned char*>(text.data()), static_cast<int>(digits)) != 1)
        throw std::runtime_error("This system has no random numbers to offer.");
    for (char& digit : text)
        digit = "0123456789abcdef"[digit & 15];
    return text;
}

std::shared_ptr<Session> Sessions::Open(std::int64_t userId, const std::string& accountId) {
    std::erase_if(sessions, [&](const auto& entry) {
        Session& old = *entry.second;
        return old.UserId == userId && std::exchange(old.IsReplaced, true);
    });
    const auto session = std::make_shared<Session>();
    session->UserId = userId;
    session->Index = std::stoi(RandomText(7), nullptr, 16);
    session->Key = RandomText(32);
    sessions[accountId + "/" + std::to_string(session->Index)] = session;
    return session;
}

void Sessions::Close(std::int64_t userId) {
    std::erase_if(sessions, [&](const auto& entry) { return entry.second->UserId == userId; });
}

std::shared_ptr<Session> Sessions::Find(const std::string& accountId, const std::string& index) {
    if (accountId.empty() && index.empty())
        return nullptr;
    const auto found = sessions.find(accountId + "/" + index);
    if (found == sessions.end())
        throw GameServerException(ServerFailureType::SessionExpired);
    const auto session = found->second;
    if (session->IsReplaced) {
        sessions.erase(found);
        throw GameServerException(ServerFailureType::Unknown, "The session was replaced by a new login.");
    }
    return session;
}

} // namespace inn::server
