/*
 * Answers a pattern by walking the folders in the order they were added, up to the first with a
 * match. The listing of a directory is read once, sorted and kept in a cache that const methods
 * fill, so files that appear there later are not seen. A wildcard works in the last part of a
 * path; the folders before it are taken literally.
 */
#include "engine/pictures/ArtFiles.h"

#include <algorithm>

namespace engine {

namespace {

bool IsDigit(char c) { return c >= '0' && c <= '9'; }

// "idle-2" before "idle-10".
bool ComesFirst(std::string_view a, std::string_view b) {
    while (!a.empty() && !b.empty()) {
        // Runs of digits are compared as numbers of any length, without conversion: with leading
        // zeros gone, the longer run is the greater, and runs of one length compare as text. So
        // "2" comes before "10", and "07" equals "7".
        if (IsDigit(a[0]) && IsDigit(b[0])) {
            const auto numberOf = [&](std::string_view& text) {
                const auto end = std::ranges::find_if_not(text, IsDigit);
                std::string_view digits(text.begin(), end);
                text.remove_prefix(digits.size());
                // A run of zeros has no other digit, so the search gives npos; the minimum then
                // cuts the whole run and not more.
                digits.remove_prefix(std::min(digits.find_first_not_of('0'), digits.size()));
                return digits;
            };
            const std::string_view first = numberOf(a);
            const std::string_view second = numberOf(b);
            if (first != second)
                return first.size() != second.size() ? first.size() < second.size() : first < second;
            continue;
        }
        if (a[0] != b[0])
            return a[0] < b[0];
        a.remove_prefix(1);
        b.remove_prefix(1);
    }
    return a.size() < b.size();
}

} // namespace

// The result is a view into the text and lives no longer than it does.
std::optional<std::string_view> FitsPattern(std::string_view text, std::string_view pattern) {
    std::size_t star = 0;
    for (; star < pattern.size() && pattern[star] != '*' && pattern[star] != '#'; ++star)
        if (star == text.size() || text[star] != pattern[star])
            return std::nullopt; // as most do, after a letter or two
    if (star == pattern.size())
        return star == text.size() ? std::optional<std::string_view>("") : std::nullopt;
    const std::string_view end = pattern.substr(star + 1);
    // The length test keeps start and end from sharing letters: "aba" does not fit "ab*ba", which
    // needs four.
    if (text.size() < star + end.size() || !text.ends_with(end))
        return std::nullopt;
    const std::string_view between = text.substr(star, text.size() - star - end.size());
    // "#" needs at least one digit, while "*" may stand for nothing.
    if (pattern[star] == '#' && (between.empty() || !std::ranges::all_of(between, IsDigit)))
        return std::nullopt;
    return between;
}

std::vector<std::filesystem::path> ArtFiles::Matching(std::string_view pattern) const {
    const std::size_t nameStart = pattern.rfind('/') + 1; // 0 without a folder
    const std::string_view wanted = pattern.substr(nameStart);
    for (const std::filesystem::path& folder : folders) {
        std::vector<std::filesystem::path> found;
        const std::string inside = folder / pattern.substr(0, nameStart); // ends with its slash
        for (const std::string& name : NamesIn(inside))
            if (FitsPattern(name, wanted))
                found.emplace_back(inside + name);
        if (!found.empty())
            return found;
    }
    return {};
}

const std::vector<std::string>& ArtFiles::NamesIn(const std::string& folder) const {
    const auto [known, isNew] = names.try_emplace(folder);
    if (isNew) {
        // With the error code a missing folder does not throw. It leaves an empty list, which is
        // kept like the others.
        std::error_code missing;
        for (const auto& entry : std::filesystem::directory_iterator(folder, missing))
            known->second.push_back(entry.path().filename().string());
        std::ranges::sort(known->second, ComesFirst);
    }
    return known->second;
}

} // namespace engine
