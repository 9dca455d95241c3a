/*
 * Checks the main value of items and the prices of reinforcing them and taking them off. The
 * formulas are free functions that take a base spec, which the tests look up in the tables that
 * ItemFixture has loaded. The expected sums are written out term by term from those tables, so a
 * change to a row there has to be carried over here.
 */
#include "data/formulas/Items.h"

#include "data/quests/MainQuestSpecs.h"
#include "tests/data/items/ItemFixture.h"

#include <gtest/gtest.h>

namespace inn {

using namespace CommonCalculator;

using ItemFormulas = ItemFixture;

// The server computes the same: other orders of the steps, or double precision, end elsewhere.
TEST_F(ItemFormulas, WorkTheMainValueOutToItsLastDigit) {
    // Equipment is cut to a whole number; the rune and the powder keep their fractions. In the
    // second case 10 + 2.5 * 12 is 40, 40 * 1.05f rounds to 42 in float, and 42 * 1.5 is 63. Taken
    // as 60 * 1.05f it would stay just below 63 and be cut to 62.
    const struct {
        int Item;
        int ReinforceLevel;
        ItemInnerGrade InnerGrade;
        float Factor;
        float Value;
    } cases[] = {
        {sword, 4, ItemInnerGrade::Grade2, 0.9f, 27},
        {sword, 12, ItemInnerGrade::Grade2, 1.05f, 63},
        {sword, 1, ItemInnerGrade::Grade1, 1.1f, 13}, // of 13.75
        {rune, 3, ItemInnerGrade::Grade4, 1.13f, 0.10801669955253601f},
        {powder, 9, ItemInnerGrade::Invalid, 2, 1.5f},
    };
    for (const auto& [item, level, grade, factor, value] : cases)
        EXPECT_EQ(CalculateItemMainValue(*Items().FindBaseSpec(item), level, grade, factor), value) << item;
}

TEST_F(ItemFormulas, PriceReinforcementAndTakingOff) {
    const ItemGenBaseSpec& weapon = *Items().FindBaseSpec(sword);
    EXPECT_EQ(GetUsedMaterialsForReinforcementByLevel(weapon, 4), 1 + 2 + 2);

    Map<int, int> materials;
    // The range leaves out its start and takes in its end: levels 1, 2 and 3 here, 3 and 4 in the
    // call with a request.
    EXPECT_EQ(GetItemReinforceRequiredGoldAndMaterials(0, 3, weapon, materials, nullptr), 100 + 100 + 300);
    EXPECT_EQ(materials.At(400), 1 + 1 + 2);
    EXPECT_EQ(materials.At(401), 5 + 5);
    PubQuestItemRequestSpec request;
    request.QuestItemIDs = {7};
    request.QuestItemCounts = {3};
    Map<int, int> asked;
    // The request's items take the place of the table's materials, 3 for each of 2 levels, while
    // the gold remains 300 + 300.
    EXPECT_EQ(GetItemReinforceRequiredGoldAndMaterials(2, 4, weapon, asked, &request), 600);
    EXPECT_EQ(asked.At(7), 6);
    EXPECT_EQ(asked.Count(), 1);

    const ItemGenBaseSpec* const lesser = Items().FindBaseSpec(powder);
    // The rarity gives 100 and each of the 2 levels adds 10.
    EXPECT_EQ(EquipReleaseGoldCost(&weapon, lesser, 2), 120);
    EXPECT_EQ(EquipReleaseGoldCost(&weapon, nullptr, 0), 100);
    EXPECT_EQ(EquipReleaseGoldCost(&weapon, &weapon, 2), 0);
    EXPECT_EQ(EquipReleaseGoldCost(nullptr, &weapon, 2), 0);
}

} // namespace inn
