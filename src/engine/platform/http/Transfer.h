// A request on its way, with all that curl reads and writes meanwhile.
#pragma once

#include "engine/platform/Http.h"

#include <memory>

#include <curl/curl.h>

namespace engine {

class Transfer {
public:
    Transfer(std::uint64_t id, HttpRequest request);
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;
    ~Transfer();

    std::uint64_t Id() const { return id; }
    CURL* Handle() const { return curl; }

    // Nothing more will come.
    void Finish(CURLcode code);
    HttpReply TakeReply() { return std::move(reply); }

private:
    void AddHeader(const std::string& line);
    static std::size_t TakeBody(const char* bytes, std::size_t, std::size_t count, void* transfer);
    static std::size_t TakeHeader(const char* bytes, std::size_t, std::size_t count, void* transfer);

    std::uint64_t id;
    HttpRequest request;
    HttpReply reply;
    CURL* curl = nullptr;
    curl_slist* headers = nullptr;
};

} // namespace engine
