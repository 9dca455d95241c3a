// The HTTP library's server, with connections of our own.
//
// Each connection has a thread and is kept alive, so that neither idle clients nor the chat's polls hold
// up anybody else. A request is bounded in size and time before the library sees it: by itself it reads
// lines, headers and bodies without end.
#pragma once

#include "server/http/Connection.h"

#include <httplib.h>

#include <list>
#include <mutex>
#include <thread>

namespace inn::server {

class HttpServer : httplib::Server {
public:
    explicit HttpServer(Connection::Seconds patience);
    // Waits for the handlers that are running.
    ~HttpServer() override;

    using Server::Get;
    using Server::Post;
    // Answers from now on. Returns the port, which is any free one for 0. Throws where it is taken.
    int Listen(const std::string& host, int port);

private:
    struct Client {
        int Socket; // -1 once it is closed
        bool IsIdle = true;
        std::thread Thread{};
    };

    bool process_and_close_socket(socket_t socket) override;
    bool MakeRoom();
    void Serve(Client& client);
    bool AnswerNext(Connection& connection);

    Connection::Seconds patience;
    std::thread listener;
    std::mutex lock;
    std::list<Client> clients; // the oldest first
};

} // namespace inn::server
