/*
 * Checks how items come about by chance: new items, modified options, qualities from a stone, and
 * drop sets that lead to items. Draws.Numbers and Draws.Shares lay down what the generator gets,
 * so the order in which it draws is part of what is tested. A closing 77 shows through NextNumber
 * that no draw too many or too few was made. TakeLog returns the messages since it was last
 * called, which lets one test check the loading and the drawing apart.
 */
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemInstance.h"
#include "tests/data/items/ItemFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::Each;
using testing::ElementsAre;
using testing::FloatEq;

class ItemGenerationTest : public ItemFixture {
protected:
    // The number that the next draw gets, which tells how many a test has used.
    int NextNumber() { return Draws.Next(); }
};

TEST_F(ItemGenerationTest, DrawsQualityThenOptionsThenTheFactor) {
    // The second grade; the only rarity; options 1, 2 (HP again, refused), 3 and 4; the second factor.
    Draws.Numbers = {1, 0, 0, 10, 20, 30, 1, 77};
    // A share places the value between ValueMin and ValueMax: 0.5 of 100 to 200 is 150, and 0.25
    // of 0.1 to 0.3 is 0.15. The refused option uses up no share.
    Draws.Shares = {0.5, 0.25, 0};
    const auto item = Items().GenerateItemFromIndex(sword);
    EXPECT_EQ(item->InnerGrade, ItemInnerGrade::Grade2);
    EXPECT_THAT(item->Options, ElementsAre(1, 3, 4, 0));
    EXPECT_THAT(item->OptionValues, ElementsAre(150, FloatEq(0.15f), 1, 0));
    EXPECT_EQ(item->MainValueFactor, 1.1f);
    // That is 10 * 1.5; with the factor it would be 16.5, cut to 16.
    EXPECT_EQ(item->MainValue, 15); // as if the factor were 1
    EXPECT_EQ(item->StackCount(), 1);
    EXPECT_EQ(NextNumber(), 77);
}

TEST_F(ItemGenerationTest, LeavesNothingToChanceWhereItemsAreAlike) {
    Draws.Numbers = {77};
    const auto stack = Items().GenerateItemFromIndex(powder, 20);
    EXPECT_EQ(stack->StackCount(), 20);
    EXPECT_EQ(stack->InnerGrade, ItemInnerGrade::Grade1);
    EXPECT_EQ(stack->MainValue, 1.5f);
    // A count above MaxStack is not lowered to 20 but gives a single item.
    EXPECT_EQ(Items().GenerateItemFromIndex(powder, 21)->StackCount(), 1);
    EXPECT_EQ(Items().GenerateItemFromIndex(1), nullptr);
    EXPECT_EQ(NextNumber(), 77);

    Draws.Numbers = {0, 0, 77}; // a relic has a quality and a factor, but no options
    EXPECT_FALSE(Items().GenerateItemFromIndex(relic)->HasOption());
    EXPECT_EQ(NextNumber(), 77);
}

TEST_F(ItemGenerationTest, LeavesAPlaceEmptyWhereNoOptionIsLeft) {
    Write("FewOptions", "UniqueIndex,OptionType,CreatePlace,Rarity,Frequency,ParamType\n"
                        "1,Attack,Gacha,Grade3,10,HP\n2,Attack,Gacha,Grade3,10,HP\n"
                        "3,Attack,Gacha,Grade3,0,Dodge\n");
    LoadItems("FewOptions");
    const auto item = Items().GenerateItemFromIndex(sword);
    // Both options that can be drawn raise HP, so only place 0 is filled, and each of the other
    // two places logs an error while the item is still made.
    EXPECT_EQ(item->OptionCount(), 1);
    EXPECT_THAT(TakeLog(), ElementsAre("Error Too few kinds of options for item 100: place 1 stays empty.",
                                       "Error Too few kinds of options for item 100: place 2 stays empty."));
    // The table has no option for this source, and here that throws instead of leaving a place
    // empty.
    EXPECT_THROW(Items().SelectRandomOptionSpec(ItemSourceType::Modify, item->BaseSpec()),
                 std::runtime_error);
}

TEST_F(ItemGenerationTest, ModifiesOnlyWhatIsNotFixed) {
    // No draws are laid down here, so the checks have to hold whichever options come up, and they
    // are repeated.
    for (int round = 0; round < 20; ++round) {
        const auto item = ItemInstance::Unpack({.BaseItemIndex = sword,
                                                .Options = {0, 3, 0, 0},
                                                .OptionValues = {0, 0.2f, 0, 0},
                                                .OptionFixed = {false, true, false, false},
                                                .InnerGrade = ItemInnerGrade::Grade1});
        Items().ModifyOptions(*item, ItemSourceType::Gacha);
        EXPECT_EQ(item->OptionCount(), 3);
        EXPECT_EQ(item->OptionValues[1], 0.2f);
        const auto raises = [&](int place) { return Items().FindOption(item->Options[place])->ParamType; };
        // The fixed option 3 raises Critical, which leaves HP and Dodge for the two free places,
        // in either order.
        EXPECT_NE(raises(0), ParamType::Critical);
        EXPECT_NE(raises(2), ParamType::Critical);
        EXPECT_NE(raises(0), raises(2));
    }
}

TEST_F(ItemGenerationTest, DrawsAQualityByTheStone) {
    // The column for this stone gives weight to Grade2 alone, so the result is certain. No column
    // exists for Grade6.
    EXPECT_EQ(Items().SelectRandomInnerGradeByCatalyst(Rarity::Grade2), ItemInnerGrade::Grade2);
    EXPECT_ANY_THROW(Items().SelectRandomInnerGradeByCatalyst(Rarity::Grade6));
}

TEST_F(ItemGenerationTest, FollowsDropSetsToAnItem) {
    Write("Sets",
          "id,DropItemType,Item1,Frequency1,Item2,Frequency2,NoDropFrequency\n"
          "1,BaseItem,400,70,999,5,30\n2,DropSet,1,1,0,0,0\n3,DropSet,3,1,0,0,0\n4,DropSet,9,1,0,0,0\n"
          "5,BaseItem,400,0,0,0,0\n");
    // The sets are checked against the items while they are read, so specs must already hold the
    // items. The unknown 999 is dropped with its weight of 5.
    specs.ItemDropSetManager = std::make_shared<ItemDropSetSpecManager>("Sets", specs);
    const ItemDropSetSpecManager& sets = *specs.ItemDropSetManager;
    EXPECT_THAT(TakeLog(),
                ElementsAre("Warning [ItemDropSetSpec] : Cannot find base item spec about item id(999)",
                            "Warning [ItemDropSetSpec] : drop set(id:5) is empty."));
    EXPECT_THAT(sets.FindById(1)->ItemIdList, ElementsAre(powder));

    // Each item takes two draws, one in set 2, which leads on to set 1, and one in set 1. There
    // the powder covers 0 to 69, and from 70 on nothing drops.
    Draws.Numbers = {0, 69, 0, 70};
    EXPECT_EQ(Items().GenerateFromDropSet(2)->BaseItemIndex, powder);
    EXPECT_EQ(Items().GenerateFromDropSet(2), nullptr);
    // A set that leads back to itself or to an unknown one ends in itemId 0 and a warning, not in
    // an exception.
    EXPECT_EQ(sets.SelectRandomDropInfo(3).itemId, 0);
    EXPECT_EQ(sets.SelectRandomDropInfo(4).itemId, 0);
    EXPECT_THAT(TakeLog(), ElementsAre("Warning SelectRandomDropInfo: Detected Loop by dropSetId(3)",
                                       "Warning SelectRandomDropInfo: Failed to find dropSetId(9) from 4"));
}

} // namespace inn
