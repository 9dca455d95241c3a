// Runs from their entry to their removal, against the real server.
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/items/ItemSpecs.h"
#include "data/quests/AdventSpecManager.h"
#include "data/quests/QuestGoals.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/modes/BattleDungeonController.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/waves/WaveControl.h"
#include "engine/core/Scene.h"
#include "engine/core/Time.h"
#include "engine/world/Figure.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/parties/PartyDataManager.h"
#include "items/ItemInventoryData.h"
#include "quests/main/MainQuestDataManager.h"
#include "tests/game/support/RunFixture.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelDataManager.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {
namespace {

constexpr int strengthTonic = 6101;

// By their names, without numbers.
std::map<std::string, int> CountObjects() {
    std::map<std::string, int> counts;
    for (Object* const root : Engine::Current().Scene().Roots())
        root->Visit(Search::All, [&](Object& object) {
            std::string name(object.Name());
            std::erase_if(name, [](unsigned char letter) { return std::isdigit(letter); });
            ++counts[name];
            return false;
        });
    return counts;
}

class Runs : public RunFixture {
protected:
    static const StageSpec& Campaign(std::string_view name) { return Stage(StageType::Scenario, name); }
    static ScenarioDungeonController& Scenario() { return *SceneObjects().ScenarioDungeonBehaviourHandler; }
    static int Stamina() { return Player().AccountData.Stamina; }
    static int Fighting(const ModuleDungeonControllerBase& run) {
        return run.LevelData().GetLiveEnemyInBattleCount();
    }

    void GiveUp(ModuleDungeonControllerBase& run) {
        run.GiveUp([&run] { run.SendReturnToInnInfo(); });
        Settle();
    }
    void ExpectNoRun(const ModuleDungeonControllerBase& run) {
        EXPECT_FALSE(run.stage);
        EXPECT_EQ(Player().PartyManager->PartyMap.Count(), 0);
        EXPECT_TRUE(Player().LevelManager->ScenarioDgnLevelData.empty() &&
                    Player().LevelManager->BattleDgnLevelData.empty());
        EXPECT_FALSE(MainUiConnector::Instance->CameraDragHandler->IsCustomViewChanging);
        for (const auto& hero : RecentParty()) {
            EXPECT_TRUE(hero->ActionType.IsActionType(HeroActionType::DoNothing) && hero->OwnerPartyID == 0);
            EXPECT_EQ(hero->Parameters.mulBuffs[ParamType::PhysicalAtk], 1);
        }
        EXPECT_EQ(Stored().Run.Retry.PartyID, 0);
    }
};

TEST_F(Runs, APartyFightsWinsAndIsPaid) {
    Give(strengthTonic, 1);
    EnterInn();
    const auto& stage = static_cast<const ScenarioDungeonStageSpec&>(Campaign("Scenario02_01"));
    const std::int64_t gold = Player().AccountData.GoldCount;
    const int tonics = Player().InventoryData->GetMiscItemTotalCount(strengthTonic);

    ScenarioDungeonController& run = static_cast<ScenarioDungeonController&>(Enter(stage, strengthTonic));
    const double opened = Time().Now();
    EXPECT_TRUE(run.IsWatched() && run.IsStageReady() && !TopWindow());
    EXPECT_EQ(Stamina(), 900 - stage.RequireActingpower);
    EXPECT_EQ(Player().InventoryData->GetMiscItemTotalCount(strengthTonic), tonics - 1);
    EXPECT_EQ(Fighting(run), 3);
    Advance(1.5);
    Screenshot("run-fight");
    for (const Ref<HeroActor>& monster : run.LevelData().EnemyActors)
        EXPECT_EQ(monster->Owner().GetInChildren<Figure>()->IsEnabled(),
                  monster->Status.IsInBattle() || !monster->AmIAlive)
            << "the next wave waits out of sight";

    SpeedUp(3);
    PlayUntil([&] { return Fighting(run) == 0; });
    PlayUntil([&] { return Fighting(run) == 4; });
    EXPECT_NEAR(Time().Now() - opened, 11, 2) << "they run from second 9 on";
    ASSERT_TRUE(Fight(run));
    Screenshot("run-won");
    EXPECT_TRUE(run.LevelData().RewardProp);
    EXPECT_EQ(Player().AccountData.GoldCount, gold + stage.RewardGold);
    EXPECT_TRUE(Game().StageClearInfoManager->IsCleared(stage));
    TakeReward(run);
    ExpectNoRun(run);
}

TEST_F(Runs, ALossGivesHalfTheStaminaBackAndNothingElse) {
    EnterInn();
    SpeedUp(3);
    const std::int64_t gold = Player().AccountData.GoldCount;
    ModuleDungeonControllerBase& run = Enter(Campaign("Scenario01_17"));
    Wipe(run);
    run.SendReturnToInnInfo();
    run.SendReturnToInnInfo(); // a second tap
    Settle();
    ExpectNoRun(run);
    EXPECT_EQ(Stamina(), 900 - 9 + 4);

    // The boss and the party fall together.
    Enter(Campaign("Scenario01_17"));
    PlayUntil([&] {
        return run.LevelData().FindBossActor() && run.LevelData().FindBossActor()->Status.IsInBattle();
    });
    for (const Ref<HeroActor>& monster : StageData::Actors(run.AllEnemyList()))
        if (monster->AmIAlive)
            Strike(monster);
    Wipe(run);
    Advance(3);
    EXPECT_TRUE(run.IsBossDefeated && !run.IsStageCleared);
    run.SendReturnToInnInfo();
    Settle();

    // Given up while the victory's camera plays: none of it reaches the next run.
    Enter(Campaign("Scenario01_01"));
    PlayUntil([&] {
        return run.IsBossDefeated && MainUiConnector::Instance->CameraDragHandler->IsCustomViewChanging;
    });
    GiveUp(run);
    ExpectNoRun(run);
    Enter(Campaign("Scenario01_17"));
    Advance(2);
    EXPECT_FALSE(run.IsStageCleared);
    GiveUp(run);
    EXPECT_EQ(Player().AccountData.GoldCount, gold);
    EXPECT_FALSE(Game().StageClearInfoManager->IsCleared(Campaign("Scenario01_17")));
}

TEST_F(Runs, OneThatNobodyWatchesIsPlayedAllTheSame) {
    EnterInn();
    SpeedUp(4);
    MainViewTargetGroupController::Instance->BlockSwipe();
    ModuleDungeonControllerBase& run = Enter(Campaign("Scenario02_06")); // its level is mirrored
    MainViewTargetGroupController::Instance->UnblockSwipe();
    PlayUntil([&] { return !TopWindow(); }, 3);
    EXPECT_FALSE(run.IsWatched() || run.IsStageReady());
    EXPECT_TRUE(run.stage->DoorLevelData);
    WinAtOnce(run);
    EXPECT_TRUE(run.LevelData().RewardProp);
    TakeReward(run);
    ExpectNoRun(run);
}

TEST_F(Runs, OneThatWasCutOffIsResumedForNothingOrGivenUp) {
    Give(strengthTonic, 1);
    EnterInn();
    Strike(Enter(Campaign("Scenario01_03"), strengthTonic).AllFriendList().front());
    Settle();
    LogInAgain();
    Settle();
    EXPECT_EQ(Message(), ConstString.UI_RetryDungeon);
    for (const auto& message : {ConstString.UI_GiveUpBattle, ConstString.UI_RetryDungeon}) {
        TapAndSettle("CancelButton");
        EXPECT_EQ(Message(), message);
    }
    TapAndSettle("OKButton");
    PlayUntil([] { return Scenario().IsCurrentStageSetReadyForTutorial(); });
    EXPECT_EQ(Scenario().LevelData().LiveFriendCount(), 5);
    EXPECT_EQ(Scenario().RunParty().Item->UniqueIndex, strengthTonic);
    EXPECT_EQ(Stamina(), 893);
    EXPECT_TRUE(Stored().Run.Dead.IsEmpty());

    LogInAgain();
    Settle();
    TapAndSettle("CancelButton");
    TapAndSettle("OKButton");
    EXPECT_EQ(Message(), ConstString.UI_RemoveDungeonRecord);
    ExpectNoRun(Scenario());
}

TEST_F(Runs, AQuestAcceptedBeforeTheRewardIsTakenDoesNotCountTheVictory) {
    Seed([](server::Account& account) { account.Info.MainQuestInfo.Edit() = {.CurrentQuestIndex = 1}; });
    EnterInn();
    SpeedUp(4);
    MainQuestDataManager& story = *Player().MainQuestDataManager;
    const MainQuestSpec& quest = *story.CurrentQuestSpec();
    ModuleDungeonControllerBase& run = Enter(Campaign(QuestGoals::DeedOf(quest)->MissionTarget));
    WinAtOnce(run);
    story.StartQuest(quest, [] {});
    Settle();
    TakeReward(run);
    EXPECT_EQ(story.CurrentProgress, 0);
}

TEST_F(Runs, AnEndThatCannotBeSavedIsSentAgainAndAtLastResumed) {
    const auto refuse = [this](const char* path, int times) {
        while (times-- > 0)
            server.Refuse(path, ServerFailureType::CouchbaseLockFailed);
    };
    EnterInn();
    SpeedUp(4);
    refuse("/dungeonherodeath/allhero", 1);
    refuse("/scenariodungeon/return", 5);
    GiveUp(Enter(Campaign("Scenario01_01")));
    PlayUntil([] { return !Scenario().stage; }, 10);
    ExpectNoRun(Scenario());

    refuse("/dungeonherodeath/singlehero", 2); // elsewhere, a death that is lost makes a defeat a victory
    Wipe(Enter(Campaign("Scenario01_01")));
    Scenario().SendReturnToInnInfo();
    PlayUntil([] { return !Scenario().stage; }, 10);
    ExpectAgreement(); // about the number of deaths

    refuse("/scenariodungeon/return", 6);
    WinAtOnce(Enter(Campaign("Scenario01_01")));
    PlayUntil([this] { return ConstString.UI_CouchBaseLockFailedErrorMsg == Message(); }, 10);
    Settle();
    Tap("OKButton");
    Reach("title");
    Tap("TouchTheScreenTexture");
    Reach("inn");
    Settle();
    EXPECT_EQ(Message(), ConstString.UI_RetryDungeon);
}

TEST_F(Runs, AutoRetryGoesOnAfterAWipeWhileStaminaLastsAndLeavesNothing) {
    constexpr int runs = 30;
    const std::string timer = "InGameTimeEvent_"; // of a speech: it ends when it is next due
    Seed([](server::Account& account) { account.Info.stamina = 7 + 4 * (runs - 1) + 1; });
    EnterInn();
    SpeedUp(10);
    SceneObjects().SettingHolder->SetSettingValue(SettingTypes::AutoRetryAfterDied, 1);
    SceneObjects().AutoRetryScenarioDungeonManager->Activate();
    ModuleDungeonControllerBase& run = Enter(Campaign("Scenario01_01"));
    std::map<std::string, int> atSecond;
    std::weak_ptr<StageData> stage;
    std::weak_ptr<HeroData> monster;
    for (int played = 1; played <= runs; ++played) {
        PlayUntil([&] { return run.IsCurrentStageSetReadyForTutorial() && !run.AllPartyDied; });
        EXPECT_TRUE(stage.expired());
        EXPECT_TRUE(monster.expired()) << "before run " << played;
        stage = run.stage;
        monster = run.AllEnemyList().back()->HeroData;
        if (played == 2)
            atSecond = CountObjects();
        if (played == runs)
            for (const auto& [name, count] : CountObjects()) // a few come and go, but none with each run
                EXPECT_TRUE(name == timer || count - atSecond[name] < runs / 3) << name;
        Wipe(run);
        Frame();
    }
    EXPECT_EQ(Message(), ConstString.UI_NotEnoughStaminaDesc);
    EXPECT_FALSE(SceneObjects().AutoRetryScenarioDungeonManager->IsPlayingAutoRetryInScenarioDungeon());
    ExpectNoRun(run);
    AdvanceUntil([&] { return CountObjects()[timer] <= atSecond[timer] && monster.expired(); }, 8);
}

TEST_F(Runs, TheDailyPartyIsRevivedForGemsAndMeetsAllItsWaves) {
    EnterInn();
    SpeedUp(4);
    const std::int64_t gems = Player().AccountData.GemCount;
    const StageSpec& stage = *WeeklyDungeonDataManager::GetStageSpecsOfTheDay().at(0);
    auto& run = static_cast<WeeklyDungeonController&>(Enter(stage));
    const int power = RecentParty().front()->Parameters.BattlePower();
    const Vec3 camera =
        SceneObjects().CameraManager->DungeonCameraController->DefaultCamera->Owner().LocalPosition();
    Wipe(run);
    Advance(7); // by which the boss's wave would have come
    EXPECT_FALSE(run.LevelData().FindBossActor() && run.LevelData().FindBossActor()->Status.IsInBattle());

    int revivals = 0;
    run.Revive([&] { ++revivals; });
    run.Revive([&] { ++revivals; });
    Settle();
    EXPECT_EQ(revivals, 1);
    EXPECT_EQ(Player().AccountData.GemCount, gems - 20);
    EXPECT_EQ(run.LevelData().LiveFriendCount(), 5);
    EXPECT_EQ(RecentParty().front()->Parameters.BattlePower(), power);
    ASSERT_TRUE(Fight(run));
    EXPECT_LT(
        glm::distance(
            SceneObjects().CameraManager->DungeonCameraController->DefaultCamera->Owner().LocalPosition(),
            camera),
        0.01f);
    EXPECT_GT(run.clearInfo.TotalGold, 0);
    EXPECT_EQ(Game().WeeklyDungeonDataManager->WeeklyDungeonClearedCount(), 1);
    EXPECT_EQ(Player().RecentlyEnteredDungeonDataManager->GetRecentlyEnteredDailyDungeon(), &stage);
    TakeReward(run);
    ExpectNoRun(run);

    PassHours(24);
    EXPECT_EQ(Game().WeeklyDungeonDataManager->WeeklyDungeonClearedCount(), 0);
    EXPECT_FALSE(Player().RecentlyEnteredDungeonDataManager->GetRecentlyEnteredDailyDungeon());
}

TEST_F(Runs, OneThatEndsAfterMidnightLeavesTheNewDayItsRightToBuyEntries) {
    ExpectToDiffer("stamina");
    Seed([](server::Account& account) {
        account.Info.WeeklyDungeonClearedCount = 1;
        account.Info.WeeklyDungeonClearedTime = UTCDateTime::Now();
        account.Info.WeeklyDungeonListRefreshed = true;
    });
    EnterInn();
    SpeedUp(6);
    WeeklyDungeonDataManager& daily = *Game().WeeklyDungeonDataManager;
    EXPECT_TRUE(daily.WeeklyDungeonListRefreshed());
    ModuleDungeonControllerBase& run = Enter(*WeeklyDungeonDataManager::GetStageSpecsOfTheDay().at(0));
    PassHours((TimeManager::GetMidnightOfToday() - TimeManager::Now()).TotalHours());
    WinAtOnce(run);
    TakeReward(run);
    EXPECT_EQ(daily.WeeklyDungeonClearedCount(), 1);
    EXPECT_FALSE(daily.WeeklyDungeonListRefreshed());
}

TEST_F(Runs, AGuerrillaDungeonAndAnAdventComeInTheirTime) {
    Seed([](server::Account& account) {
        account.Info.GuerrillaDungeonOpenInfo.Set("Guerrilla_1", {"Guerrilla_1", 1});
    });
    Give(SharedConstants::AdventTicketBaseIndex, 1);
    EnterInn();
    while (Specs().AdventSpecManager->AdventDungeonStatus() != AdventStatus::Dungeon ||
           TimeManager::Today() != DayOfWeek::Friday)
        PassHours(24);
    LogInAgain();
    SpeedUp(6);

    GuerrillaDungeonDataManager& found = *Game().GuerrillaDungeonDataManager;
    auto& guerrilla =
        static_cast<GuerrillaDungeonController&>(Enter(Stage(StageType::Guerrilla, "Guerrilla_1")));
    WinAtOnce(guerrilla);
    EXPECT_TRUE(found.HasDungeon("Guerrilla_1")) << "until the reward is collected";
    EXPECT_EQ(found.ClearCountInfo->ClearCount(), 4);
    PassHours(24);
    Advance(0.1);
    TakeReward(guerrilla);
    EXPECT_EQ(found.OpenedStageCount(), 0);
    EXPECT_EQ(found.ClearCountInfo->ClearCount(), 5);
    Request(Stage(StageType::Guerrilla, "Guerrilla_1"));
    EXPECT_EQ(Message(), ConstString.UI_GuerrillaDungeonCannotEnter);
    ExpectNoRun(guerrilla);

    const StageClearInfoManager& progress = *Game().StageClearInfoManager;
    const StageSpec &first = Stage(StageType::Advent, "Advent_1_1"),
                    &second = Stage(StageType::Advent, "Advent_1_2");
    EXPECT_TRUE(progress.IsOpened(first) && !progress.IsOpened(second));
    const int stamina = Stamina();
    auto& advent = static_cast<AdventDungeonController&>(Enter(first, 0, true));
    EXPECT_EQ(Stamina(), stamina);
    WinAtOnce(advent);
    TakeReward(advent);
    EXPECT_TRUE(progress.IsOpened(second));
    EXPECT_EQ(Player().AccountData.AdventPoint, 14);

    Enter(second);
    LogInAgain(); // an advent's run is not kept
    Settle();
    EXPECT_FALSE(TopWindow());
    ExpectNoRun(*SceneObjects().AdventDungeonBehaviourHandler);
}

} // namespace
} // namespace inn
