#include "net/SignedToken.h"

#include <gtest/gtest.h>

namespace inn {

const std::string text = R"({"Name":"Élin?>"})";
const std::string token = "eyJOYW1lIjoiw4lsaW4_PiJ9.5zeuWUJZkvbeaDG1IvIdeisQ2HCuitRZYqS1Qerr8qE";

TEST(SignedToken, HoldsATextAndItsSignature) {
    EXPECT_EQ(MakeSignedToken(text, "secret"), token);
    EXPECT_EQ(ReadSignedToken(token, "secret"), text);
    for (const std::string_view other : {"", "1", "12", "123"})
        EXPECT_EQ(ReadSignedToken(MakeSignedToken(other, "key"), "key"), other);
}

TEST(SignedToken, RefusesWhatWasNotMadeWithTheKey) {
    EXPECT_THROW(ReadSignedToken(token, "another"), std::runtime_error);
    std::string changed = token;
    changed[10] = 'x';
    for (const std::string& wrong : {changed, token.substr(0, token.size() - 1), token + ".", token + "=",
                                     std::string("{}"), std::string(), std::string("."), std::string("e30.")})
        EXPECT_THROW(ReadSignedToken(wrong, "secret"), std::runtime_error) << wrong;
}

} // namespace inn
