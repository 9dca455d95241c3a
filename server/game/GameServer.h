// The game server without its network: it opens a request's envelope, has it answered by the area
// that knows the path, and seals the answer.
//
// A session's requests and answers are signed with its key; those before the login are plain. A path
// that nobody answers yet is refused as NotYet. Any thread may ask.
#pragma once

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

class Handler; // Routes.h

class GameServer {
public:
    // Tables and templates are read below the home folder.
    GameServer(engine::DataFolder& files, const std::filesystem::path& home, const std::string& newAccount);

    Reply Answer(const Request& request);
    Reply Refusal(const Request& request, ServerFailureType reason, std::string_view text = "");

    // A table file as clients download it, enciphered; none of that name.
    std::optional<std::string> TableFile(std::string_view name);
    std::optional<ChatMember> FindMember(const std::string& accountId);
    // Works on the world as a handler does, between two requests.
    void Transact(const std::function<void(World&)>& work);
    // What a restart does to those who are signed in.
    void EndSessions();

private:
    std::string BodyFor(const Request& request, int index);
    std::string AnswerOf(const Handler& handler, const Session* session, std::string_view packet);

    std::mutex lock;
    std::shared_ptr<Rules> rules;
    World world;
    std::atomic<std::int64_t> lastFailure = 0;
};

} // namespace inn::server
