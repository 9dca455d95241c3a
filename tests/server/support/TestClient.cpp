#include "tests/server/support/TestClient.h"

#include "engine/program/FastRun.h"
#include "net/SignedToken.h"
#include "wire/Envelopes.h"

#include <cstdlib>

namespace inn::server {

namespace {

// Most tests have universal time, those of the game too. All servers of a program go by the calendars that
// the first has read.
[[maybe_unused]] const int zoneIsSet = setenv("TZ", "UTC", 1);

} // namespace

AuthLoginToClient TestClient::Login(const std::string& name) {
    const LoginRequestInfo request{.AccessToken = "local:" + name,
                                   .LoginPlatformType = PlatformTypes::GOOGLE};
    PacketIndex = 0;
    const auto answer = Ask<AuthLoginToClient>("/auth/login", engine::WriteJson(request));
    Key = answer.apikey;
    AccountId = answer.AccountID;
    SessionIndex = std::to_string(answer.SessionIndex);
    return answer;
}

std::int64_t TestClient::UserId() { return Value("/account/retrieve")["userId"].As<std::int64_t>(); }

HttpReply TestClient::Post(const std::string& path, const std::string& body,
                           std::vector<std::pair<std::string, std::string>> headers) {
    HttpRequest request{.Address = address + path, .Body = body, .Headers = std::move(headers)};
    request.Headers.emplace_back("Content-Type", "application/json; charset=UTF-8");
    request.Headers.emplace_back("packetindex", std::to_string(PacketIndex));
    if (!Clock.empty())
        request.Headers.emplace_back(engine::clockHeader, Clock);
    if (!SessionIndex.empty()) {
        request.Headers.emplace_back("sessionindex", SessionIndex);
        request.Headers.emplace_back("accountid", AccountId);
    }
    return Exchange(std::move(request));
}

HttpReply TestClient::Get(const std::string& path) {
    return Exchange({.Address = address + path, .IsPost = false});
}

HttpReply TestClient::Exchange(HttpRequest request) {
    HttpReply reply;
    http->Send(std::move(request), [&](HttpReply received) { reply = std::move(received); });
    http->AwaitAnswers();
    http->Poll();
    return reply;
}

HttpReply TestClient::Send(const std::string& path, const std::string& content) {
    const std::string packet = RequestPacket({}, content);
    return Post(path, Key.empty() ? packet : MakeSignedToken(packet, Key));
}

JsonValue TestClient::Value(const std::string& path, const std::string& content) {
    const std::string key = Key;
    const HttpReply reply = Send(path, content);
    EXPECT_EQ(reply.Status, 200) << path;
    if (reply.Status != 200)
        return {};
    EXPECT_EQ(reply.Headers.at("packetindex"), std::to_string(PacketIndex)) << path;
    EXPECT_TRUE(UTCDateTime::TryParse(reply.Headers.at("server_time"))) << path;
    ++PacketIndex;
    return JsonValue::Parse(key.empty() ? reply.Body : ReadSignedToken(reply.Body, key))["ReturnValue"];
}

ServerFailureType TestClient::Refused(const std::string& path, const std::string& content) {
    const HttpReply reply = Send(path, content);
    const auto reason = reply.Headers.find("failuretype");
    if (reply.Status == 200 || reason == reply.Headers.end())
        return ServerFailureType::Default;
    return engine::FromText<ServerFailureType>(reason->second).value();
}

} // namespace inn::server
