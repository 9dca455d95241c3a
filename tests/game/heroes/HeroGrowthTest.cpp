// Reinforcement, skill enhancement and evolution, from the touch through their cut-scenes to the result.
#include "app/GlobalObjectHolder.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/texts/ConstString.h"
#include "heroes/HeroProcedure.h"
#include "heroes/screens/HeroInfoPanel.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "heroes/training/TrainingDataManager.h"
#include "heroes/training/windows/GrowthResultWindows.h"
#include "heroes/training/windows/GrowthTabs.h"
#include "heroes/training/windows/WinPopUpHeroSkillEnhance.h"
#include "server/rules/Items.h"
#include "tests/game/facilities/pub/PubFixture.h"
#include "tests/game/heroes/TrainingRoomFixture.h"
#include "ui/windows/UiWindowStack.h"
#include "world/actors/HeroActor.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/levels/LevelData.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActor.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

class HeroGrowth : public TrainingRoomFixture {
protected:
    // To the height of the scene, which is so many seconds in.
    void WatchScene(const std::string& name, int seconds) {
        AdvanceUntil([] { return SceneObjects().InnEventCameraControl->IsEventOpen(); });
        EXPECT_TRUE(TrainingRoom()->LvRendering->IsLevelLocked());
        for (int second = 1; second <= seconds; ++second) {
            Advance(1);
            Screenshot(name + "-scene" + std::to_string(second));
        }
    }
    static void ExpectBackInTheInn(const HeroData& hero) {
        EXPECT_FALSE(SceneObjects().InnEventCameraControl->IsEventOpen());
        EXPECT_FALSE(TrainingRoom()->LvRendering->IsLevelLocked());
        ASSERT_TRUE(hero.Actor);
        EXPECT_FALSE(hero.Actor->Status.IsHidden());
        EXPECT_TRUE(hero.Actor->Status.IsPickable());
    }
    static bool IsWandering(const HeroPtr& hero) {
        return std::ranges::count(SceneObjects().InnHeroCountManager->InnWanderingHeroes, hero) > 0;
    }
};

TEST_F(HeroGrowth, ReinforcesBySeveralLevelsWhileATraineeStepsAside) {
    EnterInn();
    const HeroPtr hero = Hired("78_NoNameYet3"), trainee = Hired("38_Huntsman_01");
    Player().TrainingDataManager->StartNewTraining(trainee->InstanceID, 0, {});
    AdvanceUntil([&] { return trainee->Actor && trainee->Actor->ContainingLevel == TrainingRoom(); }, 60);
    TapEntry(*OpenTab("ReinforceTabButton").ReinforceTab->Candidates, hero);
    for (const char* const button : {"Plus", "Plus", "Plus", "Minus"})
        TapTop(button);
    Screenshot("reinforce");
    TapTop("ConfirmButton");

    WatchScene("reinforce", 6);
    EXPECT_TRUE(trainee->Actor->Status.IsHidden());
    EXPECT_FALSE(Player().TrainingDataManager->GetTrainingTarget(*trainee)->Actor->Status.IsHidden());
    const auto& result = AwaitWindow<WinPopUpHeroReinforceResult>();
    EXPECT_EQ(hero->ReinforceLevel, 8);
    EXPECT_EQ(result.OldLevelLabel->Text, "+5");
    EXPECT_NE(result.DeltaLabels[0]->Text, "(+0)");
    ExpectBackInTheInn(*hero);
    EXPECT_EQ(hero->Actor->CurrentActorSpeed, 1);
    EXPECT_FALSE(trainee->Actor->Status.IsHidden());
    Screenshot("reinforce-result");

    // Locks nest, and who is hidden before one stays so after it.
    LevelActor& room = *TrainingRoom()->LvRendering;
    HeroProcedure::HideHero(*trainee->Actor);
    room.InitilizeEvent({});
    room.InitilizeEvent({});
    room.FinalizeEvent();
    EXPECT_TRUE(room.IsLevelLocked());
    room.FinalizeEvent();
    EXPECT_FALSE(room.IsLevelLocked());
    EXPECT_TRUE(trainee->Actor->Status.IsHidden());
}

TEST_F(HeroGrowth, ASkillTakesAHeroOutOfTheRosterAndItsParties) {
    Seed([](server::Account& account) {
        const auto& weapons = Specs().ItemGenSpec->ItemSubCategoryMap(ItemSubCategory::Weapon);
        for (auto& [key, hero] : account.Info.HeroInventory)
            if (hero.CurrentLevel == 1) {
                const auto weapon = Grant(account, server::NewItem(weapons.front()->UniqueIndex));
                hero.EquipmentsPacked[0] = TakeEquipment(account, weapon.Id);
                account.Info.PartyInfo[901] = {901, 101, {{1, hero.InstanceID}}};
                account.Info.InfinitePartyInfo[902] = {902, 101, {{1, hero.InstanceID}}};
                account.Info.BedroomBuffs[hero.InstanceID] = {1, hero.InstanceID,
                                                              UTCDateTime::Now().AddSeconds(3600)};
            }
    });
    EnterInn();
    const HeroPtr hero = Hired("12_BraveTailor_01", 8), teacher = Hired("12_BraveTailor_01", 1);
    GrowthTab& tab = *OpenTab("SkillEnhanceTabButton").SkillEnhanceTab;
    EXPECT_EQ(tab.Candidates->IconDataList.size(), 2u);
    TapEntry(*tab.Candidates, hero);
    Screenshot("skill");
    TapTop("ConfirmButton");

    auto& choice = Top<WinPopUpHeroSkillEnhance>();
    teacher->IsLocked = true;
    EXPECT_FALSE(choice.Choose(teacher));
    teacher->IsLocked = false;
    TapEntry(*choice.Candidates, teacher);
    Screenshot("skill-teacher");

    // A refusal gives both heroes up, and takes neither.
    server.Refuse("/trainingroom/skillenhance", droppedFailure);
    TapTop("ConfirmButton");
    EXPECT_EQ(Message(), ConstString.UI_UseHeroInPartyToSkillUp);
    TapTop("OKButton");
    EXPECT_EQ(Message(), ConstString.UI_Warning_SkillEnhanceConsumeHeroHasEquip);
    TapTop("OKButton");
    AwaitWindow<WinPopUpHeroSkillEnhance>();
    for (const HeroPtr& each : {hero, teacher})
        EXPECT_FALSE(each->Actor && each->Actor->Status.IsHidden());
    EXPECT_EQ(hero->HeroSkill.SkillLevel, 1);
    ExpectAgreement();

    TapEntry(*choice.Candidates, teacher);
    TapTop("ConfirmButton");
    TapTop("OKButton");
    TapTop("OKButton");

    WatchScene("fusion", 6);
    AwaitWindow<WinPopUpHeroSkillEnhanceResult>();
    EXPECT_EQ(hero->HeroSkill.SkillLevel, 2);
    EXPECT_FALSE(Player().HeroManager->ContainsId(teacher->InstanceID) || teacher->Actor);
    EXPECT_FALSE(Stored().Info.PartyInfo.Contains(901) || Stored().Info.InfinitePartyInfo.Contains(902));
    EXPECT_FALSE(Stored().Info.BedroomBuffs.Contains(teacher->InstanceID));
    ExpectBackInTheInn(*hero);
    Screenshot("skill-result");
    TapTop("ConfirmButton");
    Top<UiWinTrainingRoom>(); // nobody is left to teach
    EXPECT_TRUE(tab.Candidates->IconDataList.empty());
}

TEST_F(HeroGrowth, EvolvesFromTheHeroScreenAndLearnsASkill) {
    EnterInn();
    const HeroPtr old = Hired("11_RedHood_02");
    UiWinHeroManagement::Create(nullptr);
    Settle();
    auto& management = Top<UiWinHeroManagement>();
    TapEntry(*management.HeroListController, old);
    TapTop("EvolutionButton");
    Screenshot("evolution");
    TapTop("ConfirmButton");

    WatchScene("evolution", 5);
    EXPECT_EQ(FindAll("HeroEvolutionStone(Clone)").size(), 10u);
    AdvanceUntil([this] { return Has("EvolutionRewardIcon(Clone)"); });
    Advance(0.5);
    Screenshot("evolution-scene6");
    EXPECT_EQ(AwaitWindow<WinPopUpHeroEvolutionResult>().OldLevelLabel->Text, "Max Lv.30");
    Screenshot("evolution-result");
    const HeroPtr evolved = Hired("11_RedHood_03");
    EXPECT_EQ(evolved->InstanceID, old->InstanceID);
    EXPECT_EQ(management.HeroInfoPanelWithoutRelic->SelectedHero(), evolved);
    EXPECT_FALSE(old->Actor || IsWandering(old));
    ExpectBackInTheInn(*evolved);
    management.HeroInfoPanelWithoutRelic->OnHeroGrown(nullptr); // a fusion has taken the hero
    EXPECT_FALSE(management.HeroInfoPanelWithoutRelic->Owner().IsSelfActive());
    LogInAgain();
}

TEST_F(HeroGrowth, TheHeroScreenListsWhoIsThereAfterwards) {
    EnterInn();
    const HeroPtr old = Hired("11_RedHood_02"), teacher = Hired("12_BraveTailor_01", 1);
    UiWinHeroManagement::Create(nullptr);
    Settle();
    auto& management = Top<UiWinHeroManagement>();
    InventoryControllerHero& list = *management.HeroListController;
    TapEntry(list, old);
    TapTop("HeroReinforceButton");
    TapTop("EvolutionTabButton");
    TapEntry(*Top<UiWinTrainingRoom>().EvolutionTab->Candidates, old);
    TapTop("ConfirmButton");
    AwaitWindow<WinPopUpHeroEvolutionResult>();
    TapTop("ConfirmButton");
    TapTop("CloseButton");
    EXPECT_EQ(management.HeroInfoPanelWithoutRelic->SelectedHero(), Hired("11_RedHood_03"));
    EXPECT_FALSE(list.FindContext(old));

    // One hero is hidden, and another one leaves.
    TapTop("SortButton");
    TapTop("ShowGrade5");
    TapTop("ConfirmButton");
    TapEntry(list, Hired("12_BraveTailor_01", 8));
    list.ListContents->scrollView->ScrollBy(100);
    const float place = list.ListContents->Scrolled();
    TapTop("SkillEnhanceButton");
    TapEntry(*Top<WinPopUpHeroSkillEnhance>().Candidates, teacher);
    TapTop("ConfirmButton");
    AwaitWindow<WinPopUpHeroSkillEnhanceResult>();
    TapTop("ConfirmButton");
    EXPECT_FALSE(list.FindContext(teacher));
    EXPECT_EQ(list.ListContents->Scrolled(), place);
}

TEST_F(HeroGrowth, ADoubleLeavesNoActorBehind) {
    EnterInn();
    const HeroPtr old = Hired("52_Godmother_01");
    old->OwnerPartyID = 1;
    MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::ScenarioDungeon); // the scene leaves it
    Advance(1);
    UiWinTrainingRoom::CreateWithEvolutionHero(old, {});
    Settle();
    TapTop("ConfirmButton");
    WatchScene("double", 2);
    EXPECT_EQ(AwaitWindow<WinPopUpHeroEvolutionResult>().SkinOrSkillLabel->Text,
              ConstString.UI_TrainingRoom_EvolutionNewSkinGet);
    Screenshot("evolution-look");
    EXPECT_FALSE(old->Actor);
    AdvanceUntil(
        [] { return std::ranges::count(TrainingRoom()->FriendActors, false, &Ref<HeroActor>::IsLost) == 0; },
        10);
}

TEST_F(HeroGrowth, GoesOnAfterARefusal) {
    EnterInn();
    const HeroPtr hero = Hired("11_RedHood_02");
    const UiWindowStack& stack = *MainUiConnector::Instance->WindowStack;
    UiWinTrainingRoom& window = OpenTab("ReinforceTabButton");

    TapEntry(*window.ReinforceTab->Candidates, hero);
    server.Refuse("/trainingroom/reinforce", droppedFailure);
    TapTop("ConfirmButton");
    AdvanceUntil([&] { return stack.Count() == 1; }, 1);
    EXPECT_FALSE(hero->Actor || IsWandering(hero));

    // The notice of the reason stays.
    TapAndSettle("EvolutionTabButton");
    TapEntry(*window.EvolutionTab->Candidates, hero);
    server.Refuse("/trainingroom/evolution", ServerFailureType::CouchbaseLockFailed);
    TapTop("ConfirmButton");
    Advance(0.5);
    EXPECT_EQ(stack.Count(), 2);
    EXPECT_EQ(Message(), ConstString.UI_CouchBaseLockFailedErrorMsg);
    TapTop("OKButton");

    // One that is sent again is not dropped.
    server.Refuse("/trainingroom/evolution", ServerFailureType::NoSpec);
    TapTop("ConfirmButton");
    AwaitWindow<WinPopUpHeroEvolutionResult>();
}

TEST_F(HeroGrowth, TellsOfAHeroWithoutAPrice) {
    EnterInn();
    const HeroPtr hero = Hired("11_RedHood_02");
    const HeroSpec& real = *hero->HeroSpec;
    HeroSpec priceless = real;
    priceless.Grade = HeroGrade::Invalid;
    for (const auto tab : {UiWinTrainingRoom::TabList::Reinforce, UiWinTrainingRoom::TabList::Evolution}) {
        UiWinTrainingRoom& window = *UiWinTrainingRoom::Create(tab);
        const bool isEvolution = tab == UiWinTrainingRoom::TabList::Evolution;
        hero->ChangeHeroSpec(priceless);
        EXPECT_FALSE((isEvolution ? window.EvolutionTab : window.ReinforceTab)->Choose(hero));
        hero->ChangeHeroSpec(real);
        EXPECT_EQ(Message(), isEvolution ? ConstString.UI_HeroDetailControl_Evolution_MaxLevel
                                         : ConstString.UI_TrainingRoom_Reinforce_MaxReinforceLevelHero);
    }
}

class TrainingRoomsQuests : public PubFixture {
protected:
    std::shared_ptr<HeroData> Accept(int quest) {
        StandAt(quest);
        EnterInn();
        OpenPub();
        AcceptMainQuest();
        SkipStories();
        return Player().HeroManager->AllHiredHeroes.at(0);
    }
};

TEST_F(TrainingRoomsQuests, AReinforcementCounts) {
    UiWinTrainingRoom::CreateWithReinforceHero(Accept(15), {});
    SkipStories();
    TapAndSettle("ConfirmButton");
    AdvanceUntil([this] { return As<WinPopUpHeroReinforceResult>(*TopWindow()) != nullptr; });
    EXPECT_TRUE(Story().IsGoalReached());
}

TEST_F(TrainingRoomsQuests, ATrainingCountsOnceItIsCollected) {
    const std::int64_t trainee = Accept(17)->InstanceID;
    Player().TrainingDataManager->StartNewTraining(trainee, 0, {});
    Settle();
    EXPECT_FALSE(Story().IsGoalReached());
    PassHours(24);
    ExpectToDiffer("stamina"); // the client has yet to ask for that of the skipped hours
    Player().TrainingDataManager->CompleteTraining(trainee, 0, [trainee](const auto& result) {
        HeroProcedure::HandleExpGained(*Player().HeroManager->FindById(trainee), result.ExpGained);
    });
    Settle();
    EXPECT_TRUE(Story().IsGoalReached());
}

} // namespace inn
