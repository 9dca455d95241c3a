/*
 * Turns a number into text by way of its decimal digits. The constructors reduce the value to a
 * digit string without trailing zeros and the place of its point, so rounding and layout are work
 * on strings. ToText picks a form; the plain, percent, scientific and picture forms all end in
 * ToPlain, which rounds with RoundedTo and lays the result out with Digits. The marks for patterns
 * are one setting shared by the whole process, which WriteLike replaces.
 */
#include "foundation/text/Decimal.h"

#include <algorithm>
#include <atomic>
#include <charconv>
#include <cmath>
#include <cstdlib>

namespace inn {

namespace {

constexpr int allDecimals = 400; // more than any number has

struct Marks {
    char Thousands, Point;
};
// Atomic, because one thread may call WriteLike while another writes numbers.
std::atomic<Marks> marks = Marks{',', '.'};

struct LetterPattern {
    char Letter;
    int Digits; // -1 where the pattern names none
};

// "n0", "F2", "X"; a letter and at most two digits.
bool ReadLetterPattern(std::string_view pattern, LetterPattern& result) {
    // At most two characters follow the letter, so the count stays below 100. What fails here is
    // read as a picture by ToText.
    if (pattern.empty() || pattern.size() > 3 ||
        std::string_view("ndfpgxNDFPGX").find(pattern[0]) == pattern.npos)
        return false;
    result = {pattern[0], -1};
    const char* const end = pattern.data() + pattern.size();
    return pattern.size() == 1 || std::from_chars(pattern.data() + 1, end, result.Digits).ptr == end;
}

} // namespace

// The unsigned subtraction gives the size of a negative value without overflow, even for the
// lowest 64-bit one. 1200 becomes the digits "12" with point 4, and 0 loses its only digit.
Decimal::Decimal(std::uint64_t bits, bool negative)
    : digits(std::to_string(negative ? 0 - bits : bits)), point(static_cast<int>(digits.size())),
      negative(negative) {
    digits.erase(digits.find_last_not_of('0') + 1);
}

Decimal::Decimal(double value, int precision) : negative(std::signbit(value)), precision(precision) {
    if (!std::isfinite(value)) {
        notNumber = std::isnan(value) ? "NaN" : negative ? "-Infinity" : "Infinity";
        return;
    }
    char text[32] = {}; // "1.234500e+03"
    // One digit stands before the point, so precision - 1 follow it. For 1234.5 the digits become
    // "12345", and the exponent 3 gives point 4: 0.12345 × 10^4.
    std::to_chars(text, text + sizeof text, std::abs(value), std::chars_format::scientific, precision - 1);
    const std::string_view written = text;
    const std::size_t exponent = written.find('e');
    digits = written.substr(0, exponent);
    digits.erase(1, 1);
    digits.erase(digits.find_last_not_of('0') + 1);
    point = std::atoi(text + exponent + 1) + 1;
}

Decimal Decimal::Times100() const {
    Decimal result = *this;
    result.point += 2;
    return result;
}

Decimal Decimal::RoundedTo(int decimals) const {
    Decimal result = *this;
    // How many digits survive. For 0.996 to two decimals that is 0 + 2: "99" is left, the 6 rounds
    // it up, both nines go, and "1" with point 1 remains, which is 1. Below 0 even the first digit
    // lies past the rounding place, so the result is zero.
    const int kept = point + decimals;
    if (kept >= static_cast<int>(digits.size()))
        return result;
    result.digits.resize(std::max(kept, 0));
    if (kept >= 0 && digits[kept] >= '5') {
        const auto nines = result.digits.find_last_not_of('9') + 1;
        result.digits.resize(nines);
        if (nines > 0) {
            ++result.digits.back();
        } else {
            result.digits = "1";
            ++result.point;
        }
    }
    return result;
}

std::string Decimal::Digits(const Look& look) const {
    const int size = static_cast<int>(digits.size());
    const int wholeDigits = digits.empty() ? 0 : std::max(point, 0);
    std::string whole = digits.substr(0, std::min(wholeDigits, size));
    whole.append(wholeDigits - whole.size(), '0');
    whole.insert(0, std::max(look.FewestWholeDigits - wholeDigits, 0), '0');
    if (look.Grouped) {
        // Goes from right to left, so that a new mark does not shift the places still to come:
        // 1234567 is cut at 4, then at 1.
        for (int at = static_cast<int>(whole.size()) - 3; at > 0; at -= 3)
            whole.insert(at, 1, marks.load().Thousands);
    }

    std::string decimals;
    if (size > wholeDigits)
        decimals = std::string(std::max(-point, 0), '0') + digits.substr(wholeDigits);
    decimals.erase(decimals.find_last_not_of('0') + 1);
    decimals.append(std::max(look.FewestDecimals - static_cast<int>(decimals.size()), 0), '0');
    return decimals.empty() ? whole : whole + look.Point + decimals;
}

std::string Decimal::ToPlain(const Look& look) const {
    const Decimal rounded = RoundedTo(look.MostDecimals);
    // The sign is settled after rounding, so that -0.001 without decimals is "0" and not "-0".
    return (negative && !rounded.digits.empty() ? "-" : "") + rounded.Digits(look);
}

std::string Decimal::ToScientific() const {
    Decimal mantissa = *this;
    // 12300 has the digits "123" and point 5, so the mantissa is 1.23 and the exponent 4:
    // "1.23E+04".
    mantissa.point = 1;
    const int exponent = point - 1;
    return mantissa.ToPlain({.MostDecimals = allDecimals}) + (exponent < 0 ? "E-" : "E+") +
           Decimal(std::abs(exponent)).Digits({.FewestWholeDigits = 2});
}

std::string Decimal::ToHexadecimal(int fewestDigits, bool upperCase) const {
    const std::string whole = RoundedTo(0).Digits({});
    std::uint64_t value = 0;
    std::from_chars(whole.data(), whole.data() + whole.size(), value);
    // A negative number shows as its 64-bit two's complement, so -1 gives sixteen f's.
    if (negative)
        value = 0 - value;
    std::string text;
    for (; value != 0 || text.empty(); value >>= 4)
        text += (upperCase ? "0123456789ABCDEF" : "0123456789abcdef")[value & 15];
    text.append(std::max(fewestDigits - static_cast<int>(text.size()), 0), '0');
    std::reverse(text.begin(), text.end());
    return text;
}

std::string Decimal::ToPicture(std::string_view picture) const {
    std::string before;
    std::string after;
    Look look{.FewestWholeDigits = 0, .Point = marks.load().Point};
    bool hasDigits = false;
    bool hasPoint = false;
    bool isPercent = false;
    for (std::size_t at = 0; at < picture.size(); ++at) {
        const char letter = picture[at];
        std::string& text = hasDigits ? after : before;
        if (letter == '0' || letter == '#') {
            hasDigits = true;
            if (hasPoint) {
                ++look.MostDecimals;
                // The last 0 after the point sets how many decimals always show: "0.0#" demands
                // one and allows two.
                if (letter == '0')
                    look.FewestDecimals = look.MostDecimals;
            } else if (letter == '0' || look.FewestWholeDigits > 0) {
                // A # behind a 0 counts like a 0, so "0##" asks for three whole digits.
                ++look.FewestWholeDigits;
            }
        } else if (letter == '.' && !hasPoint) {
            hasPoint = true;
        } else if (letter == ',' && hasDigits && !hasPoint) {
            look.Grouped = true;
        } else if (letter == '\'') {
            // Quoted text is copied as it is, so a % in it does not scale the number. Without a
            // closing quote it runs to the end.
            const std::size_t end = std::min(picture.find('\'', at + 1), picture.size());
            text += picture.substr(at + 1, end - at - 1);
            at = end;
        } else {
            isPercent |= letter == '%';
            text += letter;
        }
    }
    if (!hasDigits)
        return before;
    const std::string number = (isPercent ? Times100() : *this).ToPlain(look);
    // The sign goes in front of the leading text: -5 by "$0" is "-$5".
    return number.starts_with('-') ? "-" + before + number.substr(1) + after : before + number + after;
}

void Decimal::WriteLike(std::string_view sample) {
    // Each mark has to be a single byte; one that takes more in UTF-8 makes the sample longer, and
    // it is ignored.
    if (sample.size() == std::string_view("1,234.5").size())
        marks = Marks{sample[1], sample[5]};
}

std::string Decimal::ToText() const {
    if (!notNumber.empty())
        return notNumber;
    // 0.0001 has point -3 and stays plain; 0.00001 has point -4 and becomes "1E-05".
    const bool isPlain = precision == 0 || digits.empty() || (point > -4 && point <= precision);
    return isPlain ? ToPlain({.MostDecimals = allDecimals}) : ToScientific();
}

std::string Decimal::ToText(std::string_view pattern) const {
    LetterPattern letters{};
    if (!notNumber.empty() || pattern.empty())
        return ToText();
    if (!ReadLetterPattern(pattern, letters))
        return ToPicture(pattern);
    const int decimals = letters.Digits < 0 ? 2 : letters.Digits;
    Look look{.FewestDecimals = decimals, .MostDecimals = decimals, .Point = marks.load().Point};
    switch (letters.Letter) {
    case 'n':
    case 'N': look.Grouped = true; [[fallthrough]];
    case 'f':
    case 'F': return ToPlain(look);
    case 'p':
    case 'P': return Times100().ToPlain(look) + "%";
    case 'd':
    case 'D': return ToPlain({.FewestWholeDigits = std::max(letters.Digits, 1)});
    case 'x':
    case 'X': return ToHexadecimal(letters.Digits, letters.Letter == 'X');
    default: return ToText();
    }
}

} // namespace inn
