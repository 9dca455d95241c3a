// A folder of its own for one test, gone after it.
#pragma once

#include <filesystem>
#include <string_view>

namespace engine {

class TempFolder {
public:
    TempFolder();
    ~TempFolder();
    TempFolder(const TempFolder&) = delete;
    TempFolder& operator=(const TempFolder&) = delete;

    const std::filesystem::path& Path() const { return path; }
    // Makes the file and the folders above it.
    void Write(std::string_view name, std::string_view bytes) const;

private:
    std::filesystem::path path;
};

} // namespace engine
