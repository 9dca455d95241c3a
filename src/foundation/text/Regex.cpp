/*
 * Runs ICU's regular expressions over UTF-8 texts. The constructor compiles the pattern once, and
 * copies of a Regex share the result. IsIn and Mask convert their text to UTF-16 and make a
 * matcher of their own in each call, so no search state is shared between calls.
 */
#include "foundation/text/Regex.h"

#include <unicode/regex.h>

#include <stdexcept>

namespace inn {

struct Regex::Compiled {
    std::unique_ptr<icu::RegexPattern> Pattern;
};

static icu::UnicodeString FromUtf8(std::string_view text) {
    return icu::UnicodeString::fromUTF8({text.data(), static_cast<int>(text.size())});
}

static void Check(UErrorCode status) {
    if (U_FAILURE(status))
        throw std::runtime_error(std::string("A regular expression could not be matched: ") +
                                 u_errorName(status));
}

Regex::Regex(std::string_view pattern, Case letterCase) {
    const std::uint32_t flags = letterCase == Case::Ignored ? UREGEX_CASE_INSENSITIVE : 0;
    UErrorCode status = U_ZERO_ERROR;
    UParseError place;
    compiled = std::make_shared<Compiled>(std::unique_ptr<icu::RegexPattern>(
        icu::RegexPattern::compile(FromUtf8(pattern), flags, place, status)));
    if (U_FAILURE(status))
        throw std::invalid_argument("\"" + std::string(pattern) +
                                    "\" is no regular expression: " + u_errorName(status));
}

bool Regex::IsIn(std::string_view text) const {
    const icu::UnicodeString input = FromUtf8(text);
    UErrorCode status = U_ZERO_ERROR;
    const std::unique_ptr<icu::RegexMatcher> matcher(compiled->Pattern->matcher(input, status));
    // Tested before the search, because a failure leaves no matcher to use.
    Check(status);
    const bool found = matcher->find(status);
    Check(status);
    return found;
}

std::string Regex::Mask(std::string_view text, char16_t cover) const {
    const icu::UnicodeString input = FromUtf8(text);
    // The matcher goes on reading input, so the covers are put into a copy. One unit replaces one
    // unit, which keeps the positions of later matches right.
    icu::UnicodeString masked = input;
    UErrorCode status = U_ZERO_ERROR;
    const std::unique_ptr<icu::RegexMatcher> matcher(compiled->Pattern->matcher(input, status));
    Check(status);
    while (matcher->find(status)) {
        for (int at = matcher->start(status); at < matcher->end(status); ++at)
            masked.setCharAt(at, cover);
    }
    // An error also makes find answer false, so only the status tells it from the end of the
    // matches.
    Check(status);
    std::string result;
    return masked.toUTF8String(result);
}

} // namespace inn
