// A line that loses the server's first answer to each path: what was asked is done, and nobody hears of it.
#pragma once

#include "engine/platform/Http.h"

#include <cstdio>
#include <cstdlib>
#include <memory>
#include <set>
#include <string>
#include <utility>

namespace inn {

class LostAnswers : public Http {
public:
    LostAnswers(std::unique_ptr<Http> line, std::string server)
        : line(std::move(line)), server(std::move(server)) {}

    std::uint64_t Send(HttpRequest request, Callback callback) override {
        const std::string& address = request.Address;
        if (!request.IsPost || !address.starts_with(server) || address.find("/ChatServer") != address.npos)
            return line->Send(std::move(request), std::move(callback));
        return line->Send(request, [this, address, callback = std::move(callback)](HttpReply reply) {
            const bool isLost = reply.Status == 200 && lost.insert(address).second;
            if (const char* log = std::getenv("INN_LOST"); log && isLost)
                if (std::FILE* const file = std::fopen(log, "a")) {
                    std::fprintf(file, "%s\n", address.c_str() + server.size());
                    std::fclose(file);
                }
            callback(isLost ? HttpReply{.Failure = HttpFailure::Cut} : std::move(reply));
        });
    }
    void Cancel(std::uint64_t request) override { line->Cancel(request); }
    void Poll() override { line->Poll(); }
    int Outstanding() const override { return line->Outstanding(); }
    void AwaitAnswers() override { line->AwaitAnswers(); }

private:
    std::unique_ptr<Http> line;
    const std::string server;
    std::set<std::string> lost;
};

} // namespace inn
