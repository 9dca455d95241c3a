/*
 * Posts a body through the platform's Http and turns a reply or a failure into one call with a
 * status. The ids of requests under way stay in a set, from which CancelAll cancels them.
 */
#include "net/WebClient.h"

#include "engine/core/Engine.h"
#include "engine/core/Log.h"

#include <utility>

namespace inn {

namespace {

constexpr int timedOut = 408;

void Answer(const WebCallback& callback, const HttpReply& reply) {
    switch (reply.Failure) {
    case HttpFailure::None: return callback(reply.Status, reply.Body, reply.Headers);
    case HttpFailure::TimeOut: return callback(timedOut, "timeout", {});
    default: return callback(timedOut, "unknown error", reply.Headers);
    }
}

} // namespace

void WebClient::Request(const std::string& path, std::string content, const HttpHeaders& header,
                        WebCallback callback) {
    HttpRequest request{.Address = ServerUrl + path, .Body = std::move(content), .IsLongPoll = IsLongPoll};
    request.Headers.assign(header.begin(), header.end());
    // The id is known only once Send has returned, yet the callback needs it to leave the set, so
    // both share this cell.
    const auto id = std::make_shared<std::uint64_t>();
    try {
        *id = http.Send(std::move(request), [this, id, callback](const HttpReply& reply) {
            open.erase(*id);
            Answer(callback, reply);
        });
        open.insert(*id);
    } catch (...) {
        // Whoever waits for the answer would wait for ever.
        ReportCurrentException("A request");
        // CancelAll cannot reach a queued answer through the set. It replaces life instead, and
        // the answer then finds its weak pointer expired and stays silent.
        Engine::Current().Queue([alive = std::weak_ptr(life), callback] {
            if (!alive.expired())
                Answer(callback, {.Failure = HttpFailure::NoConnection});
        });
    }
}

void WebClient::CancelAll() {
    for (const std::uint64_t request : std::exchange(open, {}))
        http.Cancel(request);
    life = std::make_shared<char>();
}

} // namespace inn
