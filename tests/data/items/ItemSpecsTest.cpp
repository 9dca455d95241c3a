/*
 * Checks what the item tables answer about costs and quality, how values are shown as text, and
 * which slot a kind of item belongs to. The first tests ask the manager that ItemFixture has
 * loaded. The texts and slots come from free functions that need no table, so the slots are tested
 * without the fixture. Where a row is required but absent, a GameServerException is expected.
 */
#include "data/items/ItemGenEnumExtentions.h"
#include "data/items/ItemValueTexts.h"
#include "tests/data/items/ItemFixture.h"
#include "wire/Envelopes.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;
using testing::FieldsAre;

using ItemSpecsTest = ItemFixture;

TEST_F(ItemSpecsTest, SayWhatWorkOnAnItemCosts) {
    const ItemGenBaseSpec& weapon = *Items().FindBaseSpec(ItemSubCategory::Weapon, Rarity::Grade3);
    EXPECT_EQ(weapon.UniqueIndex, sword);
    EXPECT_EQ(Items().GetReinforceSpec(weapon, 2).GoldCost, 100);
    EXPECT_EQ(Items().GetReinforceSpec(weapon, 5).GoldCost, 300);
    // The rows cover levels 1 to 2 and 3 to 5, both ends included, so level 6 has none.
    EXPECT_THROW(Items().GetReinforceSpec(weapon, 6), GameServerException);
    EXPECT_EQ(Items().GetReinforceSpec(*Items().FindBaseSpec(relic), 1).GoldCost, 900); // of all classes
    EXPECT_EQ(Items().FindCraftSpec(sword)->GoldCost, 30);

    const ItemGenModifySpec& modification = Items().FindModifySpec(Rarity::Grade3, false);
    // Material 8 is listed with quantity 0 and drops out, so the list closes up to two entries.
    EXPECT_THAT(modification.Materials, ElementsAre(FieldsAre(7, 3), FieldsAre(9, 2)));
    EXPECT_THAT(modification.FixCosts, ElementsAre(10, 20, 30));
    try {
        Items().FindModifySpec(Rarity::Grade3, true);
        FAIL();
    } catch (const GameServerException& refusal) {
        EXPECT_EQ(refusal.FailureType, ServerFailureType::NoSpec);
        EXPECT_STREQ(refusal.what(), "No proper ItemGenModifySpec.");
    }
}

TEST_F(ItemSpecsTest, KnowTheRangeOfQuality) {
    EXPECT_EQ(Items().GetMinQualitySpec().InnerGrade, ItemInnerGrade::Grade1);
    // The greatest factor in the table is 9, but its grade has frequency 0 and does not count.
    EXPECT_EQ(Items().GetMaxQualitySpec().InnerGrade, ItemInnerGrade::Grade2); // the first of two alike
    EXPECT_EQ(Items().GetMaxMainValueFactorSpec().Index, 2);
    // A factor matches a row that is only slightly off, here by 0.0009. Without a match the index
    // is 0, as for 1.2, which is 0.1 away.
    EXPECT_EQ(Items().GetIndexFromMainValueFactor(1.1009f), 2);
    EXPECT_EQ(Items().GetIndexFromMainValueFactor(1.2f), 0);
    EXPECT_EQ(Items().GetIndexFromMainValueFactor(0.0005f), 0);
}

TEST_F(ItemSpecsTest, ShowValues) {
    using namespace ItemGenOptionSpecExtension;
    using namespace ItemMainValueTypeExtension;
    // HP is cut rather than rounded, so 12.7 does not become 13. Critical is a share and is shown
    // times 100, while PhysicalAtk keeps its fraction.
    EXPECT_EQ(GetValueStringForUI({.ParamType = ParamType::HP}, 12.7f), "12");
    EXPECT_EQ(GetValueStringForUI({.ParamType = ParamType::Critical}, 0.055f), "5.5%");
    EXPECT_EQ(GetValueStringForUI(ItemMainValueType::Critical, 0.1f), "10%");
    EXPECT_EQ(GetValueStringForUI(ItemMainValueType::PhysicalAtk, 0.25f), "0.25");
}

TEST(ItemGenEnumExtentions, FindTheSlotOfWhatCanBeWorn) {
    using namespace ItemGenEnumExtentions;
    EXPECT_EQ(ToSlotType(ItemSubCategory::HPRelic), ItemSlotType::HpRelic);
    EXPECT_EQ(ToSlotType(ItemSubCategory::Food), ItemSlotType::NoEquip);
    // The list begins with Weapon and keeps the order of the enum's values.
    EXPECT_EQ(SubCategoryList().front(), ItemSubCategory::Weapon);
    EXPECT_TRUE(std::ranges::is_sorted(SubCategoryList()));
}

} // namespace inn
