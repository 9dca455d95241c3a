/*
 * Reads a file's bytes unchanged into a string, and throws where opening or reading fails.
 */
#include "server/ReadFile.h"

#include <fstream>
#include <iterator>
#include <stdexcept>

namespace inn::server {

std::string ReadFile(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    std::string bytes{std::istreambuf_iterator<char>(file), {}};
    // An empty file is no failure: it gives an empty string.
    if (!file.is_open() || file.bad())
        throw std::runtime_error("Can't read " + path.string());
    return bytes;
}

} // namespace inn::server
