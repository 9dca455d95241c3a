// The code modules that lie beside the program. They are listed and never loaded: what lies in a
// folder is no reason to run it.
#pragma once

#include "foundation/Names.h"

#include <filesystem>
#include <vector>

namespace inn {

// --- Not used by the game yet

struct AssemblyExtension {
    // The "*.dll" files directly in the folder, sorted; none where there is no such folder.
    static std::vector<std::filesystem::path>
    LoadAllAssembliesByDirectory(const std::filesystem::path& directoryPath);
    // The same for the program's own folder.
    static std::vector<std::filesystem::path> LoadAllAssembliesByBaseDirectory();
};

} // namespace inn
