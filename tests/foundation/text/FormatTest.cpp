#include "foundation/text/Format.h"
#include "foundation/text/Decimal.h"

#include "tests/foundation/TestClock.h"

#include <gtest/gtest.h>

#include <cmath>
#include <limits>

namespace inn {

NAMED_ENUM(Coin, None, Gold, Gem);

TEST(Format, WritesNumbersByTheirPatterns) {
    const struct {
        Decimal Number;
        const char* Pattern;
        const char* Expected;
    } cases[] = {
        {1234567, "n0", "1,234,567"},
        {-999, "n0", "-999"},
        {1234.5, "N1", "1,234.5"},
        {7, "00", "07"},
        {12, "0000", "0012"},
        {0, "#,##0", "0"},
        {-1234567, "#,##0", "-1,234,567"},
        {1000, "###,###,###,##0", "1,000"},
        {3.14159, "0.0", "3.1"},
        {0.25, "0.0", "0.3"},     // halves away from zero…
        {1.005f, "0.00", "1.01"}, // …of the digits one reads, not of the bits below them
        {-0.04, "0.0", "0.0"},
        {9.999, "0.00", "10.00"},
        {0.5, "0", "1"},
        {0.4, "0", "0"},
        {0.004, "0.##", "0"},
        {12.5, "##0.##", "12.5"},
        {0.125f, "0.##%", "12.5%"},
        {1.5, "000.00000", "001.50000"},
        {0.03456, "P2", "3.46%"},
        {2.345, "F2", "2.35"},
        {2, "f1", "2.0"},
        {5, "D2", "05"},
        {10, "X2", "0A"},
        {-1, "x", "ffffffffffffffff"},
        {5, "+0;", "+5;"},
        {5, "'0x'0", "0x5"},
        {5, "none", "none"},
        {std::numeric_limits<std::int64_t>::min(), "", "-9223372036854775808"},
        {0.1f, "", "0.1"},
        {100.0, "", "100"},
        {12345678.0f, "", "1.234568E+07"},
        {0.00001, "", "1E-05"},
        {-1.5e300, "", "-1.5E+300"},
        {-INFINITY, "n0", "-Infinity"},
    };
    for (const auto& [number, pattern, expected] : cases)
        EXPECT_EQ(number.ToText(pattern), expected) << pattern;
}

TEST(Format, WritesNumbersByPatternsWithTheMarksOfTheLanguage) {
    Decimal::WriteLike("1.234,5");
    EXPECT_EQ(Format("{0:n0} {0:n1} {1:#,##0.##} {1}", 1234567, 0.5), "1.234.567 1.234.567,0 0,5 0.5");
    Decimal::WriteLike("of no such form");
    EXPECT_EQ(Format("{0:n0}", 1000), "1.000");
    Decimal::WriteLike("1,234.5");
    EXPECT_EQ(Format("{0:n1}", 1000), "1,000.0");
}

TEST(Format, PutsValuesOfEveryKindInTheirPlaces) {
    const TestClock clock;
    EXPECT_EQ(Format("{0} +{1:n0}{2}, {0}!", "Inn", 1500, Text("%")), "Inn +1,500%, Inn!");
    EXPECT_EQ(Format("{0:HH:mm:ss} {1} {2}", UTCDateTime(2024, 3, 5, 14, 7, 9), Coin::Gem, true),
              "14:07:09 Gem True");
    EXPECT_EQ(Format("{{0}} {0}", 1), "{0} 1");
}

TEST(Format, LeavesWhatItCannotFillAsItStands) {
    for (const char* text :
         {"{1}", "{", "}", "a { b", "0}", "{0", "{x}", "{-1}", "{99999999999999999999}", "{}"})
        EXPECT_EQ(Format(text, 5), text);
    EXPECT_EQ(Format("{0:} {0:f99999} {0:,.%}"), "{0:} {0:f99999} {0:,.%}");
    EXPECT_EQ(Format("{0:f99999}", 5), "f99999");
}

} // namespace inn
