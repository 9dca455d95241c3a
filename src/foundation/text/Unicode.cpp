/*
 * Measures, changes and compares UTF-8 texts, with ICU where the meaning of letters matters and on
 * plain bytes where ASCII is enough. Functions that convert to UTF-16 turn damaged bytes into
 * U+FFFD on the way. Lower-casing and ordering name the root locale, so the device's language does
 * not change their results.
 */
#include "foundation/text/Unicode.h"

#include <simdjson.h>
#include <unicode/coll.h>
#include <unicode/uchar.h>
#include <unicode/unistr.h>
#include <unicode/utf8.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

namespace inn {

int Utf16Length(std::string_view text) {
    return icu::UnicodeString::fromUTF8({text.data(), static_cast<int>(text.size())}).length();
}

std::string ToLower(std::string_view text) {
    std::string lower;
    icu::UnicodeString::fromUTF8({text.data(), static_cast<int>(text.size())})
        .toLower(icu::Locale::getRoot())
        .toUTF8String(lower);
    return lower;
}

bool IsWord(std::string_view text, std::string_view word) {
    // Only letters of the text are folded, so a capital in word matches nothing but itself. The
    // lengths must be equal too.
    return std::ranges::equal(text, word, [](char letter, char small) {
        return letter == small || (letter >= 'A' && letter <= 'Z' && letter - 'A' + 'a' == small);
    });
}

std::string_view Trim(std::string_view text) {
    // Printable ASCII at both ends leaves nothing to trim and spares the decoding.
    const auto isPlain = [](char letter) { return letter > ' ' && letter <= '~'; };
    if (!text.empty() && isPlain(text.front()) && isPlain(text.back()))
        return text;
    const char* const bytes = text.data();
    int start = 0, end = static_cast<int>(text.size());
    for (int next = start; start < end; start = next) {
        UChar32 letter;
        // Damaged bytes give a negative letter, which is no blank, so trimming stops there. A
        // leading U+3000 takes three bytes and moves start from 0 to 3.
        U8_NEXT(bytes, next, end, letter);
        if (!u_isUWhiteSpace(letter))
            break;
    }
    for (int before = end; start < end; end = before) {
        UChar32 letter;
        U8_PREV(bytes, start, before, letter);
        if (!u_isUWhiteSpace(letter))
            break;
    }
    return text.substr(start, end - start);
}

bool IsUtf8(std::string_view text) { return simdjson::validate_utf8(text); }

std::string RepairUtf8(std::string_view text) {
    std::string repaired;
    return icu::UnicodeString::fromUTF8({text.data(), static_cast<int>(text.size())}).toUTF8String(repaired);
}

int CompareTexts(std::string_view a, std::string_view b) {
    // Made once, on the first call; if that throws, the next call tries again.
    static const auto collator = [] {
        UErrorCode status = U_ZERO_ERROR;
        std::unique_ptr<icu::Collator> made(icu::Collator::createInstance(icu::Locale::getRoot(), status));
        if (U_FAILURE(status))
            throw std::runtime_error(std::string("Texts cannot be put in order: ") + u_errorName(status));
        return made;
    }();
    UErrorCode status = U_ZERO_ERROR;
    return collator->compareUTF8({a.data(), static_cast<int>(a.size())},
                                 {b.data(), static_cast<int>(b.size())}, status);
}

} // namespace inn
