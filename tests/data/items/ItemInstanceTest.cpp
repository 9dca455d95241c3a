/*
 * Checks item instances: how they are unpacked from an ItemInfo and packed again, how their main
 * value follows the level, and how stacks change. Unpack looks the base spec up in the tables of
 * ItemFixture, and the value, the price and the rarity depend on it. An item of unknown kind can
 * still be unpacked, but it has no base spec to answer from.
 */
#include "data/items/ItemInstance.h"

#include "tests/data/items/ItemFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;

using ItemInstanceTest = ItemFixture;

TEST_F(ItemInstanceTest, ComesFromTheServerAndIsCopied) {
    const UTCDateTime told(2020, 1, 1);
    const ItemInfo info{.Id = 9,
                        .BaseItemIndex = sword,
                        .Options = {3, 0, 1, 0, 0},
                        .OptionValues = {0.2f, 0, 150, 0, 0},
                        .OptionFixed = {true, false, false, false, false},
                        .ReinforceLevel = 2,
                        .StackCount = 1,
                        .IsModifying = true,
                        .IsLocked = true,
                        .ReinforcePoint = 5,
                        .InnerGrade = ItemInnerGrade::Grade2,
                        .MainValueFactor = 1,
                        .SuperGrandSlammerName = "Ann",
                        .AcquiredTime = told};
    const auto item = ItemInstance::Unpack(info);
    // (10 + 2.5 * 2) * 1.5 is 22.5, cut to 22; the price below is 50 + 5 * 2.
    EXPECT_EQ(item->MainValue, 22);
    EXPECT_EQ(item->OptionCount(), 2);
    EXPECT_EQ(item->SellPrice(), 60);
    EXPECT_TRUE(item->IsModifying());
    // The time told is replaced by the present here, while the unknown item further down keeps it.
    // The comparison is exact, so the clock must stand still between the two calls.
    EXPECT_EQ(item->AcquiredTime, UTCDateTime::Now());

    item->OwnerHeroInstanceId = 4;
    const auto copy = ItemInstance::Unpack(item->Pack());
    // The original is changed after packing, to show that the copy shares neither options nor
    // level with it. Level 4 brings (10 + 10) * 1.5.
    item->Options[0] = 0;
    item->ResetReinforceLevel(4);
    EXPECT_EQ(item->MainValue, 30);
    EXPECT_THAT(copy->Options, ElementsAre(3, 0, 1, 0, 0));
    EXPECT_EQ(copy->OptionValues[2], 150);
    EXPECT_TRUE(copy->OptionFixed[0]);
    EXPECT_EQ(copy->MainValue, 22);
    EXPECT_EQ(copy->SuperGrandSlammerName, "Ann");
    EXPECT_TRUE(copy->IsLocked);
    // The modifying state and the owner do not pass through Pack, unlike the lock.
    EXPECT_FALSE(copy->IsModifying());
    EXPECT_EQ(copy->OwnerHeroInstanceId, 0);
    EXPECT_TRUE(copy->IsSameWith(*item));

    const auto unknown = ItemInstance::Unpack({.BaseItemIndex = 1, .AcquiredTime = told});
    EXPECT_FALSE(unknown->HasBaseSpec());
    EXPECT_EQ(unknown->AcquiredTime, told);
    EXPECT_THAT(unknown->Options, ElementsAre(0, 0, 0, 0));
    EXPECT_THROW(unknown->ItemRarity(), std::logic_error);
}

TEST_F(ItemInstanceTest, StacksUpToWhatItsKindAllows) {
    const auto stack = ItemInstance::Unpack({.Id = 1, .BaseItemIndex = powder, .StackCount = 30});
    const auto other = ItemInstance::Unpack({.Id = 2, .BaseItemIndex = powder, .StackCount = 1});
    // Neither the Id nor the count matters for this comparison.
    EXPECT_TRUE(stack->IsSameWith(*other));
    EXPECT_EQ(stack->StackCount(), 30); // the server is believed
    // Setting a count above MaxStack or below 0 changes nothing, and neither does a negative
    // increase, so the stack stays at 30.
    stack->SetStackCount(21);
    stack->SetStackCount(-1);
    EXPECT_EQ(stack->IncreaseStackCount(-5), 30);
    stack->SetStackCount(20);
    // An increase is not held to MaxStack, unlike SetStackCount.
    EXPECT_EQ(stack->IncreaseStackCount(2), 22);
    EXPECT_EQ(stack->DecreaseStackCount(12), 10);
    stack->SetStackCountBeyondMaxStack(99);
    EXPECT_EQ(stack->StackCount(), 99);
}

TEST_F(ItemInstanceTest, PutsAValueAmongTheBitsOfALargerOne) {
    // The mask 0xF lets through values up to 15, which are then shifted; 16 gives no value. The
    // shift by 40 needs 64 bits.
    EXPECT_EQ(ItemInstance::Check(5, 0xF, 40), std::int64_t{5} << 40);
    EXPECT_EQ(ItemInstance::Check(16, 0xF, 40), std::nullopt);
}

} // namespace inn
