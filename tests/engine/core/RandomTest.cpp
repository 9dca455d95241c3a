/*
 * Tests two random number generators: a seeded one, which must repeat itself and keep to its
 * range, and a replaceable one, whose drawn value a subclass fixes at the top.
 */
#include "engine/core/Random.h"

#include <gtest/gtest.h>

#include <limits>
#include <set>
#include <stdexcept>

namespace engine {

TEST(SharedGenerator, RepeatsItselfFromASeed) {
    const auto first = SharedGenerator::Make(7), same = SharedGenerator::Make(7),
               other = SharedGenerator::Make(8);
    const int drawn = first->Next();
    EXPECT_EQ(same->Next(), drawn);
    EXPECT_NE(other->Next(), drawn);
}

TEST(SharedGenerator, ReachesEachNumberWithoutTheUpperEnd) {
    const auto random = SharedGenerator::Make(1);
    std::set<int> seen;
    for (int i = 0; i < 200; ++i)
        seen.insert(random->Next(-2, 3));
    EXPECT_EQ(seen, (std::set{-2, -1, 0, 1, 2}));
    // An empty range gives its lower end; only one turned round is refused.
    EXPECT_EQ(random->Next(0), 0);
    EXPECT_EQ(random->Next(5, 5), 5);
    EXPECT_THROW(random->Next(-1), std::invalid_argument);
    EXPECT_THROW(random->Next(1, 0), std::invalid_argument);

    // This span does not fit into an int; drawing both signs shows that its width is not cut off.
    constexpr int lowest = std::numeric_limits<int>::min(), highest = std::numeric_limits<int>::max();
    bool isBelow = false, isAbove = false;
    for (int i = 0; i < 100; ++i)
        (random->Next(lowest, highest) < 0 ? isBelow : isAbove) = true;
    EXPECT_TRUE(isBelow && isAbove);
}

TEST(LooseGenerator, HasBothEndsOfAFloatButNotTheUpperOfWholeNumbers) {
    class Highest : public LooseGenerator {
        float Value() override { return 1; }
    } highest;
    // 2.5 + 1 * 1.5 = 4 may be reached, but 2 + 1 * 2 = 4 has to be brought down to 3.
    EXPECT_EQ(highest.Range(2.5f, 4.0f), 4.0f);
    EXPECT_EQ(highest.Range(2, 4), 3);
}

} // namespace engine
