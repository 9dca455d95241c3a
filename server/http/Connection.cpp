/*
 * Reads and writes a socket against one deadline, which Allow sets and Await obeys. Receive
 * appends what arrives to the buffer, and taken marks how much of it has been read, so bytes that
 * came early serve the next read or request.
 */
#include "server/http/Connection.h"

#include <sys/socket.h>

#include <cerrno>
#include <utility>

namespace inn::server {

void Connection::Allow(Seconds time) {
    deadline = Clock::now() + std::chrono::duration_cast<Clock::duration>(time);
}

bool Connection::Await(short event) const {
    for (;;) {
        // Rounded up, so that a last fraction of a millisecond still waits. After an interrupting
        // signal the loop works it out anew, and the wait doesn't grow.
        const auto left = std::chrono::ceil<std::chrono::milliseconds>(deadline - Clock::now()).count();
        pollfd waiting{descriptor, event, 0};
        const int ready = left > 0 ? poll(&waiting, 1, static_cast<int>(left)) : 0;
        if (ready >= 0 || errno != EINTR)
            return ready > 0;
    }
}

bool Connection::Receive() {
    char bytes[16384];
    const ssize_t count = Await(POLLIN) ? recv(descriptor, bytes, sizeof bytes, MSG_DONTWAIT) : 0;
    if (count <= 0)
        return false;
    // Drops what has been read before appending. Views from PeekHead don't survive this.
    buffer.erase(0, std::exchange(taken, 0));
    buffer.append(bytes, static_cast<std::size_t>(count));
    return true;
}

bool Connection::AwaitRequest(Seconds idleTime) {
    Allow(idleTime);
    if (taken == buffer.size() && !Receive())
        return false;
    Allow(patience);
    isAnswering = false;
    return true;
}

std::optional<std::string_view> Connection::PeekHead(std::size_t limit) {
    do {
        const std::string_view unread = std::string_view(buffer).substr(taken);
        const std::size_t end = unread.find("\n\r\n");
        if (end != unread.npos || unread.size() > limit)
            return unread.substr(0, end);
    } while (Receive());
    return std::nullopt;
}

void Connection::Linger() {
    shutdown(descriptor, SHUT_WR);
    Allow(patience);
    do
        taken = buffer.size();
    while (Receive());
}

ssize_t Connection::read(char* bytes, std::size_t size) {
    isBroken = taken == buffer.size() && !Receive();
    if (isBroken)
        return -1;
    isAnswering = false; // what was written so far only asked for the body
    const std::size_t count = buffer.copy(bytes, size, taken);
    taken += count;
    return static_cast<ssize_t>(count);
}

ssize_t Connection::write(const char* bytes, std::size_t size) {
    // Only the first write of an answer restarts the deadline; otherwise a slow client could
    // stretch it with every part.
    if (!std::exchange(isAnswering, true))
        Allow(patience);
    for (std::size_t sent = 0; sent < size;) {
        if (!Await(POLLOUT))
            return -1;
        const ssize_t count = send(descriptor, bytes + sent, size - sent, MSG_NOSIGNAL | MSG_DONTWAIT);
        if (count < 0 && errno != EAGAIN)
            return -1;
        // A full socket gives -1 with EAGAIN, which counts as nothing sent, and the loop waits
        // again.
        sent += static_cast<std::size_t>(std::max<ssize_t>(count, 0));
    }
    return static_cast<ssize_t>(size);
}

} // namespace inn::server
