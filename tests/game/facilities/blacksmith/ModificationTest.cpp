#include "app/GameInstance.h"
#include "data/texts/ConstString.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/blacksmith/modification/ModifyPickers.h"
#include "facilities/blacksmith/modification/UiWinModifyItemOptionFixControl.h"
#include "facilities/blacksmith/modification/UiWinModifyItemOptionResult.h"
#include "facilities/blacksmith/modification/UiWinModifyItemOptionTargetSelection.h"
#include "facilities/blacksmith/windows/ReclassifyWindows.h"
#include "facilities/floors/InnCustomManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/lists/HeroPicker.h"
#include "items/payment/CheckCost.h"
#include "server/rules/Items.h"
#include "server/rules/Work.h"
#include "shell/menu/MenuControl.h"
#include "tests/game/facilities/blacksmith/BlacksmithFixture.h"
#include "ui/animation/ReadyMarkTweener.h"
#include "ui/texts/BBCodeProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

namespace inn {
namespace {

using SetUpWindow = UiWinModifyItemOptionTargetSelection;

constexpr int stone = 7107, bestBlade = 1105;

class Modification : public BlacksmithFixture {
protected:
    static std::shared_ptr<HeroData> Hero(int place) {
        return Player().HeroManager->AllHiredHeroes.at(place);
    }
    static auto& Works() { return Player().BlacksmithLaborManager->BlacksmithWorkList; }

    void OpenBenches() {
        OpenWindow();
        TapAndSettle("ForwardTab");
    }
    void ChoosePiece(const ItemPtr& piece) {
        TapAndSettle("SelectEquipmentButton");
        TapEntry(*Top<UiWinModifyItemTargetItemSelection>().Candidates, piece);
        Screenshot("modify-piece");
        Confirm();
    }
    void ChooseWorkers(std::initializer_list<int> places) {
        TapAndSettle("SelectHeroButton");
        for (const int place : places)
            TapEntry(*Top<UiWinModifyItemTargetHeroSelection>().Picker->Candidates, Hero(place));
        Screenshot("modify-workers");
        Confirm();
    }
    void Begin(int kind, std::initializer_list<int> workers) {
        TapAndSettle("StartButton");
        ChoosePiece(Piece(kind));
        ChooseWorkers(workers);
        Confirm();
    }
    // A worker's details lead to its slots, and those to a second window of the blacksmith's.
    void BeginBehindThePicker(int kind, int worker, int bench) {
        TapAndSettle("SelectHeroButton");
        Player().BlacksmithLaborManager->AddWork(Piece(kind), {Hero(worker)}, bench, [] {});
        Settle();
        Top<UiWinModifyItemTargetHeroSelection>().Hide();
        Settle();
    }
    template <class Window> bool IsReady() { return Top<Window>().ReadyToWorkMark->Owner().IsActive(); }
};

TEST_F(Modification, DrawsWhatIsNotFixedAndOutlastsALogin) {
    EnterInn();
    OpenBenches();
    TapAndSettle("StartButton");
    SetUpWindow& setUp = Top<SetUpWindow>();
    Screenshot("modify-empty");
    TapAndSettle("SelectHeroButton");
    Confirm();
    ExpectNotice(ConstString.UI_Blacksmith_SelectTarget);

    // A single option can't be fixed; of four, three can.
    ChoosePiece(Piece(2202));
    Tap("Option1/FixButton");
    EXPECT_EQ(setUp.ItemOptionControl->FixedCount(), 0);
    ChoosePiece(Piece(bestBlade));
    for (const char* const button :
         {"Option4/FixButton", "Option1/FixButton", "Option2/FixButton", "Option3/FixButton"})
        Tap(button);
    EXPECT_EQ(setUp.GoldCost->Amount, 500 + 1000 + 2000);
    Confirm();
    ExpectNotice(ConstString.UI_NoWorkers);
    ChooseWorkers({0, 1, 2});
    Screenshot("modify-setup");
    Tap("Option2/FixButton");

    const std::int64_t goldAfter = Gold() - setUp.GoldCost->Amount;
    const ItemInfo before = Piece(bestBlade)->Pack();
    Confirm();
    EXPECT_EQ(Gold(), goldAfter);
    EXPECT_EQ(Count(stone), 15);
    EXPECT_TRUE(IsInReach("InstantCompleteButton"));
    EXPECT_FALSE(UiWinPopUpSelectCatalyst::Create(Piece(bestBlade), {}));
    Settle();
    ExpectNotice(ConstString.UI_Reclassify_NotAvailableByModifying);
    ExpectAgreement();

    LogInAgain();
    EXPECT_TRUE(Piece(bestBlade)->IsModifying() && Player().AccountData.ItemModifyParty);
    EXPECT_TRUE(Hero(2)->ActionType.IsActionType(HeroActionType::ItemModifying));
    OpenBenches();
    PassHours(24);
    Advance(1.1);
    Settle();
    EXPECT_TRUE(SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::Blacksmith));
    Screenshot("modify-done");
    TapAndSettle("CompleteButton");
    Screenshot("modify-result");
    const auto& marks = Top<UiWinModifyItemOptionResult>().OptionStatuses;
    for (int place = 0; place < 4; ++place) {
        const bool isFixed = place == 0 || place == 3;
        EXPECT_EQ(Piece(bestBlade)->Options[place] == before.Options[place], isFixed) << place;
        EXPECT_EQ(marks[place]->Owner().IsActive(), !isFixed) << place;
    }
    Confirm();
    EXPECT_TRUE(IsInReach("StartButton"));
    EXPECT_FALSE(Piece(bestBlade)->IsModifying() || Player().AccountData.ItemModifyParty);
}

TEST_F(Modification, TwoBenchesAreCancelledAndHurried) {
    Seed([](server::Account& account) { server::OwnFloor(account, LevelType::Blacksmith).Level = 2; });
    EnterInn();
    OpenBenches();
    Begin(1103, {0});
    Begin(1203, {1, 2});
    ASSERT_EQ(Works().size(), 2);
    EXPECT_FALSE(IsInReach("StartButton"));
    Screenshot("modify-benches");

    // A show hides the workers, and gives them back.
    const auto atWork = [] { return Hero(0)->Actor && Hero(0)->Actor->ContainingLevel == BlacksmithFloor(); };
    AdvanceUntil(atWork);
    CraftItem(Stack(7401), {});
    AdvanceUntil(IsShowOn);
    EXPECT_TRUE(Hero(0)->Actor->Status.IsHidden());
    AwaitResult();
    Confirm();
    EXPECT_FALSE(Hero(0)->Actor->Status.IsHidden());

    const ItemInfo before = Piece(1103)->Pack();
    server.Refuse("/item/modifycancel", droppedFailure);
    for (const std::size_t left : {2, 1}) {
        TapAndSettle("CancelWorkButton");
        Confirm();
        EXPECT_EQ(Works().size(), left);
    }
    EXPECT_EQ(Piece(1103)->Options[0], before.Options[0]);
    EXPECT_EQ(Hero(0)->OwnerPartyID, 0);

    const auto gemsAfter = Player().AccountData.GemCount - Works().at(0)->ImmediateEndRequireGemCost();
    TapAndSettle("InstantCompleteButton");
    Confirm();
    EXPECT_EQ(Player().AccountData.GemCount, gemsAfter);
    EXPECT_TRUE(Works().empty());

    // The count follows the floor, and only the running game's manager hears of that.
    LogInAgain();
    BlacksmithFloor()->Level = 3;
    InnCustomManager::OnAddOrEnhanceLevelDone();
    EXPECT_EQ(Game().BlacksmithWorkbenchManager->WorkBenchMaxCount, 3);
    BlacksmithFloor()->Level = 2;
}

TEST_F(Modification, TheSetUpLetsGoOfWhatIsTakenBehindIt) {
    Seed([](server::Account& account) { server::OwnFloor(account, LevelType::Blacksmith).Level = 2; });
    EnterInn();
    SetUpWindow::Create(0, [] {});
    Settle();
    ChoosePiece(Piece(1103));
    ChooseWorkers({0});
    BeginBehindThePicker(1103, 0, 1);
    Confirm();
    ExpectNotice(ConstString.UI_Blacksmith_SelectTarget);
    ChoosePiece(Piece(1203));
    Confirm();
    ExpectNotice(ConstString.UI_NoWorkers);

    BeginBehindThePicker(1203, 1, 0);
    EXPECT_FALSE(TopWindow());
}

TEST_F(Modification, TheSetUpLetsGoOfAPieceWithOtherOptions) {
    Seed([](server::Account& account) { server::OwnFloor(account, LevelType::Blacksmith).Level = 2; });
    EnterInn();
    SetUpWindow::Create(0, [] {});
    Settle();
    ChoosePiece(Piece(bestBlade));
    Tap("Option1/FixButton");
    TapAndSettle("SelectHeroButton");
    Player().BlacksmithLaborManager->AddWork(Piece(bestBlade), {Hero(0)}, 1, [] {});
    Settle();
    PassHours(24);
    Player().BlacksmithLaborManager->CompleteWork(Works().at(0), 0, [] {});
    Settle();
    Confirm();
    Top<UiWinModifyItemTargetHeroSelection>().Hide();
    Settle();
    Confirm();
    ExpectNotice(ConstString.UI_Blacksmith_SelectTarget);
}

TEST_F(Modification, TheBenchesAreShownAfterASecondWindowOfTheSmithy) {
    EnterInn();
    OpenBenches();
    Begin(1103, {0});
    PassHours(24);
    UiWinBlacksmith::Create(); // as from the slots of a worker
    Settle();
    TapTop("ForwardTab");
    TapTop("CompleteButton");
    Confirm();
    TapTop("CloseButton");
    EXPECT_TRUE(IsInReach("StartButton"));
}

TEST_F(Modification, IsReadyWhileThereAreStones) {
    Seed([](server::Account& account) {
        server::OwnFloor(account, LevelType::Blacksmith).Level = 2;
        server::TakeItems(account, stone, 15); // one piece needs three
    });
    EnterInn();
    SetUpWindow::Create(0, [] {});
    Settle();
    ChoosePiece(Piece(1103));
    ChooseWorkers({0});
    EXPECT_TRUE(IsReady<SetUpWindow>());
    BeginBehindThePicker(1203, 1, 1);
    EXPECT_FALSE(IsReady<SetUpWindow>());
    Confirm();
    ExpectNotice(ConstString.UI_NotEnoughMaterial);
}

TEST_F(Modification, WorkersAreChosenBeforeTheyCanBePaid) {
    Seed([](server::Account& account) { account.Info.gold = 10; });
    EnterInn();
    SetUpWindow::Create(0, [] {});
    Settle();
    ChoosePiece(Piece(1103));
    TapAndSettle("SelectHeroButton");
    EXPECT_FALSE(IsReady<UiWinModifyItemTargetHeroSelection>());
    TapEntry(*Top<UiWinModifyItemTargetHeroSelection>().Picker->Candidates, Hero(0));
    EXPECT_TRUE(IsReady<UiWinModifyItemTargetHeroSelection>());
    Confirm();
    EXPECT_FALSE(IsReady<SetUpWindow>());
}

TEST_F(Modification, WorkersWithoutPowerAreNotSent) {
    EnterInn();
    OpenBenches();
    HeroSpec clumsy = *Hero(0)->HeroSpec;
    clumsy.BlacksmithPoint = clumsy.BlacksmithMax = 0;
    const HeroSpec* const real = std::exchange(Hero(0)->HeroSpec, &clumsy);
    TapAndSettle("StartButton");
    ChoosePiece(Piece(1103));
    TapAndSettle("SelectHeroButton");
    const auto& workers = Top<UiWinModifyItemTargetHeroSelection>();
    TapEntry(*workers.Picker->Candidates, Hero(0));
    EXPECT_EQ(workers.NecessaryGold->Amount, 0);
    EXPECT_EQ(workers.NecessaryGoldOnButton->Amount, 0);
    EXPECT_EQ(BBCodeProcedure::RemoveBBCode(workers.DurationLabel->Text), "0");
    Confirm();
    Confirm();
    ExpectNotice(Format(ConstString.UI_WorkingDayLimitFormat, 7));
    EXPECT_EQ(Top<SetUpWindow>().GoldCost->Amount, 0);
    EXPECT_EQ(BBCodeProcedure::RemoveBBCode(Top<SetUpWindow>().DurationLabel->Text), "0");
    Hero(0)->HeroSpec = real;
    EXPECT_TRUE(Works().empty());
}

} // namespace
} // namespace inn
