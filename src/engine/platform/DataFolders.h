// Where persistent files are kept: in a folder of the disk, or nowhere beyond this run.
#pragma once

#include "engine/platform/DataFolder.h"

#include <filesystem>
#include <memory>

namespace engine {

std::unique_ptr<DataFolder> MakeDiskFolder(std::filesystem::path folder);
std::unique_ptr<DataFolder> MakeMemoryFolder();

} // namespace engine
