// A number as people read it: rounded in decimal, halves away from zero. By a pattern it has the marks that
// the player's language puts between digits; without one it can be read back, whatever the language.
#pragma once

#include "foundation/Names.h"

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>

namespace inn {

class Decimal {
public:
    template <std::integral T> Decimal(T value) : Decimal(static_cast<std::uint64_t>(value), value < 0) {}
    Decimal(float value) : Decimal(value, 7) {}
    Decimal(double value) : Decimal(value, 15) {}

    // "42", "0.1", "1E+20": all digits of a whole number, the meaningful ones of any other.
    std::string ToText() const;

    // By a letter and a number of digits, "n0" (1,234), "f2" (1234.50), "p1" (12.5%), "d3" (007),
    // "x2" (ff) and "X2" (FF); or by a picture, "#,##0.##" or "000": 0 is a digit that always
    // shows, # one that shows if it says something, a comma between them separates thousands,
    // % shows a hundredfold value, and everything else stands for itself. No pattern throws.
    std::string ToText(std::string_view pattern) const;

    // From now on patterns write the marks of this number: "1,234.5" is English, and how they begin. A text
    // of another form changes nothing.
    static void WriteLike(std::string_view sample);

private:
    Decimal(std::uint64_t bits, bool negative);
    Decimal(double value, int precision);

    // How many digits stand before and after the point.
    struct Look {
        int FewestWholeDigits = 1;
        int FewestDecimals = 0;
        int MostDecimals = 0;
        bool Grouped = false;
        char Point = '.';
    };

    Decimal Times100() const;
    Decimal RoundedTo(int decimals) const;
    std::string Digits(const Look& look) const; // those of the size, without its sign
    std::string ToPlain(const Look& look) const;
    std::string ToScientific() const;
    std::string ToHexadecimal(int fewestDigits, bool upperCase) const;
    std::string ToPicture(std::string_view picture) const;

    // The value is 0.digits × 10^point. Zero has no digits.
    std::string digits;
    int point = 0;
    bool negative = false;
    int precision = 0;     // how many digits mean something; 0 for all
    std::string notNumber; // stands for infinity and for what is no number
};

} // namespace inn
