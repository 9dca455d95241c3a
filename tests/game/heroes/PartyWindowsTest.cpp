#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/heroes/FormationSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/FormationGrid.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "heroes/parties/windows/FormationWindows.h"
#include "heroes/parties/windows/PartyButtons.h"
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"
#include "heroes/parties/windows/UiWinPopUpSelectHelpItem.h"
#include "heroes/parties/windows/UiWinPopupChangePartyName.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "items/ItemInventoryData.h"
#include "items/windows/ItemDetailWindows.h"
#include "tests/game/support/ListTouches.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

class PartySlotsForTests : public PartySelectionWindow {
public:
    int Shown = -1;
    void OnPartyButtonClicked(int index) override {
        Shown = index;
        Owner().GetInChildren<PartyRenameHandler>()->SetActiveParty(index);
    }
};
BINDABLE(PartySlotsForTests, PartySelectionWindow);

namespace {

using Editor = UIWinPopUpPartyModification;
using Seats = std::map<int, std::string>;

class PartyWindows : public ListTouches {
protected:
    static FormationDataManager& Parties() { return *Player().FormationDataManager; }
    static std::shared_ptr<Party> NewParty() { return std::make_shared<Party>(0, Empty, 101, ""); }
    static std::shared_ptr<HeroData> Hero(std::string_view name, int skipped = 0) {
        for (const auto& hero : Player().HeroManager->AllHiredHeroes)
            if (hero->HeroSpec->UniqueName == name && skipped-- == 0)
                return hero;
        throw std::runtime_error("No such hero.");
    }
    // By the number of each hero's line.
    static Seats SeatsOf(const Party& party) {
        Seats seats;
        for (const auto& [cell, hero] : party.Heroes)
            seats[cell] = hero->HeroSpec->UniqueName.Value().substr(0, 2);
        return seats;
    }

    void Edit(const std::shared_ptr<Party>& party, HeroGrade grade = HeroGrade::Invalid,
              bool isTutorial = false) {
        Editor::Create(party, true, grade, isTutorial)->OnClosed() += [this] { ++closings; };
        Settle();
    }
    void TapHero(std::string_view name, int skipped = 0) {
        TapEntry(*Top<Editor>().HeroController, Hero(name, skipped));
    }
    void TapCell(int key) { Tap(PlaceOf(Top<Editor>().FormationHolder->Cell(key).Owner())); }
    void TapInRow(int row, const char* button) {
        TapOn(*Top<UIWinPopUpFormationSelect>().FormationList->GetItem(row)->Owner().Find(button));
    }
    void GoBack() {
        Type({Key::Back});
        Settle();
    }

    int closings = 0;
};

TEST_F(PartyWindows, BuildSaveAndRenameAParty) {
    EnterInn();
    const auto draft = NewParty();
    Edit(draft);
    TapHero("12_BraveTailor_01");
    TapHero("12_BraveTailor_01", 1); // not twice
    for (const char* name :
         {"54_Alice_03", "31_Wren_03", "11_RedHood_02", "23_BridgeTroll_02", "41_SnowQueen_01"})
        TapHero(name);
    EXPECT_EQ(SeatsOf(*draft), (Seats{{1, "12"}, {2, "54"}, {3, "31"}, {5, "11"}, {8, "23"}}));
    TapCell(2);
    TapHero("11_RedHood_02");
    TapHero("41_SnowQueen_01");
    Screenshot("party-editor");

    TapAndSettle("FormationButton");
    TapInRow(1, "UseButton");
    Screenshot("formations");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(TextOf("FormationNameLabel"), FormationTitle(*draft->Spec()));
    TapAndSettle("RightButton");
    EXPECT_EQ(closings, 1);

    LogInAgain();
    ASSERT_EQ(Parties().CurrentPartyCount(), 1);
    const auto saved = Parties().FindPartyByIndex(0);
    EXPECT_EQ(saved->SpecID, 201);
    EXPECT_EQ(SeatsOf(*saved), (Seats{{1, "12"}, {3, "41"}, {7, "31"}, {9, "23"}}));

    // The slots and the name, as a selection window has them.
    const Ref<Object> frame = Instantiate("UI2/Parts/Dialog", Find("MainUi"));
    frame->Get<Panel>()->Depth = 60;
    Instantiate("UI2/Party/PartyName", frame->Find("Body"));
    auto& window = frame->Add<PartySlotsForTests>();
    Instantiate<PartyButtonController>("UI2/Party/PartyButtons", frame->Find("Body"))->Init();
    Frame();
    Tap("PartyButton3");
    EXPECT_EQ(window.Shown, -1);
    Tap("PartyButton2");
    EXPECT_EQ(TextOf("PartyNameLabel"), "Party #2");
    TapAndSettle("RenameButton");
    EXPECT_FALSE(TopWindow());

    Tap("PartyButton1");
    Screenshot("party-slots");
    TapAndSettle("RenameButton");
    Tap("UserNameInput");
    Type({}, " The Very Merry Wanderers Club");
    Screenshot("party-rename");
    server.Refuse("/party/rename", droppedFailure);
    TapAndSettle("ConfirmButton");
    EXPECT_TRUE(saved->UserDefinedName.IsEmpty());
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(TextOf("PartyNameLabel"), "The Very Merry Wanderer");

    TapAndSettle("RenameButton");
    TapAndSettle("ConfirmButton"); // the same name: it stays open
    Top<UiWinPopupChangePartyName>().UserNameInput->Value = "  ";
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Stored().Info.PartyInfo.At(saved->InstanceID).UserDefinedName, "Party #1");
    frame->DestroyNow();

    Edit(saved);
    TapCell(1);
    TapAndSettle("RightButton");
    EXPECT_EQ(Stored().Info.PartyInfo.At(saved->InstanceID).HeroList.Count(), 3);
    Edit(saved);
    for (const int cell : {3, 7, 9})
        TapCell(cell);
    TapAndSettle("RightButton");
    EXPECT_TRUE(Stored().Info.PartyInfo.IsEmpty());
    EXPECT_EQ(closings, 3);
}

TEST_F(PartyWindows, CancellingKeepsNothingButALevelUp) {
    const int price = 800;
    Seed([](server::Account& account) {
        account.Info.gold = price + 1;
        account.Info.FormationInventory = {101, 201, 320};
    });
    EnterInn();
    Parties().AddParty(Party(0, {{2, Hero("54_Alice_03")}}, 101, ""));
    Settle();
    const auto party = Parties().FindPartyByIndex(0);
    Edit(party);
    TapHero("31_Wren_03");
    TapAndSettle("FormationButton");
    TapInRow(2, "ReinforceButton"); // at its highest level
    TapInRow(0, "ReinforceButton");
    Screenshot("formation-level-up");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Top<UIWinPopUpFormationReinforceComplete>().FormationNameLabel->Text, "Lv.2 Wedge");
    Screenshot("formation-levelled");
    TapAndSettle("ConfirmButton");

    TapInRow(0, "ReinforceButton"); // one coin is left
    EXPECT_EQ(Top<UIWinPopUpFormationReinforcement>().BeforeFormationNameLabel->Text, "Lv.2 Wedge");
    TapAndSettle("ConfirmButton");
    GoBack();
    GoBack();
    TapInRow(1, "UseButton");
    GoBack();
    EXPECT_EQ(party->SpecID, 102);

    TapAndSettle("FormationButton");
    TapInRow(1, "UseButton");
    TapAndSettle("ConfirmButton");
    GoBack();
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(closings, 1);
    EXPECT_EQ(party->SpecID, 102);
    EXPECT_EQ(SeatsOf(*party), (Seats{{2, "54"}}));
    EXPECT_EQ(Stored().Info.gold, 1);

    // A formation beyond all that are owned stays, and reserves keep their keys.
    const auto infinite = std::make_shared<Party>(
        0, Party::HeroMap{{4, Hero("54_Alice_03")}, {12, Hero("31_Wren_03")}}, 401, "");
    UIWinPopUpFormationSelect::Create(infinite);
    Settle();
    TapInRow(1, "UseButton");
    TapAndSettle("CancelButton");
    EXPECT_EQ(infinite->SpecID, 401);
    UIWinPopUpFormationSelect::Create(infinite);
    Settle();
    TapInRow(1, "UseButton");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(SeatsOf(*infinite), (Seats{{3, "54"}, {12, "31"}}));
}

TEST_F(PartyWindows, ChangesThatAreNotSavedAreTakenBack) {
    EnterInn();
    Parties().AddParty(Party(0, {{2, Hero("54_Alice_03")}}, 101, ""));
    Settle();
    const auto party = Parties().FindPartyByIndex(0);
    Edit(party);
    TapHero("31_Wren_03");
    server.Refuse("/party/update", droppedFailure);
    TapAndSettle("RightButton");
    EXPECT_EQ(SeatsOf(*party), (Seats{{2, "54"}}));

    Edit(party);
    TapHero("31_Wren_03");
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    EXPECT_EQ(SeatsOf(*party), (Seats{{2, "54"}}));
}

TEST_F(PartyWindows, AdmitOnlyIdleHeroesOfTheSeasonsGrade) {
    EnterInn();
    const auto busy = Hero("52_Godmother_01");
    busy->ActionType.AddActionType(HeroActionType::PvP);
    const auto draft = NewParty();
    Edit(draft, HeroGrade::Grade3);
    for (const char* name : {"52_Godmother_01", "11_RedHood_02", "23_BridgeTroll_02"})
        TapHero(name);
    EXPECT_EQ(SeatsOf(*draft), (Seats{{1, "23"}}));
    Screenshot("party-editor-season");

    // A long press shows the hero, and neither seats nor unseats it.
    HoldEntry(*Top<Editor>().HeroController, busy);
    EXPECT_EQ(Top<UIWinPopUpHeroDetail>().TargetHeroData(), busy);
    GoBack();
    Press(PlaceOf(Top<Editor>().FormationHolder->Cell(1).Owner()));
    Advance(0.6);
    Release();
    Settle();
    EXPECT_EQ(Top<UIWinPopUpHeroDetail>().TargetHeroData(), Hero("23_BridgeTroll_02"));
    GoBack();
    EXPECT_EQ(SeatsOf(*draft), (Seats{{1, "23"}}));
    TapAndSettle("CancelButton");
    EXPECT_EQ(Parties().CurrentPartyCount(), 0);

    // The tutorial's party stays on this device.
    Edit(draft, HeroGrade::Invalid, true);
    TapHero("11_RedHood_02");
    TapAndSettle("RightButton");
    EXPECT_EQ(Parties().GetBackPartyForTutorial(), draft);
    EXPECT_TRUE(Stored().Info.PartyInfo.IsEmpty());
    EXPECT_EQ(closings, 2);
}

TEST_F(PartyWindows, ASortedListStillOffersReserves) {
    EnterInn();
    const auto draft = NewParty();
    UiWinPopupInfinitePartyModification::Create(draft, true);
    Settle();
    for (const char* name :
         {"12_BraveTailor_01", "54_Alice_03", "31_Wren_03", "11_RedHood_02", "23_BridgeTroll_02"})
        TapHero(name);
    TapAndSettle("SortButton");
    TapAndSettle("ConfirmButton");
    TapHero("41_SnowQueen_01");
    EXPECT_EQ(draft->Heroes.Count(), 6);
}

TEST_F(PartyWindows, PickAPotion) {
    EnterInn();
    const auto potion = [](int index) { return Player().InventoryData->FindMiscItems(index).at(0); };
    std::vector<int> picks;
    const auto open = [&](const ItemPtr& chosen) -> InventoryControllerConsumable& {
        const auto note = [&](const ItemGenBaseSpec* spec) { picks.push_back(spec ? spec->UniqueIndex : 0); };
        UiWinPopUpSelectHelpItem::Create(note, ItemSubCategory::CombatConsumable, chosen);
        Settle();
        return *Top<UiWinPopUpSelectHelpItem>().ConsumableController;
    };

    auto& list = open(potion(6101));
    EXPECT_EQ(list.IconDataList.size(), 3u);
    EXPECT_TRUE(TextOf("PotionDesc").ends_with("]+8%[-]")) << TextOf("PotionDesc");
    HoldEntry(list, potion(6103));
    EXPECT_EQ(Top<UiWinPopUpConsumableDetail>().TargetItemInstance, potion(6103));
    GoBack();
    TapEntry(list, potion(6102));
    Screenshot("help-item");
    TapAndSettle("ConfirmButton");

    TapEntry(open(potion(6101)), potion(6101));
    TapAndSettle("ConfirmButton");
    open(potion(6101));
    TapAndSettle("CancelButton");
    EXPECT_EQ(picks, (std::vector{6102, 0}));

    const std::string rations =
        HelpItemStringMaker::HelpItemDescription(Specs().ItemGenSpec->FindBaseSpec(6201));
    EXPECT_TRUE(rations.ends_with("]+20%[-]")) << rations;
}

} // namespace
} // namespace inn
