#include "server/chat/ChatServer.h"

#include "data/constants/SharedConstants.h"
#include "engine/core/Log.h"
#include "engine/records/Json.h"
#include "foundation/codes/QuorvBase36.h"
#include "server/OneLine.h"
#include "server/accounts/Account.h"
#include "server/game/Sessions.h"
#include "wire/Envelopes.h"

#include <algorithm>
#include <chrono>
#include <limits>

namespace inn::server {

namespace {

constexpr std::chrono::seconds longestPoll{20}; // clients give up after a minute, routers sooner
constexpr std::size_t keptMessages = 50;        // as many as a client shows
constexpr std::size_t longestMessage = 4000;
constexpr int languages = 7;
constexpr std::string_view services = "/ChatServer/Implementation/Services/";

// The server understands, but does not do it.
struct Halt {
    std::string_view Reason;
};
// Nobody waits for the answer any more.
struct GivenUp {};

Reply Seal(std::string_view value, std::string_view haltReason, const chat::UserData& user) {
    const Text reason = haltReason.empty() ? Text() : Text(haltReason);
    return {.Body = R"({"ReturnValue":)" + std::string(value) + R"(,"HaltReason":)" +
                    engine::WriteJson(reason) + R"(,"UserData":)" + engine::WriteJson(user) + "}"};
}

template <class T> T Read(const std::vector<JsonValue>& parameters, std::size_t index) {
    if (index >= parameters.size())
        throw engine::JsonError("A parameter is missing.");
    return parameters[index].As<T>();
}

} // namespace

ChatServer::Operation ChatServer::OperationOf(std::string_view path) {
    static const std::map<std::string_view, Operation> operations{
        {"GeneralChannelService/ChangeChannel", &ChatServer::ChangeChannel},
        {"GeneralChannelService/ChangeToGuildChannel", &ChatServer::ChangeToGuildChannel},
        {"GeneralChannelService/SendMessage", &ChatServer::SendMessage},
        {"LongPollingChannelService/GetMessage", &ChatServer::GetMessage},
        {"LongPollingChannelService/GetMessageImmediately", &ChatServer::GetMessageImmediately},
    };
    const auto found =
        path.starts_with(services) ? operations.find(path.substr(services.size())) : operations.end();
    return found == operations.end() ? nullptr : found->second;
}

Reply ChatServer::Answer(const Request& request) {
    Lock guard(lock);
    try {
        const JsonValue packet = JsonValue::Parse(request.Body);
        const Parameters parameters = packet["Parameters"].Items();
        if (request.Path == std::string(services) + "AuthService/Login")
            return Login(parameters);

        const Operation operation = OperationOf(request.Path);
        if (!operation)
            return {.Status = 404};
        const auto found = sessions.find(packet["Token"].As<Text>());
        if (found == sessions.end())
            return {.Status = 401};
        const auto session = found->second; // may end while a poll waits
        if (std::to_string(MemberOf(*session).UserId) != session->User.UserID)
            return {.Status = 401}; // the account was closed, or has gone to another token

        // A client that signs in again counts on.
        const bool isPolling = packet["IdempotentChannel"].As<int>() == 1;
        Resends& answered =
            session->Answered.try_emplace(isPolling, std::numeric_limits<int>::max()).first->second;
        const auto index = packet["PacketIndex"].As<std::int64_t>();
        if (const auto* earlier = answered.Find(index, request.Path + request.Body))
            return {.Body = *earlier};
        Reply reply;
        try {
            reply = Seal((this->*operation)(*session, parameters, guard), "", session->User);
        } catch (const Halt& halt) {
            reply = Seal("null", halt.Reason, session->User);
        }
        answered.Remember(index, request.Path + request.Body, reply.Body);
        return reply;
    } catch (const GivenUp&) {
        return {.Status = 401};
    } catch (const std::exception& error) {
        engine::Report(engine::Severity::Note, OneLine(request.Path + " is refused. " + error.what()));
        return {.Status = 400};
    }
}

// Only the owner of an account may speak for it: the token must be the account's.
Reply ChatServer::Login(const Parameters& parameters) {
    const auto accountId = AccountIdOf(Read<PlatformTypes>(parameters, 0), Read<Text>(parameters, 1));
    const auto member = members(accountId);
    if (!member || std::to_string(member->UserId) != Read<Text>(parameters, 2))
        return {.Status = 403};

    std::erase_if(sessions, [&](const auto& entry) {
        return entry.second->AccountId == accountId && (entry.second->IsOver = true);
    });
    const auto session = std::make_shared<Session>();
    session->AccountId = accountId;
    session->User = {
        .GameUserID = std::to_string(member->UserId),
        .UserID = std::to_string(member->UserId),
        .DisplayName = member->Name,
        .PublicUserCode = QuorvBase36::Encode(static_cast<std::uint64_t>(member->UserId)),
        .Token = RandomText(32),
    };
    const int language = std::clamp(static_cast<int>(Read<LanguageType>(parameters, 4)), 0, languages - 1);
    Enter(*session, "General", language * SharedConstants::ChannelCountPerLanguage);
    session->IsEntering = false;
    sessions[session->User.Token] = session;
    changed.notify_all();
    return Seal("null", "", session->User);
}

std::string ChatServer::ChangeChannel(Session& session, const Parameters& parameters, Lock&) {
    const int index = Read<int>(parameters, 0);
    if (index < 0 || index >= languages * SharedConstants::ChannelCountPerLanguage)
        throw Halt{"NoSuchChannel"};
    Enter(session, "General", index);
    return "null";
}

std::string ChatServer::ChangeToGuildChannel(Session& session, const Parameters& parameters, Lock&) {
    const int index = Read<int>(parameters, 0);
    const std::int64_t guild = MemberOf(session).GuildId;
    if (guild <= 0 || index != static_cast<int>(guild))
        throw Halt{"NoSuchChannel"};
    Enter(session, "Guild", index);
    return "null";
}

// A message bears its writer's own name, or none where the game announces something.
std::string ChatServer::SendMessage(Session& session, const Parameters& parameters, Lock&) {
    const auto message = Read<chat::SendMessagePacket>(parameters, 0);
    // A line without a name is shown as the inn's own, so nobody may choose its words.
    const Text sender = message.SenderName.IsEmpty() ? Text() : Text(MemberOf(session).Name);
    if (message.MessageType == "Notice" ||
        (sender.IsEmpty() && message.MessageType != "guildshop_productpurchased"))
        throw Halt{"NotAllowed"};
    if (engine::WriteJson(message).size() > longestMessage)
        throw Halt{"MessageTooLong"};
    if (IsInFormerGuild(session))
        throw Halt{"NoSuchChannel"};
    Channel& channel = ChannelOf(session);
    channel.Latest.push_back({
        .GameUserID = session.User.GameUserID,
        .PublicUserCode = session.User.PublicUserCode,
        .SenderName = sender,
        .WriteTime = UTCDateTime::Now(),
        .MessageType = message.MessageType,
        .MessageParameters = message.MessageParameters,
        .ChannelType = session.User.ChannelType,
    });
    ++channel.Count;
    if (channel.Latest.size() > keptMessages)
        channel.Latest.pop_front();
    changed.notify_all();
    return "null";
}

std::string ChatServer::GetMessage(Session& session, const Parameters&, Lock& guard) {
    const std::int64_t poll = ++session.Poll;
    changed.notify_all(); // the session's earlier poll goes
    const auto isGivenUp = [&] { return session.IsOver || session.Poll != poll; };
    changed.wait_for(guard, longestPoll, [&] {
        return isClosed || isGivenUp() || session.IsEntering || session.Read < ChannelOf(session).Count;
    });
    if (isGivenUp())
        throw GivenUp();
    if (session.IsEntering)
        return engine::WriteJson(chat::LongPollingChannelMessage{engine::Empty});
    return Fetch(session);
}

std::string ChatServer::GetMessageImmediately(Session& session, const Parameters&, Lock&) {
    session.IsEntering = false;
    return Fetch(session);
}

ChatServer::Channel& ChatServer::ChannelOf(const Session& session) {
    return channels[{session.User.ChannelType, session.User.ChannelIndex}];
}

// The client waits for the next poll's answer, and fetches the channel's messages after that. Until then no
// poll is kept waiting: any number of their answers may overtake the news that the channel has changed.
void ChatServer::Enter(Session& session, std::string_view channelType, int channelIndex) {
    session.User.ChannelType = channelType;
    session.User.ChannelIndex = channelIndex;
    session.Read = 0;
    session.IsEntering = true;
    changed.notify_all();
}

std::string ChatServer::Fetch(Session& session) {
    const Channel& channel = ChannelOf(session);
    const auto unread = std::min<std::int64_t>(channel.Count - session.Read, std::ssize(channel.Latest));
    session.Read = channel.Count;
    if (IsInFormerGuild(session))
        return engine::WriteJson(chat::LongPollingChannelMessage{engine::Empty});
    return engine::WriteJson(chat::LongPollingChannelMessage{
        List<chat::ReceiveMessagePacket>({channel.Latest.end() - unread, channel.Latest.end()})});
}

// One who has left the guild neither reads nor writes there any more.
bool ChatServer::IsInFormerGuild(const Session& session) const {
    return session.User.ChannelType == "Guild" && MemberOf(session).GuildId != session.User.ChannelIndex;
}

ChatMember ChatServer::MemberOf(const Session& session) const {
    return members(session.AccountId).value_or(ChatMember());
}

void ChatServer::EndSessions() {
    const Lock guard(lock);
    for (const auto& [token, session] : sessions)
        session->IsOver = true;
    sessions.clear();
    changed.notify_all();
}

void ChatServer::Close() {
    const Lock guard(lock);
    isClosed = true;
    changed.notify_all();
}

} // namespace inn::server
