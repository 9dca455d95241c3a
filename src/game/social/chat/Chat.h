// The game's one connection to the chat server: it logs in, keeps a poll going, holds the messages of the
// present channel, sends, and changes channels.
//
// It logs in again by itself whenever the connection is lost, and nothing else in the game waits for it.
// What is asked of it while it is logged out is dropped. GameInstance owns it, from the start-up on.
#pragma once

#include "data/constants/SharedConstants.h"
#include "engine/core/Bind.h"
#include "net/Operation.h"
#include "social/chat/ChatMessageHolder.h"
#include "social/chat/GeneralChannelMessageSender.h"
#include "wire/types/Accounts.h"

#include <cstdint>
#include <functional>
#include <string_view>

namespace inn {

class Chat : public Tracked {
public:
    // A general channel's index is its language times this, plus its number.
    static constexpr int ChannelsPerLanguage = SharedConstants::ChannelCountPerLanguage;

    struct Credentials {
        PlatformTypes Platform{};
        Text AccessToken;
        std::int64_t UserID = 0;
        Text UserName;
        std::int64_t GuildID = 0;
    };
    explicit Chat(const Credentials& credentials) { Login(credentials, {}); }

    // Unless it is logged in. The callback follows a success.
    void Login(const Credentials& credentials, std::function<void()> callback);
    bool IsLogined() const { return isLogined; }
    Record<chat::UserData> UserData() const; // missing before a login's first answer
    Event<> OnLoginned;

    GeneralChannelMessageSender GeneralChannel{*this};
    void SendGeneralChannelMessageRaw(const chat::SendMessagePacket& message); // to the present channel

    void ChangeChannel(int channelIndex);
    void ChangeToGuildChannel(int channelIndex); // the guild's id
    Event<bool> ChannelChanged;                  // to the guild's?

    const std::vector<ChatMessage>& MessageList() { return messageHolder.GetMessageList(); }
    void AddToMessageHolder(const ChatMessage& message);
    Event<> OnMessageListChanged;
    std::optional<ChatMessage>& NoticeMessage() { return messageHolder.NoticeChatMessage; }
    Event<> OnNoticeReceived;

    // Takes the answer to a poll, and begins the next.
    void OnReceiveMessage(const chat::LongPollingChannelMessage& result, const Text& haltReason);

    // --- Not used by the game yet
    void TryLogin(std::function<void()> callback); // as the account stands now
    // Says in a line of the system that a channel was entered.
    void ChannelLoginSuccess(int channelIndex, std::string_view channelType);

private:
    FailoverActions OnFailure(int status, const Credentials& credentials);
    void GetMessage();
    void GetMessageImmediately();
    void TakeMessages(const List<ChatMessage>& messages);
    void TakeHaltReason(const Text& haltReason);
    void ClearMessages();
    void BeginChannelChange(bool isGuildChannel);
    void EndChannelChange();
    void RaiseChannelChanged(bool isGuildChannel);

    ChatMessageHolder messageHolder;
    bool isLogined = false;
    bool isChannelChanging = false; // accepted; the next answer to a poll completes it
    bool isMaintenance = false;
    int retryCount = 0; // since the login
    UTCDateTime lastChannelChangeTime;
};

} // namespace inn
