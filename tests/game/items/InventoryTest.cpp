#include "data/items/ItemDropSetSpec.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "items/ItemRules.h"
#include "items/ItemSpriteNames.h"
#include "tests/game/items/ItemTablesFixture.h"

namespace inn {
namespace {

class ItemInventory : public ItemTablesFixture {
protected:
    std::string Stacks() const {
        std::string text;
        for (const ItemPtr& stack : inventory.MiscItemList)
            text += Format("{0}x{1} ", stack->BaseItemIndex, stack->StackCount());
        return text;
    }
};

TEST_F(ItemInventory, FillsTheLastStackAndTakesTheSmallestFirst) {
    Row(wheat).MaxStack = 99;
    const struct {
        int Kind, Change;
        const char* Stacks;
    } steps[] = {
        {wheat, 80, "7001x80 "},
        {wheat, 30, "7001x99 7001x11 "},
        {meat, 1, "7002x1 7001x99 7001x11 "},
        {tonic, 250, "6101x99 6101x99 6101x52 7002x1 7001x99 7001x11 "},
        {wheat, -60, "6101x99 6101x99 6101x52 7002x1 7001x50 "},
        {tonic, -52, "6101x99 6101x99 7002x1 7001x50 "},
        {tonic, 30, "6101x99 6101x99 6101x30 7002x1 7001x50 "},
        {123456, 5, "6101x99 6101x99 6101x30 7002x1 7001x50 "},
    };
    for (const auto& step : steps) {
        if (step.Change > 0)
            inventory.AddMiscItem(step.Kind, step.Change);
        else
            inventory.RemoveMiscItem(step.Kind, -step.Change);
        EXPECT_EQ(Stacks(), step.Stacks);
    }
    EXPECT_EQ(inventory.GetMiscItemTotalCount(tonic), 228);

    log.Take();
    inventory.RemoveMiscItem(tonic, 229);
    EXPECT_EQ(Stacks(), "7002x1 7001x50 ");
    EXPECT_NE(log.Take().at(0).find("Failed to remove item @6101"), std::string::npos);
    inventory.RemoveItem(inventory.MiscItemList[0]);
    EXPECT_EQ(Stacks(), "7001x50 ");
}

TEST_F(ItemInventory, KeepsAnItemWithoutAStackLimitInOneStack) {
    Row(wheat).MaxStack = 0;
    log.Take();
    inventory.AddMiscItem(wheat, 7);
    inventory.AddMiscItem(wheat, 3);
    EXPECT_EQ(Stacks(), "7001x10 ");
    EXPECT_EQ(log.Take().size(), 2u);
}

TEST_F(ItemInventory, LoadsEachRecordIntoTheListOfItsKind) {
    AccountInfo info;
    info.EquipItemInventory = {{"1", {.Id = 1, .BaseItemIndex = tonic, .StackCount = 30}},
                               {"2", {.Id = 2, .BaseItemIndex = 123456, .StackCount = 1}}};
    info.MiscItemInventory = {{"3", {.Id = 3, .BaseItemIndex = tonic, .StackCount = 99}},
                              {"4", Make(attackRune, {.Id = 4})->Pack()}};
    inventory.LoadFromServer(info);
    EXPECT_EQ(Stacks(), "6101x99 6101x30 ");
    EXPECT_TRUE(inventory.HasItemInstanceID(ItemCategory::Rune, 4));
    EXPECT_FALSE(inventory.FindEquipmentItem(2));
    EXPECT_FALSE(player.LocalStorage.NewEquipmentStorage.Has(4));

    inventory.AddItem(Make(blade, {.Id = 5}), true);
    EXPECT_TRUE(player.LocalStorage.NewEquipmentStorage.Has(5));
    inventory.RemoveItem(Make(blade, {.Id = 6}));
    inventory.RemoveItem(Make(attackRune, {.Id = 4}));
    ASSERT_EQ(inventory.EquipItemList.size(), 1u);
    inventory.RemoveItem(inventory.EquipItemList[0]);
    EXPECT_FALSE(player.LocalStorage.NewEquipmentStorage.Has(5)) << "and nobody has looked at it";
}

TEST_F(ItemInventory, CountsStacksAgainstItsSize) {
    account.MiscItemInventorySize = 2;
    inventory.AddMiscItem(tonic, 198);
    EXPECT_FALSE(inventory.IsUsingTemporarySlots(InventoryType::Miscellaneous));
    inventory.AddMiscItem(tonic, 1);
    EXPECT_TRUE(inventory.IsUsingTemporarySlots(InventoryType::Miscellaneous));

    account.EquipItemInventorySize = 499;
    EXPECT_FALSE(inventory.IsSizeMax(InventoryType::Equipment));
    inventory.ExtendInventory(InventoryType::Equipment);
    EXPECT_TRUE(inventory.IsSizeMax(InventoryType::Equipment));
}

TEST_F(ItemInventory, KeepsQuestItemsWhileTheNextQuestNeedsThem) {
    Content.Write("tables/Quests.csv", "Id\n2\n");
    Content.Write("tables/QuestItems.csv", "UniqueID\n7\n");
    specs.MainQuestSpecManager = std::make_shared<MainQuestSpecManager>("Quests", "QuestItems", specs);
    auto& next = const_cast<MainQuestSpec&>(*specs.MainQuestSpecManager->FindQuestByIndex(2));
    Row(wheat).QuestType = Row(blade).QuestType = ItemQuestType::Quest;
    Give(wheat), Give(meat), Give(blade);

    PubCollectingRequestSpec collecting;
    collecting.ItemID_01 = wheat;
    next.CollectingSpec = &collecting;
    inventory.RemoveAllQuestItem(1);
    inventory.RemoveAllQuestItem(2); // the last quest
    EXPECT_EQ(Stacks(), "7002x1 7001x1 ");

    collecting.ItemID_01 = meat;
    inventory.RemoveAllQuestItem(1);
    EXPECT_EQ(Stacks(), "7002x1 ");
    EXPECT_TRUE(inventory.EquipItemList.empty());
}

class ItemPresentation : public ItemTablesFixture {};

TEST_F(ItemPresentation, FollowsTheTables) {
    Row(blade).IsHonor = true;
    EXPECT_EQ(ItemIconImageNameProcedure::ItemIconFrameName(*Make(blade)), "ui_icon_rarity_grade3_h_frame");
    EXPECT_EQ(ItemIconImageNameProcedure::ItemRaritySpriteName(*Make(blade)), "ui_icon_rarity_grade3_h");
    EXPECT_EQ(IconImageNameProcedure::NormalGlowImageName(-4), "ui_icon_rarity_grade1_bg");

    using enum ClassType;
    const auto wearers = [](ClassType first, ClassType second) {
        return EquippableClassProcedure::GetEquippableClassTypes({.UseClass1 = first, .UseClass2 = second});
    };
    EXPECT_EQ(wearers(Dealer, All).size(), 5u);
    EXPECT_EQ(wearers(Tanker, Tanker), std::vector{Tanker});
    EXPECT_EQ(wearers(Invalid, Archer), std::vector{Archer});

    Row(blade).MainValueBase = 11;
    Row(bow).MainValueBase = 21;
    ItemDropSetSpec drops;
    drops.ItemIdList = {bow, 123456, blade};
    const auto range = CraftTargetItemMinMaxValueProcedure::GetMinMaxValueOfItemsInDropSet(drops);
    EXPECT_EQ(range.Min, 8);  // 11 x 0.9 x 0.9
    EXPECT_EQ(range.Max, 34); // 21 x 1.5 x 1.1

    EXPECT_FLOAT_EQ(CatalystPerformanceProcedure::Probability(ItemInnerGrade::Grade5, Rarity::Grade3), 15);
    EXPECT_EQ(CatalystPerformanceProcedure::Probability(ItemInnerGrade::Grade5, Rarity::Grade9), 0);
}

} // namespace
} // namespace inn
