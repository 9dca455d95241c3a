#include "app/GlobalObjectHolder.h"
#include "data/texts/ConstString.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "heroes/training/TrainingDataManager.h"
#include "heroes/training/windows/GrowthResultWindows.h"
#include "heroes/training/windows/TrainingTab.h"
#include "quests/main/MainQuestDataManager.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuItemAction.h"
#include "tests/game/heroes/TrainingRoomFixture.h"
#include "ui/controls/LayerTabController.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelData.h"

namespace inn {

class TimedTraining : public TrainingRoomFixture {
protected:
    static TrainingDataManager& Trainings() { return *Player().TrainingDataManager; }
    void Train(const HeroPtr& hero) {
        TapTop("StartButton");
        TapEntry(*Top<UiWinPopUpSelectTrainee>().Candidates, hero);
        Screenshot("trainee");
        TapTop("ConfirmButton");
    }
};

TEST_F(TimedTraining, RunsFromTheChoiceOfAHeroToItsExperience) {
    EnterInn();
    OpenFromMenu(MenuItemActionType::TrainingRoom);
    Settle();
    TapAndSettle("TrainingTabButton");
    const auto gold = Player().AccountData.GoldCount;
    const int stamina = Player().AccountData.Stamina;
    Train(Hired("12_BraveTailor_01", 1));
    Train(Hired("38_Huntsman_01"));
    EXPECT_EQ(Player().AccountData.GoldCount, gold - 2 * 1500);
    EXPECT_EQ(Player().AccountData.Stamina, stamina);
    EXPECT_FALSE(Trainings().FindFreeScareCrow());
    EXPECT_EQ(TextOf("RemainingTimeLabel").substr(0, 6), "00:59:");
    Screenshot("training");

    LogInAgain();
    const HeroPtr tailor = Hired("12_BraveTailor_01", 1), huntsman = Hired("38_Huntsman_01");
    EXPECT_EQ(tailor->OwnerPartyID, TrainingRoom()->InstanceID);
    MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(TrainingRoom(), {});
    for (const HeroPtr& hero : {tailor, huntsman})
        AdvanceUntil([&] { return hero->Actor && hero->Actor->actorState->IsAttacking(); });
    EXPECT_EQ(Trainings().GetTrainingLineIndex(*tailor) + Trainings().GetTrainingLineIndex(*huntsman), 3);
    Screenshot("training-show");

    OpenTab("TrainingTabButton");
    const auto gems = Player().AccountData.GemCount;
    TapTop("InstantCompleteButton");
    TapTop("RightButton");
    EXPECT_EQ(AwaitWindow<WinPopUpHeroTrainingResult>().ExpResultValueLabel->Text, "+1,500");
    EXPECT_LT(Player().AccountData.GemCount, gems);
    EXPECT_GT(tailor->CurrentLevel, 1);
    Screenshot("training-result");

    TapTop("RetryButton");
    EXPECT_EQ(Trainings().GetTrainingInfo(0)->TraineeId, tailor->InstanceID);
    TapTop("CancelWorkButton");
    TapTop("OKButton");
    EXPECT_TRUE(tailor->ActionType.IsActionType(HeroActionType::DoNothing));
    ExpectAgreement();

    const auto gemsLeft = Player().AccountData.GemCount;
    PassHours(1.01);
    EXPECT_EQ(TextOf("RemainingTimeLabel"), ConstString.UI_CompletedTraining);
    EXPECT_TRUE(SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::TrainingRoom));
    Screenshot("training-done");
    TapTop("CompleteButton");
    EXPECT_EQ(Player().AccountData.GemCount, gemsLeft);
    EXPECT_TRUE(Trainings().GetTrainingInfoList().empty());
    AdvanceUntil([&] { return !huntsman->Actor; });
    ExpectToDiffer("stamina"); // the client has yet to ask for that of the hour that was skipped
}

TEST_F(TimedTraining, TheHeroScreenBehindItShowsTheNewLevel) {
    EnterInn();
    UiWinHeroManagement::Create(nullptr);
    Settle();
    auto& list = *Top<UiWinHeroManagement>().HeroListController;
    const HeroPtr tailor = Hired("12_BraveTailor_01", 1);
    TapEntry(list, Hired("11_RedHood_02"));
    TapTop("HeroReinforceButton");
    TapTop("TrainingTabButton");
    Train(tailor);
    TapTop("InstantCompleteButton");
    TapTop("RightButton");
    TapTop("ConfirmButton");
    TapTop("CloseButton");
    Reveal(list, tailor);
    EXPECT_EQ(list.FindIcon(tailor)->IconHandler->HeroIconControl->LevelLabel->Text,
              Format("Lv.{0}", tailor->CurrentLevel));
}

TEST_F(TimedTraining, WaitsForTheMainQuest) {
    EnterInn();
    int& quest = Player().MainQuestDataManager->CurrQuestIndex;
    const int reached = std::exchange(quest, 16); // only reinforcement is open
    UiWinTrainingRoom& window = *UiWinTrainingRoom::Create();
    Settle();
    TapAndSettle("TrainingTabButton");
    EXPECT_EQ(window.TabController->SelectedTabIndex(), 0);
    EXPECT_TRUE(Find("TrainingTabButton").Find("Lock")->IsActive());

    quest = 1;
    EXPECT_FALSE(UiWinTrainingRoom::CreateWithReinforceHero(Hired("11_RedHood_02"), {}));
    EXPECT_FALSE(UiWinTrainingRoom::CreateWithEvolutionHero(Hired("11_RedHood_02"), {}));
    quest = reached;
}

} // namespace inn
