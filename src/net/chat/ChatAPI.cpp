/*
 * Turns each chat operation into a path with a JSON list of arguments and hands it to one of two
 * clients: GetMessage to the polling one, the others to the default one. Both clients share the
 * user data held here, so a token that an answer brings on either serves later requests on both.
 * Initialize has to run before the first request, since it gives the clients their address and
 * default handler.
 */
#include "net/chat/ChatAPI.h"

#include "engine/core/Bindable.h"
#include "engine/records/Json.h"
#include "engine/records/JsonValue.h"
#include "net/ServerAddress.h"

#include <memory>
#include <utility>

namespace inn {

BINDABLE(ChatAPI, Component, ServerUrl);

namespace {

// Arguments travel without names, so their order is their meaning. The fold runs from left to
// right: the first value brings "[" and later ones ",", so 1 and 2 become "[1,2]".
template <class... T> std::string Parameters(const T&... values) {
    std::string list;
    ((list += (list.empty() ? "[" : ",") + WriteJson(values)), ...);
    return list + "]";
}

// Read fills the message and Callback passes it on, so both lambdas hold the same object. No
// handler is set here: a failure goes to the default one.
chat::ChatRequest Messages(std::string_view path, ChatAPI::MessagesDelegate callback) {
    const auto messages = std::make_shared<chat::LongPollingChannelMessage>();
    return {.Path = path,
            .Read = [messages](
                        const JsonValue& value) { *messages = value.As<chat::LongPollingChannelMessage>(); },
            .Callback = [messages,
                         callback = std::move(callback)](const Text& halt) { callback(*messages, halt); }};
}

} // namespace

void ChatAPI::OnCreate() {
    Instance = Ref<ChatAPI>(this);
    longPollingChannelClient.Web().IsLongPoll = true;
}

void ChatAPI::Initialize(chat::FailoverDelegate defaultFailover) {
    // Requests copy the token from this record when they are made, so it is emptied before the new
    // session can make one.
    userData = {};
    const std::string address = ServerAddress(ServerUrl);
    // The first client gets a copy of the handler; moving it here would leave the second with
    // none.
    defaultChannelClient.Initialize(address, defaultFailover);
    longPollingChannelClient.Initialize(address, std::move(defaultFailover));
}

void ChatAPI::Ask(std::string_view path, std::string parameters, CallbackDelegate callback,
                  chat::FailoverDelegate failOver) {
    defaultChannelClient.RawRequest({.Path = path,
                                     .Parameters = std::move(parameters),
                                     .Callback = std::move(callback),
                                     .FailOver = std::move(failOver)});
}

// After Initialize a login leaves without a token, and its answer fills the user data before the
// callback runs. Requests that need the token must not be made earlier, since they keep the one
// they were made with.
void ChatAPI::Login(PlatformTypes platformType, const Text& gameServerAccessToken, const Text& gameUserID,
                    const Text& userName, LanguageType language, const Text& guildID,
                    CallbackDelegate callback, chat::FailoverDelegate failOver) {
    Ask("/ChatServer/Implementation/Services/AuthService/Login",
        Parameters(platformType, gameServerAccessToken, gameUserID, userName, language, guildID),
        std::move(callback), std::move(failOver));
}

void ChatAPI::ChangeChannel(int channelIndex, CallbackDelegate callback, chat::FailoverDelegate failOver) {
    Ask("/ChatServer/Implementation/Services/GeneralChannelService/ChangeChannel", Parameters(channelIndex),
        std::move(callback), std::move(failOver));
}

void ChatAPI::ChangeToGuildChannel(int channelIndex, CallbackDelegate callback,
                                   chat::FailoverDelegate failOver) {
    Ask("/ChatServer/Implementation/Services/GeneralChannelService/ChangeToGuildChannel",
        Parameters(channelIndex), std::move(callback), std::move(failOver));
}

void ChatAPI::SendMessage(const chat::SendMessagePacket& message, CallbackDelegate callback,
                          chat::FailoverDelegate failOver) {
    Ask("/ChatServer/Implementation/Services/GeneralChannelService/SendMessage", Parameters(message),
        std::move(callback), std::move(failOver));
}

// One call is one poll. To go on listening, the caller has to ask again after the answer.
void ChatAPI::GetMessage(MessagesDelegate callback) {
    longPollingChannelClient.RawRequest(Messages(
        "/ChatServer/Implementation/Services/LongPollingChannelService/GetMessage", std::move(callback)));
}

// Goes by the default connection, so an open poll does not delay it, though requests already
// waiting there do.
void ChatAPI::GetMessageImmediately(MessagesDelegate callback) {
    defaultChannelClient.RawRequest(
        Messages("/ChatServer/Implementation/Services/LongPollingChannelService/GetMessageImmediately",
                 std::move(callback)));
}

} // namespace inn
