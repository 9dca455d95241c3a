// Posts texts to a server and hands back what came of each, once, in a later frame.
//
// Whatever happens on the way has a status: that of the server, or 408 where none answered. The
// requests of one that is destroyed are cancelled, and their callbacks never run.
#pragma once

#include "engine/platform/Http.h"
#include "foundation/Names.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <set>
#include <string>

namespace inn {

using HttpHeaders = std::map<std::string, std::string>;
using WebCallback = std::function<void(int statusCode, const std::string& responseContent,
                                       const HttpHeaders& responseHeader)>;

class WebClient {
public:
    explicit WebClient(Http& http) : http(http) {}
    ~WebClient() { CancelAll(); }
    WebClient(const WebClient&) = delete;
    WebClient& operator=(const WebClient&) = delete;

    std::string ServerUrl;   // stands before every path, with nothing between them
    bool IsLongPoll = false; // its server answers when it has something to tell

    void Request(const std::string& path, std::string content, const HttpHeaders& header,
                 WebCallback callback);
    void CancelAll();

private:
    Http& http;
    std::set<std::uint64_t> open;
    std::shared_ptr<char> life = std::make_shared<char>(); // a new one for the requests after CancelAll
};

} // namespace inn
