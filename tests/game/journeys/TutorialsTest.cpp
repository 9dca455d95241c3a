#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/time/TimeScaleController.h"
#include "data/texts/ConstString.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/screen/ModuleDungeonHeroSkillButton.h"
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"
#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"
#include "facilities/labor/TimedWork.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/topbar/MainTopPanel.h"
#include "tests/game/journeys/JourneyFixture.h"
#include "tests/game/shop/Reveals.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>
#include <cstdlib>

namespace inn {
namespace {

using Kills = std::vector<std::pair<std::string, std::size_t>>; // tutorial and step

// With INN_EVERY_STEP=Tutorial1, or another of the names, all steps of that one, which takes minutes.
Kills EveryStepOr(Kills usual, const std::map<std::string, std::size_t>& stepCounts) {
    const char* const tutorial = std::getenv("INN_EVERY_STEP");
    if (!tutorial || !stepCounts.contains(tutorial))
        return usual;
    Kills all;
    while (all.size() < stepCounts.at(tutorial))
        all.emplace_back(tutorial, all.size() + 1);
    return all;
}

class FirstSteps : public JourneyFixture {
protected:
    static constexpr int shopQuest = 3, explorationQuest = 12;

    void BeginWith(std::string tutorial) {
        Seed([=](server::Account& account) { account.Info.CurrentTutorialName = tutorial; });
    }
    void OfferQuest(int quest) {
        Seed([=](server::Account& account) {
            account.Info.CurrentTutorialName = "";
            account.Info.MainQuestInfo.Edit() = {.CurrentQuestIndex = quest};
        });
    }
    // Or the first after it that takes any time. Steps count from 1.
    void FollowToStep(const std::string& tutorial, std::size_t step) {
        FollowGuidesUntil([&] {
            return Tutorials().CurrentTutorialName() != tutorial || Tutorials().SequenceIndex() + 1 >= step;
        });
    }
    void ExpectAFreeHand() {
        Settle();
        MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
        Advance(1);
        EXPECT_EQ(Time().Scale(), 1);
        EXPECT_FALSE(MainTopPanel::Instance->LockButtons);
        EXPECT_TRUE(IsInReach("MenuCategory_Inn/Button"));
        EXPECT_TRUE(Find("InnMenuController").IsActive());
    }

    // --- What the late tutorials teach, without them
    void DrawAHero() {
        Tap("MenuCategory_CashShop/Button");
        Advance(0.6);
        TapAndSettle("MenuItem_JewelShop_QOB/BackgroundSprite");
        TapAndSettle("PurchaseButton");
        TapAndSettle("RightButton");
        AdvanceUntil([this] { return IsRevealed(TopWindow()); });
        TapAndSettle("OKButton");
    }
    void Explore() {
        MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::Exploration);
        Advance(1);
        if (Stored().Info.PartiesInExploration.IsEmpty()) {
            TapAndSettle("Region1Spot1FlagButton");
            TapAndSettle("PartyModifyButton");
            TapAndSettle("Candidates/StandardIcon(Clone)");
            TapAndSettle("RightButton");
            TapAndSettle("EnterButton");
            Advance(3);
        }
        PassHours(0.5);
        Advance(0.3);
        TapAndSettle("Region1Spot1ImmediateCompleteButton");
    }
};

TEST_F(FirstSteps, NothingCoversANoticeThatLeadsBackToTheTitle) {
    BeginWith("Tutorial4");
    server.Refuse("/friend/getfriendsystemdata", ServerFailureType::TimeOut);
    EnterInn();
    Advance(3);
    EXPECT_EQ(std::exchange(givenUp, ""), Message());
    EXPECT_TRUE(IsInReach("OKButton")) << "the tutorial does not begin";
    SceneObjects().InnEventCameraControl->ReadyForEvent();
    Advance(0.1);
    EXPECT_TRUE(IsInReach("OKButton")) << "a close-up hides the interface";
}

TEST_F(FirstSteps, ANewPlayerFollowsThePointersThroughAllTutorials) {
    EnterInn();
    EXPECT_EQ(TextOf("AccountNameLabel"), "????");
    FollowToStep("Tutorial1", 17);
    const Ref<Component> fight =
        MainViewTargetGroupController::Instance->ScenarioDungeonView->ScreenFor(StageType::Scenario);
    for (const auto& button : As<ModuleDungeonPlayingUIBase>(*fight)->BattleUIController->SkillButtons)
        EXPECT_FALSE(button->HasUsableSkill()) << "None may glow that answers no tap.";
    FollowTutorials();
    ExpectAFreeHand();
    Screenshot("2000-free");
    AccountInfo info = Stored().Info;
    EXPECT_EQ(info.name, playerName);
    EXPECT_TRUE(info.CurrentTutorialName.IsEmpty());
    EXPECT_TRUE(info.ClearedScenarioDungeonStageNames.Contains("Scenario01_01"));
    EXPECT_NE(info.MainQuestInfo->CurrentInstanceID, 0);
    ASSERT_EQ(info.PartyInfo.Count(), 1);
    EXPECT_EQ(Player().FormationDataManager->partyList[0]->Heroes.At(2)->HeroSpec->HeroClassType,
              ClassType::Tanker)
        << "in the middle of the front, where the monsters come first";
    EXPECT_EQ(Player().HeroManager->AllHiredHeroes.size(), 5); // none of the dream's
    ExpectAgreement();

    for (const auto& [quest, tutorial] : {std::pair(shopQuest, "Shop"), {explorationQuest, "Exploration"}}) {
        OfferQuest(quest);
        LogInAgain();
        const AccountInfo before = Stored().Info;
        AcceptMainQuest();
        EXPECT_EQ(Tutorials().CurrentTutorialName(), tutorial);
        FollowTutorials();
        ExpectAFreeHand();
        info = Stored().Info;
        EXPECT_EQ(std::pair(info.gold, info.gem), std::pair(before.gold, before.gem)) << tutorial;
        EXPECT_EQ(info.MainQuestInfo->CurrentProgress, 1) << tutorial;
        ExpectAgreement();
    }
    EXPECT_EQ(info.HeroInventory.Count(), 6);
    EXPECT_TRUE(info.IsShopTutoCleared && info.IsExplorationTutoCleared);
}

// Killed while time stands still, and where the server has heard of something that the tutorial will do
// again.
TEST_F(FirstSteps, AGameThatIsKilledGoesOnAtTheNextStart) {
    const Kills kills =
        EveryStepOr({{"Tutorial2", 4}, {"Tutorial3", 20}, {"Tutorial3", 23}},
                    {{"Tutorial1", 22}, {"Tutorial2", 7}, {"Tutorial3", 27}, {"Tutorial4", 16}});
    BeginWith(kills.front().first);
    EnterInn();
    for (const auto& [tutorial, step] : kills) {
        SCOPED_TRACE(Format("{0}, step {1}", tutorial, step));
        FollowGuidesUntil([&] { return Tutorials().CurrentTutorialName() >= tutorial; });
        FollowToStep(tutorial, step);
        SceneObjects().TimeScaler->InsertExclusiveAtFirst(0, TimeScaleController::Endless);
        Frame();
        KillAndStartAgain();
        EXPECT_EQ(Tutorials().CurrentTutorialName(), Stored().Info.CurrentTutorialName.Value());
        EXPECT_FALSE(Stored().Info.HasUnfinishedDungeonRecord);
    }
    FollowTutorials();
    ExpectAFreeHand();
    EXPECT_TRUE(Stored().Info.CurrentTutorialName.IsEmpty());
    EXPECT_NE(Stored().Info.MainQuestInfo->CurrentInstanceID, 0);
}

// These two do not start again: the player does the rest unguided, and as free of charge.
TEST_F(FirstSteps, AQuestOutlivesItsKilledTutorial) {
    const Kills kills = EveryStepOr({{"Shop", 8}, {"Shop", 9}, {"Exploration", 12}, {"Exploration", 16}},
                                    {{"Shop", 13}, {"Exploration", 23}});
    BeginWith("");
    EnterInn();
    for (const auto& [tutorial, step] : kills) {
        SCOPED_TRACE(Format("{0}, step {1}", tutorial, step));
        const bool isShop = tutorial == "Shop";
        OfferQuest(isShop ? shopQuest : explorationQuest);
        Seed([=](server::Account& account) {
            account.Info.IsShopTutoCleared = !isShop;
            account.Info.IsExplorationTutoCleared = false;
        });
        LogInAgain();
        const AccountInfo before = Stored().Info;
        AcceptMainQuest();
        FollowToStep(tutorial, step);
        KillAndStartAgain();
        FollowTutorials();
        ExpectAFreeHand();
        if (Stored().Info.MainQuestInfo->CurrentProgress == 0)
            isShop ? DrawAHero() : Explore();

        const AccountInfo after = Stored().Info;
        EXPECT_EQ(after.MainQuestInfo->CurrentProgress, 1);
        EXPECT_EQ(std::pair(after.gold, after.gem), std::pair(before.gold, before.gem));
        EXPECT_EQ(after.HeroInventory.Count(), before.HeroInventory.Count() + isShop);
        ExpectAgreement();
    }
}

TEST_F(FirstSteps, ARefusalIsToldAboveTheShieldAndStartsTheTutorialAgain) {
    BeginWith("Tutorial4");
    EnterInn();
    server.Refuse("/tutorial/finishpubtuto", ServerFailureType::CouchbaseLockFailed);
    FollowGuidesUntil([this] { return TopWindow() && As<UiWinSimpleNotification>(*TopWindow()); });
    Screenshot("refused");
    EXPECT_EQ(Message(), ConstString.UI_CouchBaseLockFailedErrorMsg);
    Tap("OKButton");
    Reach("title");
    Tap("TouchTheScreenTexture");
    Reach("inn");
    EXPECT_EQ(Tutorials().CurrentTutorialName(), "Tutorial4");
    FollowTutorials();
    ExpectAFreeHand();
    EXPECT_TRUE(Stored().Info.CurrentTutorialName.IsEmpty());
}

TEST_F(FirstSteps, ARefusalIsSeenDuringACloseUp) {
    EnterInn();
    server.Refuse("/tutorial/finish", ServerFailureType::CouchbaseLockFailed);
    FollowGuidesUntil([this] { return TopWindow() && As<UiWinSimpleNotification>(*TopWindow()); });
    Advance(0.2);
    Tap("OKButton");
    Reach("title");
}

TEST_F(FirstSteps, WithoutRoomForAHeroThePlayerIsLetGo) {
    OfferQuest(shopQuest);
    Seed([](server::Account& account) { account.Info.invenSizeHero = 4; });
    EnterInn();
    AcceptMainQuest();
    FollowTutorials();
    Settle();
    EXPECT_EQ(Message(), ConstString.UI_NotEnoughHeroInventorySizeMsg);
    TapAndSettle("OKButton");
    ExpectAFreeHand();
}

TEST_F(FirstSteps, ThePubsTutorialEndsWithoutAQuestToAccept) {
    BeginWith("Tutorial4");
    Seed([](server::Account& account) { account.Info.MainQuestInfo.Edit().CurrentInstanceID = 77; });
    EnterInn();
    FollowTutorials();
    ExpectAFreeHand();
    EXPECT_TRUE(Stored().Info.CurrentTutorialName.IsEmpty());
}

TEST_F(FirstSteps, ThePubsTutorialEndsWithTooFewIdleHeroes) {
    BeginWith("Tutorial4");
    EnterInn();
    const auto heroes = Player().HeroManager->AllHiredHeroes;
    for (const auto& hero : heroes)
        hero->ActionType.AddActionType(HeroActionType::Dungeon);
    FollowTutorials();
    Settle();
    EXPECT_EQ(Message(), ConstString.UI_ExplorationInsufficientFreeHero);
    for (const auto& hero : heroes)
        hero->ActionType.ClearActionType(HeroActionType::Dungeon);
    ExpectAFreeHand();
    EXPECT_TRUE(Stored().Info.CurrentTutorialName.IsEmpty());
    EXPECT_EQ(Stored().Info.MainQuestInfo->CurrentInstanceID, 0);
}

TEST_F(FirstSteps, WhoIsIdleExploresAndIsNotHurriedOnceHome) {
    OfferQuest(explorationQuest);
    EnterInn();
    AcceptMainQuest();
    const auto& heroes = Player().HeroManager->AllHiredHeroes;
    const auto weakest = *std::ranges::min_element(heroes, {}, [](const auto& hero) {
        return WorkerProcedure::ProductionPower({hero}, HeroMasteryType::Exploration);
    });
    for (const auto& hero : heroes)
        if (hero != weakest)
            hero->ActionType.AddActionType(HeroActionType::Dungeon);
    FollowToStep("Exploration", 16);
    EXPECT_TRUE(weakest->ActionType.HasActionType(HeroActionType::Exploration));
    for (const auto& hero : heroes)
        hero->ActionType.ClearActionType(HeroActionType::Dungeon);
    PassHours(12);
    FollowTutorials();
    ExpectAFreeHand();
    EXPECT_TRUE(Stored().Info.IsExplorationTutoCleared);
}

TEST_F(FirstSteps, WithoutAnIdleHeroThePlayerIsLetGo) {
    OfferQuest(explorationQuest);
    EnterInn();
    AcceptMainQuest();
    const auto heroes = Player().HeroManager->AllHiredHeroes;
    for (const auto& hero : heroes)
        hero->ActionType.AddActionType(HeroActionType::Dungeon);
    FollowTutorials();
    Settle();
    EXPECT_FALSE(Stored().Info.IsExplorationTutoCleared);
    EXPECT_FALSE(Tutorials().ClickEater->IsActive());
    for (const auto& hero : heroes)
        hero->ActionType.ClearActionType(HeroActionType::Dungeon);
}

} // namespace
} // namespace inn
