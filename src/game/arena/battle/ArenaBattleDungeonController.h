// One fight in either arena: the player's party against a stored one, both under their tactics, with a clock,
// a sudden death and a tally of the damage. The server hears only who has won.
//
// It stands in the main scene, and hosts all routines of a fight, so that its removal ends them. SetUp.cpp
// has the way to the first blow, Fight.cpp the rest.
#pragma once

#include "arena/ArenaOutcome.h"
#include "arena/battle/ArenaSkillExecutor.h"
#include "battle/IDungeonController.h"
#include "dungeons/cameras/ModuleDungeonCameraMoveControl.h"
#include "dungeons/run/StageData.h"

#include <optional>

namespace inn {

class ArenaBattleDungeonPlayingUI;
struct ItemGenBaseSpec;

class ArenaBattleDungeonController : public Component, public IDungeonController {
public:
    using Actors = StageData::Actors;
    static constexpr int MaxEnemyCount = 5;
    static bool IsWatched(); // the dungeon's view is the current one

    Ref<ModuleDungeonUIController> UIController;
    std::shared_ptr<StageData> stage;   // none between two fights
    Actors PlayerHeroList, EnemiesList; // opponents who have fallen read as none

    bool IsHonorArena() const { return isHonorArena; }
    bool IsSettingUp() const { return isSettingUp; }
    bool IsStageCleared() const { return isStageCleared; }
    bool AllPartyDied() const { return allPartyDied; }
    bool SuddenDeathBegin() const { return suddenDeathBegin; } // until the next set-up

    ModuleDungeonUIController& GetUIController() const override { return *UIController; }
    Component& GetRoutineHost() override { return *this; }
    inn::ScreenType ScreenType() const override { return ScreenType::ScenarioDungeon; }
    BattleScreen* GetBattleScreen() const override;
    bool HasSuddenDeathBegun() const override { return SuddenDeathBegin(); }
    bool IsStageReady() const override { return isStageReady; }
    bool IsCurrentStageSetReadyForTutorial() const override;

    // --- The start. Run it on the controller; the enemy has temporary ids.
    Routine CreateDungeonAndAssignHeroes(ArenaPlayerInfo player, ArenaPlayerInfo enemy,
                                         const ItemGenBaseSpec* item, bool isHonor);
    void OnStageInit() override;
    void ResetDeathFlag(bool fromRebirth) override;

    // --- The fight. Its tally stays until the next set-up.
    int GetSumOfDamages(ActorFoeType foeType) const;
    const ArenaAnalysisMap* GetAnalysisMap(ActorFoeType foeType) const; // null for neither side
    void OnPartyMemberDied(LevelData& lvData, HeroData& hero) override;
    void OnAllPartyMemberDied(LevelData& lvData, HeroData& hero) override;
    Routine WaitUsingActiveSkill();

    // --- The end
    void OnStageCleared() override;
    void SendReturnToInnInfo() override; // won or not; a second time it does nothing
    void OnDungeonCleared(LevelData& lvData) override;

    // --- What only dungeons have
    void OnWaveCleared(HeroData*) override {}
    void ShowTreasureBox() override {}
    void OpenTreasureBox() override {}
    void OpenRewardPopUp() override {}
    Routine ShowActiveSkillCamera(Ref<HeroActor> skillUser) override;

    // --- For scenes that direct a fight
    static void SpawnEnemy(const Party& formation) { StageData::SpawnArenaEnemy(formation); }

    void OnCreate() override;
    void OnUpdate() override;
    void OnDestroy() override { StopListening(); }

    // --- Not used by the game yet
    void SuspendAllHeroesInCurrentStageTacticsForTutorial();
    void ResumeAllHeroesInCurrentStageTacticsForTutorial();
    void StartDustShaking() const;
    void StopDustShaking() const;
    void HideHeroesHeadEvents() const;

private:
    struct Side {
        ArenaPlayerInfo Info;
        std::shared_ptr<Party> Formation;
        HeroDataList Heroes;
        std::int64_t MaxHP = 0; // of all of them at the start
        ArenaAnalysisMap AnalysisMap;

        float LifeLeft() const;
    };

    LevelData& Level() const { return *stage->LevelData; }
    ArenaBattleDungeonPlayingUI& Screen() const;

    // --- The steps of the start, in their order
    Routine BuildStageForParty();
    Routine BringInParty();
    void OpenScreen(const ItemGenBaseSpec* item);
    Routine ShowEntry();
    Routine WaitForSpawnEnemy();
    void ReadyBothSides(const ItemGenBaseSpec* item);
    void Listen();
    Routine BattleStart();
    static void SetPvPStatus(const Actors& heroes, bool flag);
    void LockScreen();
    void UnlockScreen();

    void OnAnalysis(HeroData& attacker, HeroData& defender, int damage);
    void OnManaAccumulating(HeroData& attacker, HeroData& defender, float attackerValue, float defenderValue);
    void OnEnemyDied(LevelData& lvData, HeroData& enemy);
    void OnTimeOver();

    void OnAllEnemyDied(LevelData& lvData, HeroData& lastEnemy);
    void StopTheClock();
    Routine WaitRealEndingAndClear(std::shared_ptr<HeroData> lastEnemy);
    Routine WaitDead(std::shared_ptr<HeroData> hero);
    void CloseBattle();
    void StopListening();
    void ReleaseHeroes();

    Side players, enemies;
    StageSpec stageSpec;
    ModuleDungeonCameraMoveControl cameraMoveControl;
    std::vector<Ref<ManaGauge>> enemyManaGauges;
    std::optional<ArenaSkillExecutor> enemySkillExecuter;
    std::uint64_t damageListener = 0, manaListener = 0;
    float battleRemainTime = 0;
    bool isHonorArena = false, isSettingUp = false, isStageReady = false, isScreenLocked = false;
    bool isPlaying = false; // the clock runs
    bool suddenDeathBegin = false, isStageCleared = false, allPartyDied = false;
};

} // namespace inn
