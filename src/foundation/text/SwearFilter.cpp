#include "foundation/text/SwearFilter.h"

#include "foundation/text/Unicode.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

SwearFilter::SwearFilter(std::vector<std::string> swearList, char16_t replaceCharacter)
    : replaceCharacter(replaceCharacter) {
    // A longer word wins over one that it begins with, so that the whole of it is masked.
    std::stable_sort(swearList.begin(), swearList.end(),
                     [](const auto& a, const auto& b) { return Utf16Length(a) > Utf16Length(b); });
    for (const std::string& word : swearList)
        pattern += (pattern.empty() ? "" : "|") + word;
}

bool SwearFilter::Contains(std::string_view text) const { return Words().IsIn(text); }

std::string SwearFilter::Replace(std::string_view text) const { return Words().Mask(text, replaceCharacter); }

const Regex& SwearFilter::Words() const {
    if (!words) {
        if (pattern.empty())
            throw std::invalid_argument("The list of swear words is empty.");
        words.emplace(pattern, Regex::Case::Ignored);
    }
    return *words;
}

} // namespace inn
