/*
 * Checks number codes, encryption and digests against fixed results, and by reading back what was
 * written. The fixed texts matter beside the round trips, because a change made to both directions
 * alike would still read back correctly. Wrong lengths, wrong keys and numbers out of range have
 * to throw.
 */
#include "foundation/codes/AESManager.h"
#include "foundation/codes/Digest.h"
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
    // Eight bytes are read as a number with the lowest byte first: hexadecimal 24 is 36, hence
    // "10". The explicit length keeps the zero bytes in the view.
    EXPECT_EQ(QuorvBase36::Encode(std::string_view("\x24\0\0\0\0\0\0\0", 8)), "10");
    EXPECT_THROW(QuorvBase36::Encode("short"), std::invalid_argument);
    // Lower case letters are not accepted as digits.
    EXPECT_THROW(QuorvBase36::Decode("1a"), std::invalid_argument);
}

TEST(QuorvDES, GivesBackEveryNumberThatItEncrypts) {
    const char* const key = "key45678";
    const char* const vector = "vector78";
    EXPECT_EQ(QuorvDES::Encrypt(1234567, key, vector), "2BVE1UWCVWJMQ");
    for (const std::int64_t number : {0, 1234567, -999999, 9999999})
        EXPECT_EQ(QuorvDES::Decrypt(QuorvDES::Encrypt(number, key, vector), key, vector), number);
    // The largest number accepted is 9999999, which the loop above still covers.
    EXPECT_THROW(QuorvDES::Encrypt(10000000, key, vector), std::out_of_range);
    EXPECT_THROW(QuorvDES::Encrypt(1, "short", vector), std::invalid_argument);
    // A wrong key is noticed and does not yield some other number.
    EXPECT_THROW(QuorvDES::Decrypt("2BVE1UWCVWJMQ", "another8", vector), std::invalid_argument);
}

TEST(AESManager, GivesBackEveryTextThatItEncrypts) {
    const std::string vector(16, 'v');
    for (const std::size_t size : {16, 24, 32}) {
        const std::string key(size, 'k');
        // The text starts with the UTF-8 byte order mark, which decrypting leaves out.
        const std::string cipher = AESManager::Encrypt("\xEF\xBB\xBFId,Name\n1,Ella", key, vector);
        EXPECT_EQ(cipher.size() % 16, 0u);
        EXPECT_EQ(AESManager::Decrypt(cipher, key, vector), "Id,Name\n1,Ella");
        // One byte less is no longer a multiple of the 16 byte block.
        EXPECT_THROW(AESManager::Decrypt(cipher.substr(1), key, vector), std::invalid_argument);
    }
    EXPECT_THROW(AESManager::Encrypt("x", "short", vector), std::invalid_argument);
    EXPECT_THROW(AESManager::Encrypt("x", std::string(16, 'k'), "short"), std::invalid_argument);
    // No bytes at all are refused too, although 0 is a multiple of 16.
    EXPECT_THROW(AESManager::Decrypt("", std::string(16, 'k'), vector), std::invalid_argument);
}

TEST(Digest, IsWrittenInHexadecimal) {
    EXPECT_EQ(MD5Text(""), "D41D8CD98F00B204E9800998ECF8427E");
    EXPECT_EQ(SHA256Text("abc"), "BA7816BF8F01CFEA414140DE5DAE2223B00361A396177A9CB410FF61F20015AD");
}

} // namespace inn
