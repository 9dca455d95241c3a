#include "server/game/GameServer.h"

#include "data/constants/SharedConstants.h"
#include "engine/core/Log.h"
#include "foundation/text/ReadNumber.h"
#include "net/SignedToken.h"
#include "server/OneLine.h"
#include "server/game/CatchUp.h"
#include "server/game/Dice.h"
#include "server/game/Routes.h"

namespace inn::server {

namespace {

int PacketIndexOf(const Request& request) {
    const std::string& text = request.PacketIndex;
    int index = 0;
    if (ReadNumber(text, index) != std::errc())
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

JsonValue ContentOf(std::string_view packet) { return JsonValue::Parse(packet)["Content"]; }

Reply Success(int index, std::string body) {
    return {.Body = std::move(body),
            .Headers = {{SharedConstants::ServerHeaderName_Time, UTCDateTime::Now().ToText()},
                        {SharedConstants::ServerHeaderName_PacketIndex, std::to_string(index)}}};
}

// What the client is told of the exception that is being caught.
GameServerException CurrentFailure(std::string_view path) {
    try {
        throw;
    } catch (const GameServerException& refusal) {
        return refusal;
    } catch (const JsonError& error) {
        return {ServerFailureType::Packet_WrongPacket, error.what()};
    } catch (const DatabaseError& error) {
        // Of the store's failures, this is the one after which a client tells the player and plays on.
        return {ServerFailureType::CouchbaseLockFailed, std::string("It can't be saved: ") + error.what()};
    } catch (...) {
        ReportCurrentException(path);
        return {ServerFailureType::FatalError, ""};
    }
}

// The refusals that a public request meets only because it has worked before.
bool FollowsFromSuccess(ServerFailureType reason) {
    using enum ServerFailureType;
    return reason == AlreadyHaveAccount || reason == NonexistentAccount ||
           reason == DataTransfer_NotMatchedCode || reason == SessionExpired;
}

} // namespace

GameServer::GameServer(const ServerSettings& settings)
    : store(settings.Save, settings.IsAudited), rules(Rules::Of(settings.Home / "content")),
      world{.Store = store,
            .Accounts = Accounts(store),
            .NewAccounts = NewAccounts(settings.Home / "server/accounts.json", settings.NewAccount,
                                       settings.HasTrueLuck),
            .TableFiles = TableFiles(settings.Home / "content/tables", store)} {
    store.Commit(); // a new key for the tables
}

Reply GameServer::Answer(const Request& request) {
    const std::lock_guard guard(lock);
    const Rules::Here here(*rules);
    int index = 0;
    try {
        index = PacketIndexOf(request);
        return Success(index, BodyFor(request, index));
    } catch (...) {
        store.Rollback();
        const GameServerException failure = CurrentFailure(request.Path);
        const std::string* const first = receipts.Find(request);
        if (first && FollowsFromSuccess(failure.FailureType))
            return Success(index, *first);
        return Refusal(request, failure.FailureType, failure.what());
    }
}

std::string GameServer::BodyFor(const Request& request, int index) {
    const Route* const route = Routes::Find(request.Path);
    if (!route)
        throw GameServerException(ServerFailureType::NotYet, "Nobody answers this path.");
    const auto session = world.Sessions.Find(request.AccountId, request.SessionIndex);
    if (route->ForAnybody)
        return AnswerAnybody(*route, request, session.get(), index);
    // One that was queued behind the login comes again, with a key.
    if (!session)
        throw GameServerException(ServerFailureType::Unknown, "Nobody has signed in.");
    return AnswerPlayer(*route, request, *session, index);
}

std::string GameServer::AnswerAnybody(const Route& route, const Request& request, Session* session,
                                      int index) {
    const std::string packet = session ? Opened(request.Body, session->Key) : request.Body;
    std::string answer = ResponsePacket(route.ForAnybody(world, ContentOf(packet)));
    if (session)
        answer = MakeSignedToken(answer, session->Key);
    if (Commit())
        receipts.Remember(request, answer);
    if (session)
        session->Answered.Count(index);
    return answer;
}

std::string GameServer::AnswerPlayer(const Route& route, const Request& request, Session& session,
                                     int index) {
    const std::string packet = Opened(request.Body, session.Key);
    if (const std::string* const first = session.Answered.Find(index, request.Path + packet))
        return *first;

    const Account& account =
        Need(world.Accounts.FindByUser(session.UserId), ServerFailureType::NonexistentAccount);
    Player player{world, world.Accounts.Edit(account)};
    std::string answer;
    {
        const Dice dice(player.Account.DiceSeed);
        CatchUp::Run(player);
        answer = MakeSignedToken(ResponsePacket(route.ForPlayer(player, ContentOf(packet))), session.Key);
    }
    Commit();
    session.Answered.Remember(index, request.Path + packet, answer);
    return answer;
}

bool GameServer::Commit() {
    world.Accounts.NoteNames();
    return store.Commit();
}

Reply GameServer::Refusal(const Request& request, ServerFailureType reason, std::string_view text) {
    const std::string id = std::to_string(++lastFailure);
    Report(Severity::Note, OneLine("Failure " + id + ": " + request.Path + " is refused as " +
                                   ToText(reason) + ". " + std::string(text)));
    return {.Status = 400,
            .Headers = {{SharedConstants::ServerFailureTypeHeaderName, ToText(reason)},
                        {SharedConstants::ServerFailureIDHeaderName, id}}};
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
    const Dice dice(transactionsSeed);
    try {
        work(world);
        Commit();
    } catch (...) {
        store.Rollback();
        throw;
    }
}

} // namespace inn::server
