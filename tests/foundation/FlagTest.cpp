/*
 * Pins down how flags are compared and how AccruableFlag keeps contributions apart, where a plain
 * Flag just holds the bits.
 */
#include "foundation/Flag.h"

#include <gtest/gtest.h>

namespace inn {

enum class Bits {};
static constexpr Bits operator""_b(unsigned long long value) { return static_cast<Bits>(value); }

TEST(Flag, AsksForAnyForAllAndForExactlyTheseBits) {
    Flag<Bits> flag;
    flag.On(1_b);
    flag.On(4_b);
    // With 5 set, Is wants all the given bits, And wants exactly these and Or wants at least one,
    // so And(1) fails.
    EXPECT_TRUE(flag.Is(5_b) && flag.And(5_b) && flag.Or(6_b));
    EXPECT_FALSE(flag.And(1_b) || flag.Or(2_b) || flag.Is(6_b));
    flag.Off(5_b);
    EXPECT_TRUE(flag.And(0_b));
}

TEST(AccruableFlag, KeepsBitsThatAnotherContributorStillGives) {
    AccruableFlag<Bits> flag;
    flag.On(3_b);
    flag.On(2_b);
    // An equal contribution counts once, so a single Off(3) removes it and leaves 2.
    flag.On(3_b);
    flag.Off(3_b);
    EXPECT_TRUE(flag.And(2_b));
    flag.Off(3_b); // it is gone already
    EXPECT_TRUE(flag.And(2_b));
}

TEST(AccruableFlag, TakesBitsFromEveryContributor) {
    AccruableFlag<Bits> flag;
    flag.Clear(1_b);
    flag.On(3_b);
    flag.On(4_b);
    // Clear takes the bit out of each contribution: 3 becomes 2, and with 4 that makes 6.
    flag.Clear(1_b);
    EXPECT_TRUE(flag.And(6_b));
    flag.Off(2_b);
    EXPECT_TRUE(flag.And(4_b)); // 3 has become 2
    flag.Clear();
    EXPECT_TRUE(flag.And(0_b));
}

TEST(AccruableFlag, LosesOneOfTwoContributorsThatHaveBecomeAlike) {
    AccruableFlag<Bits> flag;
    flag.On(3_b);
    flag.On(2_b);
    flag.Clear(1_b);
    // Both are 2 by now, and Off removes just one of them.
    flag.Off(2_b);
    EXPECT_TRUE(flag.And(2_b));
}

} // namespace inn
