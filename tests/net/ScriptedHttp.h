// A server whose answers the test writes, each when it wants to. Time does not pass for its requests.
#pragma once

#include "engine/platform/Http.h"

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

namespace engine {

class ScriptedHttp : public Http {
public:
    // The bodies and paths of all requests so far, the newest last.
    const HttpRequest& Last() const { return sent.back(); }
    int Count() const { return static_cast<int>(sent.size()); }
    std::string LastHeader(std::string_view name) const {
        for (const auto& [key, value] : Last().Headers)
            if (key == name)
                return value;
        return {};
    }

    // To the request that has waited longest.
    void Reply(HttpReply reply) {
        auto [id, callback] = std::move(open.front());
        open.erase(open.begin());
        callback(std::move(reply));
    }
    void Reply(std::string body) {
        Reply({.Status = 200,
               .Body = std::move(body),
               .Headers = {{"server_time", "2024-03-05T14:07:09+09:00"},
                           {"packetindex", LastHeader("packetindex")}}});
    }
    void Refuse(std::string failureType, int status = 500) {
        Reply({.Status = status, .Body = {}, .Headers = {{"failuretype", std::move(failureType)}}});
    }

    std::uint64_t Send(HttpRequest request, Callback callback) override {
        sent.push_back(std::move(request));
        open.emplace_back(sent.size(), std::move(callback));
        return sent.size();
    }
    void Cancel(std::uint64_t request) override {
        std::erase_if(open, [request](const auto& entry) { return entry.first == request; });
    }
    void Poll() override {}
    int Outstanding() const override { return static_cast<int>(open.size()); }

private:
    std::vector<HttpRequest> sent;
    std::vector<std::pair<std::uint64_t, Callback>> open;
};

} // namespace engine
