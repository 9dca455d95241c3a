#include "app/account/PlayerData.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/Gemstone.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "items/ItemInventoryData.h"
#include "items/lists/ItemLists.h"
#include "items/panels/EquipmentInfoPanel.h"
#include "items/panels/MiscInfoPanel.h"
#include "items/panels/MiscItemSaleController.h"
#include "items/windows/SaleWindows.h"
#include "items/windows/UiWinPopUpDeleteInventoryItems.h"
#include "server/rules/Items.h"
#include "tests/game/support/ListTouches.h"
#include "ui/dialogs/WinAmountOfGoodsGained.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {
namespace {

constexpr int bread = 6001, tonic = 6101, ticket = 6301, tea = 6401, strongTea = 6402, horseshoe = 6403;
constexpr int coffee = 6404, crate = 6405, wheat = 7001, meat = 7002, recipe = 7401;

class ItemPanels : public ListTouches {
protected:
    static ItemPtr Stack(int kind, int place = 0) {
        return Player().InventoryData->FindMiscItems(kind).at(place);
    }
    static int Count(int kind) { return Player().InventoryData->GetMiscItemTotalCount(kind); }
    static ItemPtr Piece(int kind) {
        for (const ItemPtr& piece : Player().InventoryData->EquipItemList)
            if (piece->BaseItemIndex == kind)
                return piece;
        return nullptr;
    }

    UiWinHeroManagement& OpenTab(const char* tab) {
        EnterInn();
        TapAndSettle("MenuCategory_Management/Button");
        TapAndSettle(tab);
        return Top<UiWinHeroManagement>();
    }

    void ExpectGain(int gold) {
        EXPECT_EQ(Top<WinAmountOfGoodsGained>().CountLabel->Text, Format("{0:n0}", gold));
        Confirm();
    }
};

TEST_F(ItemPanels, LockAndSellOnePiece) {
    UiWinHeroManagement& window = OpenTab("EquipTabButton");
    InventoryControllerEquip& list = *window.EquipListController;
    EquipmentInfoPanel& panel = *window.EquipInfoPanel;

    const ItemPtr atWork = Piece(1103);
    atWork->ModifyBegin();
    TapEntry(list, atWork);
    TapAndSettle("SaleButton");
    ExpectNotice(ConstString.UI_HeroManagement_CannotSellModifying);

    const ItemPtr blade = Piece(1105);
    TapEntry(list, blade);
    EXPECT_FALSE(list.FindContext(atWork)->IsChecked);
    Screenshot("panel-equipment");
    TapAndSettle("LockButton");
    EXPECT_FALSE(panel.SaleButton->IsSelfActive());
    // The answer counts although the panel has been cleared.
    panel.OnLockButtonClicked();
    panel.Clear();
    Settle();
    EXPECT_FALSE(blade->IsLocked);

    // A refused sale leaves it free for the next try.
    TapEntry(list, blade);
    server.Refuse("/inventory/saleequips", droppedFailure);
    TapAndSettle("SaleButton");
    Confirm();
    EXPECT_EQ(Piece(1105), blade);
    TapAndSettle("SaleButton");
    Confirm();
    ExpectGain(blade->SellPrice());
    EXPECT_FALSE(panel.Owner().IsSelfActive());
    EXPECT_FALSE(list.FindContext(blade));

    TapEntry(list, Piece(5102));
    Screenshot("panel-relic");
    TapAndSettle("ClosePanelButton");
    EXPECT_EQ(panel.SelectedItemInstanceID(), 0);
    LogInAgain();
    EXPECT_FALSE(Piece(1105));
}

TEST_F(ItemPanels, KeepTheirItemWhenTheListIsSorted) {
    UiWinHeroManagement& window = OpenTab("EquipTabButton");
    const auto check = [&](auto& list, const ItemInfoPanel& panel, const ItemPtr& item) {
        TapEntry(list, item);
        TapAndSettle("SortButton");
        TapAndSettle("ConfirmButton");
        EXPECT_TRUE(list.FindContext(item)->IsChecked);
        TapEntry(list, item);
        EXPECT_FALSE(panel.Owner().IsSelfActive());
        EXPECT_FALSE(list.FindContext(item)->IsChecked);
    };
    check(*window.EquipListController, *window.EquipInfoPanel, Piece(1105));
    TapAndSettle("MiscTabButton");
    check(*window.ConsumableListController, *window.MiscInfoPanel, Stack(tea));
}

TEST_F(ItemPanels, SellEquipmentByGradeAndByTap) {
    UiWinHeroManagement& window = OpenTab("EquipTabButton");
    InventoryControllerEquip& list = *window.EquipListController;
    const auto picked = [&] {
        std::set<int> kinds;
        for (const ItemContext& entry : list.IconDataList)
            if (entry->IsSellTarget())
                kinds.insert(entry->TargetData->BaseItemIndex);
        return kinds;
    };
    list.SetFilteringTypes({EquipFilteringType::Armor});
    TapAndSettle("EquipSaleButton");
    TapAndSettle("ConfirmSaleButton");
    ExpectNotice(ConstString.UI_NoItemToSale);
    const std::string withoutPicks = window.EquipSellButton->Name;

    Tap("PickInnerGradeD");
    EXPECT_FALSE(Find("PickInnerGradeD/CheckIcon").IsSelfActive());
    Tap("PickGrade1");
    EXPECT_EQ(picked(), (std::set{1101, 1301}));
    EXPECT_NE(window.EquipSellButton->Name, withoutPicks);
    Tap("PickInnerGradeC");
    EXPECT_EQ(picked(), (std::set{1101}));
    Tap("PickGrade1");
    EXPECT_EQ(TextOf("GoldLabel"), "0");
    EXPECT_FALSE(Find("PickInnerGradeD/CheckIcon").IsSelfActive());

    Tap("PickGrade4"); // 2104 is locked
    TapEntry(list, Piece(2104));
    for (const int kind : {1103, 1203, 1303})
        TapEntry(list, Piece(kind));
    EXPECT_EQ(picked(), (std::set{1103, 1203, 1303, 1404}));
    Screenshot("sale-equipment");

    // What is locked from its details is no longer for sale.
    HoldEntry(list, Piece(1203));
    TapAndSettle("LockButton");
    Confirm();
    const int gold = 2 * Piece(1103)->SellPrice() + Piece(1404)->SellPrice();
    EXPECT_EQ(TextOf("GoldLabel"), Format("{0:n0}", gold));
    TapAndSettle("ConfirmSaleButton");
    Screenshot("sale-confirmation");
    TapEntry(*Top<UiWinPopUpItemSale>().InventoryControllerEquip, Piece(1303));
    TapAndSettle("LockButton");
    Confirm();
    Confirm();
    ExpectGain(gold - Piece(1303)->SellPrice());

    EXPECT_FALSE(window.SalesEquipItemObject->IsSelfActive() || Piece(1103) || Piece(1404));
    EXPECT_EQ(list.CurrentFilteringTypes().Edit(), std::vector{EquipFilteringType::Armor});
}

TEST_F(ItemPanels, UseAndSellStacks) {
    UiWinHeroManagement& window = OpenTab("MiscTabButton");
    InventoryControllerConsumable& list = *window.ConsumableListController;
    MiscInfoPanel& panel = *window.MiscInfoPanel;
    const AccountData& account = Player().AccountData;
    const auto use = [&](const char* button) {
        TapAndSettle(button);
        Confirm();
    };

    TapEntry(list, Stack(tea));
    Screenshot("panel-item");
    TapAndSettle("UseButton");
    TapAndSettle("CancelButton");
    server.Refuse("/inventory/useexpboostitem", droppedFailure);
    use("UseButton");
    EXPECT_EQ(Count(tea), 3);
    use("UseButton");
    Screenshot("boost");
    ExpectNotice("Experience +50% until 01/01/2024 01:00.");
    EXPECT_EQ(Count(tea), 2);
    EXPECT_TRUE(panel.Owner().IsSelfActive());

    TapEntry(list, Stack(strongTea));
    TapAndSettle("UseButton");
    ExpectNotice(ConstString.UI_UseDifferentExpBoost);
    PassHours(1.1);
    use("UseButton");
    Confirm();
    EXPECT_EQ(account.ExpBoostValue, 100);
    EXPECT_FALSE(panel.Owner().IsSelfActive()); // it was the last

    TapEntry(list, Stack(horseshoe));
    use("UseAllButton");
    Confirm();
    EXPECT_NEAR((account.GoldBoostEndTime - TimeManager::Now()).TotalSeconds(), 3 * 3600, 60);

    const int stamina = account.Stamina;
    TapEntry(list, Stack(coffee));
    use("UseAllButton");
    ExpectNotice(Format(ConstString.UI_UseStaminaItemResultNotification, 5 * 30));
    EXPECT_NE(TextOf("StaminaCounterLabel").find(std::to_string(stamina + 5 * 30)), std::string::npos);

    TapEntry(list, Stack(ticket));
    EXPECT_FALSE(panel.SaleButton->IsSelfActive() || panel.UseButton->IsSelfActive());
    TapEntry(list, Stack(recipe));
    EXPECT_TRUE(panel.ItemCraftButton->IsSelfActive());
    TapEntry(list, Stack(wheat));
    use("SaleButton");
    ExpectGain(200 * 3);

    const auto total = [] {
        int sum = 0;
        for (const ItemPtr& stack : Player().InventoryData->MiscItemList)
            sum += stack->StackCount();
        return sum;
    };
    TapEntry(list, Stack(crate));
    const int before = total();
    use("UseButton");
    Screenshot("crate");
    EXPECT_TRUE(Message().ends_with(" +1")) << Message();
    Confirm();
    TapEntry(list, Stack(crate));
    use("UseAllButton");
    Confirm();
    EXPECT_EQ(total(), before); // a material for each crate
    EXPECT_EQ(list.IconDataList.size(), Player().InventoryData->MiscItemList.size());
    LogInAgain();
    EXPECT_EQ(total(), before);
    EXPECT_EQ(Count(wheat) + Count(coffee) + Count(crate), 0);
    EXPECT_TRUE(Player().AccountData.HasGoldBoostItemWorking());
}

TEST_F(ItemPanels, SellPartsOfStacksOrTurnThemIntoGemstones) {
    Seed([](server::Account& account) { Grant(account, server::NewItem(tonic, 99 + 20 - 5)); });
    UiWinHeroManagement& window = OpenTab("MiscTabButton");
    InventoryControllerConsumable& list = *window.ConsumableListController;
    const auto takeBack = [&](const ItemPtr& stack) {
        Reveal(list, stack);
        Tap(PlaceOf(*list.FindIcon(stack)->Owner().Find("DecreaseSellCountButton")));
    };

    TapAndSettle("MiscSaleButton");
    for (int tap = 0; tap < 3; ++tap)
        TapEntry(list, Stack(wheat));
    takeBack(Stack(wheat));
    EXPECT_EQ(TextOf("GemstoneResultCountLabel"), "2");
    HoldEntry(list, Stack(bread), 3); // until there is no more
    EXPECT_EQ(TextOf("GoldLabel"), "506");
    Screenshot("sale-items");
    TapAndSettle("ConfirmSaleButton");
    Confirm();
    ExpectGain(2 * 3 + 50 * 10);

    // Two stacks of one kind are one entry, higher than any stack.
    TapAndSettle("MiscSaleButton");
    Tap("SelectMiscItemPackageButton");
    for (const ItemPtr& stack : {Stack(tonic, 0), Stack(tonic, 1), Stack(meat)})
        TapEntry(list, stack);
    takeBack(Stack(meat));
    TapAndSettle("GemstoneTransformButton");
    Screenshot("gemstones");
    const auto& shown = Top<UiWinPopUpGemstoneTransform>().InventoryControllerConsumable->IconDataList;
    ASSERT_EQ(shown.size(), 1u);
    EXPECT_EQ(shown[0]->TargetData->StackCount(), 119);
    Confirm();
    EXPECT_TRUE(window.SalesMiscItemObject->IsSelfActive());
    ExpectNotice(Format(ConstString.UI_GemstoneTransformResultFormat, 119));
    EXPECT_FALSE(window.SalesMiscItemObject->IsSelfActive());

    TapAndSettle("MiscSaleButton");
    TapEntry(list, Stack(GemstoneItemIndex));
    TapAndSettle("GemstoneTransformButton");
    ExpectNotice(ConstString.UI_GemstoneTransformContainsGemstones);
    TapAndSettle("CancelSaleButton");
    EXPECT_EQ(Count(GemstoneItemIndex), 119);
    EXPECT_EQ(Count(tonic), 0);
}

TEST_F(ItemPanels, ClearOutTheBags) {
    EnterInn();
    int sales = 0;
    const auto open = [&](InventoryType type, const ItemList& items, std::initializer_list<int> taps) {
        const auto window = UiWinPopUpDeleteInventoryItems::Create(type, items, [&] { ++sales; });
        Settle();
        for (const int place : taps) {
            const auto& row = static_cast<InventoryRowConsumable&>(*window->ListContents->GetItem(place / 5));
            Tap(PlaceOf(row.Icons[place % 5]->Owner()));
        }
    };
    open(InventoryType::Miscellaneous, {Stack(wheat), Stack(meat), Stack(bread)}, {0, 0, 7});
    Confirm();
    ExpectNotice(ConstString.UI_NoItemSelectedMsg);
    TapAndSettle("CancelButton");
    open(InventoryType::Miscellaneous, {Stack(wheat), Stack(meat), Stack(bread)}, {2, 0});
    Confirm();
    EXPECT_EQ(Count(wheat) + Count(bread), 0);
    EXPECT_EQ(Count(meat), 200);

    open(InventoryType::Equipment, {Piece(1101), Piece(2104), Piece(1103)}, {0, 1, 2}); // one is locked
    Screenshot("clear-out");
    Confirm();
    ExpectNotice(ConstString.UI_DeleteRareItemWarningMsg);
    EXPECT_FALSE(Piece(1101) || Piece(1103) || TopWindow());
    EXPECT_EQ(sales, 2);
}

TEST_F(ItemPanels, RefillStaminaForEitherCurrency) {
    Seed([](server::Account& account) {
        account.Info.stamina = 3;
        account.Info.stamina_next_supply_time = UTCDateTime::Now().AddMinutes(3);
    });
    EnterInn();
    const auto gems = Player().AccountData.GemCount;
    TapAndSettle("StaminaCounter");
    Tap("UseFriendshipItem");
    Screenshot("stamina-refill");
    Confirm(); // there are no points
    Confirm();
    EXPECT_EQ(Stored().Info.stamina, 3);

    TapAndSettle("StaminaCounter");
    Confirm();
    ExpectNotice(ConstString.UI_CompleteRefillStamina);
    LogInAgain();
    EXPECT_EQ(TextOf("StaminaCounterLabel"), "80/80");
    EXPECT_EQ(Player().AccountData.GemCount, gems - VornhollowConstants.StaminaRefillGemCost);
}

class ItemsOfANewInn : public GameFixture {
protected:
    ItemsOfANewInn() : GameFixture("new") {}
};

TEST_F(ItemsOfANewInn, AreKeptUntilMoreCanBeHad) {
    Seed([](server::Account& account) { account.Info.CurrentTutorialName = ""; });
    EnterInn();
    EXPECT_FALSE(MiscItemSaleController::CheckItemsContainsCannotSell({{wheat, 1}}));
    const std::pair<int, Text> cases[] = {
        {bread, ConstString.UI_CannotSellCakeBeforeBuildRestaurant},
        {tonic, ConstString.UI_CannotSellPotionBeforeBuildAlchemyRoom},
        {6201, ConstString.UI_CannotSellPotionBeforeBuildAlchemyRoom},
        {7205, ConstString.UI_CannotSellEvolutionStoneBeforeOpenWeeklyDungeon},
    };
    for (const auto& [kind, reason] : cases) {
        EXPECT_TRUE(MiscItemSaleController::CheckItemsContainsCannotSell({{wheat, 1}, {kind, 1}})) << kind;
        Settle();
        EXPECT_EQ(Message(), reason.Value());
    }
}

} // namespace
} // namespace inn
