/*
 * Takes an exclusive lock on the folder itself, without waiting, and holds it through an open
 * descriptor until destruction.
 */
#include "engine/program/FolderLock.h"

#include <cerrno>
#include <stdexcept>

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace engine {

FolderLock::FolderLock(const std::filesystem::path& folder) {
    if (folder.empty())
        return;
    std::error_code ignored; // a folder that can't be used is reported by whoever writes there
    std::filesystem::create_directories(folder, ignored);
    descriptor = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    // Only a lock held elsewhere stops the program. After other failures it runs on without one.
    if (descriptor >= 0 && flock(descriptor, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
        // The destructor doesn't run when a constructor throws, so the descriptor is closed here.
        close(descriptor);
        throw std::runtime_error("Another game is running on " + folder.string() +
                                 ". Close it, or choose another folder with --data.");
    }
}

FolderLock::~FolderLock() {
    if (descriptor >= 0)
        close(descriptor);
}

} // namespace engine
