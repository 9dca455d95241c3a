// Requests to servers, none of which blocks a frame.
//
// Several run at once; connections are kept alive. Callbacks come on the main thread, at the start
// of a frame, in the order in which the answers arrived. A cancelled request never calls back.
#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

struct HttpRequest {
    std::string Address{};
    bool IsPost = true;
    std::string Body{};
    std::vector<std::pair<std::string, std::string>> Headers{};
    double TimeOut = 60; // seconds in all
    // An answer that may take as long as it likes: a clock that is set by hand does not wait for it.
    bool IsLongPoll = false;
};

enum class HttpFailure { None, NoConnection, TimeOut, Cut };

struct HttpReply {
    HttpFailure Failure = HttpFailure::None;
    int Status = 0; // 0 where the server never answered
    std::string Body{};
    std::map<std::string, std::string> Headers; // by lower-case name; the first of several
};

class Http {
public:
    using Callback = std::function<void(HttpReply)>;
    virtual ~Http() = default;
    virtual std::uint64_t Send(HttpRequest request, Callback callback) = 0;
    virtual void Cancel(std::uint64_t request) = 0;
    // Hands out what has arrived. The engine calls it in each frame.
    virtual void Poll() = 0;
    // Requests without an answer so far, long polls apart.
    virtual int Outstanding() const = 0;
    // Returns when there are none. A clock that is set by hand stands still meanwhile.
    virtual void AwaitAnswers() {}
};

// Of "host:port/path", with or without its protocol.
bool IsOnThisMachine(std::string_view address);

} // namespace engine
