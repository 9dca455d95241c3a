#include "foundation/codes/QuorvBase36.h"
#include "foundation/codes/QuorvDES.h"

#include <gtest/gtest.h>

#include <limits>

namespace inn {

TEST(QuorvBase36, WritesAndReadsNumbers) {
    constexpr auto largest = std::numeric_limits<std::uint64_t>::max();
    const std::pair<std::uint64_t, const char*> cases[] = {
        {0, ""}, {35, "Z"}, {36, "10"}, {largest, "3W5E11264SGSF"}};
    for (const auto& [number, code] : cases) {
        EXPECT_EQ(QuorvBase36::Encode(number), code);
        EXPECT_EQ(QuorvBase36::Decode(code), number);
    }
    EXPECT_EQ(QuorvBase36::Encode(std::string_view("\x24\0\0\0\0\0\0\0", 8)), "10");
    EXPECT_THROW(QuorvBase36::Encode("short"), std::invalid_argument);
    EXPECT_THROW(QuorvBase36::Decode("1a"), std::invalid_argument);
}

TEST(QuorvDES, GivesBackEveryNumberThatItEncrypts) {
    const char* const key = "key45678";
    const char* const vector = "vector78";
    EXPECT_EQ(QuorvDES::Encrypt(1234567, key, vector), "2BVE1UWCVWJMQ");
    for (const std::int64_t number : {0, 1234567, -999999, 9999999})
        EXPECT_EQ(QuorvDES::Decrypt(QuorvDES::Encrypt(number, key, vector), key, vector), number);
    EXPECT_THROW(QuorvDES::Encrypt(10000000, key, vector), std::out_of_range);
    EXPECT_THROW(QuorvDES::Encrypt(1, "short", vector), std::invalid_argument);
    EXPECT_THROW(QuorvDES::Decrypt("2BVE1UWCVWJMQ", "another8", vector), std::invalid_argument);
}

} // namespace inn
