/*
 * Checks the tables behind the inn's rooms: recipes, the steps that raise a floor, explored areas
 * with their hidden dungeons, and the draws of the game room and the broker. The tests write
 * tables, build the manager from their names and compare what it returns. Random draws are made
 * certain by leaving a single candidate whose frequency is not 0.
 */
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/rooms/MercenaryBrokerSpecManager.h"
#include "data/rooms/RecipeSpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;
using testing::Field;
using testing::Pointee;

using RoomsTest = TableFixture;

TEST_F(RoomsTest, OfferTheRecipesThatAreOpen) {
    Write("Recipes",
          "UniqueIndex,Material1,Quantity1,Material2,Quantity2,IsOpen\n3,7,2,8,1,true\n2,,,,,false\n"
          "1,,,,,true\n");
    // Both managers read the same table, so what differs below comes from the managers: meals keep
    // the table's order, potions are sorted by index.
    const RestaurantSpecManager meals("Recipes");
    const AlchemySpecManager potions("Recipes");
    EXPECT_THAT(meals.FindByIndex(3)->MaterialId, ElementsAre(7, 8, 0, 0, 0));
    EXPECT_THAT(meals.FindByIndex(3)->Quantity, ElementsAre(2, 1, 0, 0, 0));
    const auto indexOf = [](int index) { return Pointee(Field(&RecipeColumns::UniqueIndex, index)); };
    EXPECT_THAT(meals.AvailableSpec(true), ElementsAre(indexOf(3), indexOf(1)));
    EXPECT_THAT(potions.AvailableSpec(true), ElementsAre(indexOf(1), indexOf(3)));
    // The int 0 would turn into false if there were only the bool version, and closed recipe 2
    // would then be listed too.
    EXPECT_THAT(potions.AvailableSpec(0), ElementsAre(indexOf(1), indexOf(3))) << "A level is no flag.";
    // false does not ask for the closed recipes; it lifts the filter and returns open and closed
    // ones alike.
    EXPECT_THAT(potions.AvailableSpec(false), ElementsAre(indexOf(1), indexOf(2), indexOf(3)));
}

TEST_F(RoomsTest, AreRaisedStepByStep) {
    Write("Steps",
          "UniqueID,SortIndex,MaterialItemIndex1,MaterialItemAmount1,MaterialItemIndex2,MaterialItemAmount2,"
          "MaterialItemIndex3,MaterialItemAmount3,Class,FloorLevelType\n"
          "10,2,5,3,0,4,6,1,1,Pub\n11,1,,,,,,,2,Pub\n");
    const InnManagementSpecManager steps("Steps");
    // SortIndex decides the order, so step 11 with 1 comes before step 10 with 2.
    EXPECT_THAT(steps.GetSortedAll(), ElementsAre(steps.FindByID(11), steps.FindByID(10)));
    EXPECT_EQ(steps.TryGet(1, LevelType::Pub), steps.FindByID(10));
    EXPECT_EQ(steps.TryGet(3, LevelType::Pub), nullptr);
    // The second pair has item 0 with an amount of 4. Without an item the pair is dropped, and
    // item 6 moves up beside item 5.
    EXPECT_THAT(steps.FindByID(10)->Materials,
                ElementsAre(Field(&InnManagementMaterial::MaterialItemIndex, 5),
                            Field(&InnManagementMaterial::MaterialItemIndex, 6)));

    Write("Twice", "UniqueID,Class,FloorLevelType\n1,2,Restaurant\n2,2,Restaurant\n");
    // The two rows differ in UniqueID but share class and floor, the pair that TryGet looks up.
    // The message is compared as well, so EXPECT_THROW would not be enough.
    try {
        InnManagementSpecManager("Twice");
        FAIL();
    } catch (const std::runtime_error& error) {
        EXPECT_STREQ(error.what(), "duplicated key:2, Restaurant");
    }
}

TEST_F(RoomsTest, FindDungeonsWhileExploring) {
    Write("Areas", "NormalEventDropSetID,UniqueIndex\n30,1\n,2\n,3\n,4\n,9\n");
    Write("Dungeons", "DungeonEventId,GuerrillaStageUniqueName,Frequency\n5,Cave,0\n5,Mine,3\n6,Crypt,1\n");
    const ExplorationSpecManager areas("Areas", "Dungeons");
    // No column names a region, so it follows from the index: three of the five areas fall into
    // region 0, and area 9 is alone in region 2.
    EXPECT_EQ(areas.GetSpecsInSameRegion(0).size(), 3u);
    EXPECT_THAT(areas.GetSpecsInSameRegion(2), ElementsAre(&areas.GetSpec(9)));
    EXPECT_EQ(areas.GetSpec(1).EventDropSetID.At(CollaborationType::None), 30);
    EXPECT_EQ(areas.SelectFindGuerrillaEventGuerrillaStageUniqueName(5), "Mine");
    // A dungeon with frequency 0 is left out of the list as well as the draw, so Cave does not
    // appear. An unknown event gives an empty list.
    EXPECT_THAT(areas.FindGuerrillaEventGuerrillaStageUniqueNameList(5), ElementsAre("Mine"));
    EXPECT_THAT(areas.FindGuerrillaEventGuerrillaStageUniqueNameList(7), ElementsAre());
}

TEST_F(RoomsTest, DrawFromWhatTheGameRoomAndTheBrokerHave) {
    Write("Products", "UniqueIndex,IsDailyItem,DailyItemFrequency\n1,false,9\n2,true,0\n3,true,1\n");
    Write("Prizes", "TableIndex,HeroGachaID,Frequency\n1,10,1\n2,20,0\n2,21,1\n");
    // Product 1 has the greatest frequency but is no daily item, and product 2 has a frequency of
    // 0, so 3 is the sole candidate.
    EXPECT_EQ(ArcadeShopDataSpecManager("Products").DailyShopDataSpecGacha(), 3);
    const ArcadeShopHeroGachaSpecManager prizes("Prizes");
    EXPECT_EQ(prizes.HeroGachaSpec(2).HeroGachaID, 21);
    EXPECT_THROW(prizes.HeroGachaSpec(3), std::logic_error);
    // At goes by the position of the row, HeroGachaSpec by TableIndex. The table has three rows,
    // so position 3 is already out of range.
    EXPECT_EQ(prizes.At(0).HeroGachaID, 10);
    EXPECT_THROW(prizes.At(3), std::out_of_range);

    Write("Offers", "UniqueID,Frequency\n1,0\n2,5\n");
    const MercenaryBrokerSpecManager offers("Offers");
    // For the broker a frequency of 0 does not rule an offer out: it marks the one that is always
    // listed, apart from the random draw.
    EXPECT_EQ(offers.GetAlwaysOnListSpec().UniqueID, 1);
    EXPECT_EQ(offers.GetRandomSpec().UniqueID, 2);
}

} // namespace inn
