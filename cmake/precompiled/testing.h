// What every test reads besides. See ../Precompiled.cmake.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

// Comparisons and matchers that most tests would instantiate for themselves. Never called.
inline void InstantiateCommonAssertions() {
    const auto compare = [](auto left, auto right) { EXPECT_EQ(left, right); };
    compare(0, 0), compare(std::int64_t(), 0), compare(std::int64_t(), std::int64_t());
    compare(std::size_t(), 0u), compare(0.0f, 0.0f), compare(true, true);
    compare(std::string(), std::string()), compare(std::string(), "");
    EXPECT_THAT(std::string(), testing::HasSubstr(""));
    EXPECT_THAT(std::vector<std::string>(), testing::ElementsAre(testing::HasSubstr("")));
    EXPECT_THAT(std::vector<std::string>(), testing::ElementsAre(""));
    EXPECT_THAT(std::vector<std::string>(), testing::IsEmpty());
    EXPECT_THAT(std::vector<int>(), testing::ElementsAre(0));
}
