#include "engine/platform/FileBytes.h"

#include <algorithm>
#include <cstdio>
#include <memory>

#include <sys/stat.h>

namespace engine {

std::optional<std::string> FileBytes(const std::filesystem::path& path, std::size_t most) {
    const std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(path.c_str(), "rbe"), std::fclose);
    struct stat status{};
    if (!file || fstat(fileno(file.get()), &status) != 0 || !S_ISREG(status.st_mode))
        return std::nullopt;
    std::setvbuf(file.get(), nullptr, _IONBF, 0);
    std::string bytes(std::min(static_cast<std::size_t>(status.st_size), most), '\0');
    if (std::fread(bytes.data(), 1, bytes.size(), file.get()) != bytes.size())
        return std::nullopt;
    return bytes;
}

} // namespace engine
