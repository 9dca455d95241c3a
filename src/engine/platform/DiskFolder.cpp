#include "engine/core/Log.h"
#include "engine/platform/DataFolders.h"

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <fstream>

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

namespace engine {

namespace {

namespace fs = std::filesystem;

// A file that is being written. One that a crash left behind is not the game's.
constexpr std::string_view aside = ".aside~";

bool WriteAll(int file, std::string_view bytes) {
    while (!bytes.empty()) {
        const ssize_t written = write(file, bytes.data(), bytes.size());
        if (written < 0 && errno != EINTR)
            return false;
        bytes.remove_prefix(static_cast<std::size_t>(std::max<ssize_t>(written, 0)));
    }
    return true;
}

class DiskFolder : public DataFolder {
public:
    explicit DiskFolder(fs::path folder) : folder(std::move(folder)) {}

    std::optional<std::string> Read(std::string_view name) const override {
        if (!Exists(name))
            return std::nullopt;
        std::ifstream file(folder / name, std::ios::binary);
        std::string bytes{std::istreambuf_iterator<char>(file), {}};
        return file.is_open() && !file.bad() ? std::optional(std::move(bytes)) : std::nullopt;
    }

    bool Exists(std::string_view name) const override {
        std::error_code error;
        return IsInside(name) && fs::is_regular_file(folder / name, error);
    }

    bool Write(std::string_view name, std::string_view bytes, Privacy privacy) override {
        if (!IsInside(name)) {
            Report(Severity::Error, "No file name: " + std::string(name));
            return false;
        }
        const fs::path place = folder / name;
        const std::string next = place.string() + std::string(aside);
        std::error_code ignored; // opening the file tells
        fs::create_directories(place.parent_path(), ignored);
        unlink(next.c_str());
        const int file = open(next.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC,
                              privacy == Privacy::OwnerOnly ? 0600 : 0666);
        // Without the flush, a power cut could leave the new name on an empty file.
        bool isWhole = file >= 0 && WriteAll(file, bytes) && fdatasync(file) == 0;
        int reason = errno;
        if (file >= 0)
            close(file);
        if (isWhole && rename(next.c_str(), place.c_str()) != 0) {
            isWhole = false;
            reason = errno;
        }
        if (!isWhole) {
            unlink(next.c_str());
            Report(Severity::Error, "Could not write " + place.string() + ": " + std::strerror(reason));
        }
        return isWhole;
    }

    bool Remove(std::string_view name) override {
        std::error_code error;
        return Exists(name) && fs::remove(folder / name, error);
    }

    std::vector<std::string> List(std::string_view below) const override {
        std::vector<std::string> names;
        if (!below.empty() && !IsInside(below))
            return names;
        std::error_code error;
        for (fs::directory_iterator entry(folder / below, error), end; !error && entry != end;
             entry.increment(error)) {
            const std::string name = entry->path().filename();
            if (!name.ends_with(aside) && Exists(below.empty() ? name : std::string(below) + "/" + name))
                names.push_back(name);
        }
        std::sort(names.begin(), names.end());
        return names;
    }

private:
    fs::path folder;
};

} // namespace

std::unique_ptr<DataFolder> MakeDiskFolder(fs::path folder) {
    return std::make_unique<DiskFolder>(std::move(folder));
}

} // namespace engine
