/*
 * Runs the chat as a chain of callbacks. A successful login starts a poll; each answer goes to
 * OnReceiveMessage, which sorts its messages into the holder and asks for the next. OnFailure
 * retries a request or, when that is used up, ends the session and logs in again. A channel change
 * begins with the server's consent and ends with the next poll's answer, with isChannelChanging
 * set in between. The polls check isLogined and isMaintenance, so either flag can break the chain.
 */
#include "social/chat/Chat.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "net/chat/ChatAPI.h"
#include "social/chat/ChatGuild.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

namespace {

constexpr int mostRetries = 3;
constexpr int unauthorized = 401, conflict = 409;

// Serves both the next login attempt and the restart at maintenance.
void InThreeSeconds(std::function<void()> action) {
    SceneObjects().RealTimeEventManager->RegisterInstantEvent(TimeManager::Now().AddSeconds(3),
                                                              std::move(action));
}

FailoverActions AlwaysRetry(int, const std::string&) { return FailoverActions::Retry; }

// The whole division gives the language, and AboutChannel's remainder gives the number within it.
// With 100 channels per language, index 205 would be channel 5 of language 2.
const Text& GetLanguageString(int channelIndex) {
    return Specs().ConstStringDataSpecManager->GetValue(
        "LanguageName", static_cast<LanguageType>(channelIndex / Chat::ChannelsPerLanguage));
}

ChatMessage AboutChannel(const char* messageType, int channelIndex) {
    return {.WriteTime = TimeManager::Now(),
            .MessageType = messageType,
            .MessageParameters = {{"channel_index", std::to_string(channelIndex % Chat::ChannelsPerLanguage)},
                                  {"language_type", GetLanguageString(channelIndex)}},
            .ChannelType = "General"};
}

ChatMessage AboutGuildChannel(const char* messageType, Map<Text, Text> parameters) {
    return {.WriteTime = TimeManager::Now(),
            .MessageType = messageType,
            .MessageParameters = std::move(parameters),
            .ChannelType = "Guild"};
}

} // namespace

// --- Logging in

// Initialize abandons the requests of the session before, so that none of them stands in the login's way.
void Chat::Login(const Credentials& credentials, std::function<void()> callback) {
    const Ref<ChatAPI> api = ChatAPI::Instance;
    if (isLogined || !api)
        return;
    // Each attempt to log in starts with a full set of retries.
    retryCount = 0;
    // The handler can outlive this chat, so it tests its reference before using it and asks for
    // nothing more if the chat is gone.
    api->Initialize([self = Ref<Chat>(this), credentials](int status, const std::string&) {
        return self ? self->OnFailure(status, credentials) : FailoverActions::NONE;
    });
    const auto onAnswer = Bind(this, [this, callback = std::move(callback)](const Text& haltReason) {
        if (!haltReason.IsEmpty())
            return;
        // Has to be set before GetMessage, which does nothing while the chat is logged out.
        isLogined = true;
        GetMessage();
        // Entering by login counts as a channel change, so TakeMessages accepts the player's own
        // messages from before this moment.
        lastChannelChangeTime = TimeManager::Now();
        if (callback)
            callback();
        OnLoginned();
    });
    const auto again = Bind(this, [this, credentials] { Login(credentials, {}); });
    api->Login(credentials.Platform, credentials.AccessToken, std::to_string(credentials.UserID),
               credentials.UserName, Player().AccountData.AccountLang(), std::to_string(credentials.GuildID),
               onAnswer, [again](int, const std::string&) {
                   // The timer makes the next attempt, so the request itself is not retried. If
                   // the chat has been logged in by then, Login returns at once.
                   InThreeSeconds(again);
                   return FailoverActions::NONE;
               });
}

void Chat::TryLogin(std::function<void()> callback) {
    const AccountData& account = Player().AccountData;
    Login({Game().PlatformType, account.AccessToken, account.UserID, account.UserName(), ChatGuild::Id()},
          std::move(callback));
}

// Decides for the session's requests whether to repeat them. Failures while logged out are left to
// the handler that Login passes along with its own request.
FailoverActions Chat::OnFailure(int status, const Credentials& credentials) {
    if (!isLogined)
        return FailoverActions::NONE;
    // A conflict is retried without being counted, and a 401 goes straight to a new login. Other
    // failures use up the count: the first three since the login are retried, the fourth ends the
    // session.
    if (status == conflict || (status != unauthorized && retryCount++ < mostRetries))
        return FailoverActions::Retry;
    // Cleared first, because Login ignores a call while this is set.
    isLogined = false;
    EndChannelChange(); // or its loading indicator would stay for as long as the chat is away
    Login(credentials, {});
    return FailoverActions::NONE;
}

Record<chat::UserData> Chat::UserData() const {
    return ChatAPI::Instance ? ChatAPI::Instance->UserData() : Record<chat::UserData>();
}

// --- Receiving

void Chat::GetMessage() {
    if (isLogined && !isMaintenance && ChatAPI::Instance)
        ChatAPI::Instance->GetMessage(Bind(this, &Chat::OnReceiveMessage));
}

void Chat::GetMessageImmediately() {
    if (isLogined && !isMaintenance && ChatAPI::Instance)
        ChatAPI::Instance->GetMessageImmediately(Bind(this, &Chat::OnReceiveMessage));
}

void Chat::OnReceiveMessage(const chat::LongPollingChannelMessage& result, const Text& haltReason) {
    Guarded("Receiving chat messages", [&] {
        // The first answer after an accepted change completes it. The system's lines are removed
        // before this answer's messages are taken, so that lines arriving with it stay.
        if (isChannelChanging) {
            messageHolder.RemoveAllNotifyMessage();
            EndChannelChange();
            GetMessageImmediately();
        }
        TakeMessages(result.GeneralChannelMessages);
        TakeHaltReason(haltReason);
    });
    // Comes after the halt reason is handled, so that a maintenance found there already stops the
    // polling here.
    GetMessage();
}

// Of the player's own, only those from before the channel was entered are new: the others were added as
// they were sent.
void Chat::TakeMessages(const List<ChatMessage>& messages) {
    int notices = 0;
    for (const ChatMessage& message : messages) {
        if (message.GameUserID == UserData()->GameUserID) {
            // If the channel was entered at 12:00, an own message from 11:50 is added and one from
            // 12:05 is skipped, being in the list already. An own message without a real time,
            // which has MinValue, is skipped too.
            if (message.WriteTime < lastChannelChangeTime && message.WriteTime != UTCDateTime::MinValue())
                messageHolder.Add(message);
        } else if (message.ChannelType == "Notice") {
            messageHolder.NoticeChatMessage = message;
            ++notices;
        } else
            messageHolder.Add(message);
    }
    // Notices do not go into the list, so an answer of notices alone raises only their event.
    // Three messages with one notice among them raise both events, and an empty answer raises
    // none.
    if (messages.Count() > notices)
        OnMessageListChanged();
    if (notices > 0)
        OnNoticeReceived();
}

// "NotJoinedChannel" is passed over like an empty reason. Other reasons are logged, and only
// maintenance has further consequences.
void Chat::TakeHaltReason(const Text& haltReason) {
    if (haltReason.IsEmpty() || haltReason == "NotJoinedChannel")
        return;
    DebugQuorv::Log("Chat Message Receive Failed: " + haltReason.Value());
    if (haltReason != "ServerIsMaintenance")
        return;
    // Nothing here sets this back, so polling stays off for this chat. The main scene restarts
    // when the notification calls for it or after three seconds, whichever is first.
    isMaintenance = true;
    UiWinSimpleNotification::CreateA1(ConstString.UI_ServerIsMaintenanceMsgFormat,
                                      &GameInstance::RestartMainScene);
    InThreeSeconds(&GameInstance::RestartMainScene);
}

void Chat::AddToMessageHolder(const ChatMessage& message) {
    messageHolder.Add(message);
    OnMessageListChanged();
}

// --- Sending

void Chat::SendGeneralChannelMessageRaw(const chat::SendMessagePacket& message) {
    if (!isLogined || !ChatAPI::Instance)
        return;
    const auto onAnswer = Bind(this, [this, message](const Text& haltReason) {
        const AccountData& account = Player().AccountData;
        // The player's own line is added here because TakeMessages skips it when it comes back
        // with a poll. A packet without a sender's name, such as the guild shop's, gets no local
        // line.
        if (!message.SenderName.IsEmpty())
            AddToMessageHolder({.GameUserID = std::to_string(account.UserID),
                                .PublicUserCode = UserData()->PublicUserCode,
                                .SenderName = account.UserName(),
                                .WriteTime = TimeManager::Now(),
                                .MessageType = message.MessageType,
                                .MessageParameters = message.MessageParameters,
                                .ChannelType = UserData()->ChannelType});
        if (!haltReason.IsEmpty())
            DebugQuorv::LogWarning("Chat Message Send Failed: " + haltReason.Value());
    });
    ChatAPI::Instance->SendMessage(message, onAnswer, AlwaysRetry);
}

// --- Channels

void Chat::ChangeChannel(int channelIndex) {
    if (!isLogined || !ChatAPI::Instance)
        return;
    const auto onAnswer = Bind(this, [this, channelIndex](const Text& haltReason) {
        // Only an accepted change empties the list. When the channel is full, the player stays
        // where they are and the messages remain, with a line of the system after them.
        if (haltReason.IsEmpty()) {
            ClearMessages();
            BeginChannelChange(false);
        } else if (haltReason == "ChannelIsFull")
            AddToMessageHolder(AboutChannel("channel_full", channelIndex));
        else
            LoggerYelt::Exception("Change Channel Failed: {0}", haltReason);
    });
    ChatAPI::Instance->ChangeChannel(channelIndex, onAnswer, AlwaysRetry);
}

void Chat::ChangeToGuildChannel(int channelIndex) {
    if (!isLogined || !ChatAPI::Instance)
        return;
    const auto onAnswer = Bind(this, [this](const Text& haltReason) {
        // Comes before the answer is looked at, so that the line about a full channel, added
        // below, is not wiped with the rest.
        ClearMessages();
        if (haltReason.IsEmpty())
            BeginChannelChange(true);
        else if (haltReason == "ChannelIsFull")
            AddToMessageHolder(AboutGuildChannel("guildchannel_full", {{"sender_name", Text()}}));
        else
            DebugQuorv::LogWarning("Change Channel Failed: " + haltReason.Value());
    });
    ChatAPI::Instance->ChangeToGuildChannel(channelIndex, onAnswer, AlwaysRetry);
}

void Chat::ChannelLoginSuccess(int channelIndex, std::string_view channelType) {
    const bool isGuildChannel = channelType == "Guild";
    AddToMessageHolder(isGuildChannel ? AboutGuildChannel("guildchannel_changed", Empty)
                                      : AboutChannel("channel_changed", channelIndex));
    RaiseChannelChanged(isGuildChannel);
}

void Chat::ClearMessages() {
    messageHolder.RemoveAllGeneralMessage();
    messageHolder.RemoveAllNotifyMessage();
}

// Called once the server has accepted. The flag's old value decides about the indicator: two
// changes before the next answer push it once, which matches the single pop in EndChannelChange.
void Chat::BeginChannelChange(bool isGuildChannel) {
    RaiseChannelChanged(isGuildChannel);
    if (!std::exchange(isChannelChanging, true)) // one answer completes two changes in a row
        MainUiConnector::Instance->WindowStack->PushLoadingIndicator();
}

// Does nothing when no change is under way, so OnFailure can call it without asking first.
void Chat::EndChannelChange() {
    if (std::exchange(isChannelChanging, false))
        MainUiConnector::Instance->WindowStack->PopLoadingIndicator();
}

void Chat::RaiseChannelChanged(bool isGuildChannel) {
    // Set before the event is raised, so that listeners already find the new time in force.
    // TakeMessages measures the player's own messages against it.
    lastChannelChangeTime = TimeManager::Now();
    ChannelChanged(isGuildChannel);
}

} // namespace inn
