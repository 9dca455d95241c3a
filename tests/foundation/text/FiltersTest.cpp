#include "foundation/text/SwearFilter.h"
#include "foundation/text/Unicode.h"
#include "foundation/text/UserNameVerifier.h"

#include <gtest/gtest.h>

namespace inn {

TEST(SwearFilter, MasksTheWholeOfTheLongestWord) {
    const SwearFilter filter({"ab", "abc", "b[ae]d", "나쁜", "😈"}, '-');
    EXPECT_EQ(filter.Replace("xabcx ABx"), "x---x --x");
    EXPECT_EQ(filter.Replace("Bad, bed & 나쁜말 😈"), "---, --- & --말 --");
    EXPECT_TRUE(filter.Contains("so BED"));
    EXPECT_FALSE(filter.Contains("a b"));
}

TEST(SwearFilter, RefusesToWorkWithoutReadableWords) {
    EXPECT_THROW(SwearFilter({}, '-').Contains("a"), std::invalid_argument);
    EXPECT_THROW(SwearFilter({"a", "("}, '-').Replace("a"), std::invalid_argument);
}

TEST(UserNameVerifier, AllowsWhatItsOptionsSay) {
    const UserNameVerifierOptions strict;
    const UserNameVerifierOptions blanks{.UseWhiteSpace = true};
    const UserNameVerifierOptions anything{.UseNonWordCharacter = true, .UseWhiteSpace = true};
    const UserNameVerifierOptions noAdmin{true, true, {"^GM", "admin"}};
    const struct {
        const UserNameVerifierOptions& Options;
        const char* Name;
        bool IsVerified;
    } cases[] = {
        {strict, "user_01", true},    {strict, "user 01", false}, {strict, "user-01", false},
        {strict, "", false},          {strict, "여관주인", true}, {strict, "여관주인이다", false}, // 18 bytes
        {blanks, "user 01", true},    {blanks, "user-01", false}, {anything, "user - 01", true},
        {noAdmin, "an admin", false}, {noAdmin, "GM", false},     {noAdmin, "a GM", true},
    };
    for (const auto& [options, name, isVerified] : cases)
        EXPECT_EQ(UserNameVerifier(options, 16).IsVerified(name), isVerified) << name;
}

TEST(Unicode, KnowsLengthsCaseAndOrderOfAllLanguages) {
    EXPECT_EQ(Utf16Length("a여😈"), 4);
    EXPECT_EQ(ToLower("UI_Ö"), "ui_ö");
    EXPECT_LT(CompareTexts("a", "A"), 0);
    EXPECT_LT(CompareTexts("A", "b"), 0);
    EXPECT_LT(CompareTexts("spawnpc_10", "spawnpc_2"), 0);
    EXPECT_EQ(CompareTexts("여관", "여관"), 0);
}

} // namespace inn
