// What the server does with connections that are many, slow or endless, seen from a bare socket.
#include "foundation/text/Format.h"
#include "tests/server/support/ServerHome.h"
#include "tests/server/support/TestClient.h"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <list>

namespace inn::server {
namespace {

class Socket {
public:
    explicit Socket(const Server& server) {
        const sockaddr_in address{
            AF_INET, htons(static_cast<std::uint16_t>(server.Port())), {htonl(INADDR_LOOPBACK)}, {}};
        EXPECT_EQ(connect(descriptor, reinterpret_cast<const sockaddr*>(&address), sizeof address), 0);
    }
    Socket(const Socket&) = delete;
    ~Socket() { close(descriptor); }

    void Send(std::string_view text) const { send(descriptor, text.data(), text.size(), MSG_NOSIGNAL); }
    void Post(const std::string& path, const std::string& body) const {
        Send("POST " + path + " HTTP/1.1\r\npacketindex: 0\r\nContent-Length: " +
             std::to_string(body.size()) + "\r\n\r\n" + body);
    }
    // Whether something has come, or the server has hung up.
    bool HasNews(int milliseconds) const {
        pollfd waiting{descriptor, POLLIN, 0};
        return poll(&waiting, 1, milliseconds) > 0;
    }
    // Up to that text, or all that comes.
    std::string ReadUntil(std::string_view end) const {
        std::string text;
        for (char letter = 0; !text.ends_with(end) && HasNews(5000) && recv(descriptor, &letter, 1, 0) > 0;)
            text += letter;
        return text;
    }

private:
    int descriptor = socket(AF_INET, SOCK_STREAM, 0);
};

TEST(Connections, AreKeptAlive) {
    const Server server;
    const Socket socket(server);
    for (int request = 0; request < 10; ++request) {
        socket.Post("/compatibleversion/getversionsinfo", "{}");
        ASSERT_TRUE(socket.ReadUntil("}}").starts_with("HTTP/1.1 200")) << request;
    }
}

TEST(Connections, AreRefusedBeforeTheyCanFillTheMemory) {
    std::string manyHeaders, manyRanges;
    for (int count = 0; count < 1500; ++count) {
        manyHeaders += "X: 12345\r\n";
        manyRanges += "0-1,";
    }
    const Server server;
    const std::pair<std::string, const char*> cases[] = {
        // The first two never end.
        {"GET /" + std::string(10'000, 'x'), "431"},
        {"GET / HTTP/1.1\r\n" + manyHeaders, "431"},
        {"GET / HTTP/1.1\r\nrAnge: bytes=" + manyRanges + "0-1\r\n\r\n", "416"},
        {"PUT / HTTP/1.1\r\n\r\nand so on", "405"},
        {"POST / HTTP/1.1\r\n\r\nand so on", "411"},
        {"POST / HTTP/1.1\r\nContent-Length: -1\r\n\r\nand so on", "413"},
        {"POST / HTTP/1.1\r\nContent-Length: 9\r\nContent-Type: multipart/form-data; boundary=x\r\n\r\n",
         "415"},
    };
    for (const auto& [request, status] : cases) {
        const Socket socket(server);
        socket.Send(request);
        const std::string answer = socket.ReadUntil("what no answer says");
        EXPECT_TRUE(answer.starts_with(std::string("HTTP/1.1 ") + status)) << request.substr(0, 40) << answer;
        EXPECT_TRUE(socket.HasNews(0)) << "The server hangs up.";
    }
}

TEST(Connections, EndWhereARequestTricklesIn) {
    const Server server({.Patience = 0.1});
    for (const char* const start : {"GET /", "POST / HTTP/1.1\r\nContent-Length: 1000\r\n\r\n"}) {
        const Socket socket(server);
        socket.Send(start);
        int drops = 0;
        for (; drops < 200 && !socket.HasNews(10); ++drops)
            socket.Send("x");
        EXPECT_LT(drops, 200) << start;
    }
}

TEST(Connections, ThatWaitOrIdleHoldNobodyUp) {
    const ServerHome home;
    const Server server({.Home = home.Path()});
    const std::string chat = "/ChatServer/Implementation/Services/";
    const auto packet = [](const std::string& token, int channel, const std::string& parameters = "") {
        return Format(R"({{"Token":"{0}","IdempotentChannel":{1},"PacketIndex":0,"Parameters":[{2}]}})",
                      token, channel, parameters);
    };
    TestClient client(server);
    std::vector<std::string> tokens;
    for (int player = 0; player < 200; ++player) {
        client.Login(std::to_string(player));
        const auto login = Format(R"("GOOGLE","local:{0}","{1}","","English","0")", player, 100'001 + player);
        const HttpReply reply = client.Post(chat + "AuthService/Login", packet("", 0, login));
        tokens.push_back(JsonValue::Parse(reply.Body)["UserData"]["Token"].As<std::string>());
        client.Key = client.SessionIndex = "";
    }
    std::list<Socket> polls, idle;
    for (const std::string& token : tokens)
        polls.emplace_back(server).Post(chat + "LongPollingChannelService/GetMessage", packet(token, 1));
    while (idle.size() < 50)
        idle.emplace_back(server);

    TestClient late(server);
    late.Login("0");
    late.Value("/account/updatemidnightpush", "true");
    for (const Socket& poll : polls)
        ASSERT_FALSE(poll.HasNews(0)) << "The poll is still open.";
    late.Post(chat + "GeneralChannelService/SendMessage",
              packet(tokens[0], 0, R"({"MessageType":"guildshop_productpurchased"})"));
    for (const Socket& poll : polls)
        ASSERT_TRUE(poll.ReadUntil("purchased").ends_with("purchased"));
}

} // namespace
} // namespace inn::server
