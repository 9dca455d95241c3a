#include "engine/platform/http/CurlHttp.h"

#include "tests/engine/WebServer.h"

#include <gmock/gmock.h>

#include <cstdlib>
#include <future>
#include <thread>

#include <openssl/rsa.h>
#include <openssl/x509.h>

namespace engine {

using testing::ElementsAre;

class HttpTest : public testing::Test {
protected:
    HttpTest() {
        server.Post("/echo", [](const httplib::Request& request, httplib::Response& response) {
            response.set_header("Server_Time", "  now ");
            response.set_header("Server_Time", "later");
            response.set_content(request.get_header_value("Token") + ":" + request.body, "text/plain");
        });
        server.Get("/port", [](const httplib::Request& request, httplib::Response& response) {
            response.set_content(std::to_string(request.remote_port), "text/plain");
        });
        server.Get("/refused",
                   [](const httplib::Request&, httplib::Response& response) { response.status = 503; });
        server.Get("/held", [this](const httplib::Request&, httplib::Response&) { released.wait(); });
        port = server.bind_to_any_port("127.0.0.1");
        thread = std::thread([this] { server.listen_after_bind(); });
    }
    ~HttpTest() override {
        http.reset(); // the server waits for open connections
        Release();
        server.stop();
        thread.join();
    }

    void Release() {
        if (!std::exchange(isReleased, true))
            release.set_value();
    }
    std::uint64_t Send(std::string name, HttpRequest request) {
        if (request.Address.starts_with("/"))
            request.Address = "http://127.0.0.1:" + std::to_string(port) + request.Address;
        return http->Send(std::move(request), [this, name](HttpReply reply) {
            names.push_back(name);
            last = std::move(reply);
        });
    }
    void Await() {
        http->AwaitAnswers();
        http->Poll();
    }

    std::promise<void> release;
    std::shared_future<void> released = release.get_future().share();
    bool isReleased = false;
    httplib::Server server;
    int port = 0;
    std::thread thread;

    std::vector<std::string> names;
    HttpReply last;
    std::unique_ptr<Http> http = MakeCurlHttp();
};

TEST_F(HttpTest, SendsAndReceives) {
    Send("post", {.Address = "/echo", .Body = "{\"a\":1}", .Headers = {{"Token", "abc"}}});
    Await();
    EXPECT_EQ(last.Failure, HttpFailure::None);
    EXPECT_EQ(last.Status, 200);
    EXPECT_EQ(last.Body, "abc:{\"a\":1}");
    EXPECT_EQ(last.Headers["server_time"], "now");
}

TEST_F(HttpTest, AsksNoProxyForAServerOnThisMachine) {
    const char* const before = std::getenv("http_proxy");
    const std::string kept = before ? before : "";
    setenv("http_proxy", "http://127.0.0.1:1", 1); // where nobody answers
    for (const std::string host : {"127.0.0.1", "localhost"}) {
        Send(host, {.Address = "http://" + host + ":" + std::to_string(port) + "/echo"});
        Await();
        EXPECT_EQ(last.Status, 200) << host;
    }
    before ? setenv("http_proxy", kept.c_str(), 1) : unsetenv("http_proxy");
}

TEST_F(HttpTest, KeepsConnectionsAlive) {
    Send("first", {.Address = "/port", .IsPost = false});
    Await();
    const std::string firstPort = last.Body;
    Send("second", {.Address = "/port", .IsPost = false});
    Await();
    EXPECT_EQ(last.Body, firstPort);
}

TEST_F(HttpTest, AnswersComeAsTheyArriveAndCancelledOnesNever) {
    Send("held", {.Address = "/held", .IsPost = false, .IsLongPoll = true});
    const auto cancelled = Send("cancelled", {.Address = "/held", .IsPost = false});
    Send("quick", {.Address = "/echo"});
    http->Cancel(cancelled);
    EXPECT_THAT(names, ElementsAre());
    Await(); // not for the long poll
    EXPECT_THAT(names, ElementsAre("quick"));
    Release();
    while (names.size() < 2)
        http->Poll();
    EXPECT_THAT(names, ElementsAre("quick", "held"));
}

// As one does that sleeps before it asks again, on a clock that is set by hand.
TEST_F(HttpTest, ACallbackMayAwaitTheAnswersBesideIt) {
    for (const char* const name : {"first", "second"})
        http->Send({.Address = "http://127.0.0.1:" + std::to_string(port) + "/echo"}, [=, this](HttpReply) {
            http->AwaitAnswers();
            names.emplace_back(name);
        });
    Await();
    EXPECT_EQ(names.size(), 2u);
}

TEST_F(HttpTest, TellsHowARequestFailed) {
    struct Case {
        HttpRequest Request;
        HttpFailure Failure;
        int Status;
    };
    for (const auto& [request, failure, status] : {
             Case{{.Address = "/refused", .IsPost = false}, HttpFailure::None, 503},
             Case{{.Address = "/held", .IsPost = false, .TimeOut = 0.05}, HttpFailure::TimeOut, 0},
             Case{{.Address = "http://127.0.0.1:1/"}, HttpFailure::NoConnection, 0},
             Case{{.Address = "file:///etc/hostname", .IsPost = false}, HttpFailure::NoConnection, 0},
         }) {
        Send(request.Address, request);
        Await();
        EXPECT_EQ(names.back(), request.Address);
        EXPECT_EQ(last.Failure, failure) << request.Address;
        EXPECT_EQ(last.Status, status) << request.Address;
    }
}

TEST_F(HttpTest, RefusesAnUnknownCertificate) {
    const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(EVP_RSA_gen(2048), &EVP_PKEY_free);
    const std::unique_ptr<X509, decltype(&X509_free)> certificate(X509_new(), &X509_free);
    X509_gmtime_adj(X509_getm_notBefore(certificate.get()), 0);
    X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 3600);
    X509_set_pubkey(certificate.get(), key.get());
    X509_sign(certificate.get(), key.get(), EVP_sha256());

    httplib::SSLServer secure(certificate.get(), key.get());
    secure.Get("/", [](const httplib::Request&, httplib::Response& response) {
        response.set_content("x", "text/plain");
    });
    const int securePort = secure.bind_to_any_port("127.0.0.1");
    std::thread listening([&] { secure.listen_after_bind(); });
    Send("secure", {.Address = "https://127.0.0.1:" + std::to_string(securePort) + "/", .IsPost = false});
    Await();
    secure.stop();
    listening.join();
    EXPECT_EQ(last.Failure, HttpFailure::NoConnection);
    EXPECT_EQ(last.Body, "");
}

} // namespace engine
