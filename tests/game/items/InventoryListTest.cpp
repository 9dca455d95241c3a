#include "data/texts/ConstString.h"
#include "items/icons/InventoryIconHandlers.h"
#include "items/lists/HeroPicker.h"
#include "items/lists/ItemLists.h"
#include "items/payment/SelectionChecks.h"
#include "items/windows/SortFilterControls.h"
#include "items/windows/SortFilterWindows.h"
#include "tests/game/items/ItemTablesFixture.h"
#include "ui/icons/UiIconSelection.h"

namespace inn {
namespace {

class InventoryLists : public ItemTablesFixture {
protected:
    template <class T> T& Place(std::string_view path) {
        Object& area = Object::Make("Area", Find("MainBaseUiPanel"));
        area.Add<Widget>().Size = {660, 720};
        return *Instantiate<T>(path, area);
    }

    // A row after the other: # an entry, x a ticked one, - a grey one, o an empty slot, . nothing.
    std::string Cells(const Component& list) {
        Frame();
        std::string cells;
        for (const auto& row : list.Owner().GetAllInChildren<BaseListItem>()) {
            cells += cells.empty() ? "" : " ";
            for (const auto& icon : row->Owner().GetAllInChildren<StandardIconHandler>())
                cells += !icon->VisibleContents->IsActive() ? '.'
                         : icon->IsCleared()                ? 'o'
                         : icon->CheckControl->IsChecked()  ? 'x'
                         : !icon->IsButtonColorActive()     ? '-'
                                                            : '#';
        }
        return cells;
    }
    void TapIcon(const Component& parent, int index) {
        Frame();
        const Vec3 place =
            parent.Owner().GetAllInChildren<StandardIconHandler>().at(index)->Owner().Position();
        Tap(Vec2(Find("MainBaseUiPanel").ToLocal(place)));
    }
    void TapAndWait(const char* name) {
        Tap(name);
        Frame();
    }
};

TEST_F(InventoryLists, ShowFreeRoomOnlyAsAnInventory) {
    auto& list = Place<InventoryControllerEquip>("UI2/Item/EquipList");
    const struct {
        int Size, Items;
        bool IsInventory;
        const char *Cells, *Count;
    } cases[] = {
        {12, 0, true, "ooooo ooooo ooooo", "0"},
        {12, 7, true, "##### ##ooo ooooo", "7"},
        {10, 12, true, "##### ##### ##...", "[FF5A4F]12[-]"},
        {12, 7, false, "##### ##...", "7"},
        {12, 0, false, "", "0"},
    };
    for (const auto& test : cases) {
        account.EquipItemInventorySize = test.Size;
        inventory.EquipItemList.clear();
        for (int made = 0; made < test.Items; ++made)
            Give(blade);
        list.CreateListContents(nullptr, test.IsInventory, false, true);
        EXPECT_EQ(Cells(list), test.Cells);
        EXPECT_EQ(list.InvenSize->Text, test.Count);
        EXPECT_EQ(list.EmptyLabel->Owner().IsActive(), test.Items == 0);
    }

    // What is worn is listed, but takes no room.
    const auto hero = Hire("11_RedHood_01");
    hero->Equipments[0] = Make(blade);
    hero->Equipments[1] = Give(mail);
    list.CreateListContents(nullptr, false, false, true);
    EXPECT_EQ(Cells(list) + list.InvenSize->Text, "##...1");
    list.CreateListContents(list.IconDataList[1], false, false, true);
    EXPECT_EQ(Cells(list), "#x...");
    list.Filter += [](const ItemInstance& item) { return item.BaseItemIndex == mail; };
    list.Refresh();
    EXPECT_EQ(Cells(list), "x....");
}

TEST_F(InventoryLists, KeepWhatIsMarkedWhileTheyScroll) {
    auto& list = Place<InventoryControllerConsumable>("UI2/Item/MiscList");
    inventory.AddMiscItem(tonic, 99 * 61);
    list.Clicked += [](const ItemContext& entry, bool) { entry->SellCount += 2; };
    list.DecreaseSellCountClicked += [](const ItemContext& entry, bool) { --entry->SellCount; };
    list.CreateListContents(false, false, true);
    TapIcon(list, 0);
    TapIcon(list, 0);
    TapAndWait("DecreaseSellCountButton");
    list.FindIcon(list.IconDataList[1]->TargetData)->IconHandler->CheckControl->SetChecked(true);

    list.ListContents->SetIndex(12);
    EXPECT_EQ(Cells(list).find('x'), std::string::npos);
    EXPECT_FALSE(IsInReach("DecreaseSellCountButton"));
    list.ListContents->SetIndex(0);
    EXPECT_EQ(Cells(list).substr(0, 5), "#x###");
    const Object& first = list.FindIcon(list.IconDataList[0]->TargetData)->Owner();
    EXPECT_EQ(first.Find("SellCountLabel")->Get<Label>()->Text, "3/99");
    EXPECT_EQ(first.Find("SellCostLabel")->Get<Label>()->Text, "240");
    EXPECT_FALSE(first.Find("CountLabel")->Get<Label>()->Visible) << "it lies below the price";

    list.CreateListContents({nullptr, Make(wheat), nullptr}, false, false, true);
    EXPECT_EQ(Cells(list), "#oo..");
    list.CreateListContents({Make(blade)}, false, false, true);
    EXPECT_EQ(Cells(list), "#....");
    EXPECT_FALSE(list.Owner().Find("CountLabel")->IsActive()) << "that of the wheat, on a blade";
}

TEST_F(InventoryLists, AreSortedAndFilteredInAWindow) {
    auto& list = Place<InventoryControllerEquip>("UI2/Item/EquipList");
    Give(blade), Give(mail), Give(ring);
    list.CreateListContents(nullptr, false, false, true);
    TapAndWait("SortButton");
    EXPECT_EQ(list.CurrentFilteringTypes().Count(), 21);
    Tap("ShowWeapon");
    EXPECT_FALSE(Find("ShowAll/CheckIcon").IsActive());
    Tap("ShowWeapon");
    EXPECT_TRUE(list.CurrentFilteringTypes().Contains(EquipFilteringType::All));

    Tap("ShowAll");
    TapAndWait("ConfirmButton");
    EXPECT_EQ(Shown("MessageLabel"), ConstString.UI_NoFilterSelectedMsg);
    PressBack();
    Frame();
    Tap("ShowArmor"), Tap("ShowAccessory"), Tap("ByHP");
    TapAndWait("ConfirmButton");
    EXPECT_EQ(Cells(list), "##...");
    EXPECT_EQ(list.IconDataList[0]->TargetData->BaseItemIndex, ring);
    EXPECT_EQ(list.Owner().Find("SortTargetPointLabel", Match::Exact, Search::ActiveOnly)->Get<Label>()->Text,
              "228");

    // Cancelled, the filter stays and the key does not.
    TapAndWait("SortButton");
    Tap("ShowArmor"), Tap("ByGrade");
    TapAndWait("CancelButton");
    list.Refresh();
    EXPECT_EQ(Cells(list), "#....");
    EXPECT_EQ(list.GetCurrentSortingType(), EquipSortingType::HP);
}

TEST_F(InventoryLists, LetIdleHeroesBeChosenOnceEach) {
    auto& picker = Place<HeroPicker>("UI2/Item/HeroPicker");
    for (const char* slot : {"Slot3", "Slot4", "Slot5"})
        Find(slot).SetActive(false);
    const HeroDataList heroes = {Hire("11_RedHood_01", 9), Hire("11_RedHood_02", 8), Hire("31_Wren_01", 7),
                                 Hire("54_Alice_01", 6), Hire("41_SnowQueen_01", 5)};
    heroes[4]->OwnerPartyID = 1;
    heroes[4]->ActionType.AddActionType(HeroActionType::Cooking);
    int changes = 0;
    picker.Changed += [&] { ++changes; };
    auto& list = *picker.Candidates;
    list.SetCurrentSortingType(HeroSortingType::Level);
    picker.Begin(ParamType::Invalid);
    EXPECT_EQ(Cells(list), "####-");

    for (const int tapped : {4, 0, 1})
        TapIcon(list, tapped);
    EXPECT_EQ(Cells(list), "x-##-");
    TapIcon(list, 3), TapIcon(list, 2);
    EXPECT_EQ(Cells(list), "x--x-");
    EXPECT_EQ(changes, 2);

    TapAndWait("SortButton");
    Tap("ShowArcher");
    TapAndWait("ConfirmButton");
    EXPECT_EQ(Cells(list), "x-x-.");
    TapIcon(*picker.Slots, 0);
    EXPECT_EQ(Cells(list), "##x-.");
    EXPECT_EQ(picker.Chosen(), ChosenHeroes{heroes[3]});
    EXPECT_EQ(picker.Slots->Icons()[0]->TargetHeroData(), heroes[3]);
}

TEST_F(InventoryLists, OfferEachFaceOnceAsAMascot) {
    auto& list = Place<InventoryControllerHero>("UI2/Item/HeroList");
    Hire("11_RedHood_01", 2), Hire("31_Wren_01");
    const auto best = Hire("11_RedHood_01", 9);
    list.ShowForMascot();
    list.CreateListContents({}, false);
    EXPECT_EQ(Cells(list), "##...");
    EXPECT_TRUE(list.FindContext(best));
}

TEST_F(InventoryLists, OfIconsReplaceOrLimitThePicks) {
    auto& grid = Place<UiIconSelectionController>("UI2/Parts/IconSelection");
    auto& check = grid.Owner().Add<CheckIconSelection>();
    check.TargetSelected = grid.SelectedData();
    auto& viewer = Object::Make("Viewer").Add<UiIconSelectionViewer>();
    viewer.SelectedIconHolders = Instantiate<StandardIconDefaultHolders>("UI2/Parts/IconRow", viewer.Owner());
    viewer.SelectedIconHolders->IconHolders = {Object::Make("First"), Object::Make("Second")};
    viewer.SetSelectionController(grid);

    const ItemList items = {Make(blade), Make(bow),   Make(mail), Make(ring),
                            Make(fang),  Make(tonic), Make(wheat)};
    grid.SetCandidates(items);
    EXPECT_FALSE(check.CanPass());
    TapIcon(grid, 0), TapIcon(grid, 5);
    EXPECT_EQ(Cells(grid), "##### x#ooo");
    EXPECT_TRUE(check.CanPass());

    grid.MaxSelectionCount = 2;
    TapIcon(grid, 1), TapIcon(grid, 2), TapIcon(grid, 5), TapIcon(grid, 3);
    EXPECT_EQ(grid.SelectedData().SelectedItemList, (ItemList{items[1], items[3]}));
    EXPECT_EQ(viewer.SelectedIconHolders->Icons()[1]->TargetItemData(), items[3]);

    const HeroDataList heroes = {Hire("11_RedHood_01"), Hire("31_Wren_01")};
    heroes[0]->OwnerPartyID = 1;
    grid.SetCandidates(heroes);
    Frame();
    TapIcon(grid, 0), TapIcon(grid, 1);
    EXPECT_EQ(grid.SelectedData().SelectedHeroList, HeroDataList{heroes[1]});
}

TEST_F(InventoryLists, ThatOverflowRefuseAnActionEquipmentFirst) {
    auto& check = Object::Make("Check").Add<CheckInventorySpace>();
    account.EquipItemInventorySize = account.MiscItemInventorySize = 0;
    Give(blade), Give(wheat);
    EXPECT_TRUE(check.CanPass());
    check.CheckEquipInventory = check.CheckMiscInventory = true;
    EXPECT_FALSE(check.CanPass());
    check.AfterFailure();
    EXPECT_EQ(Shown("MessageLabel"), ConstString.UI_NotEnoughEquipInventorySizeMsg);
}

TEST_F(InventoryLists, OfPicturesAreTappedAndTickedByName) {
    Content.Write("Pictures.template.json", R"({
        "From": "UI2/Parts/AdvenceListContent", "AdvenceListContent": {"cellHeight": 124},
        "Children": [{"Name": "item", "Active": false, "InventoryRowOther": {}, "Widget": {"Size": [0, 124]}}]})");
    auto& list = Place<AdvenceListContent>("Pictures");
    const std::vector<std::string> names{"Dragon", "Griffin"};
    std::span<const std::string> rest = names;
    auto row = InventoryRowOther::Data::BuildFrom(rest, true);
    row.SetUpIcon = [](InventoryIconOther& icon) {
        icon.Clicked +=
            [](InventoryIconOther& tapped, bool) { tapped.IconHandler->CheckControl->SetChecked(true); };
    };
    list.SetData(List<InventoryRowOther::Data>{row}, true);
    Frame();
    TapIcon(list, 1);
    TapIcon(list, 2);
    EXPECT_EQ(Cells(list), "#x...");
    EXPECT_TRUE(row.IconDataList[1]->IsChecked);
}

TEST_F(InventoryLists, OfPlainIconsHearALongPressWhereTapsAreRefused) {
    Content.Write("PlainIcon.template.json", R"({
        "InventoryHeroIconHandler": {}, "Widget": {}, "TouchBox": {}, "ClickOnDragViewHandler": {},
        "Children": [{"Name": "FaceSprite", "Sprite": {}}, {"Name": "OverlaySprite", "Sprite": {}},
                     {"Name": "DebugIdLabel", "Label": {}}, {"Name": "StateLabel", "Label": {}}]})");
    struct : InventoryHeroIconClickHandlerInterface {
        std::string Heard;
        bool CanClickHeroButton(InventoryHeroIconHandler&) override { return false; }
        void OnHeroClicked(InventoryHeroIconHandler&, bool isLongPress) override {
            Heard += isLongPress ? "long" : "tap";
        }
    } owner;
    auto& icon = Place<InventoryHeroIconHandler>("PlainIcon");
    icon.UpdateFrom(&owner, nullptr, Hire("31_Wren_01")->HeroSpec, false);
    EXPECT_EQ(icon.DebugIdLabel->Text, "inactive");
    Frame();
    Tap("PlainIcon(Clone)");
    Press("PlainIcon(Clone)");
    Advance(0.4);
    Release();
    EXPECT_EQ(owner.Heard, "long");

    icon.SetCheckedWithIndexNumber(true, 3);
    EXPECT_EQ(icon.SetCheckedWithIndexNumber(false, 0), 3);
    EXPECT_EQ(icon.SetCheckedWithIndexNumber(false, 0), 0);
}

} // namespace
} // namespace inn
