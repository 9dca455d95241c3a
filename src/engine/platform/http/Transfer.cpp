#include "engine/platform/http/Transfer.h"

#include <algorithm>
#include <new>

namespace engine {

namespace {

std::string LowerCase(std::string_view text) {
    std::string lower(text);
    for (char& letter : lower)
        if (letter >= 'A' && letter <= 'Z')
            letter += 'a' - 'A';
    return lower;
}

} // namespace

Transfer::Transfer(std::uint64_t id, HttpRequest given)
    : id(id), request(std::move(given)), curl(curl_easy_init()) {
    if (!curl)
        throw std::bad_alloc();
    for (const auto& [name, value] : request.Headers)
        AddHeader(value.empty() ? name + ";" : name + ": " + value);
    if (request.IsPost) {
        AddHeader("Expect:");       // or a long body waits for the server's leave
        AddHeader("Content-Type:"); // or the library calls every body a form
        curl_easy_setopt(curl, CURLOPT_POSTFIELDS, request.Body.data());
        curl_easy_setopt(curl, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.Body.size()));
    }
    curl_easy_setopt(curl, CURLOPT_URL, request.Address.c_str());
    if (IsOnThisMachine(request.Address))
        curl_easy_setopt(curl, CURLOPT_PROXY, ""); // one would look for the server on its own machine
    curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(curl, CURLOPT_HTTPHEADER, headers);
    curl_easy_setopt(curl, CURLOPT_TIMEOUT_MS, static_cast<long>(std::max(1.0, request.TimeOut * 1000)));
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, &Transfer::TakeBody);
    curl_easy_setopt(curl, CURLOPT_WRITEDATA, this);
    curl_easy_setopt(curl, CURLOPT_HEADERFUNCTION, &Transfer::TakeHeader);
    curl_easy_setopt(curl, CURLOPT_HEADERDATA, this);
}

Transfer::~Transfer() {
    curl_easy_cleanup(curl);
    curl_slist_free_all(headers);
}

void Transfer::Finish(CURLcode code) {
    long status = 0;
    curl_off_t untilSent = 0; // none where it never got that far
    curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &status);
    curl_easy_getinfo(curl, CURLINFO_PRETRANSFER_TIME_T, &untilSent);
    reply.Status = static_cast<int>(status);
    if (code == CURLE_OPERATION_TIMEDOUT)
        reply.Failure = HttpFailure::TimeOut;
    else if (code != CURLE_OK)
        reply.Failure = untilSent > 0 ? HttpFailure::Cut : HttpFailure::NoConnection;
}

void Transfer::AddHeader(const std::string& line) { headers = curl_slist_append(headers, line.c_str()); }

std::size_t Transfer::TakeBody(const char* bytes, std::size_t, std::size_t count, void* transfer) {
    static_cast<Transfer*>(transfer)->reply.Body.append(bytes, count);
    return count;
}

std::size_t Transfer::TakeHeader(const char* bytes, std::size_t, std::size_t count, void* transfer) {
    auto& headers = static_cast<Transfer*>(transfer)->reply.Headers;
    const std::string_view line(bytes, count);
    const auto colon = line.find(':');
    if (line.starts_with("HTTP/")) { // an interim answer may have come before
        headers.clear();
    } else if (colon != line.npos) {
        const auto start = std::min(line.find_first_not_of(" \t\r\n", colon + 1), line.size());
        const auto end = line.find_last_not_of(" \t\r\n") + 1;
        headers.emplace(LowerCase(line.substr(0, colon)), line.substr(start, std::max(start, end) - start));
    }
    return count;
}

} // namespace engine
