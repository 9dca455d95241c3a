// The game server without its network: it opens a request's envelope, has it answered by the area
// that knows the path, and seals the answer.
//
// A session's requests and answers are signed with its key; those before the login are plain. A path
// without a route is refused as NotYet. Any thread may ask.
#pragma once

#include "server/Server.h"
#include "server/chat/ChatServer.h"
#include "server/game/Request.h"
#include "server/game/World.h"
#include "server/tables/Rules.h"
#include "wire/types/Failures.h"

#include <atomic>
#include <filesystem>
#include <mutex>
#include <optional>
#include <string>

namespace inn::server {

class Route; // Routes.h

class GameServer {
public:
    explicit GameServer(const ServerSettings& settings);

    Reply Answer(const Request& request);
    Reply Refusal(const Request& request, ServerFailureType reason, std::string_view text = "");

    // A table file as clients download it, enciphered; none of that name.
    std::optional<std::string> TableFile(std::string_view name);
    std::optional<ChatMember> FindMember(const std::string& accountId);
    // Works on the world as a handler does, between two requests.
    void Transact(const std::function<void(World&)>& work);

private:
    bool Commit();
    std::string BodyFor(const Request& request, int index);
    std::string AnswerAnybody(const Route& route, const Request& request, Session* session, int index);
    std::string AnswerPlayer(const Route& route, const Request& request, Session& session, int index);

    std::mutex lock;
    Store store;
    std::shared_ptr<Rules> rules;
    World world;
    Receipts receipts;
    int transactionsSeed = 1; // the dice of Transact, which is nobody's request
    std::atomic<std::int64_t> lastFailure = 0;
};

} // namespace inn::server
