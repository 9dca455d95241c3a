#include "server/Server.h"

#include "engine/platform/ManualClock.h"
#include "engine/program/FastRun.h"
#include "server/FaultInjector.h"
#include "server/chat/ChatServer.h"
#include "server/game/GameServer.h"

#include <httplib.h>

#include <charconv>
#include <stdexcept>
#include <thread>

namespace inn::server {

namespace {

constexpr std::size_t longestPath = 200;
constexpr std::size_t longestBody = 1 << 20;
constexpr std::size_t workers = 32; // each poll of the chat holds one
constexpr int patience = 5;         // seconds for a client that stops in the middle of its request

Request Received(const httplib::Request& posted) {
    return {
        .Path = posted.path,
        .AccountId = posted.get_header_value("accountid"),
        .SessionIndex = posted.get_header_value("sessionindex"),
        .PacketIndex = posted.get_header_value("packetindex"),
        .Body = posted.body,
    };
}

// Never back: what has happened stays in the past.
void FollowClient(engine::ManualClock& clock, const std::string& text) {
    std::int64_t ticks = 0;
    std::from_chars(text.data(), text.data() + text.size(), ticks);
    if (ticks > clock.UniversalTicks())
        clock.SetUniversalTicks(ticks);
}

// The library bounds only bodies that say their length and are not packed. Others are turned away
// before they are read, and so are long paths: it matches them by regular expressions, which recurse.
int StatusOfUnbounded(const httplib::Request& asked) {
    if (asked.path.size() > longestPath)
        return 414;
    if (asked.has_header("Transfer-Encoding") ||
        (asked.method == "POST" && !asked.has_header("Content-Length")))
        return 411;
    if (asked.has_header("Content-Encoding"))
        return 415;
    return 0;
}

// The client learns that an answer begins, and never gets it.
void CutOff(httplib::Response& response) {
    response.status = 200;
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
    httplib::Server Http;
    std::string Host;
    int Port;
    std::thread Listener;
};

Server::Parts::Parts(const ServerSettings& settings)
    : Game(settings), Chat([this](const std::string& accountId) { return Game.FindMember(accountId); }),
      Host(settings.Host) {
    Http.new_task_queue = [] { return new httplib::ThreadPool(workers); };
    Http.set_payload_max_length(longestBody);
    Http.set_read_timeout(patience);
    // Between requests a connection would hold a worker.
    Http.set_keep_alive_max_count(1);
    Http.set_pre_routing_handler(
        [clock = settings.Clock](const httplib::Request& asked, httplib::Response& response) {
            if (clock)
                FollowClient(*clock, asked.get_header_value(std::string(engine::clockHeader)));
            const int refusal = StatusOfUnbounded(asked);
            if (!refusal)
                return httplib::Server::HandlerResponse::Unhandled;
            response.status = refusal;
            return httplib::Server::HandlerResponse::Handled;
        });
    Http.Get("/speccrccheck/getfile",
             [this](const auto& asked, auto& response) { SendTable(asked, response); });
    Http.Post(".*", [this](const httplib::Request& posted, httplib::Response& response) {
        Post(posted, response);
    });

    Port = settings.Port ? settings.Port : Http.bind_to_any_port(Host);
    if (Port < 0 || (settings.Port && !Http.bind_to_port(Host, Port)))
        throw std::runtime_error("Can't listen on " + Host + ":" + std::to_string(settings.Port));
    Listener = std::thread([this] { Http.listen_after_bind(); });
    while (!Http.is_running())
        std::this_thread::yield(); // it can't be stopped before
}

Server::Parts::~Parts() {
    Faults.Close();
    Chat.Close();
    Http.stop();
    Listener.join();
}

void Server::Parts::Post(const httplib::Request& posted, httplib::Response& response) {
    const Request request = Received(posted);
    const Fault fault = Faults.Take(request.Path);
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
    Transact([&](World& world) { world.NewAccounts.OnOpened = std::move(change); });
}

void Server::EditAccount(std::int64_t userId, const std::function<void(Account&)>& change) {
    Transact([&](World& world) {
        const Account* const account = world.Accounts.FindByUser(userId);
        if (!account)
            throw std::runtime_error("There is no account of user " + std::to_string(userId));
        change(world.Accounts.Edit(*account));
    });
}

Account Server::StoredAccount(std::int64_t userId) {
    Account stored;
    EditAccount(userId, [&](const Account& account) { stored = Clone(account); });
    return stored;
}

void Server::EndSessions() {
    Transact([](World& world) { world.Sessions.Clear(); });
    parts->Chat.EndSessions();
}

} // namespace inn::server
