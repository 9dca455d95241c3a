// One queue of requests to the chat server, which has a protocol of its own: plain JSON, an operation's
// arguments in a list, and a token that the login brings.
//
// One request at a time, in order. The server knows a repeated one by its channel and packet index.
// What was begun before Initialize is abandoned by it, with its resends and late answers. Belongs to
// a ChatAPI.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Record.h"
#include "net/Operation.h"
#include "net/WebClient.h"
#include "wire/Chat.h"

#include <cstdint>
#include <deque>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

namespace engine {
class JsonValue;
}

namespace inn::chat {

using FailoverDelegate = std::function<FailoverActions(int statusCode, const std::string& responseContent)>;

struct ChatRequest {
    std::string_view Path;
    std::string Parameters = "[]";                            // JSON
    std::function<void(const JsonValue& returnValue)> Read{}; // what it cannot read counts as a failure
    // With the server's reason for not doing it, missing where it was done.
    std::function<void(const Text& haltReason)> Callback{};
    FailoverDelegate FailOver{}; // or else the default one
};

class ChatClient {
public:
    // The session's data are shared by the clients of one ChatAPI, and any answer may renew them.
    ChatClient(Component& host, Record<UserData>& userData, int idempotentChannel);

    WebClient& Web() { return webClient; }
    void Initialize(std::string serverUrl, FailoverDelegate defaultFailover);
    void RawRequest(ChatRequest request);

private:
    struct Queued {
        ChatRequest Request;
        Text Token; // as it was when the request was made
    };
    using Handle = std::shared_ptr<const Queued>;

    void TryNextRequest();
    void Send();
    void TakeReply(const Handle& request, int status, const std::string& content);
    void OnFailOver(const Handle& request, int status, const std::string& content);
    Routine WaitAndTryAgain(Handle request);

    Component& host;
    Record<UserData>& userData;
    const int idempotentChannel;
    std::int64_t packetIndex = 0; // answers to requests with a token
    Handle currentRequest;
    std::deque<Handle> requestQueue;
    FailoverDelegate defaultFailover;
    WebClient webClient;
};

} // namespace inn::chat
