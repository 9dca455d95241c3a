#include "net/RawClient.h"

#include "data/constants/SharedConstants.h"
#include "engine/platform/DeviceClock.h"
#include "engine/records/JsonValue.h"
#include "foundation/log/LoggerYelt.h"
#include "net/SignedToken.h"

#include <stdexcept>
#include <utility>

namespace inn {

namespace {

constexpr int timedOut = 408;

// How often it is worth asking again: a server that took its whole minute will not be quick now, while a line
// that has failed at once may be back in a second.
int MostLostAnswers(const std::string& content) { return content == "timeout" ? 1 : 3; }

ServerFailureType FailureTypeOf(int status, const HttpHeaders& header) {
    if (const auto named = header.find(SharedConstants::ServerFailureTypeHeaderName); named != header.end()) {
        const auto type = FromText<ServerFailureType>(named->second);
        const bool isKnown = type && InfoOf<ServerFailureType>().NameOf(static_cast<int>(*type));
        return isKnown ? *type : ServerFailureType::Unknown;
    }
    return status == timedOut ? ServerFailureType::TimeOut : ServerFailureType::Unknown;
}

void ReadAnswer(const std::string& json, const PendingAnswer& answer) {
    const auto envelope = JsonValue::Parse(json);
    if (envelope.Type() != JsonValue::Kind::Object)
        throw JsonError("An answer comes in an envelope.");
    const auto value = envelope["ReturnValue"];
    if (answer.Type && !value.IsMissing())
        ReadJson(*answer.Type, answer.Value.get(), value);
}

} // namespace

RawClient::RawClient(std::string serverUrl, const VersionInfo& version, Http& http,
                     FailoverDelegate defaultFailover)
    : version(version), defaultFailover(std::move(defaultFailover)), client(http) {
    client.ServerUrl = std::move(serverUrl);
}

void RawClient::Request(ServerRequest request) {
    if (ApiKey.IsMissing())
        return;
    if (request.Attention == WithIndicator)
        NeedLoadingIndicator();
    requestQueue.push_back(std::move(request));
    TryNextRequest();
}

void RawClient::CloseSession() {
    ApiKey = {};
    for (ServerRequest& request : std::exchange(requestQueue, {}))
        ReleaseIndicatorOf(request);
}

void RawClient::TryNextRequest() {
    if (currentRequest || requestQueue.empty())
        return;
    currentRequest = std::move(requestQueue.front());
    requestQueue.pop_front();
    Send();
}

void RawClient::Send() {
    try {
        HttpHeaders header = headers;
        header[SharedConstants::ServerHeaderName_PacketIndex] = std::to_string(PacketIndex);
        std::string body = RequestPacket(version, currentRequest->Content);
        if (!ApiKey.IsEmpty())
            body = MakeSignedToken(body, ApiKey);
        client.Request(std::string(currentRequest->Path), std::move(body), header,
                       [this, sending = Sending{PacketIndex, ApiKey}](int status, const std::string& content,
                                                                      const HttpHeaders& header) {
                           TakeReply(sending, status, content, header);
                       });
    } catch (const std::exception& e) {
        OnClientProcessFailed(e);
    }
}

void RawClient::TakeReply(const Sending& sending, int status, const std::string& content,
                          const HttpHeaders& header) {
    try {
        if (status == 200)
            return OnAnswer(sending, content, header);
        try {
            OnFailOver(status, content, header);
        } catch (const std::exception&) {
            OnFailOver(status, content, header); // a handler that has thrown gets a second chance
        }
    } catch (const std::exception& e) {
        OnClientProcessFailed(e);
    }
}

void RawClient::OnAnswer(const Sending& sending, const std::string& content, const HttpHeaders& header) {
    const Text& key = sending.ApiKey;
    ReadAnswer(key.IsEmpty() ? content : ReadSignedToken(content, key), currentRequest->Answer);
    ++PacketIndex;
    ServerRequest answered = *std::exchange(currentRequest, std::nullopt);
    TryNextRequest(); // the server works on it while this answer is applied

    if (Success)
        Success(sending.PacketIndex, header);
    ReleaseIndicatorOf(answered);
    if (answered.Answer.Callback)
        answered.Answer.Callback();
}

void RawClient::OnFailOver(int status, const std::string& content, const HttpHeaders& header) {
    const ServerFailureType type = FailureTypeOf(status, header);
    const auto logId = header.find(SharedConstants::ServerFailureIDHeaderName);
    LoggerYelt::Warning("[ErrorFailureType] {0} [LogID] {1}", ToText(type),
                        logId != header.end() ? logId->second : std::string());

    if (ApiKey.IsMissing()) // closed meanwhile, and the player knows why
        return GiveUp();
    const bool isLost = status == timedOut && !header.contains(SharedConstants::ServerFailureTypeHeaderName);
    if (isLost && currentRequest->LostAnswers < MostLostAnswers(content))
        return currentRequest->LostAnswers++ == 0 ? Send() : SendAgain(); // most gaps are over at once

    ReleaseIndicatorOf(*currentRequest);
    const FailoverDelegate own = isLost ? nullptr : currentRequest->FailOver;
    FailoverActions action = own ? own(type) : FailoverActions::RunDefaultFailover;
    if (action == FailoverActions::RunDefaultFailover)
        action = defaultFailover(type);
    action == FailoverActions::Retry ? SendAgain() : GiveUp();
}

void RawClient::SendAgain() {
    DeviceClock().Sleep(1);
    Send();
}

void RawClient::GiveUp() {
    ReleaseIndicatorOf(*currentRequest);
    currentRequest.reset();
    TryNextRequest();
}

void RawClient::ReleaseIndicatorOf(ServerRequest& request) {
    if (std::exchange(request.Attention, InBackground) == WithIndicator)
        ReleaseLoadingIndicator();
}

void RawClient::OnClientProcessFailed(const std::exception& e) const {
    if (RawClientProcessFailed)
        RawClientProcessFailed(e);
}

// --- What operations hand over

void AnyOperation::Ask(const TypeInfo* type, const void* content, PendingAnswer answer,
                       FailoverDelegate failOver) const {
    try {
        // What neither carries nor brings anything is sent as an empty record.
        const char* const nothing = answer.Type || attention == InBackground ? "null" : "{}";
        client.Request({path, type ? WriteJson(*type, content) : nothing, std::move(answer),
                        std::move(failOver), attention});
    } catch (const std::exception& e) {
        client.OnClientProcessFailed(e);
    }
}

} // namespace inn
