// The parts of a run that the campaign does not use, and the widgets of the stage lists.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/BattleEventManager.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/guerrilla/GuerrillaWidgets.h"
#include "dungeons/progress/AchievementBars.h"
#include "dungeons/sections/LevelBaseUIForDungeon.h"
#include "dungeons/sections/ModuleDungeonHeroSectionMigrationControl.h"
#include "dungeons/waves/DungeonBattleEvents.h"
#include "dungeons/waves/WaveControl.h"
#include "engine/core/Time.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "tests/game/support/RunFixture.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"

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
        const float before = DungeonCameraController::Instance->CamPos().x;
        const RoutineHandle shown = run.Start(run.ShowActiveSkillCamera(party[0]));
        closeUps += shown.IsRunning();
        PlayUntil([&] { return !shown.IsRunning(); }, 5);
        Frame();
        EXPECT_EQ(Time().Scale(), 1);
        EXPECT_EQ(DungeonCameraController::Instance->CamPos().x, before);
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
