// Reads a file with as few calls to the system as it takes: a window that opens reads dozens.
#pragma once

#include <filesystem>
#include <limits>
#include <optional>
#include <string>

namespace engine {

// Its bytes, or the first so many. None where it is missing, no regular file, or cannot be read.
std::optional<std::string> FileBytes(const std::filesystem::path& path,
                                     std::size_t most = std::numeric_limits<std::size_t>::max());

} // namespace engine
