// Who is signed in. Sessions last as long as the server runs.
#pragma once

#include "server/game/Resends.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>

namespace inn::server {

struct Session {
    std::int64_t UserId = 0;
    int Index = 0;
    std::string Key;      // signs all that is said within the session
    Resends Answered{32}; // room for all that a client may have queued around its login
    bool IsReplaced = false;
};

// A text that nobody can guess, of so many hexadecimal digits.
std::string RandomText(std::size_t digits);
int RandomNumber(); // not negative

class Sessions {
public:
    // With a new index and key. Nobody can use it until it is opened.
    std::shared_ptr<Session> Make(std::int64_t userId);
    // One for each account: a new one takes the place of the old. The account may get another id
    // meanwhile.
    void Open(const std::shared_ptr<Session>& session, const std::string& accountId);

    // By the headers that a client sends along; null where it names no session. Throws
    // GameServerException where there is none of that name: SessionExpired, which ends the game, for one
    // that was ended, and TimeOut, which leads back to the title, for one from before this server's start.
    //
    // The first request after a new login may still name the old session, since it left before the
    // client had read the login's answer. It is refused as Unknown, which has the client send it again.
    std::shared_ptr<Session> Find(const std::string& accountId, const std::string& index);

    void Close(std::int64_t userId);

private:
    // Their indices follow one another from anywhere, which tells them from those of an earlier run.
    int firstIndex = RandomNumber() / 2;
    int nextIndex = firstIndex;
    std::map<std::string, std::shared_ptr<Session>> sessions; // by account id and index
};

} // namespace inn::server
