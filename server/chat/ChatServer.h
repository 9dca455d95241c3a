// The chat server without its network: who is there, what was said in each channel, and the polls
// that wait for news.
//
// A request with an unknown token gets status 401, which has its client sign in again. What else
// can't be done is named in the answer's "HaltReason". Any thread may ask; GetMessage holds its own.
#pragma once

#include "engine/records/JsonValue.h"
#include "server/game/Request.h"
#include "server/game/Resends.h"
#include "wire/Chat.h"

#include <condition_variable>
#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn::server {

// A player of the game, as the chat knows one.
struct ChatMember {
    std::int64_t UserId = 0;
    std::string Name;
    std::int64_t GuildId = 0;
};

class ChatServer {
public:
    // Looks a player up by account id.
    using Members = std::function<std::optional<ChatMember>(const std::string& accountId)>;
    explicit ChatServer(Members members) : members(std::move(members)) {}

    static bool Knows(std::string_view path) { return path.starts_with("/ChatServer/"); }
    Reply Answer(const Request& request);

    // What a restart does to those who are signed in.
    void EndSessions();
    // Lets go of all polls, also of those to come.
    void Close();

private:
    struct Channel {
        std::deque<chat::ReceiveMessagePacket> Latest;
        std::int64_t Count = 0; // of all messages so far
    };
    struct Session {
        std::string AccountId;
        chat::UserData User;
        std::int64_t Read = 0;                    // so many of the channel's messages
        std::int64_t Poll = 0;                    // the latest poll; an earlier one has been given up
        std::map<std::int64_t, Resends> Answered; // by "IdempotentChannel": the client counts its polls apart
        bool IsEntering = false;                  // a channel whose messages it has not fetched yet
        bool IsOver = false;
    };
    using Parameters = std::vector<JsonValue>;
    using Lock = std::unique_lock<std::mutex>;
    // Returns the answer's value as JSON.
    using Operation = std::string (ChatServer::*)(Session& session, const Parameters& parameters,
                                                  Lock& guard);
    static Operation OperationOf(std::string_view path);

    Reply Login(const Parameters& parameters);
    std::string ChangeChannel(Session& session, const Parameters& parameters, Lock& guard);
    std::string ChangeToGuildChannel(Session& session, const Parameters& parameters, Lock& guard);
    std::string SendMessage(Session& session, const Parameters& parameters, Lock& guard);
    std::string GetMessage(Session& session, const Parameters& parameters, Lock& guard);
    std::string GetMessageImmediately(Session& session, const Parameters& parameters, Lock& guard);

    Channel& ChannelOf(const Session& session);
    void Enter(Session& session, std::string_view channelType, int channelIndex);
    std::string Fetch(Session& session);
    bool IsInFormerGuild(const Session& session) const;
    ChatMember MemberOf(const Session& session) const;

    Members members;
    std::mutex lock;
    std::condition_variable changed;
    std::map<std::string, std::shared_ptr<Session>> sessions; // by token
    std::map<std::pair<std::string, int>, Channel> channels;  // by type and index
    bool isClosed = false;
};

} // namespace inn::server
