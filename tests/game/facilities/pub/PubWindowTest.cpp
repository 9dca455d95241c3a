#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/selection/StageSelection.h"
#include "facilities/floors/InnCustomManager.h"
#include "facilities/pub/PubRequestProcedure.h"
#include "facilities/pub/windows/PubResultWindows.h"
#include "facilities/pub/windows/UiWinPopUpPubCommisionDetail.h"
#include "facilities/pub/windows/UiWinPubMainQuestController.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "quests/main/MainQuestProcedure.h"
#include "quests/main/MainQuestSteps.h"
#include "quests/main/windows/StageWayButton.h"
#include "quests/main/windows/UIWinOpenContentConfirm.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/menu/MenuControl.h"
#include "tests/game/facilities/pub/PubFixture.h"
#include "ui/controls/UiPlayerExpResult.h"
#include "ui/windows/MainUiConnector.h"
#include "wire/Quests.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/views/MainViewTargetGroupController.h"

#include <gmock/gmock.h>

namespace inn {
namespace {

using Mission = PubRareRequestMissionType;
using testing::ElementsAre;
using testing::HasSubstr;

class PubWindow : public PubFixture {
protected:
    std::vector<int> Listed() const {
        std::vector<int> ids;
        for (const auto& row : Top<UiWinPub>().PubRequestList->GetItemDataDirectly<PubListItem::Data>())
            ids.push_back(row.Request->Spec->Id);
        return ids;
    }
};

TEST_F(PubWindow, CommissionsAreAcceptedCollectedAndRefreshed) {
    constexpr int bread = 1011, stage = 1031, picnic = 1081, twoNights = 1091;
    Offer({{1, twoNights}, {2, stage}, {3, picnic}, {4, bread}});
    EnterInn();
    OpenPub();
    EXPECT_THAT(Listed(), ElementsAre(bread, picnic, stage, twoNights)); // the player holds what two ask for
    EXPECT_THAT(RowOf(picnic).CommissionTitle->Text, testing::EndsWith(" 1/3"));
    Screenshot("pub_offers");

    server.Refuse("/pubrequest/start", droppedFailure);
    TapOn(*RowOf(stage).ReceiveButton);
    for (const int commission : {stage, bread, picnic})
        TapOn(*RowOf(commission).ReceiveButton);
    const auto places = ElementsAre(bread, picnic, stage, twoNights);
    EXPECT_THAT(Listed(), places);
    EXPECT_THAT(RowOf(stage).OfferLabel->Text, HasSubstr("Gold"));
    EXPECT_FALSE(RowOf(stage).CompleteButton->IsActive());
    TapOn(*RowOf(bread).DetailViewButton);
    Screenshot("commission_detail");
    Type({Key::Back});
    Settle();

    server.Refuse("/pubrequest/complete", droppedFailure);
    TapOn(*RowOf(bread).CompleteButton);
    TapOn(*RowOf(bread).CompleteButton);
    EXPECT_EQ(Top<UiWinPopUpPubSubQuestResult>().GoldValue->Text,
              Format("{0:#,##0}", Pub().CurrentCommissionList.back()->Spec->DefaultRewardGold));
    Advance(0.7);
    Screenshot("commission_result");
    TapAndSettle("ConfirmButton");
    EXPECT_THAT(Listed(), places);
    EXPECT_TRUE(RowOf(bread).CompleteMark->IsActive());
    Advance(2);
    Screenshot("pub_running");
    TapAndSettle("CloseButton");
    ExpectAgreement();

    // The inn's list has the main quest and the two that run, and leads back.
    TapAndSettle("QuestInfoToggle");
    Advance(0.6);
    EXPECT_EQ(Find<AdvenceListContent>("QuestInfo/ListContent").GetDataLength(), 3);
    EXPECT_EQ(TextOf("NewLabel"), "New!");
    Screenshot("quest_panel");
    TapOn(Find<AdvenceListContent>("QuestInfo/ListContent").GetItem(1)->Owner());
    EXPECT_THAT(Listed(), ElementsAre(picnic, twoNights, stage, bread)) << "in order again";

    TapAndSettle("RefreshButton");
    ExpectNotice("Collect your pay first.");
    TapOn(*RowOf(picnic).CompleteButton);
    TapAndSettle("ConfirmButton");

    const auto gems = Player().AccountData.GemCount;
    TapAndSettle("RefreshButton");
    TapAndSettle("RightButton");
    EXPECT_LT(Player().AccountData.GemCount, gems);
    const auto paidList = Pub().CurrentCommissionList;
    EXPECT_EQ(Listed().size(), paidList.size());

    // Midnight comes while the window is open, and the next one after it has closed.
    PassHours((Pub().NextFreeCommissionTime - TimeManager::Now()).TotalHours() - 59.5 / 60);
    Advance(1.1);
    EXPECT_EQ(TextOf("RemainTimeLabel"), "New list in 1h");
    PassHours(1);
    Advance(1.1);
    Settle();
    const auto freeList = Pub().CurrentCommissionList;
    EXPECT_NE(freeList, paidList);
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    PassHours(24);
    Advance(1.1);
    Settle();
    EXPECT_EQ(Pub().CurrentCommissionList, freeList);
    LogInAgain();
}

TEST_F(PubWindow, PayThatWaitsIsStillThereTheNextDay) {
    constexpr int bread = 1011;
    Offer({{1, bread}});
    EnterInn();
    OpenPub();
    TapOn(*RowOf(bread).ReceiveButton);
    TapAndSettle("CloseButton");
    PassHours(24);
    OpenPub();
    Advance(2.1);
    Settle();
    ASSERT_THAT(Listed(), ElementsAre(bread));
    const auto gold = Player().AccountData.GoldCount;
    TapOn(*RowOf(bread).CompleteButton);
    TapAndSettle("ConfirmButton");
    EXPECT_GT(Player().AccountData.GoldCount, gold);
    Advance(2.1);
    Settle();
    EXPECT_GT(Pub().NextFreeCommissionTime, TimeManager::Now()) << "now the new list has come";
}

TEST_F(PubWindow, SellsNoListThatMidnightHasBrought) {
    EnterInn();
    OpenPub();
    const auto gems = Player().AccountData.GemCount;
    for (const double secondsLater : {0.1, 5.0}) { // before the free list has come, and after
        TapAndSettle("RefreshButton");
        PassHours((Pub().NextFreeCommissionTime - TimeManager::Now()).TotalHours());
        Advance(secondsLater);
        TapAndSettle("RightButton");
        ExpectNotice(ConstString.UI_MidnightHasPassed);
        Advance(1.1);
        Settle();
    }
    EXPECT_EQ(Player().AccountData.GemCount, gems);
}

TEST_F(PubWindow, ACommissionIsAcceptedAsTheNextListIsAskedFor) {
    EnterInn();
    OpenPub();
    const int wanted = Listed().front();
    Tap(PlaceOf(*RowOf(wanted).ReceiveButton));
    Pub().RefreshCommissionList(0, {}); // as the window does once it is due
    Settle();
    EXPECT_TRUE(RowOf(wanted).Commission().IsPurchased) << "the old list is still good";
}

TEST_F(PubWindow, TheStoryNeedsAnIdleHeroWaitsForStagesAndEnds) {
    EnterInn();
    OpenPub();
    const HeroDataList heroes = Player().HeroManager->AllHiredHeroes;
    for (const auto& hero : heroes)
        hero->ActionType.Type = static_cast<int>(HeroActionType::Exploration);
    TapAndSettle("StartButton");
    EXPECT_EQ(Message(), "Too few heroes have nothing to do.");
    TapAndSettle("OKButton");
    for (const auto& hero : heroes)
        hero->ActionType.Type = static_cast<int>(HeroActionType::DoNothing);

    AcceptMainQuest();
    SkipStories();
    TapAndSettle("OpenedGroup/DetailViewButton");
    EXPECT_EQ(Top<UiWinPopUpPubCommisionDetail>().CommissionName->Text, "Main Quest 38");
    Screenshot("main_quest_detail");
    TapAndSettle("ConfirmButton");
    TapAndSettle("OpenedGroup/CompleteButton");
    EXPECT_EQ(Story().CurrQuestIndex, 38);
    Type({Key::Back});
    SkipStories();
    EXPECT_EQ(Story().CurrQuestIndex, 39);
    ExpectAgreement();

    UiWinPubMainQuestController& panel = *Top<UiWinPub>().MainQuestController;
    Game().StageClearInfoManager.Make();
    ExpectToDiffer("stages");
    panel.Init(Story().CurrentQuestSpec());
    EXPECT_THAT(TextOf("OpenConditionLabel"), HasSubstr("After clearing"));
    EXPECT_FALSE(IsInReach("StartButton"));
    Screenshot("main_quest_locked");
    panel.Init(nullptr);
    EXPECT_TRUE(panel.AllClearedArea->IsActive());
}

// Both would otherwise leave the story standing until the next login.
TEST_F(PubWindow, AQuestWithoutRewardSetOrWhoseFloorStandsGoesOn) {
    EnterInn();
    MainQuestSpec quest = *Specs().MainQuestSpecManager->FindQuestByIndex(4);
    quest.DropSetType = MainQuestDropsetType::None;
    const auto gold = Player().AccountData.GoldCount;
    MainQuestCompleteProcedure::AfterCompleteQuest(quest, {.RewardMoneys = {{CostType::Gold, 7}}}, {});
    Settle();
    TapAndSettle("ConfirmButton");
    EXPECT_TRUE(Top<UiWinPopUpPubMainQuestResult>().NoItemLabel->Owner().IsActive());
    EXPECT_EQ(Player().AccountData.GoldCount, gold + 7);
    TapAndSettle("ConfirmButton");
    SkipStories();
    EXPECT_EQ(Story().CurrQuestIndex, 5);

    for (const MainQuestSpec& opener : Specs().MainQuestSpecManager->AllSpecs()) {
        if (opener.OpenContentType == MainQuestOpenContentType::None)
            continue;
        const auto window = UIWinOpenContentConfirm::Create(opener, {});
        EXPECT_THAT(window->MessageLabel->Text, testing::MatchesRegex("[^{_]{10,}")) << opener.Id;
        window->OnClicked_OK();
    }
    for (const char* const name : {"gold", "main quest"})
        ExpectToDiffer(name);
}

TEST_F(YoungPub, AQuestIsTakenFulfilledAndCollectedAndAFloorRises) {
    StandAt(4);
    EnterInn();
    const LevelDataManager& levels = *Player().LevelManager;
    const auto ownerRoom = levels.FindLevel(LevelType::InnOwnerRoom);
    const int topFloor = ownerRoom->Floor;
    const float topHeight = ownerRoom->LvRendering->Owner().Position().y;
    ASSERT_FALSE(levels.FindLevel(LevelType::Restaurant));
    EXPECT_EQ(SkipStories(), 1);
    OpenPub();
    Screenshot("main_quest_offered");
    AcceptMainQuest();
    SkipStories();
    EXPECT_FALSE(IsInReach("OpenedGroup/CompleteButton"));
    TapAndSettle("CloseButton");

    const PubActingRequestSpec& goal = *Story().CurrentQuestSpec()->ActingSpec;
    const auto almostALevel = AccountProcedure::GetMaxExp(Player().AccountData.AccountLevel) - 1;
    Seed([&](server::Account& account) {
        account.Info.MainQuestInfo.Edit().CurrentProgress = goal.ClearConditionNum;
        account.Info.exp = almostALevel;
    });
    LogInAgain();
    OpenPub();
    TapAndSettle("OpenedGroup/CompleteButton");
    EXPECT_THAT(Message(), HasSubstr("Restaurant"));
    Screenshot("opened_content");
    int floorsDone = 0;
    InnCustomManager::OnAddOrEnhanceLevelDone += Bind(&*SceneObjects().InnBottomMenu, [&] { ++floorsDone; });
    TapAndSettle("ConfirmButton");

    const Ref<HeroActor> barmaid = Player().LevelManager->FindLevel(LevelType::Pub)->NpcActors.at(0);
    AdvanceUntil([&] { return barmaid->Status.IsHidden(); });
    EXPECT_FALSE(IsInReach("MenuCategory_Inn/Button"));
    for (const char* const moment : {"floor_1", "floor_2", "floor_3"}) {
        Advance(0.75);
        Screenshot(moment);
        Type({Key::Back});
        EXPECT_FALSE(TopWindow()) << "a question behind the show";
    }
    AdvanceUntil([&] { return !barmaid->Status.IsHidden(); });
    EXPECT_EQ(floorsDone, 0);
    Advance(0.7);
    Screenshot("floor_4");
    AdvanceUntil([&] { return static_cast<bool>(TopWindow()); });
    Settle();
    EXPECT_EQ(floorsDone, 1);
    // The level that comes with the reward does not let the quest introduce itself again.
    EXPECT_TRUE(Top<UiWinPopUpPubMainQuestResult>().AccountExp->IsLevelUp);
    const auto kitchen = Player().LevelManager->FindLevel(LevelType::Restaurant);
    EXPECT_EQ(kitchen->Floor, topFloor);
    EXPECT_FLOAT_EQ(kitchen->LvRendering->Owner().Position().y, topHeight);
    EXPECT_EQ(kitchen->NpcActors.size(), 1);
    EXPECT_TRUE(SceneObjects().InnBottomMenu->HasMenuItem(MenuItemType::Restaurant));

    Advance(1.5);
    Screenshot("main_quest_result");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(SkipStories(), 1);
    EXPECT_EQ(Story().CurrQuestIndex, 5);
    ExpectAgreement();
    LogInAgain();
}

TEST_F(YoungPub, ARunningQuestLeadsToItsStage) {
    constexpr int wonBefore = 1031, afterThat = 1221, beyondTheStory = 1151;
    Offer({{1, wonBefore}, {2, afterThat}, {3, beyondTheStory}});
    Seed([](server::Account& account) {
        account.Info.ClearedScenarioDungeonStageNames = {"Scenario01_01"};
        account.Info.UnlockedScenarioDungeonStageNames = {"Scenario01_01", "Scenario01_02"};
        account.Info.MainQuestInfo = MainQuestInfo{.CurrentQuestIndex = 1, .CurrentInstanceID = 1};
    });
    EnterInn();
    OpenPub();
    for (const int commission : {wonBefore, afterThat, beyondTheStory})
        TapOn(*RowOf(commission).ReceiveButton);
    EXPECT_EQ(RowOf(wonBefore).CommissionClearCondition->Text,
              "Goal: Clear \"Behind the Beer Barrels\" again (Easy)");
    Advance(1);
    Screenshot("ways_from_the_pub");
    const auto target = [this] { return Top<UiWinPopUpScenarioStageSelection>().Target()->UniqueName; };
    TapOn(*RowOf(afterThat).StageWay);
    Advance(1);
    EXPECT_EQ(target(), "Scenario01_02") << "which has to be won first";
    TapTop("CloseButton");
    TapOn(*MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap->Owner().Find("WayHome"));
    Advance(1);
    OpenPub();
    TapAndSettle("OpenedGroup/StageWay");
    Advance(1);
    EXPECT_EQ(target(), "Scenario01_02");
    TapTop("CloseButton");
    const UiScenarioWorldMap& map = *MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap;
    TapOn(*map.DungeonFlags[0]);
    EXPECT_EQ(target(), "Scenario01_02") << "the quest's, although the other was entered last";
    TapTop("CloseButton");
    TapOn(*map.Owner().Find("WayHome"));
    Advance(1);

    TapAndSettle("QuestInfoToggle");
    Advance(0.6);
    Screenshot("ways_from_the_list");
    TapOn(*Find<AdvenceListContent>("QuestInfo/ListContent").GetItem(1)->Owner().Find("StageWay"));
    EXPECT_EQ(target(), "Scenario01_01");

    Seed([](server::Account& account) {
        account.Info.ClearedScenarioDungeonStageNames.Add("Scenario01_05"); // as far as the story allows
    });
    LogInAgain();
    OpenPub();
    TapOn(*RowOf(beyondTheStory).StageWay);
    EXPECT_THAT(Message(), HasSubstr("Mostly Breakfast"));
}

TEST_F(YoungPub, StagesThatAQuestOpensAreOpenAtOnce) {
    const struct {
        int Quest;
        const char *OldEnd, *Next;
    } cases[] = {{5, "Scenario01_05", "Scenario01_06"},
                 {16, "Scenario01_15", "Scenario02_01"},
                 {28, "Scenario02_15", "Scenario03_01"}};
    EnterInn();
    for (const auto& each : cases) {
        Seed([&](server::Account& account) {
            AccountInfo& info = account.Info;
            MainQuestInfo& story = info.MainQuestInfo.Edit();
            story.CurrentQuestIndex = each.Quest;
            story.CurrentInstanceID = story.CurrentProgress = 1;
            info.UnlockedMaxScenarioDungeonStageName = each.OldEnd;
            info.ClearedScenarioDungeonStageNames = {each.OldEnd};
            if (const Text& asked = Specs().MainQuestSpecManager->FindQuestByIndex(each.Quest)->RequestLevel;
                asked != "None")
                info.ClearedScenarioDungeonStageNames.Add(asked);
        });
        LogInAgain();
        const StageSpec& next = Specs().ScenarioDungeonStageSpec->FindByName(each.Next);
        OpenPub();
        TapAndSettle("OpenedGroup/CompleteButton");
        EXPECT_FALSE(Game().StageClearInfoManager->IsOpened(next)) << each.Next;
        TapAndSettle("ConfirmButton");
        EXPECT_TRUE(Game().StageClearInfoManager->IsOpened(next)) << each.Next;
        EXPECT_TRUE(Stored().Info.UnlockedScenarioDungeonStageNames.Contains(each.Next));
        TapAndSettle("ConfirmButton");
        SkipStories();
    }
}

TEST_F(YoungPub, TwoQuestsStartTheLateTutorialsAndTheFirstTutorialNeedsNoServer) {
    EnterInn();
    OpenPub();
    Top<UiWinPub>().OnMainQuestClickedForTutorial();
    Settle();
    TapAndSettle("OKButton");
    EXPECT_TRUE(IsInReach("OpenedGroup/DetailViewButton"));
    EXPECT_EQ(Stored().Info.MainQuestInfo->CurrentInstanceID, 0);

    for (const auto& [quest, tutorial] : {std::pair(3, "Shop"), {12, "Exploration"}}) {
        Seed([quest](server::Account& account) {
            account.Info.MainQuestInfo = MainQuestInfo{.CurrentQuestIndex = quest};
        });
        LogInAgain();
        TutorialManager& tutorials = *SceneObjects().TutorialManager;
        tutorials.TutorialMap[tutorial] = [] { return TutorialData{{[] {}}}; };
        OpenPub();
        AcceptMainQuest();
        TapAndSettle("ConfirmButton");
        Advance(0.2);
        EXPECT_FALSE(tutorials.IsPlayingTutorial()); // the quest speaks first
        SkipStories();
        Advance(0.2);
        EXPECT_EQ(tutorials.CurrentTutorialName(), tutorial);
        tutorials.EndTutorial();
    }
    LogInAgain();
}

TEST_F(YoungPub, AStartOpensTheShopAndTheLastQuestBringsAHero) {
    StandAt(3);
    Seed([](server::Account& account) { account.Info.IsShopTutoCleared = true; });
    EnterInn();
    const Object& lock = *Find("MenuCategory_CashShop").Find("Lock");
    EXPECT_TRUE(lock.IsActive());
    OpenPub();
    AcceptMainQuest();
    EXPECT_THAT(Top<UIWinOpenContentConfirm>().MessageLabel->Text, HasSubstr("New at your inn"));
    TapAndSettle("ConfirmButton");
    SkipStories();
    EXPECT_TRUE(IsInReach("OpenedGroup/DetailViewButton"));
    EXPECT_FALSE(lock.IsActive());

    Seed([](server::Account& account) {
        MainQuestInfo& story = account.Info.MainQuestInfo.Edit();
        story.CurrentQuestIndex = 40;
        story.CurrentProgress = 99;
    });
    LogInAgain();
    const int heroes = Player().HeroManager->HeroCount();
    OpenPub();
    TapAndSettle("OpenedGroup/CompleteButton");
    EXPECT_EQ(Player().HeroManager->HeroCount(), heroes + 1);
    TapAndSettle("ConfirmButton");
    SkipStories();
    EXPECT_TRUE(Top<UiWinPub>().MainQuestController->AllClearedArea->IsActive());
}

} // namespace
} // namespace inn
