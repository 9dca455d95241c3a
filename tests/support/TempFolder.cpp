#include "tests/support/TempFolder.h"

#include <cstdlib>
#include <fstream>
#include <stdexcept>

namespace engine {

TempFolder::TempFolder() {
    std::string name = std::filesystem::temp_directory_path() / "inn-test-XXXXXX";
    if (!mkdtemp(name.data()))
        throw std::runtime_error("No folder can be made for this test.");
    path = name;
}

TempFolder::~TempFolder() {
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
}

void TempFolder::Write(std::string_view name, std::string_view bytes) const {
    const auto file = path / name;
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file, std::ios::binary) << bytes;
}

} // namespace engine
