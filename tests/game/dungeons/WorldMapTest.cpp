// From the inn over the world map and the stage windows into a run.
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemInstance.h"
#include "data/items/ItemSpecs.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/tables/TableTexts.h"
#include "data/texts/ConstString.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/map/HonorWorldToggle.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/results/ResultWindows.h"
#include "dungeons/selection/PartySelection.h"
#include "dungeons/selection/StageSelection.h"
#include "dungeons/selection/UIWinPopUpMonsterDetail.h"
#include "facilities/exploration/ExplorationView.h"
#include "foundation/ScopeExit.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/FormationGrid.h"
#include "items/ItemInventoryData.h"
#include "items/ItemRequests.h"
#include "items/lists/ItemLists.h"
#include "tests/game/dungeons/MapFixture.h"
#include "tests/game/support/ChangedRow.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/views/WayHome.h"

namespace inn {
namespace {

using Selection = UIWinPopUpDungeonPartySelection;
constexpr int strengthTonic = 6101;

class WorldMapWays : public MapFixture {
protected:
    static DungeonBottomMenu& Menu() { return *SceneObjects().DungeonBottomMenu; }
    static int Tonics() { return Player().InventoryData->GetMiscItemTotalCount(strengthTonic); }
    void TapCell(int cell) { TapOn(Top<Selection>().PartyFormation->Cell(cell).Owner()); }
    std::int64_t StoredHeroAt(int cell) {
        const server::Account account = Stored();
        const auto* const id = account.Info.PartyInfo.begin()->second.HeroList.Find(cell);
        return id ? *id : 0;
    }
    static void UseUpDailyEntries(server::Account& account) {
        account.Info.WeeklyDungeonClearedTime = UTCDateTime::Now();
        account.Info.WeeklyDungeonClearedCount = VornhollowConstants.MaxDailyDungeonClearCount;
    }
    void AwaitRun(StageType type) {
        PlayUntil([&] { return ModuleDungeonControllerBase::Of(type).IsStageReady() && !TopWindow(); });
    }
};

TEST_F(WorldMapWays, LeadFromTheInnToAFightAndBack) {
    Give(strengthTonic, 2);
    Seed([](server::Account& account) { account.Info.RecentlyUsedFormationID = 0; });
    EnterInn();
    SwipeToTheMap();
    ASSERT_TRUE(Menu().MenuStatus());
    Screenshot("map");

    TapOn(WorldMap().DungeonFlags[0]->Owner());
    auto& stages = Top<UiWinPopUpScenarioStageSelection>();
    TapAndSettle("NormalSprite");
    TapRow(*stages.StageList, 1);
    const StageSpec& stage = Stage(StageType::Scenario, "Scenario01_17");
    ASSERT_EQ(stages.Target(), &stage);
    Screenshot("stages");
    TapOn(stages.Enemies->Icons()[0]->Owner());
    EXPECT_NE(Top<UIWinPopUpMonsterDetail>().HPValueLabel->Text, "0");
    EXPECT_EQ(TextOf("MonsterCharacterLabel"), "Ate the potatoes, then the sacks.");
    Screenshot("monster");
    TapTop("ConfirmButton");
    TapTop("EnterButton");

    // A swap, and one that is refused
    const std::int64_t first = StoredHeroAt(1), second = StoredHeroAt(2);
    TapCell(1);
    TapCell(4); // no place of the wedge
    TapCell(2);
    EXPECT_EQ(StoredHeroAt(1), second);
    EXPECT_EQ(Top<Selection>().PartyFormation->Cell(2).TargetHeroData()->InstanceID, first);
    server.Refuse("/party/update", droppedFailure);
    TapCell(1);
    TapCell(2);
    EXPECT_EQ((*Player().FormationDataManager->partyList[0]->Heroes.Find(1))->InstanceID, second);

    EXPECT_FALSE(Top<Selection>().FreePlaceHint->IsActive());
    TapAndSettle("PartyButton2");
    EXPECT_TRUE(Top<Selection>().FreePlaceHint->IsActive());
    TapTop("EnterButton");
    ExpectNotice(ConstString.UI_TrainingRoom_NoHeroSelected);
    HeroData& sleeper = **Player().FormationDataManager->partyList[0]->Heroes.Find(1);
    sleeper.OwnerPartyID = 4;
    TapAndSettle("PartyButton1");
    const Text grey = Top<Selection>().EnterButton->Name;
    sleeper.OwnerPartyID = 0;
    TapAndSettle("PartyButton1");
    EXPECT_NE(Top<Selection>().EnterButton->Name, grey) << "nobody sleeps any more";
    const int tonics = Tonics();
    TapOn(Top<Selection>().HelpItemHolders->Icons()[0]->Owner());
    Screenshot("party");
    TapTop("EnterButton");
    AwaitRun(StageType::Scenario);
    EXPECT_EQ(Tonics(), tonics - 1);
    EXPECT_EQ(Player().AccountData.Stamina, 900 - stage.RequireActingpower);
    EXPECT_NE(Stored().Info.RecentlyUsedFormationID, 0);
    Menu().ShowBottomMenu();
    EXPECT_FALSE(WorldMap().IsShown() || Menu().MenuStatus());

    ModuleDungeonControllerBase& run = ModuleDungeonControllerBase::Of(StageType::Scenario);
    run.GiveUp([&run] { run.SendReturnToInnInfo(); });
    Settle();
    EXPECT_TRUE(WorldMap().IsShown() && Menu().MenuStatus());
    TapOn(WorldMap().DungeonFlags[0]->Owner());
    EXPECT_EQ(Top<UiWinPopUpScenarioStageSelection>().Target(), &stage) << "where the player was last";
}

TEST_F(WorldMapWays, LeadHomeByASwipeThatBeginsOnASign) {
    EnterInn();
    SwipeToTheMap();
    Swipe(PlaceOf(WorldMap().DungeonFlags[1]->Owner()), {480, 0});
    Advance(1);
    EXPECT_EQ(MainUiConnector::Instance->CurrentView, ScreenType::Inn);
    EXPECT_FALSE(TopWindow());
}

TEST_F(WorldMapWays, SignsLeadToBothMapsAndBackTheWayThatThePlayerCame) {
    EnterInn();
    const auto leadsTo = [this](const Object& sign, ScreenType view) {
        TapOn(sign);
        Advance(1);
        return MainUiConnector::Instance->CurrentView == view;
    };
    const Object& expeditions = MainViewTargetGroupController::Instance->ExplorationView->Owner();
    const auto pointsLeft = [](const Object& map) {
        return map.Find("WayHome")->GetInChildren<WayHome>()->Way->FlipX;
    };
    Screenshot("inn-signs");
    EXPECT_TRUE(leadsTo(Find("MapSign"), ScreenType::ScenarioDungeon));
    EXPECT_TRUE(pointsLeft(WorldMap().Owner()));
    SwipeToTheMap(); // and on
    ASSERT_EQ(MainUiConnector::Instance->CurrentView, ScreenType::Exploration);
    EXPECT_TRUE(pointsLeft(expeditions));
    Screenshot("expeditions");
    TapOn(*expeditions.Find("WayHome"));
    Screenshot("home-past-the-map");
    Advance(1);
    ASSERT_EQ(MainUiConnector::Instance->CurrentView, ScreenType::Inn);

    EXPECT_TRUE(leadsTo(Find("ExpeditionSign"), ScreenType::Exploration));
    EXPECT_FALSE(pointsLeft(expeditions));
    EXPECT_TRUE(leadsTo(*expeditions.Find("WayHome"), ScreenType::Inn));
}

TEST_F(WorldMapWays, AResultLeadsOnToTheNextStagesParty) {
    EnterInn();
    SpeedUp(3);
    WinAtOnce(Enter(Stage(StageType::Scenario, "Scenario01_02")));
    PlayUntil([&] { return TopWindow() && As<UiWinPopUpScenarioDungeonResult>(*TopWindow()); });
    Advance(10);
    TapTop("NextButton");
    EXPECT_TRUE(As<UiWinPopupScenarioDungeonPartySelection>(*TopWindow()));
    TapTop("CancelButton");
    EXPECT_EQ(Top<UiWinPopUpScenarioStageSelection>().Target(), &Stage(StageType::Scenario, "Scenario01_03"));
    TapTop("CloseButton");
    EXPECT_TRUE(WorldMap().IsShown() && Menu().MenuStatus());
}

TEST_F(WorldMapWays, AResultThatWaitedOffersNoLockForAFindThatWasSold) {
    constexpr int weapons = 411;
    std::optional<ChangedRow<ScenarioDungeonStageSpec>> drops;
    server.Transact([&](server::World&) {
        drops.emplace(Specs().ScenarioDungeonStageSpec->FindByName("Scenario01_02"));
        (*drops)->DropSetId = weapons;
        (*drops)->RewardMin = (*drops)->RewardMax = 2;
    });
    EnterInn();
    ModuleDungeonControllerBase& run = Enter(Stage(StageType::Scenario, "Scenario01_02"));
    Swipe({-250, 0}, {480, 0});
    Advance(1);
    SpeedUp(3);
    WinAtOnce(run);
    SpeedUp(1);
    const ItemPtr sold = Player().InventoryData->EquipItemList.back();
    SellEquipment({sold}, {});
    Settle();
    Confirm();
    SwipeToTheMap();
    PlayUntil([&] { return TopWindow() && As<UiWinPopUpScenarioDungeonResult>(*TopWindow()); });
    Advance(10);
    auto& finds = *TopWindow()->Owner().GetInChildren<InventoryControllerConsumable>();
    ASSERT_EQ(finds.IconDataList.size(), 2);
    for (const auto& entry : finds.IconDataList) {
        const ItemPtr find = entry->TargetData;
        TapOn(finds.FindIcon(find)->Owner());
        EXPECT_EQ(IsInReach("LockButton"), find->InstanceID != sold->InstanceID);
        Confirm();
    }
}

TEST_F(WorldMapWays, RepeatAsksFirstAndLeavesThePotionInTheBag) {
    Give(strengthTonic, 1);
    EnterInn();
    const int tonics = Tonics();
    UiWinPopupScenarioDungeonPartySelection::Create(
        static_cast<const ScenarioDungeonStageSpec&>(Stage(StageType::Scenario, "Scenario01_02")));
    Settle();
    TapOn(Top<Selection>().HelpItemHolders->Icons()[0]->Owner());
    TapTop("AutoRetryButton");
    TapTop("OKButton");
    AwaitRun(StageType::Scenario);
    EXPECT_TRUE(SceneObjects().AutoRetryScenarioDungeonManager->IsPlayingAutoRetryInScenarioDungeon());
    EXPECT_EQ(Tonics(), tonics);
}

TEST_F(WorldMapWays, WhatIsClosedOrLackingSaysSo) {
    Seed([](server::Account& account) {
        AccountInfo& info = account.Info;
        info.ClearedScenarioDungeonStageNames = {"Scenario01_01"};
        info.UnlockedScenarioDungeonStageNames = {"Scenario01_01", "Scenario01_02"};
        info.RecentlyUsedFormationID = 4711; // of a party that is gone
        info.UnlockedMaxScenarioDungeonStageName = "Scenario01_05";
        info.stamina = 0;
    });
    EnterInn();
    SwipeToTheMap();
    Screenshot("map-closed");
    TapOn(WorldMap().DungeonFlags[2]->Owner());
    EXPECT_EQ(Top<UiWinSimpleNotification>().TitleLabel->Text,
              ConstString.UI_ScenarioDungeon_WorldMapSealedTitle.Value());
    TapAndSettle("OKButton");

    TapOn(WorldMap().DungeonFlags[0]->Owner());
    Screenshot("stages-closed");
    TapAndSettle("HardSprite");
    ExpectNotice(ConstString.UI_ScenarioDungeon_DifficultySealedMsg);
    auto& stages = Top<UiWinPopUpScenarioStageSelection>();
    TapRow(*stages.StageList, 2);
    ExpectNotice(ConstString.UI_StageUnlockRequirePreviousStage);
    TapRow(*stages.StageList, 5); // beyond the first limit of the story
    EXPECT_NE(Message(), ConstString.UI_StageUnlockRequirePreviousStage.Value());
    TapAndSettle("OKButton");

    TapTop("EnterButton");
    EXPECT_FALSE(Top<Selection>().PartyFormation->Cell(1).TargetHeroData());
    TapAndSettle("PartySettingButton");
    TapTop("CancelButton");
    TapTop("EnterButton");
    EXPECT_FALSE(As<Selection>(*TopWindow())) << "stamina is offered";
    EXPECT_EQ(Stored().Run.Retry.PartyID, 0);
}

TEST_F(WorldMapWays, TheDailyDungeonSellsItsEntriesBackOnceADay) {
    EnterInn();
    while (TimeManager::Today() != DayOfWeek::Wednesday)
        PassHours(24);
    LogInAgain();
    Seed(&UseUpDailyEntries);
    LogInAgain();
    SwipeToTheMap();
    TapAndSettle("WeeklyButton");
    TapAndSettle("OwnInfoToggleButton");
    Screenshot("daily");
    TapTop("EnterButton");
    TapTop("RightButton");
    ExpectNotice(ConstString.UI_DailyDungeonRefreshedMsg);
    EXPECT_EQ(Stored().Info.WeeklyDungeonClearedCount, 0);
    TapAndSettle("ResetButton");
    ExpectNotice(ConstString.UI_CannotDailyDungeonResetMsgByRefreshCount);
    TapTop("EnterButton");
    TapTop("EnterButton");
    AwaitRun(StageType::Weekly);
}

TEST_F(WorldMapWays, TheDailyDungeonsWindowGoesOnWithTheNextDay) {
    ExpectToDiffer("stamina");
    Seed(&UseUpDailyEntries);
    EnterInn();
    SwipeToTheMap();
    TapAndSettle("WeeklyButton");
    const auto& window = Top<UiWinPopUpDailyStageSelection>();
    PassHours(24);
    Advance(1.2);
    Settle();
    EXPECT_EQ(static_cast<const WeeklyDungeonStageSpec*>(window.Target())->Week, TimeManager::Today());
    TapTop("EnterButton");
    EXPECT_TRUE(As<Selection>(*TopWindow())) << "no entries are sold that the new day has brought";
}

TEST_F(WorldMapWays, TheDailyDungeonSellsNothingThatMidnightGivesBack) {
    Seed(&UseUpDailyEntries);
    EnterInn();
    SwipeToTheMap();
    TapAndSettle("WeeklyButton");
    TapTop("EnterButton");
    PassHours(24);
    TapTop("RightButton");
    ExpectNotice(ConstString.UI_MidnightHasPassed);
    EXPECT_EQ(Top<UiWinPopUpDailyStageSelection>().CountLabel->Text, "Entries left 3/3");
    EXPECT_EQ(Player().AccountData.GemCount, 2000);
    ExpectToDiffer("stamina");
}

TEST_F(WorldMapWays, ADayWithoutStagesAndModesThatAreSwitchedOffSaySo) {
    EnterInn();
    SwipeToTheMap();
    SetTableStore(
        [](std::string_view) { return std::make_shared<const std::string>("StageIndex,UniqueName\n"); });
    const auto none = std::make_shared<WeeklyDungeonStageSpecManager>("NoStages");
    SetTableStore({});
    auto& numbers = const_cast<TunableNumbers&>(VornhollowConstants);
    const ScopeExit restore(
        [&numbers, real = numbers, stages = std::exchange(Specs().WeeklyDungeonStageSpec, none)] {
            Specs().WeeklyDungeonStageSpec = stages;
            numbers = real;
        });
    numbers.Int_EnableInfiniteDungeon = numbers.Int_EnableGuildRaid = 0;
    TapAndSettle("WeeklyButton");
    ExpectNotice(ConstString.UI_ScenarioDungeonEmptyStages);
    for (const char* const button : {"InfiniteButton", "GuildRaidButton"}) {
        TapAndSettle(button);
        ExpectNotice(ConstString.UI_UnderConstruction);
    }
    EXPECT_FALSE(TopWindow());
}

TEST_F(WorldMapWays, AGuerrillaDungeonIsEnteredByTheEventsButton) {
    Seed([](server::Account& account) {
        GuerrillaDungeonOpenInfo found;
        found.StageSpecName = "Guerrilla_2";
        found.StackCount = 2;
        account.Info.GuerrillaDungeonOpenInfo.Set(found.StageSpecName, found);
    });
    EnterInn();
    while (!GuerrillaDungeonDataManager::IsPeriod()) {
        PassHours(24);
        Player().AccountData.ReloadEventInfo();
        Settle();
    }
    LogInAgain();
    SwipeToTheMap();
    Screenshot("map-guerrilla");
    TapAndSettle("Guerrilla(Clone)");
    EXPECT_EQ(TextOf("StackCountLabel"), "2");
    Screenshot("guerrilla");
    TapTop("EnterButton");
    TapTop("EnterButton");
    AwaitRun(StageType::Guerrilla);
}

TEST_F(WorldMapWays, TheNightFallsAndTheHonorWorldLeadsBack) {
    EnterInn();
    SwipeToTheMap();
    const Widget& night = *WorldMap().Owner().Get<WorldMapTintController>()->HonorWorldSprite;
    PassHours(24 - UTCDateTime::Now().TimeOfDay().TotalHours());
    for (const float alpha : {1.f, 0.5f, 0.f, 0.5f}) {
        Frame();
        EXPECT_NEAR(night.Alpha, alpha, 0.01);
        if (alpha == 1)
            Screenshot("map-night");
        PassHours(6);
    }

    auto& button = *WorldMap().ToggleWorldControl->Owner().Get<UiScenarioWorldMapToggleButton>();
    button.Init(true);
    EXPECT_TRUE(WorldMap().IsHonorWorld() && !Find("NormalWorldSprite").IsActive());
    button.OnClickedToNormalButton();
    EXPECT_TRUE(WorldMap().ToggleWorldControl->IsAnimationRunning());
    Advance(1.2);
    EXPECT_FALSE(WorldMap().IsHonorWorld() || WorldMap().ToggleWorldControl->IsAnimationRunning());
    EXPECT_TRUE(SummerEventDungeonButton::Create(Menu().Owner()));
    LogInAgain();
}

} // namespace
} // namespace inn
