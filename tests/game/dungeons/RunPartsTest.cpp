// The parts of a run that the campaign does not use, and the widgets of the stage lists.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/BattleEventManager.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/tables/TableTexts.h"
#include "data/texts/ConstString.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/guerrilla/GuerrillaWidgets.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "dungeons/progress/AchievementBars.h"
#include "dungeons/sections/LevelBaseUIForDungeon.h"
#include "dungeons/sections/ModuleDungeonHeroSectionMigrationControl.h"
#include "dungeons/waves/DungeonBattleEvents.h"
#include "dungeons/waves/WaveControl.h"
#include "engine/core/Time.h"
#include "foundation/ScopeExit.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "tests/game/support/RunFixture.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {
namespace {

class RunParts : public RunFixture {
protected:
    void Await(Component& host, Routine work) {
        const RoutineHandle running = host.Start(std::move(work));
        PlayUntil([&] { return !running.IsRunning(); }, 20);
    }
    static Object& Shelf() { // above all else
        Object& shelf = Object::Make("Shelf", MainUiConnector::Instance->UiRoot->Owner());
        shelf.Add<Panel>().Depth = 5000;
        return shelf;
    }
    template <class T> static T& Show(std::string_view path, float y) {
        const Ref<T> part = Instantiate<T>(path, Shelf());
        part->Owner().SetLocalPosition({0, y, 0});
        return *part;
    }
};

TEST_F(RunParts, CloseUpsEndAndThePartyMovesOnToTheNextSection) {
    EnterInn();
    ModuleDungeonControllerBase& run = Enter(Stage(StageType::Scenario, "Scenario02_06"));
    Screenshot("run-mirrored");
    run.AllPartyDied = true; // no more waves
    for (const Ref<HeroActor>& monster : StageData::Actors(run.AllEnemyList()))
        Strike(monster);
    const StageData::Actors party = run.AllFriendList();
    int closeUps = 0;
    for (int draw = 0; draw < 6; ++draw) {
        const float before = SceneObjects().CameraManager->DungeonCameraController->CamPos().x;
        const RoutineHandle shown = run.Start(run.ShowActiveSkillCamera(party[0]));
        closeUps += shown.IsRunning();
        PlayUntil([&] { return !shown.IsRunning(); }, 5);
        Frame();
        EXPECT_EQ(Time().Scale(), 1);
        EXPECT_EQ(SceneObjects().CameraManager->DungeonCameraController->CamPos().x, before);
    }
    EXPECT_GT(closeUps, 0);

    SpeedUp(3);
    Strike(party[1]);
    const auto next = std::make_shared<StageData>();
    next->LevelData = run.stage->DoorLevelData;
    ModuleDungeonHeroSectionMigrationControl migration;
    Await(run, migration.MigrateHeroesBegin(run.stage, next));
    EXPECT_TRUE(party[1]->HeroData->Relic);
    Await(run, migration.WaitForHeroMigration());
    EXPECT_EQ(next->LevelData->FriendActors.size(), party.size());

    bool isFinished = false;
    SceneObjects().BattleEventManager->Add(
        std::make_unique<EventDungeonFinished>(next->LevelData, [&](LevelData&) { isFinished = true; }));
    PlayUntil([&] { return isFinished; }, 3);

    auto& overlay = Show<LevelBaseUIForDungeon>("UI2/Level/LevelBaseUiForDgn", 0);
    overlay.Initialize(next->LevelData);
    Frame();
    EXPECT_EQ(overlay.ChangeViewTo(LevelBaseUIForDungeon::ControllerType::MAX), overlay.Controllers[2]);
    EXPECT_EQ(TextOf("LevelNameLabel"), "The Toll Gate Door");
    overlay.Owner().DestroyNow();

    run.GiveUp([&run] { run.SendReturnToInnInfo(); });
    Settle();
    Await(Game(), run.CreateDungeonAndAssignHeroesForStressTest(2));
    EXPECT_TRUE(Player().LevelManager->ScenarioDgnLevelData.empty());
}

TEST_F(RunParts, WavesOfEmptySlotsPassAndOneThatWasNotLoadedStillComes) {
    EnterInn();
    SpeedUp(6);
    ModuleDungeonControllerBase& run = Enter(Stage(StageType::Scenario, "Scenario01_01"));
    run.waveList.push_back({.Index = 4, .WaveTimeSec = 1, .SpawnMonsterNames = {"NONE", ""}});
    run.waveList.push_back({.Index = 5, .WaveTimeSec = 3, .SpawnMonsterNames = {"none", "Ghost_01"}});
    run.AllPartyDied = true;
    run.Start(run.waveControl->MonsterActorLoadControl.Load(run.waveList[4]));
    run.waveControl->BeginWave(3, 0);
    run.ResetDeathFlag(false);
    PlayUntil(
        [&] {
            const StageData::Actors late =
                run.waveControl->MonsterActorLoadControl.GetWaveMonsterList(run.waveList[4]);
            return late.size() == 1 && late[0]->FormationIndex == 1 && late[0]->Status.IsInBattle();
        },
        3);
}

TEST_F(RunParts, TheIntroIsBuiltInTwoHalvesAndWonWithoutTheServer) {
    EnterInn();
    SpeedUp(4);
    MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::ScenarioDungeon);
    PlayUntil([] { return !MainViewTargetGroupController::Instance->IsViewChanging(); });
    const auto& stage = Specs().ScenarioDungeonStageSpec->FindByName("Scenario01_01");
    const auto party =
        Player().PartyManager->CreateParty(1, PartyType::ScenarioDungeon, RecentParty(), &stage, 0,
                                           Player().FormationDataManager->RecentPartyID, nullptr, false);
    ScenarioDungeonController& run = *SceneObjects().ScenarioDungeonBehaviourHandler;
    run.UseFakeClearForTutorial = true;
    const auto intro = std::make_shared<ScenarioDungeonController::IntroBattleData>();
    Await(run, run.CreateDungeonAndAssignHeroesForIntroBattleOnly_A(party));
    Await(run, run.CreateDungeonAndAssignHeroesForIntroBattleOnly_B(party, intro));
    EXPECT_TRUE(run.IsStageReady() && !run.IsCurrentStageSetReadyForTutorial());

    run.BattleStart(intro->spawnedMonsters, intro->hasBoss, false);
    Strike(run.AllFriendList().back());
    WinAtOnce(run);
    EXPECT_TRUE(run.IsStageClearedForTutorial);
    EXPECT_EQ(run.clearInfo.TotalGold, stage.RewardGold); // only shown: client and server still agree
    EXPECT_EQ(run.clearInfo.HeroExpList.Count(), 5);
    run.ClearTutorialDungeon();
    EXPECT_EQ(Player().PartyManager->PartyMap.Count(), 0);
}

TEST_F(RunParts, MimicsFillTheTimeToTheNextWaveAndRivalsStandOnTheirCells) {
    EnterInn();
    SpeedUp(3);
    ModuleDungeonControllerBase& run = Enter(Stage(StageType::Scenario, "Scenario01_01"));
    SetTableStore([](std::string_view) {
        return std::make_shared<const std::string>(
            "WaveGroup,Index,WaveTimeSec,MonsterName1,MonsterName2\nCellar_01_Bonus,1,0,Rat_01,Ghost_01\n");
    });
    const auto bonus = std::make_shared<WaveSpecManager>("Bonus");
    SetTableStore({});
    const ScopeExit restore([real = std::exchange(Specs().WaveSpec, bonus)] { Specs().WaveSpec = real; });
    const auto ghosts = [&] {
        return std::ranges::count_if(run.AllEnemyList(), [](const Ref<HeroActor>& monster) {
            return monster->HeroData->HeroSpec->UniqueName == "Ghost_01" && monster->Status.IsInBattle();
        });
    };
    for (const Ref<HeroActor>& hero : run.AllFriendList())
        hero->HeroData->StopTactics();
    run.waveList[1].WaveTimeSec = 100;
    run.waveControl->OnWaveCleared(TimeManager::Now().AddSeconds(-99.5), 1, {0, 1}); // no time for one
    run.waveControl->OnWaveCleared(TimeManager::Now().AddSeconds(-92.5), 1, {0, 1});
    for (const int arrived : {3, 6, 7})
        PlayUntil([&] { return ghosts() == arrived; }, 3);
    run.waveControl->OnWaveCleared(TimeManager::Now().AddSeconds(-79.5), 1, {1, 0});
    PlayUntil([&] { return run.waveControl->moveControl.totalAdjustTimeSeconds > 0; }, 6);
    EXPECT_LT(run.waveControl->moveControl.totalAdjustTimeSeconds, 13) << "eight seconds of gauge stay";

    const auto rival =
        Player().HeroManager->CreateHeroDataWithoutActor("31_Wren_01", -5000, 1, 0, 0, {}, false, false);
    const auto rivals = std::make_shared<Party>(0, Party::HeroMap(Empty), 101, "Rivals");
    rivals->Heroes.Set(5, rival);
    const auto spawned = std::make_shared<StageData::Actors>();
    StageData::SpawnArenaEnemy(*rivals);
    Await(run, run.stage->WaitForSpawnArenaEnemy(rivals, spawned));
    ASSERT_EQ(spawned->size(), 1);
    EXPECT_EQ(rival->FoeType, ActorFoeType::Enemy);
    EXPECT_LT(glm::distance(rival->Actor->Position(),
                            run.LevelData().LvRendering->BoxConnector->EnemyPositions[4]->Position()),
              1);

    run.StartDustShaking(); // and it is still swaying as its level goes
    run.GiveUp([&run] { run.SendReturnToInnInfo(); });
    Settle();
    Advance(0.3);
    EXPECT_FALSE(rival->Actor);
}

TEST_F(RunParts, BarsAndCountsFollowTheAccountAndTheClock) {
    EnterInn();
    while (Specs().AdventSpecManager->AdventDungeonStatus() != AdventStatus::Dungeon)
        PassHours(24);
    LogInAgain();
    auto& chapter = Show<ScenarioDungeonAchievementControl>("UI2/Dungeon/ChapterBar", 300);
    chapter.Init(Specs().ScenarioDungeonStageSpec->GetStageList(1, DifficultyType::Easy));
    EXPECT_EQ(chapter.AchievedLabel->Text, ConstString.UI_ScenarioChapterClearAchievementFulfilled);
    chapter.Init(Specs().ScenarioDungeonStageSpec->GetStageList(1, DifficultyType::Normal));
    EXPECT_EQ(chapter.PercentageLabel->Text, "6%");

    ExpectToDiffer("advent points");
    ExpectToDiffer("guerrilla dungeons");
    auto& advent = Show<AdventDungeonAchievementControl>("UI2/Dungeon/AdventBar", 180);
    for (const auto& [points, share] : {std::pair(9000, 1.f), {60, 0.f}, {90, 0.5f}}) {
        Player().AccountData.AdventPoint = points;
        advent.Init();
        EXPECT_EQ(advent.ProgressBar->Value, share) << points;
    }

    const UTCDateTime now = TimeManager::Now();
    EventInfo events;
    events.GuerrillaGoldBoostEventInfo = EventTimeInfo{now, now.AddSeconds(1.5), 3};
    Player().AccountData.SetEventInfo(events);
    Game().GuerrillaDungeonDataManager->ClearCountInfo->ResetCountFromServer(0);
    const Ref<GuerrillaDungeonButton> button = GuerrillaDungeonButton::Create(Shelf());
    Game().GuerrillaDungeonDataManager->AddDungeon("Guerrilla_2", 1);
    EXPECT_TRUE(button->HasDungeonNotiGroup->IsSelfActive() && button->HotTimeGroup->IsSelfActive());
    auto& bonus = Show<UiWinPopUpGuerrillaStageSelectionHotTimeBonusIconControl>(
        "UI2/Dungeon/GuerrillaHotTimeBonus", -200);
    bonus.Init();
    EXPECT_EQ(bonus.IconSprite->Name, "ui_icn_x3");
    auto& count =
        Show<UiWinPopUpGuerrillaStageSelectionClearCountControl>("UI2/Dungeon/GuerrillaClearCount", -130);
    bool isOver = false;
    count.Init([&] { isOver = true; });
    EXPECT_TRUE(count.CanEnterDungeon());
    Screenshot("run-widgets");
    AdvanceUntil([&] { return isOver; }, 3);
    EXPECT_TRUE(count.NormalGroup->IsSelfActive() && !count.CanEnterDungeon());
}

} // namespace
} // namespace inn
