#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/time/TimeScaleController.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "tests/game/journeys/JourneyFixture.h"
#include "ui/topbar/MainTopPanel.h"
#include "ui/windows/MainUiConnector.h"

#include <cstdlib>

namespace inn {
namespace {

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
        EXPECT_FALSE(MainTopPanel::Instance().LockButtons);
        EXPECT_TRUE(IsInReach("MenuCategory_Inn/BackgroundSprite"));
        EXPECT_TRUE(Find("InnMenuController").IsActive());
    }
};

TEST_F(FirstSteps, ANewPlayerFollowsThePointersThroughAllTutorials) {
    EnterInn();
    EXPECT_EQ(TextOf("AccountNameLabel"), "????");
    FollowTutorials();
    ExpectAFreeHand();
    Screenshot("2000-free");
    AccountInfo info = Stored().Info;
    EXPECT_EQ(info.name, playerName);
    EXPECT_TRUE(info.CurrentTutorialName.IsEmpty());
    EXPECT_TRUE(info.ClearedScenarioDungeonStageNames.Contains("Scenario01_01"));
    EXPECT_NE(info.MainQuestInfo->CurrentInstanceID, 0);
    ASSERT_EQ(info.PartyInfo.Count(), 1);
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
// again. With INN_EVERY_STEP=Tutorial1 (or 2, 3, 4) it is killed at each step of that one, which takes
// minutes.
TEST_F(FirstSteps, AGameThatIsKilledGoesOnAtTheNextStart) {
    std::vector<std::pair<std::string, std::size_t>> kills{
        {"Tutorial2", 4}, {"Tutorial3", 20}, {"Tutorial3", 23}};
    if (const char* const tutorial = std::getenv("INN_EVERY_STEP")) {
        const std::map<std::string, std::size_t> steps{
            {"Tutorial1", 22}, {"Tutorial2", 7}, {"Tutorial3", 27}, {"Tutorial4", 16}};
        kills.clear();
        while (kills.size() < steps.at(tutorial))
            kills.emplace_back(tutorial, kills.size() + 1);
    }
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

TEST_F(FirstSteps, ThePubsTutorialEndsWithoutAQuestToAccept) {
    BeginWith("Tutorial4");
    Seed([](server::Account& account) { account.Info.MainQuestInfo.Edit().CurrentInstanceID = 77; });
    EnterInn();
    FollowTutorials();
    ExpectAFreeHand();
    EXPECT_TRUE(Stored().Info.CurrentTutorialName.IsEmpty());
}

TEST_F(FirstSteps, AnExpeditionThatIsHomeAlreadyIsNotHurried) {
    OfferQuest(explorationQuest);
    EnterInn();
    AcceptMainQuest();
    FollowToStep("Exploration", 16);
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
