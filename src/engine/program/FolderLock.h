// Keeps a second program off a data folder, where the two would overwrite each other's files. The lock
// goes with the process, however that ends.
#pragma once

#include <filesystem>

namespace engine {

class FolderLock {
public:
    // Throws where another holds it. No folder needs no lock.
    explicit FolderLock(const std::filesystem::path& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

private:
    int descriptor = -1;
};

} // namespace engine
