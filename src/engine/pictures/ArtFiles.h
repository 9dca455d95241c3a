// Finds files of installed art packages by patterns. "*" stands for any text, "#" for a number.
#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// What the pattern's "*" or "#" stands for in the text; none where the text does not fit. A pattern
// has one of them at most.
std::optional<std::string_view> FitsPattern(std::string_view text, std::string_view pattern);

class ArtFiles {
public:
    void AddFolder(std::filesystem::path folder) { folders.push_back(std::move(folder)); }

    // Full paths of all files that fit, by name, numbers in their order. The first folder that has any
    // gives them all.
    std::vector<std::filesystem::path> Matching(std::string_view pattern) const;

private:
    const std::vector<std::string>& NamesIn(const std::string& folder) const;

    std::vector<std::filesystem::path> folders;
    mutable std::map<std::string, std::vector<std::string>> names; // of folders seen so far
};

} // namespace engine
