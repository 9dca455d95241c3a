// Finds and masks swear words. Chat messages pass through it before they are shown.
#pragma once

#include "foundation/text/Regex.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

class SwearFilter {
public:
    // The words may use the syntax of regular expressions. Where there is no word, or one that
    // cannot be read, the first use throws std::invalid_argument.
    SwearFilter(std::vector<std::string> swearList, char16_t replaceCharacter);

    bool Contains(std::string_view text) const;
    // One mask character for each UTF-16 unit of a word.
    std::string Replace(std::string_view text) const;

private:
    const Regex& Words() const;

    std::string pattern;
    char16_t replaceCharacter;
    mutable std::optional<Regex> words;
};

} // namespace inn
