// The network between a client and the local server, on which a test may put somebody who spoils the
// next request. What goes wrong at the server's end is ordered there.
#pragma once

#include "engine/platform/http/CurlHttp.h"

#include <memory>
#include <stdexcept>
#include <string>
#include <utility>

namespace engine {

class FaultyHttp : public Http {
public:
    enum class Trouble { None, CannotSend, NoPatience, ForgedRequest, ForgedAnswer };
    Trouble Next = Trouble::None; // befalls one request

    std::uint64_t Send(HttpRequest request, Callback callback) override {
        const Trouble trouble = std::exchange(Next, Trouble::None);
        if (trouble == Trouble::CannotSend)
            throw std::runtime_error("The line is dead.");
        if (trouble == Trouble::NoPatience)
            request.TimeOut = 0.2;
        if (trouble == Trouble::ForgedRequest)
            Forge(request.Body);
        return http->Send(std::move(request), [trouble, callback = std::move(callback)](HttpReply reply) {
            if (trouble == Trouble::ForgedAnswer)
                Forge(reply.Body);
            callback(std::move(reply));
        });
    }
    void Cancel(std::uint64_t request) override { http->Cancel(request); }
    void Poll() override { http->Poll(); }
    int Outstanding() const override { return http->Outstanding(); }
    void AwaitAnswers() override { http->AwaitAnswers(); }

private:
    static void Forge(std::string& signedText) { signedText[8] = signedText[8] == 'A' ? 'B' : 'A'; }

    std::unique_ptr<Http> http = MakeCurlHttp();
};

} // namespace engine
