/*
 * Sends queued requests one at a time and sorts out what comes back. An answer that can be read
 * updates the packet index and the shared user data, lets the next request go and then reaches its
 * callback; anything else goes to the handlers, which choose between a resend and giving up.
 * currentRequest stays set from the first sending until one of these ends it, which keeps the
 * order. Comparing handles with it tells whether a request still matters after a handler or a
 * wait.
 */
#include "net/chat/ChatClient.h"

#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/platform/Http.h"
#include "engine/records/JsonValue.h"

#include <utility>

namespace inn::chat {

namespace {

// Merges an answer into what is held: a missing text keeps the old value, so an answer without a
// token does not erase the session's.
void PartialUpdateUserData(UserData& held, const UserData& data) {
    for (const auto field : {&UserData::DisplayName, &UserData::Token, &UserData::UserID,
                             &UserData::PublicUserCode, &UserData::GameUserID, &UserData::ChannelType})
        if (!(data.*field).IsMissing())
            held.*field = data.*field;
    held.ChannelIndex = data.ChannelIndex;
}

} // namespace

ChatClient::ChatClient(Component& host, Record<UserData>& userData, int idempotentChannel)
    : host(host), userData(userData), idempotentChannel(idempotentChannel),
      webClient(*Engine::Current().Platform().Http) {}

// Cancelling comes first, so that no answer of the old session can meet the new state. The long
// poll setting of the WebClient survives.
void ChatClient::Initialize(std::string serverUrl, FailoverDelegate failover) {
    webClient.CancelAll();
    webClient.ServerUrl = std::move(serverUrl);
    currentRequest.reset();
    requestQueue.clear();
    defaultFailover = std::move(failover);
    packetIndex = 0;
}

void ChatClient::RawRequest(ChatRequest request) {
    requestQueue.push_back(std::make_shared<Queued>(Queued{std::move(request), userData->Token}));
    TryNextRequest();
}

void ChatClient::TryNextRequest() {
    if (currentRequest || requestQueue.empty())
        return;
    currentRequest = std::move(requestQueue.front());
    requestQueue.pop_front();
    Send();
}

// The body is built anew for each sending. A resend still carries the same packet index, since
// nothing else can be answered on this client in between.
void ChatClient::Send() {
    std::string body = R"({"PacketIndex":)" + std::to_string(packetIndex) + R"(,"IdempotentChannel":)" +
                       std::to_string(idempotentChannel) + R"(,"Token":)" + WriteJson(currentRequest->Token) +
                       R"(,"Parameters":)" + currentRequest->Request.Parameters + "}";
    webClient.Request(
        std::string(currentRequest->Request.Path), std::move(body), {},
        [this, request = currentRequest](int status, const std::string& content, const HttpHeaders&) {
            TakeReply(request, status, content);
        });
}

void ChatClient::TakeReply(const Handle& request, int status, const std::string& content) {
    if (status != 200)
        return OnFailOver(request, status, content);

    Text haltReason;
    Record<UserData> data;
    // All parts are read before the session changes. An answer that fails halfway leaves index and
    // user data as they were, and the handlers get status 200 with the exception's text.
    try {
        const auto reply = JsonValue::Parse(content);
        if (reply.Type() != JsonValue::Kind::Object)
            throw JsonError("An answer comes in an envelope.");
        if (request->Request.Read)
            request->Request.Read(reply["ReturnValue"]);
        haltReason = reply["HaltReason"].As<Text>();
        data = reply["UserData"].As<Record<UserData>>();
    } catch (const std::exception& e) {
        return OnFailOver(request, status, e.what());
    }
    // Login without a token leaves with 0 and does not count, so the next request has 0 too, and
    // the one after its answer 1.
    if (!request->Token.IsMissing())
        ++packetIndex;
    if (userData.IsMissing())
        userData = data;
    else if (!data.IsMissing())
        PartialUpdateUserData(userData.Edit(), *data);

    // The next request leaves before the callback runs, so what the callback asks for lines up
    // behind those already waiting. The handle keeps this request alive after the reset.
    currentRequest.reset();
    TryNextRequest();
    if (request->Request.Callback)
        Guarded("A chat answer's callback", [&] { request->Request.Callback(haltReason); });
}

void ChatClient::OnFailOver(const Handle& request, int status, const std::string& content) {
    // Either handler may log in anew, which replaces the default one while it runs.
    const FailoverDelegate byDefault = defaultFailover;
    auto action = FailoverActions::NONE;
    Guarded("A chat request's handler", [&] {
        const auto& own = request->Request.FailOver;
        // A request's own handler can pass the decision on by returning RunDefaultFailover; a
        // request without one starts there.
        action = own ? own(status, content) : FailoverActions::RunDefaultFailover;
        if (action == FailoverActions::RunDefaultFailover)
            action = byDefault(status, content);
    });
    if (request != currentRequest)
        return; // the answer was about a request that the new login has abandoned

    if (action == FailoverActions::Retry) {
        host.Start(WaitAndTryAgain(request));
    } else {
        // Whatever is not Retry ends the request: its callback never runs.
        currentRequest.reset();
        TryNextRequest();
    }
}

// Takes the handle by value, because a reference might not outlive the wait. currentRequest is
// still set meanwhile, so no other request overtakes this one.
Routine ChatClient::WaitAndTryAgain(Handle request) {
    co_await RealSeconds(1);
    if (request == currentRequest)
        Send();
}

} // namespace inn::chat
