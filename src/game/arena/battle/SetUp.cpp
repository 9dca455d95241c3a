// From the server's leave to the first blow.
#include "arena/battle/ArenaBattleDungeonController.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/SoundControl.h"
#include "arena/ArenaProcedure.h"
#include "arena/ArenaSides.h"
#include "arena/Ladder.h"
#include "arena/battle/ArenaBattleDungeonPlayingUI.h"
#include "battle/rules/AccumManaProcedure.h"
#include "battle/rules/BattleProcedure.h"
#include "battle/widgets/ManaGauge.h"
#include "data/constants/VornhollowConstants.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "dungeons/run/StageShow.h"
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"
#include "dungeons/waves/DungeonBattleEvents.h"
#include "engine/core/Bindable.h"
#include "foundation/ListOf.h"
#include "foundation/ScopeExit.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/Party.h"
#include "heroes/parties/PartyDataManager.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorCollisionManager.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(ArenaBattleDungeonController, Component, UIController);

using Arena = ArenaBattleDungeonController;
// Both sides begin as those of a dungeon's wave do.
using EventArenaBattleDungeonStartBattle = EventDungeonStartBattle;

void Arena::OnCreate() {
    ModuleDungeonControllerProcedure::Register(StageType::Pvp, *this);
    // Made once and used again in every fight. Their number is also the largest side of opponents
    // that ReadyBothSides can take.
    for (int made = 0; made < MaxEnemyCount; ++made)
        enemyManaGauges.emplace_back(Owner().Add<ManaGauge>());
}

bool Arena::IsWatched() { return MainUiConnector::Instance->CurrentView == ScreenType::ScenarioDungeon; }

ArenaBattleDungeonPlayingUI& Arena::Screen() const {
    // Needs a PlayingUI of the arena's own kind. GetBattleScreen gives null instead while the UI
    // is not playing.
    return *As<ArenaBattleDungeonPlayingUI>(*UIController->PlayingUI);
}

BattleScreen* Arena::GetBattleScreen() const { return UIController->IsPlaying ? &Screen() : nullptr; }

bool Arena::IsCurrentStageSetReadyForTutorial() const {
    return stage && stage->LevelData && Level().Status.IsSectionInBattle();
}

// Runs the whole way from an empty stage to the moving clock. The two infos are taken by value,
// because the routine goes on long after the caller's arguments may be gone.
Routine Arena::CreateDungeonAndAssignHeroes(ArenaPlayerInfo player, ArenaPlayerInfo enemy,
                                            const ItemGenBaseSpec* item, bool isHonor) {
    isSettingUp = true;
    // Clears the flag however the routine ends, also when it is stopped at one of its waits.
    const ScopeExit done([this] { isSettingUp = false; });
    GlobalEffectSoundManager::PlayDungeonEnterSound();
    // A new Side replaces the old one whole, so the heroes, tally and life sum of the last fight
    // go with it.
    players = {.Info = player, .Formation = ArenaPlayerInfoExtension::GetFormation(player)};
    enemies = {.Info = enemy, .Formation = ArenaPlayerInfoExtension::GetFormation(enemy)};
    isHonorArena = isHonor;
    isStageReady = suddenDeathBegin = false;
    ResetDeathFlag(false);
    cameraMoveControl.Reset();
    MainViewTargetGroupController::Instance->ScenarioDungeonView->TurnOnCamera();

    co_await BuildStageForParty();
    co_await BringInParty();
    // Runs beside the rest of the set-up and through the fight. It has no end of its own;
    // StopRoutines in OnDungeonCleared stops it before the stage is removed.
    Start([this]() -> Routine {
        for (;; co_await NextFrame())
            cameraMoveControl.UpdateCameraPosition(stage.get());
    });
    // Taken before SetPvPStatus and the buffs change the heroes' stats. The opponent's power below
    // is also measured ahead of both, so the two figures compare.
    const int playerPower = PartyPowerProcedure::GetPartyPower(players.Heroes);
    SetPvPStatus(PlayerHeroList, true);
    OpenScreen(item);
    LockScreen();
    co_await ShowEntry();
    co_await WaitForSpawnEnemy();

    Screen().ShowTopBar(player.UserName, playerPower, enemy.UserName,
                        PartyPowerProcedure::GetPartyPower(enemies.Heroes));
    SetPvPStatus(EnemiesList, true);
    ReadyBothSides(item);
    // The handlers use the gauges, the executor and the life sums, all of which ReadyBothSides has
    // just prepared.
    Listen();
    co_await BattleStart();
    UnlockScreen();
}

// A new fight passes false and only clears the flags; after a rebirth the camera has to come back
// as well.
void Arena::ResetDeathFlag(bool fromRebirth) {
    isStageCleared = allPartyDied = false;
    if (fromRebirth)
        Start(cameraMoveControl.PlayRebirthCamera());
}

Routine Arena::BuildStageForParty() {
    stageSpec = StageDataManager::GetPvPStageSpec(Ladder::Of(isHonorArena).LevelActorName);
    stage = std::make_shared<StageData>();
    co_await Player().StageManager->CreateStage(&stageSpec, stage);
    LevelData& level = Level();
    // These hang on the level made for this fight. The two events in Listen outlive it and must be
    // unbound by hand.
    level.OnPartyMemberDiedEvent += Bind(this, &Arena::OnPartyMemberDied);
    level.OnAllPartyMemberDiedEvent += Bind(this, &Arena::OnAllPartyMemberDied);
    level.OnEnemyDiedEvent += Bind(this, &Arena::OnEnemyDied);
    level.OnAllWaveEnemyDiedEvent += Bind(this, &Arena::OnAllEnemyDied);
    level.OnDungeonClearedEvent += Bind(this, &Arena::OnDungeonCleared);
    level.LvRendering->CreateDungeonDustControl();
    StageShow::ShowWallBG(*stage);
    MainUiConnector::Instance->CameraDragHandler->CheckVisibleLevelsForMainCamera(true);
}

// The opponents' actors are made meanwhile.
Routine Arena::BringInParty() {
    const auto ids = ListOf(ArenaPlayerInfoExtension::GetHeroes(players.Info), &HeroData::InstanceID);
    // Actors the party still has elsewhere go first, since new ones are made for the same heroes.
    co_await HeroProcedure::RemoveHeroActorsOfParty(ids);
    players.Heroes = HeroProcedure::GenHeroActorsOfParty(ids);
    // Only begun here, so that loading overlaps with the party's and the entry camera;
    // WaitForSpawnEnemy waits for the end.
    SpawnEnemy(*enemies.Formation);
    co_await HeroProcedure::WaitCreatingHeroActorsOfParty(players.Heroes, &PlayerHeroList);
    HeroProcedure::AssignActorsTo(Level(), PlayerHeroList, ActorFoeType::Friend,
                                  LevelActorConnectorType::SpawnPc, players.Formation.get());
    LevelActorCollisionManager::AddTo(*Level().LvRendering);
    for (const Ref<HeroActor>& hero : PlayerHeroList) {
        hero->ChangeState(HeroActorStateType::BStand);
        hero->Status.SetIsActiveSkillUsable(true);
    }
}

// Their stats follow by themselves. Both sides may have the same heroes, so each is seen by its colour.
void Arena::SetPvPStatus(const Actors& heroes, bool flag) {
    constexpr Colour none{0, 0, 0, 0}, own{0.5f, 0.85f, 0.25f}, theirs{0.95f, 0.25f, 0.15f};
    for (const Ref<HeroActor>& hero : heroes) {
        // Some actors may be gone by the time ReleaseHeroes switches the status off.
        if (!hero)
            continue;
        hero->Status.SetIsPvP(flag);
        const bool isEnemy = hero->HeroData->FoeType == ActorFoeType::Enemy;
        hero->MaterialControl.OutlineControl.SetOwnOutline(!flag ? none : isEnemy ? theirs : own, 0.06f);
    }
}

void Arena::OnStageInit() { MainViewTargetGroupController::Instance->ScenarioDungeonView->HideWorldMap(); }

void Arena::OpenScreen(const ItemGenBaseSpec* item) {
    OnStageInit();
    // The screen is set up before the lines below fill it with this fight's players and item.
    UIController->InitUI(stage);
    Screen().ShowIntro(players.Info, enemies.Info);
    Screen().SetHelpItem(item);
    if (isHonorArena)
        Screen().BattleUIController->ForceAutoBattle();
    // With isHonorArena the heroes fight by themselves whatever the player has chosen; otherwise
    // the choice saved for Pvp counts.
    Screen().SetAutoBattle(
        isHonorArena || Player().AccountData.AutoSkillFlagManager.GetUseAutoSkillFlagByType(StageType::Pvp));
}

Routine Arena::ShowEntry() {
    // When nobody watches, the entry takes no time and isStageReady stays false.
    if (!IsWatched()) {
        cameraMoveControl.SkipEnterCamera();
        co_return;
    }
    isStageReady = true;
    co_await NextFrame();
    StageShow::SetWallFG(Level(), true);
    co_await cameraMoveControl.PlayDungeonEnterCamera();
    StageShow::SetWallFG(Level(), false);
    SceneObjects().SoundControl->AdjustLevelSounds();
}

Routine Arena::WaitForSpawnEnemy() {
    const auto spawned = std::make_shared<Actors>();
    // The list is shared with the wait that fills it, and is copied only when all have come.
    co_await stage->WaitForSpawnArenaEnemy(enemies.Formation, spawned);
    EnemiesList = *spawned;
    // Keeps the order of EnemiesList, by which ReadyBothSides hands out the gauges.
    for (const Ref<HeroActor>& enemy : EnemiesList)
        enemies.Heroes.push_back(enemy->HeroData);
    Screen().CloseWaveGauge();
}

// The player's heroes are filled up after their buffs, the opponent's before.
void Arena::ReadyBothSides(const ItemGenBaseSpec* item) {
    const auto giveBuffs = [](const Side& side, HeroData& hero) {
        if (const FormationSpec* const formation = side.Formation->Spec())
            hero.Parameters.SetFormationBuff(*formation);
        hero.Parameters.SetPartyBuffPassiveSkillValue(side.Heroes);
    };
    // The first hero gets the first gauge, and so on. Gauges left over have no target, as
    // ReleaseHeroes cleared them, and at() throws if there are more heroes than gauges.
    for (std::size_t index = 0; index < enemies.Heroes.size(); ++index)
        enemyManaGauges.at(index)->Init(enemies.Heroes[index]);
    // A new executor for each fight also drops an isSkillUsing left set by a skill routine that
    // was stopped halfway.
    enemySkillExecuter.emplace(*this, enemyManaGauges);

    for (const auto& hero : players.Heroes) {
        giveBuffs(players, *hero);
        hero->Parameters.SetItemBuff(item);
        HeroProcedure::ReadyForBattle(*hero);
        hero->Actor->CombatHeadEvent->MoveInToDungeon();
    }
    for (const auto& hero : enemies.Heroes) {
        HeroProcedure::ReadyForBattle(*hero);
        giveBuffs(enemies, *hero);
    }
    // Measured last, when buffs, item and filling up are done, so that both gauges start from a
    // full 1. A side with 4000 here and 1000 later shows a quarter.
    players.MaxHP = ArenaProcedure::GetCurrentHPSum(players.Heroes);
    enemies.MaxHP = ArenaProcedure::GetCurrentHPSum(enemies.Heroes);
}

void Arena::Listen() {
    damageListener = BattleProcedure::Damage += Bind(this, &Arena::OnAnalysis);
    manaListener = AccumManaProcedure::ManaAccumulating += Bind(this, &Arena::OnManaAccumulating);
}

void Arena::StopListening() {
    // The events belong to no single fight; left bound, they would go on calling in after the
    // stage is gone.
    BattleProcedure::Damage.Remove(std::exchange(damageListener, 0));
    AccumManaProcedure::ManaAccumulating.Remove(std::exchange(manaListener, 0));
}

Routine Arena::BattleStart() {
    co_await WaitUsingActiveSkill();
    co_await Screen().ShowAndHideEngage();
    for (const Ref<HeroActor>& enemy : EnemiesList) {
        // A boss has its life shown by the screen's own meter, the others by the one over their
        // heads.
        if (enemy->HeroData->HeroSpec->IsBoss)
            Screen().ShowBossLifeMeter(*enemy->HeroData);
        else
            enemy->CombatHeadEvent->MoveInToDungeon();
    }
    SceneObjects().BattleEventManager->Add(
        std::make_unique<EventArenaBattleDungeonStartBattle>(stage, EnemiesList));
    // Set only now, so that waiting for skills and the engage sign costs no fighting time.
    // OnUpdate leaves the clock alone until isPlaying is true.
    battleRemainTime = static_cast<float>(VornhollowConstants.ArenaBattleTimeSeconds);
    isPlaying = true;
}

// --- What is seen

void Arena::LockScreen() {
    isScreenLocked = true;
    UIController->HideUI();
    StageShow::SetLocked(Level(), true);
}

void Arena::UnlockScreen() {
    // Does nothing unless the screen is locked, so OnDungeonCleared can call it at whatever point
    // the fight is broken off.
    if (!std::exchange(isScreenLocked, false))
        return;
    UIController->ShowUI();
    StageShow::SetLocked(Level(), false);
}

// The arena plays no camera for a skill; whoever awaits this goes on after one frame.
Routine Arena::ShowActiveSkillCamera(Ref<HeroActor>) { co_await NextFrame(); }

// --- For scenes that direct a fight

void Arena::SuspendAllHeroesInCurrentStageTacticsForTutorial() {
    // The flag goes off before tactics stop and, on resuming, comes back after they start, so the
    // section never counts as in battle while its heroes are held.
    // IsCurrentStageSetReadyForTutorial reads the same flag.
    Level().Status.SetIsSectionInBattle(false);
    Level().StopTacticsOfAllActors();
}

void Arena::ResumeAllHeroesInCurrentStageTacticsForTutorial() {
    Level().StartTacticsOfAllActors();
    Level().Status.SetIsSectionInBattle(true);
}

void Arena::StartDustShaking() const { StageShow::ShakeDust(stage.get(), true); }
void Arena::StopDustShaking() const { StageShow::ShakeDust(stage.get(), false); }

void Arena::HideHeroesHeadEvents() const {
    // Only the player's side is hidden; the opponents keep theirs.
    for (const Ref<HeroActor>& hero : Level().FriendActors)
        hero->CombatHeadEvent->SetVisibility(false);
}

} // namespace inn
