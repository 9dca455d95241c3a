#include "data/constants/VornhollowConstants.h"

#include "data/constants/VornhollowConstantSpecManager.h"
#include "engine/records/Describe.h"
#include "engine/resources/Resources.h"
#include "tests/data/TableStage.h"

#include <gtest/gtest.h>

namespace inn {

class VornhollowConstantsTest : public TableStage {
protected:
    // All numbers are 3 or 1.5; the given rows come after them.
    void Read(std::string_view rows, std::string_view without = "") {
        std::string table = "UniqueName,Type,DefaultValue\n";
        for (const FieldInfo& field : RecordOf<TunableNumbers>().Fields()) {
            if (field.Name != without)
                table += Format("{0},{1}\n", field.Name,
                                field.Type->Kind == TypeKind::Int ? "int,3" : "float,1.5");
        }
        Write("VornhollowConstants_Data", table + std::string(rows));
        Files().ReleaseUnused();
        VornhollowConstantSpecManager("VornhollowConstants_Data");
    }
};

TEST_F(VornhollowConstantsTest, ComeFromTheTable) {
    Read("");
    EXPECT_EQ(VornhollowConstants.DefFactor, 3);
    EXPECT_EQ(VornhollowConstants.HeroStatGrowthFactor, 1.5f);
    Read("DefFactor,short,-40\nHeroStatGrowthFactor,float,2e-1\n", "Int_EnableAds");
    EXPECT_EQ(VornhollowConstants.DefFactor, -40);
    EXPECT_EQ(VornhollowConstants.HeroStatGrowthFactor, 0.2f);
    EXPECT_EQ(VornhollowConstants.Int_EnableAds, 0); // a switch may be left out
}

// A 0 in its place would only show later, as a price or a battle.
TEST_F(VornhollowConstantsTest, RefuseATableThatLacksOne) {
    EXPECT_THROW(Read("", "DefFactor"), std::runtime_error);
    for (const char* const row :
         {"DefFactor,int,1.5\n", "DefFactor,float,2\n", "HeroStatGrowthFactor,int,2\n", "DefFactor,int,\n",
          "DefFactor,int,99999999999\n"})
        EXPECT_THROW(Read(row), std::runtime_error) << row;
}

} // namespace inn
