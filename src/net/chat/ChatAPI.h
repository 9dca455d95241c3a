// The chat server, as the chat feature sees it: six operations on two connections, so that the poll
// that waits for messages never holds up the others.
//
// Lives in the scene. The feature logs in, keeps the poll going and reads the halt reasons; a callback
// gets none where the server has done what it was asked for.
#pragma once

#include "engine/core/Component.h"
#include "engine/core/Ref.h"
#include "net/chat/ChatClient.h"
#include "wire/types/Accounts.h"

#include <functional>
#include <string>
#include <string_view>

namespace inn {

class ChatAPI : public Component {
public:
    using CallbackDelegate = std::function<void(const Text& haltReason)>;
    using MessagesDelegate =
        std::function<void(const chat::LongPollingChannelMessage& ret, const Text& haltReason)>;

    static inline Ref<ChatAPI> Instance;
    Text ServerUrl; // the setting, see ServerAddress.h

    // Begins a session: the user data and all requests of the one before are dropped. The handler
    // decides where a request brings none.
    void Initialize(chat::FailoverDelegate defaultFailover);
    // Missing until the first answer.
    const Record<chat::UserData>& UserData() const { return userData; }

    void Login(PlatformTypes platformType, const Text& gameServerAccessToken, const Text& gameUserID,
               const Text& userName, LanguageType language, const Text& guildID, CallbackDelegate callback,
               chat::FailoverDelegate failOver);
    void ChangeChannel(int channelIndex, CallbackDelegate callback, chat::FailoverDelegate failOver);
    void ChangeToGuildChannel(int channelIndex, CallbackDelegate callback, chat::FailoverDelegate failOver);
    void SendMessage(const chat::SendMessagePacket& message, CallbackDelegate callback,
                     chat::FailoverDelegate failOver);
    // Answered when there is something new, or when the server is tired of waiting.
    void GetMessage(MessagesDelegate callback);
    void GetMessageImmediately(MessagesDelegate callback);

    void OnCreate() override;

private:
    void Ask(std::string_view path, std::string parameters, CallbackDelegate callback,
             chat::FailoverDelegate failOver);

    Record<chat::UserData> userData;
    chat::ChatClient defaultChannelClient{*this, userData, 0};
    chat::ChatClient longPollingChannelClient{*this, userData, 1};
};

} // namespace inn
