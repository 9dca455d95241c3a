/*
 * Takes HTTP requests and passes each to the game or the chat, by its path. Post fetches the fault
 * ordered for that path, gets a reply, and then delays, drops or sends it. The methods for tests
 * either queue such a fault or work on the World through the game's Transact. Parts holds
 * everything; its members are made from top to bottom and destroyed from bottom to top, which the
 * HTTP threads depend on.
 */
#include "server/Server.h"

#include "data/constants/SharedConstants.h"
#include "engine/platform/ManualClock.h"
#include "engine/program/FastRun.h"
#include "server/FaultInjector.h"
#include "server/chat/ChatServer.h"
#include "server/game/GameServer.h"
#include "server/http/HttpServer.h"

#include <charconv>
#include <stdexcept>

namespace inn::server {

namespace {

Request Received(const httplib::Request& posted) {
    return {
        .Path = posted.path,
        .AccountId = posted.get_header_value(SharedConstants::ServerHeaderName_AccountID),
        .SessionIndex = posted.get_header_value(SharedConstants::ServerHeaderName_SessionIndex),
        .PacketIndex = posted.get_header_value(SharedConstants::ServerHeaderName_PacketIndex),
        .Body = posted.body,
    };
}

// Never back: what has happened stays in the past.
void FollowClient(engine::ManualClock& clock, const httplib::Request& asked) {
    // A header that is missing, no number or too large leaves ticks at 0, which can't move a clock
    // that is past zero.
    const std::string text = asked.get_header_value(std::string(engine::clockHeader));
    std::int64_t ticks = 0;
    std::from_chars(text.data(), text.data() + text.size(), ticks);
    if (ticks > clock.UniversalTicks())
        clock.SetUniversalTicks(ticks);
}

// The client learns that an answer begins, and never gets it.
void CutOff(httplib::Response& response) {
    response.status = 200;
    // One byte is promised, but the provider gives up before writing it, so httplib breaks off
    // after the headers.
    response.set_content_provider(1, "application/json",
                                  [](std::size_t, std::size_t, httplib::DataSink&) { return false; });
}

} // namespace

struct Server::Parts {
    explicit Parts(const ServerSettings& settings);
    ~Parts();

    void Post(const httplib::Request& posted, httplib::Response& response);
    void SendTable(const httplib::Request& asked, httplib::Response& response);

    GameServer Game;
    ChatServer Chat;
    FaultInjector Faults;
    engine::ManualClock* Clock;
    std::string Host;
    int Port;
    HttpServer Http; // the first to go: its threads use all the others
};

// The chat looks up members in Game through this lambda, so Game has to be declared before Chat
// and outlive it.
Server::Parts::Parts(const ServerSettings& settings)
    : Game(settings), Chat([this](const std::string& accountId) { return Game.FindMember(accountId); }),
      Clock(settings.Clock), Host(settings.Host), Http(Connection::Seconds(settings.Patience)) {
    Http.Get("/speccrccheck/getfile",
             [this](const auto& asked, auto& response) { SendTable(asked, response); });
    Http.Post(".*", [this](const httplib::Request& posted, httplib::Response& response) {
        Post(posted, response);
    });
    // Listening starts after the handlers are set, so that no early request misses them. The
    // result is the real port, also where the setting was 0.
    Port = Http.Listen(Host, settings.Port);
}

// Runs before Http is destroyed, and wakes the requests that sit in a delay. Otherwise their
// threads could hold up the end for as long as the delay lasts.
Server::Parts::~Parts() {
    Faults.Close();
    Chat.Close();
}

void Server::Parts::Post(const httplib::Request& posted, httplib::Response& response) {
    if (Clock)
        FollowClient(*Clock, posted);
    const Request request = Received(posted);
    // Taken out before the answer is made, so each fault meets one request, even where several
    // arrive together.
    const Fault fault = Faults.Take(request.Path);
    // With a refusal neither the chat nor the game answers the request. A delayed or cut one has
    // been carried out by the time the fault shows, so what it changed stays, as when a network
    // loses an answer.
    const Reply reply = fault.Refusal ? Game.Refusal(request, *fault.Refusal, "A test wants it so.")
                        : ChatServer::Knows(request.Path) ? Chat.Answer(request)
                                                          : Game.Answer(request);
    if (fault.Delay > 0)
        Faults.Wait(fault.Delay);
    if (fault.IsCut)
        return CutOff(response);
    response.status = reply.Status;
    for (const auto& [name, value] : reply.Headers)
        response.set_header(name, value);
    response.set_content(reply.Body, "application/json; charset=UTF-8");
}

void Server::Parts::SendTable(const httplib::Request& asked, httplib::Response& response) {
    if (const auto bytes = Game.TableFile(asked.get_param_value("AssetName")))
        response.set_content(*bytes, "application/octet-stream");
    else
        response.status = 404;
}

Server::Server(const ServerSettings& settings) : parts(std::make_unique<Parts>(settings)) {}
Server::~Server() = default;

int Server::Port() const { return parts->Port; }
std::string Server::Address() const { return "http://" + parts->Host + ":" + std::to_string(parts->Port); }

void Server::Refuse(const std::string& path, ServerFailureType reason) {
    parts->Faults.Order({.Path = path, .Refusal = reason});
}
void Server::Delay(const std::string& path, double seconds) {
    parts->Faults.Order({.Path = path, .Delay = seconds});
}
void Server::Cut(const std::string& path) { parts->Faults.Order({.Path = path, .IsCut = true}); }

void Server::Transact(const std::function<void(World&)>& work) { parts->Game.Transact(work); }

void Server::OnNewAccount(std::function<void(Account&)> change) {
    // An empty function turns this off again, since NewAccounts::Open tests it before the call.
    Transact([&](World& world) { world.NewAccounts.OnOpened = std::move(change); });
}

void Server::EditAccount(std::int64_t userId, const std::function<void(Account&)>& change) {
    Transact([&](World& world) {
        const Account* const account = world.Accounts.FindByUser(userId);
        if (!account)
            throw std::runtime_error("There is no account of user " + std::to_string(userId));
        // Accounts::Edit completes the account first, so the change finds no list or map missing.
        change(world.Accounts.Edit(*account));
    });
}

Account Server::StoredAccount(std::int64_t userId) {
    Account stored;
    // Goes through EditAccount although it only reads: the copy is of a completed account, and is
    // made while the transaction still holds it.
    EditAccount(userId, [&](const Account& account) { stored = Clone(account); });
    return stored;
}

void Server::EndSessions() {
    Transact([](World& world) { world.Sessions = {}; });
    // The chat keeps sessions of its own, which the World doesn't hold.
    parts->Chat.EndSessions();
}

} // namespace inn::server
