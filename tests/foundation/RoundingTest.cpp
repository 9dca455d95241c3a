/*
 * Conversion to whole numbers cuts or rounds, with halves going to the even neighbour, stops at
 * the limits of the target type and turns NaN into 0.
 */
#include "foundation/Rounding.h"

#include <gtest/gtest.h>

namespace inn {

TEST(Rounding, StaysWithinTheRangeOfWholeNumbers) {
    EXPECT_EQ(Truncated(-2.9), -2);
    EXPECT_EQ(Rounded(2.5), 2);
    EXPECT_EQ(Rounded(-3.5), -4);
    EXPECT_EQ(Truncated(3e9), 2147483647);
    EXPECT_EQ(Truncated<std::int64_t>(3e9), 3000000000);
    EXPECT_EQ(Truncated<std::int64_t>(1e19), std::numeric_limits<std::int64_t>::max());
    EXPECT_EQ(Truncated<std::uint8_t>(-1), 0);
    EXPECT_EQ(Rounded(std::nan("")), 0);
}

} // namespace inn
