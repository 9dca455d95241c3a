// A file of the repository, whole.
#pragma once

#include "foundation/Names.h"

#include <filesystem>
#include <string>

namespace inn::server {

std::string ReadFile(const std::filesystem::path& path); // throws where it can't be read

} // namespace inn::server
