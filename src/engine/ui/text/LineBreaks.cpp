#include "engine/ui/text/LineBreaks.h"

#include <unicode/brkiter.h>

#include <memory>

namespace engine {

namespace {

// Korean words hold amounts, too: "5성", "50%의".
bool IsInKoreanWord(char32_t character) {
    return (character >= 0xAC00 && character <= 0xD7A3) || (character >= '0' && character <= '9') ||
           character == '%' || character == U'★';
}

// "+7" and "×2" stay with what they count.
bool BeginsAmount(const std::u32string& text, std::size_t place) {
    const auto isDigit = [&](std::size_t at) {
        return at < text.size() && text[at] >= '0' && text[at] <= '9';
    };
    return (text[place] == '+' || text[place] == U'×') && isDigit(place + 1);
}

icu::BreakIterator* Rules() {
    static const std::unique_ptr<icu::BreakIterator> rules = [] {
        UErrorCode status = U_ZERO_ERROR;
        auto* const made = icu::BreakIterator::createLineInstance(icu::Locale::getRoot(), status);
        return std::unique_ptr<icu::BreakIterator>(U_SUCCESS(status) ? made : nullptr);
    }();
    return rules.get();
}

} // namespace

std::vector<bool> LineBreaksIn(const std::u32string& text) {
    std::vector<bool> breaks(text.size() + 1);
    icu::BreakIterator* const rules = Rules();
    if (!rules) {
        for (std::size_t i = 1; i < text.size(); ++i)
            breaks[i] = text[i - 1] == ' ';
        return breaks;
    }
    const auto units = icu::UnicodeString::fromUTF32(reinterpret_cast<const UChar32*>(text.data()),
                                                     static_cast<std::int32_t>(text.size()));
    rules->setText(units);
    std::int32_t unit = 0;
    std::size_t character = 0;
    for (auto place = rules->first(); place != icu::BreakIterator::DONE; place = rules->next()) {
        for (; unit < place; ++character)
            unit += U16_LENGTH(static_cast<UChar32>(text[character]));
        // Korean is written in words, and read more easily when they stay whole.
        breaks[character] = character > 0 && character < text.size() &&
                            !(IsInKoreanWord(text[character - 1]) && IsInKoreanWord(text[character])) &&
                            !BeginsAmount(text, character);
    }
    return breaks;
}

} // namespace engine
