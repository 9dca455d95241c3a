// One client's socket, as the HTTP library reads and writes it. No client can hold it for longer than
// its patience: a request has so long to arrive, however it trickles, and an answer to be taken.
#pragma once

#include <httplib.h>
#include <poll.h>

#include <chrono>
#include <optional>
#include <string>
#include <string_view>

namespace inn::server {

class Connection : public httplib::Stream {
public:
    using Seconds = std::chrono::duration<double>;

    // The socket stays the caller's.
    Connection(int socket, Seconds patience) : descriptor(socket), patience(patience) {}

    // False where the client leaves, or says nothing for so long.
    bool AwaitRequest(Seconds idleTime);
    // The request's line and headers, which stay to be read. Where it is longer than the limit, it is not
    // whole. None where it does not arrive in time.
    std::optional<std::string_view> PeekHead(std::size_t limit);
    // Whether a request has stopped in its middle.
    bool IsBroken() const { return isBroken; }
    // Passes over what the client still sends: closing on unread bytes would cost it the last answer.
    void Linger();

    bool is_readable() const override { return taken < buffer.size() || Await(POLLIN); }
    bool is_writable() const override { return true; } // write waits for itself
    ssize_t read(char* bytes, std::size_t size) override;
    ssize_t write(const char* bytes, std::size_t size) override;
    using Stream::write;
    void get_remote_ip_and_port(std::string&, int&) const override {}
    void get_local_ip_and_port(std::string&, int&) const override {}
    socket_t socket() const override { return descriptor; }

private:
    using Clock = std::chrono::steady_clock;

    void Allow(Seconds time);
    bool Await(short event) const;
    bool Receive();

    int descriptor;
    Seconds patience;
    Clock::time_point deadline;
    bool isAnswering = false;
    bool isBroken = false;
    std::string buffer;
    std::size_t taken = 0; // of the buffer
};

} // namespace inn::server
