// A client as the server sees one, over real HTTP: it counts its answers, and signs once it has a key.
#pragma once

#include "engine/platform/http/CurlHttp.h"
#include "engine/records/JsonValue.h"
#include "server/Server.h"
#include "wire/Account.h"

#include <gtest/gtest.h>

#include <memory>
#include <string>

namespace inn::server {

class TestClient {
public:
    explicit TestClient(std::string address) : address(std::move(address)) {}
    explicit TestClient(const Server& server) : TestClient(server.Address()) {}

    // Signs in and keeps the session. The guest's token is "local:" and the name.
    AuthLoginToClient Login(const std::string& name);
    std::int64_t UserId(); // of the session

    // The reply as it came.
    HttpReply Post(const std::string& path, const std::string& body,
                   std::vector<std::pair<std::string, std::string>> headers = {});
    HttpReply Get(const std::string& path);
    // The same in its envelope, with the content as JSON.
    HttpReply Send(const std::string& path, const std::string& content = "null");

    // The answer's value. The test fails where there is none, or one that a client could not use.
    template <class Answer> Answer Ask(const std::string& path, const std::string& content = "null") {
        return Value(path, content).As<Answer>();
    }
    // Why the server refuses, or Default where it doesn't.
    ServerFailureType Refused(const std::string& path, const std::string& content = "null");

    // The answer's value, for a look at what it is.
    JsonValue Value(const std::string& path, const std::string& content = "null");

    std::string Clock; // its device's time in ticks, for a server that follows it
    std::string Key;
    std::string AccountId;
    std::string SessionIndex;
    int PacketIndex = 0;

private:
    HttpReply Exchange(HttpRequest request);

    std::string address;
    std::unique_ptr<Http> http = MakeCurlHttp();
};

} // namespace inn::server
