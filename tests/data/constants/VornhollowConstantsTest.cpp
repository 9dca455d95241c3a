#include "tests/data/ConstantsFixture.h"

#include <gtest/gtest.h>

namespace inn {

using VornhollowConstantsTest = ConstantsFixture;

TEST_F(VornhollowConstantsTest, ComeFromTheTable) {
    ReadConstants("");
    EXPECT_EQ(VornhollowConstants.DefFactor, 3);
    EXPECT_EQ(VornhollowConstants.HeroStatGrowthFactor, 1.5f);
    ReadConstants("DefFactor,short,-40\nHeroStatGrowthFactor,float,2e-1\n", "Int_EnableAds");
    EXPECT_EQ(VornhollowConstants.DefFactor, -40);
    EXPECT_EQ(VornhollowConstants.HeroStatGrowthFactor, 0.2f);
    EXPECT_EQ(VornhollowConstants.Int_EnableAds, 0); // a switch may be left out
}

// A 0 in its place would only show later, as a price or a battle.
TEST_F(VornhollowConstantsTest, RefuseATableThatLacksOne) {
    EXPECT_THROW(ReadConstants("", "DefFactor"), std::runtime_error);
    for (const char* const row :
         {"DefFactor,int,1.5\n", "DefFactor,float,2\n", "HeroStatGrowthFactor,int,2\n", "DefFactor,int,\n",
          "DefFactor,int,99999999999\n"})
        EXPECT_THROW(ReadConstants(row), std::runtime_error) << row;
}

} // namespace inn
