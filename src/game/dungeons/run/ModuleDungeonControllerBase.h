// The life of a run in a dungeon: the stage is built, the party comes in, the waves arrive, it is won or
// lost, and the stage is removed. A mode adds its requests and its reward window.
//
// The fight goes on while the player looks at the inn; only what is shown asks IsWatched(). All routines of a
// run are hosted here, so that its removal ends them. RunStart.cpp and RunEnd.cpp have its two ends.
#pragma once

#include "battle/IDungeonController.h"
#include "dungeons/cameras/ModuleDungeonCameraMoveControl.h"
#include "dungeons/run/StageData.h"
#include "engine/records/List.h"

#include <functional>
#include <memory>
#include <vector>

namespace inn {

class PartyData;
class RunScreen;
class WaveControl;

class ModuleDungeonControllerBase : public Component, public IDungeonController {
public:
    using Actors = StageData::Actors;

    struct IntroBattleData {
        Actors spawnedMonsters;
        bool hasBoss = false;
    };

    static ModuleDungeonControllerBase& Of(StageType type); // throws for the arena
    static bool IsWatched();                                // the dungeon's view is the current one
    static void CloseWindowsIfWatched();                    // as a fight ends: nobody gives up what is won

    Ref<ModuleDungeonUIController> UIController;
    std::shared_ptr<StageData> stage; // none between two runs
    std::vector<WaveData> waveList;
    std::unique_ptr<WaveControl> waveControl;
    ModuleDungeonCameraMoveControl cameraMoveControl;

    bool IsStageCleared = false; // the server is told, and no death counts any more
    bool AllPartyDied = false;
    bool IsBossDefeated = false;
    bool InStoryMode = false;
    bool InitToStoryBeginCheckerForTutorial = false;

    // These throw between two runs.
    inn::LevelData& LevelData() const;
    const Actors& AllEnemyList() const;
    const Actors& AllFriendList() const;
    PartyData& RunParty() const;
    RunScreen& Screen() const;

    ModuleDungeonUIController& GetUIController() const override { return *UIController; }
    BattleScreen* GetBattleScreen() const override;
    bool IsPlaying() const override;
    Component& GetRoutineHost() override { return *this; }
    inn::ScreenType ScreenType() const override { return ScreenType::ScenarioDungeon; }
    bool IsStageReady() const override { return isStageReady; }
    bool IsBuildingStage() const { return isBuildingStage; } // what a waiting pop-up waits for
    bool IsCurrentStageSetReadyForTutorial() const override;

    // --- The start. Start these routines on the controller.
    virtual Routine CreateDungeonAndAssignHeroes(std::shared_ptr<PartyData> partyData,
                                                 bool isInvokedFromTutorial);
    // The same in two halves, each of which reports a step of the tutorial. That starts the battle itself.
    Routine CreateDungeonAndAssignHeroesForIntroBattleOnly_A(std::shared_ptr<PartyData> partyData);
    Routine CreateDungeonAndAssignHeroesForIntroBattleOnly_B(std::shared_ptr<PartyData> partyData,
                                                             std::shared_ptr<IntroBattleData> result);
    void OnStageInit() override;
    void ResetDeathFlag(bool fromRebirth) override;

    // --- The fight
    virtual void OnWaveStarted() {}
    void BattleStart(const Actors& waveMonsters, bool hasBoss, bool isInvokedFromTutorial);
    virtual void OnEnemyDied(inn::LevelData& /*lvData*/, HeroData& /*enemy*/) {}
    virtual void OnBossEnemyDied(); // all other monsters fall with it
    virtual void OnAllWaveEnemyDied(inn::LevelData& lvData, HeroData& lastEnemy);
    void OnWaveCleared(HeroData* lastEnemy) override;
    void OnPartyMemberDied(inn::LevelData& lvData, HeroData& hero) override;
    void OnAllPartyMemberDied(inn::LevelData& lvData, HeroData& hero) override;
    Routine ShowActiveSkillCamera(Ref<HeroActor> skillUser) override;

    // --- The end
    void OnStageCleared() override;
    void ShowTreasureBox() override;
    void OpenTreasureBox() override;
    // Opens the reward window and reports the stage to the quests, once for each victory.
    void CollectReward();
    // Tells the server that the run is lost. SendReturnToInnInfo is due when it has answered.
    void GiveUp(std::function<void()> whenAnswered);
    void OnDungeonCleared(inn::LevelData& lvData) override;
    void ClearTutorialDungeon() { OnDungeonCleared(LevelData()); }

    // --- What is seen
    void LockScreen(); // no dragging, and nothing but the stage
    void UnlockScreen();

    explicit ModuleDungeonControllerBase(StageType type);
    ~ModuleDungeonControllerBase() override;
    void OnCreate() override;

    // --- Not used by the game yet
    // For developers: builds and removes the first stage so many times. Start it on another host.
    Routine CreateDungeonAndAssignHeroesForStressTest(int count);
    void SetDungeonDestoyedCallback(std::function<void()> callback) {
        OnDungeonDestroyed = std::move(callback);
    }
    void StartDustShaking() const;
    void StopDustShaking() const;

protected:
    const StageType type;
    bool isStageReady = false;
    bool finalBossAppeared = false;

    // --- The steps of a start, in their order
    // The next three, while the pop-up waits. A run that skips waves says how many, and their seconds.
    Routine SetUpStage(std::shared_ptr<PartyData> partyData, int skipWave = 0, float skipTime = 0);
    void Init();
    Routine BuildStageForParty(const StageSpec* targetStageSpec);
    virtual List<std::int64_t> GetHeroInstanceIdArray(const PartyData& partyData) const;
    // Fresh actors, on the party's spawn points unless they are reserves, and the first waves loaded.
    Routine BringInParty(std::shared_ptr<PartyData> partyData, int skipWave, float skipTime);
    void BeginCameraPositionUpdator();
    void OpenScreen(int firstWave = 0);
    void ApplyAutoSkillFlag() const;
    Routine OpenScreenAndEnter(bool isRaid = false); // with the two below, where somebody watches
    // Leaves the screen locked. Only for one who watches.
    Routine ShowEntry(bool isRaid = false);
    Routine ShowDungeonBeginningStory();
    Routine BeginWaves(Actors firstMonsters, int firstWave = 0, float skipTime = 0);

    // --- The steps of an end
    virtual Routine WaitRealEndingAndClear(std::shared_ptr<HeroData> lastEnemy);
    Routine WaitUsingActiveSkill();
    virtual void SendClearedInfo() = 0;
    void ShowVictory(); // the server has accepted the clear
    virtual Routine WaitDead(std::shared_ptr<HeroData> hero);
    void ReturnFromLoss(std::int64_t partyID, int staminaBack = 0); // the server has accepted the return
    virtual void RemoveDungeonAndHeroActors(inn::LevelData& lvData);
    void DestroyAllActiveDungeonLevels();
    void EndCameraPositionUpdator() { cameraPositionUpdator.Stop(); }
    void BeginEnding(std::shared_ptr<HeroData> lastEnemy); // in place of one that is under way

    static void WithdrawPartyBuffs(const inn::LevelData& lvData, const HeroData& fallen);
    void ShowDungeonWallBG() const;
    void ShowDungeonWallFG() const { SetDungeonWallFG(true); }
    void HideDungeonWallFG() const { SetDungeonWallFG(false); }
    void CreateHeroesHeadEvents() const;
    void CreateMonstersHeadEvents(const Actors& enemies) const;
    void TurnOffHPGaugeOfHeroes() const;

private:
    void CountForQuests() const;
    void BindLevelEvents();
    void ReleaseParty(inn::LevelData& lvData);
    Routine KillAllMonsters();
    void LineUpForVictory() const;
    void SetDungeonWallFG(bool isShown) const;

    std::function<void()> OnDungeonDestroyed;
    RoutineHandle cameraPositionUpdator, ending;
    bool isBuildingStage = false;
    bool isScreenLocked = false;
    bool isRewardDue = false;
};

} // namespace inn
