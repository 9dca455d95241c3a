// The one connection to the game server. Every request of every feature goes through it, one at a
// time and in order: the next one leaves when the server has answered the one before, or when that has
// been given up.
//
// An answer that is lost on its way is no refusal: the server may have done what it was asked. So the same
// request is sent again, which brings its first answer. Where nothing comes of that either, the policy
// decides at once. No feature hears of it.
//
// Features ask through the operations of NetworkAPI. Main thread only; no callback of its own may
// destroy it.
#pragma once

#include "engine/core/Bind.h"
#include "engine/records/Text.h"
#include "net/Operation.h"
#include "net/WebClient.h"
#include "wire/Envelopes.h"

#include <deque>
#include <exception>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace inn {

struct ServerRequest {
    std::string_view Path; // lives as long as the program
    std::string Content;   // JSON
    PendingAnswer Answer;
    FailoverDelegate FailOver;
    inn::Attention Attention = WithIndicator;
    int LostAnswers = 0;
};

class RawClient {
public:
    // The policy decides where a request brings no handler of its own. It never defers to itself.
    RawClient(std::string serverUrl, const VersionInfo& version, Http& http,
              FailoverDelegate defaultFailover);

    // Empty until the login: bodies are plain. Then a key, and both sides sign. Missing once the session
    // is closed.
    Text ApiKey = "";
    // How many requests the server has answered in this session. Each carries the number at its sending.
    int PacketIndex = 0;

    // Sent with every request from now on.
    void SetHeader(const std::string& key, std::string value) { headers[key] = std::move(value); }

    void Request(ServerRequest request);
    // Drops what waits and takes nothing any more. The player is left with what the last failure tells.
    void CloseSession();

    // After each answer, before its callback runs, with the packet index of its request.
    std::function<void(int packetIndex, const HttpHeaders& header)> Success;
    // What cannot be built, sent, read or digested. There is no way on from here.
    std::function<void(const std::exception& e)> RawClientProcessFailed;
    void OnClientProcessFailed(const std::exception& e) const;

    // In pairs, around each request that does not run in the background.
    Event<> NeedLoadingIndicator;
    Event<> ReleaseLoadingIndicator;

private:
    // What a request left with. The login's answer brings a key while the next one is on its way.
    struct Sending {
        int PacketIndex;
        Text ApiKey;
    };

    void TryNextRequest();
    void Send();
    void TakeReply(const Sending& sending, int status, const std::string& content, const HttpHeaders& header);
    void OnAnswer(const Sending& sending, const std::string& content, const HttpHeaders& header);
    void OnFailOver(int status, const std::string& content, const HttpHeaders& header);
    void SendAgain();
    void GiveUp();
    void ReleaseIndicatorOf(ServerRequest& request);

    const VersionInfo version;
    const FailoverDelegate defaultFailover;
    HttpHeaders headers;
    std::optional<ServerRequest> currentRequest; // sent, or about to be sent again
    std::deque<ServerRequest> requestQueue;
    WebClient client;
};

} // namespace inn
