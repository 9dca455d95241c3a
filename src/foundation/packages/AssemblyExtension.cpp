/*
 * Lists the paths in one folder whose extension is exactly ".dll", sorted because a directory
 * iterator promises no order.
 */
#include "foundation/packages/AssemblyExtension.h"

#include <algorithm>

namespace inn {

namespace fs = std::filesystem;

std::vector<fs::path> AssemblyExtension::LoadAllAssembliesByDirectory(const fs::path& directoryPath) {
    std::vector<fs::path> modules;
    // With an error code the iterator does not throw on a folder it cannot open; the loop then
    // runs zero times.
    std::error_code missing;
    for (const fs::directory_entry& file : fs::directory_iterator(directoryPath, missing)) {
        if (file.path().extension() == ".dll")
            modules.push_back(file.path());
    }
    std::sort(modules.begin(), modules.end());
    return modules;
}

std::vector<fs::path> AssemblyExtension::LoadAllAssembliesByBaseDirectory() {
    return LoadAllAssembliesByDirectory(fs::read_symlink("/proc/self/exe").parent_path());
}

} // namespace inn
