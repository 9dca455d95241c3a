#include "server/game/GameServer.h"

#include "engine/core/Log.h"
#include "net/SignedToken.h"
#include "server/game/Routes.h"

#include <charconv>

namespace inn::server {

namespace {

int PacketIndexOf(const Request& request) {
    const std::string& text = request.PacketIndex;
    int index = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), index);
    if (error != std::errc() || end != text.data() + text.size())
        throw GameServerException(ServerFailureType::Packet_WrongPacket, "The request has no packet index.");
    return index;
}

std::string Opened(const std::string& body, const std::string& key) {
    try {
        return ReadSignedToken(body, key);
    } catch (const std::exception&) {
        throw GameServerException(ServerFailureType::AccountValidationError, "The signature is wrong.");
    }
}

} // namespace

GameServer::GameServer(engine::DataFolder& files, const std::filesystem::path& home,
                       const std::string& newAccount)
    : rules(Rules::Of(home / "content")),
      world{.Accounts = Accounts(files),
            .NewAccounts = NewAccounts(home / "server/accounts.json", newAccount),
            .Sessions = {},
            .TableFiles = TableFiles(home / "content/tables", files)} {}

Reply GameServer::Answer(const Request& request) {
    const std::lock_guard guard(lock);
    const Rules::Here here(*rules);
    const auto refuse = [&](ServerFailureType reason, std::string_view text) {
        world.Accounts.Rollback();
        return Refusal(request, reason, text);
    };
    try {
        const int index = PacketIndexOf(request);
        Reply reply{.Body = BodyFor(request, index)};
        reply.Headers = {{"server_time", UTCDateTime::Now().ToText()},
                         {"packetindex", std::to_string(index)}};
        return reply;
    } catch (const GameServerException& refusal) {
        return refuse(refusal.FailureType, refusal.what());
    } catch (const engine::JsonError& error) {
        return refuse(ServerFailureType::Packet_WrongPacket, error.what());
    } catch (const std::exception& error) {
        engine::ReportException(error, request.Path);
        return refuse(ServerFailureType::FatalError, "");
    }
}

std::string GameServer::BodyFor(const Request& request, int index) {
    const Handler* const handler = Routes::Find(request.Path);
    if (!handler)
        throw GameServerException(ServerFailureType::NotYet, "Nobody answers this path.");

    const auto session = world.Sessions.Find(request.AccountId, request.SessionIndex);
    if (!session) {
        // One that was queued behind the login comes again, with a key.
        if (handler->IsForPlayers)
            throw GameServerException(ServerFailureType::Unknown, "Nobody has signed in.");
        return AnswerOf(*handler, nullptr, request.Body);
    }

    const std::string text = Opened(request.Body, session->Key);
    if (!handler->IsForPlayers)
        return MakeSignedToken(AnswerOf(*handler, nullptr, text), session->Key);

    if (const std::string* const earlier = session->Answered.Find(index, request.Path + text))
        return *earlier;
    std::string answer = MakeSignedToken(AnswerOf(*handler, session.get(), text), session->Key);
    session->Answered.Remember(request.Path + text, answer);
    return answer;
}

std::string GameServer::AnswerOf(const Handler& handler, const Session* session, std::string_view packet) {
    Account* account = nullptr;
    if (session) {
        const Account* const known = world.Accounts.FindByUser(session->UserId);
        if (!known)
            Refuse(ServerFailureType::NonexistentAccount);
        account = &world.Accounts.Edit(*known);
    }
    const std::string answer = handler.Run(world, account, JsonValue::Parse(packet)["Content"]);
    world.Accounts.Commit();
    return ResponsePacket(answer);
}

Reply GameServer::Refusal(const Request& request, ServerFailureType reason, std::string_view text) {
    const std::string id = std::to_string(++lastFailure);
    engine::Report(engine::Severity::Note, "Failure " + id + ": " + request.Path + " is refused as " +
                                               ToText(reason) + ". " + std::string(text));
    return {.Status = 400, .Headers = {{"failuretype", ToText(reason)}, {"failureid", id}}};
}

std::optional<std::string> GameServer::TableFile(std::string_view name) {
    const std::lock_guard guard(lock);
    return world.TableFiles.Find(name);
}

std::optional<ChatMember> GameServer::FindMember(const std::string& accountId) {
    const std::lock_guard guard(lock);
    const Account* const account = world.Accounts.FindById(accountId);
    if (!account)
        return std::nullopt;
    return ChatMember{account->Info.userId, account->Info.name, account->Info.guildId};
}

void GameServer::Transact(const std::function<void(World&)>& work) {
    const std::lock_guard guard(lock);
    const Rules::Here here(*rules);
    try {
        work(world);
        world.Accounts.Commit();
    } catch (...) {
        world.Accounts.Rollback();
        throw;
    }
}

void GameServer::EndSessions() {
    const std::lock_guard guard(lock);
    world.Sessions.Clear();
}

} // namespace inn::server
