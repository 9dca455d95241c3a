// Runs in which two things happen at nearly the same time.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "data/account/InnLevel.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/modes/BattleDungeonController.h"
#include "dungeons/waves/WaveControl.h"
#include "engine/core/Engine.h"
#include "engine/core/Scene.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "quests/banners/UiSysMsgRequestClear.h"
#include "tests/game/support/RunFixture.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelData.h"

namespace inn {
namespace {

// Forces events that normally lie apart to fall together, and checks that each is counted once and
// on the right side. The tests strike chosen fighters or move the clock at a chosen moment, let
// the game settle, and then compare the run with the server's record or with the banners on the
// screen.
class CloseCalls : public RunFixture {
protected:
    // The list is taken by value because a death may change the run's own list during the loop.
    // Empty references and the dead are passed over.
    static void StrikeAll(StageData::Actors actors) {
        for (const Ref<HeroActor>& actor : actors)
            if (actor && actor->AmIAlive)
                Strike(actor);
    }
    static int ClearedBanners() {
        int count = 0;
        for (Object* const root : Engine::Current().Scene().Roots())
            root->Visit(Search::All, [&](Object& object) {
                // Compares only the beginning of the name, since an instantiated object may carry
                // a suffix such as "(Clone)". The comparison adds 1 or 0.
                count += std::string_view(object.Name()).starts_with("UiSysMsgRequestClear");
                return false;
            });
        return count;
    }
};

// Begins the boss's wave while the first one still stands, then fells the first. Later the party
// dies after the player has already given up.
TEST_F(CloseCalls, TheLastOfAWaveFallsAsTheBossArrivesAndThePartyAfterGivingUp) {
    EnterInn();
    SpeedUp(4);
    ModuleDungeonControllerBase& run = Enter(Stage(StageType::Scenario, "Scenario01_17"));
    WaveMonsterActorLoadControl& waves = run.waveControl->MonsterActorLoadControl;
    // The last wave is loaded by hand, and its battle may begin only when the loading is done,
    // since the list of its monsters is used at once.
    run.Start(waves.WaitForLoading(run.waveList.back()));
    PlayUntil([&] { return waves.IsWaveLoadingDone(run.waveList.back().Index); });
    run.BattleStart(waves.GetWaveMonsterList(run.waveList.back()), true, false);
    StrikeAll(waves.GetWaveMonsterList(run.waveList.front()));
    Advance(0.1);
    // The first wave's end must not pass for the boss's defeat, nor close the battle that has just
    // begun.
    EXPECT_FALSE(run.IsBossDefeated);
    EXPECT_TRUE(run.LevelData().Status.IsSectionInBattle());

    // The server counts no death any more, and nobody has asked for another run.
    SceneObjects().SettingHolder->SetSettingValue(SettingTypes::AutoRetryAfterDied, 1);
    SceneObjects().AutoRetryScenarioDungeonManager->Activate();
    run.GiveUp([&run] {
        run.SendReturnToInnInfo();
        // Struck inside the callback, after the return has been reported, so these deaths come too
        // late to count.
        StrikeAll(run.AllFriendList());
    });
    Settle();
    EXPECT_FALSE(run.stage);
    // Automatic retry after a defeat is switched on, yet the server must hold no party for another
    // run.
    EXPECT_EQ(Stored().Run.Retry.PartyID, 0);
}

// Fells the party during its victory pose. That victory must wait for the revival, and its reward
// must be given once although it is collected twice.
TEST_F(CloseCalls, APartyThatFallsInItsVictoryPoseWinsOnlyAfterItsRevivalAndCollectsOnce) {
    Seed([](server::Account& account) {
        account.Info.GuerrillaDungeonOpenInfo.Set("Guerrilla_1", {"Guerrilla_1", 2});
    });
    EnterInn();
    while (TimeManager::Today() != DayOfWeek::Friday)
        PassHours(24);
    LogInAgain();
    SpeedUp(4);
    auto& run = static_cast<GuerrillaDungeonController&>(Enter(Stage(StageType::Guerrilla, "Guerrilla_1")));
    const auto isPosing = [] { return MainUiConnector::Instance->CameraDragHandler->IsCustomViewChanging; };
    PlayUntil([&] {
        // Goes over a copy of the list, because striking may change the original. Monsters are
        // struck only once they are in battle, wave after wave, until the pose begins.
        for (const Ref<HeroActor>& monster : StageData::Actors(run.AllEnemyList()))
            if (monster && monster->Status.IsInBattle())
                StrikeAll({monster});
        return isPosing();
    });
    const ClipPlayer& camera = *SceneObjects().CameraManager->DungeonCameraController->CameraAnimController;
    PlayUntil([&] { return !camera.IsPlaying("DungeonClearCam"); }, 5); // they are still falling as it ends
    StrikeAll(run.AllFriendList());
    // Waits for either outcome, so that a wrong victory shows up in the assertion below and not as
    // an endless wait.
    PlayUntil([&] { return !isPosing() && (run.AllPartyDied || run.IsStageCleared); }, 10);
    Settle();
    ASSERT_FALSE(run.IsStageCleared);
    EXPECT_EQ(ClearedBanners(), 0);
    // One report is expected here; taking it also removes it from what is left to account for.
    EXPECT_EQ(TakeReports().size(), 1) << "the camera's, of one move upon another";

    run.Revive({});
    PlayUntil([&] { return run.IsStageCleared; }, 10);
    EXPECT_EQ(ClearedBanners(), 1);
    Settle();
    EXPECT_GT(run.clearInfo.TotalGold, 0);
    run.CollectReward();
    // The second call must take nothing. The dungeon was opened with 2 entries, so 1 is left; if
    // both calls counted, none would be.
    run.CollectReward();
    EXPECT_TRUE(Game().GuerrillaDungeonDataManager->HasDungeon("Guerrilla_1")) << "one of the two is left";
    run.LevelData().OnDungeonCleared();
}

TEST_F(CloseCalls, StaminaThatComesWhileANewLevelWaitsToBeShownIsCountedOnce) {
    Seed([](server::Account& account) {
        // One point below the next level, so the victory is sure to raise it.
        account.Info.exp = InnLevel::ExpToNext(account.Info.level) - 1;
        account.Info.stamina = 20;
    });
    EnterInn();
    const AccountData& account = Player().AccountData;
    const int level = account.AccountLevel;
    ModuleDungeonControllerBase& run = Enter(Stage(StageType::Scenario, "Scenario01_01"));
    WinAtOnce(run);
    // The clock jumps by 600 while the engine stands still, so the regained stamina arrives at one
    // stroke, between the victory and its reward.
    engine.Pause(true);
    Clock().Advance(600);
    engine.Pause(false);
    Advance(1.1); // the counter looks at the clock once a second
    Settle();
    // The new level must not show before the reward is taken, though the victory has already
    // earned it.
    EXPECT_EQ(account.AccountLevel, level);
    TakeReward(run);
    EXPECT_EQ(account.AccountLevel, level + 1);
    // Stamina regained by time and stamina that came with the level must add up on the client as
    // they do on the server.
    EXPECT_EQ(account.Stamina, Stored().Info.stamina);
}

} // namespace
} // namespace inn
