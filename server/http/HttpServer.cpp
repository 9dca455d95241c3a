#include "server/http/HttpServer.h"

#include "engine/core/Log.h"

#include <algorithm>
#include <stdexcept>

namespace inn::server {

namespace {

constexpr std::size_t longestHead = 8192;
constexpr std::size_t longestPath = 200;
constexpr std::size_t longestBody = 1 << 20;
constexpr std::size_t mostClients = 900; // a player has up to three; a process has 1,024 files by default
constexpr std::chrono::seconds idleTime{60};

// The library's tasks only hand a socket over.
struct AtOnce : httplib::TaskQueue {
    void enqueue(std::function<void()> task) override { task(); }
    void shutdown() override {}
};

// These two return the status that refuses a request, or 0. The library takes ranges, paths and the parts
// of a form apart by regular expressions, which recurse; and it bounds only bodies that are not packed.
int RefusalOfHead(std::string_view head) {
    if (head.size() > longestHead)
        return 431;
    const auto lower = [](unsigned char letter) { return std::tolower(letter); };
    return std::ranges::search(head, std::string_view("\nrange:"), {}, lower).empty() ? 0 : 416;
}

int RefusalOf(const httplib::Request& asked) {
    if (asked.method != "GET" && asked.method != "POST")
        return 405;
    if (asked.path.size() > longestPath)
        return 414;
    if (asked.has_header("Transfer-Encoding") ||
        (asked.method == "POST" && !asked.has_header("Content-Length")))
        return 411;
    if (asked.get_header_value<std::uint64_t>("Content-Length") > longestBody)
        return 413;
    if (asked.has_header("Content-Encoding") || asked.is_multipart_form_data())
        return 415;
    return 0;
}

} // namespace

HttpServer::HttpServer(Connection::Seconds patience) : patience(patience) {
    new_task_queue = [] { return new AtOnce; };
    set_tcp_nodelay(true);
    set_keep_alive_timeout(idleTime.count());
    set_keep_alive_max_count(std::numeric_limits<int>::max()); // only told to the client
    // The library's own options would share the port with another server.
    set_socket_options([](socket_t socket) {
        const int yes = 1;
        setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    });
    set_pre_routing_handler([](const httplib::Request& asked, httplib::Response& response) {
        const int refusal = RefusalOf(asked);
        if (!refusal)
            return HandlerResponse::Unhandled;
        response.status = refusal;
        response.set_header("Connection", "close");
        return HandlerResponse::Handled;
    });
}

HttpServer::~HttpServer() {
    if (!listener.joinable())
        return;
    stop();
    listener.join();
    {
        const std::lock_guard guard(lock);
        for (const Client& client : clients)
            shutdown(client.Socket, SHUT_RD); // an answer under way still leaves
    }
    for (Client& client : clients)
        client.Thread.join();
}

int HttpServer::Listen(const std::string& host, int port) {
    const int bound = port == 0 ? bind_to_any_port(host) : bind_to_port(host, port) ? port : -1;
    if (bound < 0)
        throw std::runtime_error("Can't listen on " + host + ":" + std::to_string(port) +
                                 ". Is another server using the port?");
    ::listen(svr_sock_, SOMAXCONN); // the library lets only five wait
    listener = std::thread([this] { listen_after_bind(); });
    while (!is_running())
        std::this_thread::yield(); // it can't be stopped before
    return bound;
}

bool HttpServer::process_and_close_socket(socket_t socket) {
    const std::lock_guard guard(lock);
    const auto start = [&] {
        std::list<Client> added(1);
        Client& client = added.front();
        client.Socket = socket;
        client.Thread = std::thread([this, &client] { Serve(client); });
        clients.splice(clients.end(), added);
    };
    const bool isServed = MakeRoom() && engine::Guarded("A new connection", start);
    if (!isServed)
        close(socket);
    return isServed;
}

// Where there are too many, the oldest that is idle goes. Its client connects again when it has to.
bool HttpServer::MakeRoom() {
    clients.remove_if([](Client& client) {
        if (client.Socket < 0)
            client.Thread.join();
        return client.Socket < 0;
    });
    if (clients.size() < mostClients)
        return true;
    const auto idle = std::ranges::find_if(clients, &Client::IsIdle);
    if (idle == clients.end())
        return false;
    idle->IsIdle = false;
    shutdown(idle->Socket, SHUT_RD);
    return true;
}

void HttpServer::Serve(Client& client) {
    const auto setIdle = [&](bool isIdle) {
        const std::lock_guard guard(lock);
        client.IsIdle = isIdle;
    };
    engine::Guarded("A connection", [&] {
        Connection connection(client.Socket, patience);
        while (connection.AwaitRequest(idleTime)) {
            setIdle(false);
            if (!AnswerNext(connection))
                break;
            setIdle(true);
        }
    });
    const std::lock_guard guard(lock);
    close(std::exchange(client.Socket, -1));
}

// Says whether another request may follow.
bool HttpServer::AnswerNext(Connection& connection) {
    const auto head = connection.PeekHead(longestHead);
    if (!head)
        return false;
    if (const int refusal = RefusalOfHead(*head)) {
        connection.write("HTTP/1.1 " + std::to_string(refusal) +
                         " Refused\r\nConnection: close\r\nContent-Length: 0\r\n\r\n");
        connection.Linger();
        return false;
    }
    bool isAccepted = false, isLast = false;
    const auto look = [&](const httplib::Request& asked) { isAccepted = !RefusalOf(asked); };
    if (!process_request(connection, false, isLast, look))
        return false;
    if (!isAccepted)
        connection.Linger();
    return isAccepted && !isLast && !connection.IsBroken() && is_running();
}

} // namespace inn::server
