// The clock, the tally, and how a fight is won, lost and removed.
#include "app/GlobalObjectHolder.h"
#include "arena/battle/ArenaBattleDungeonController.h"

#include "app/GameInstance.h"
#include "app/sound/SoundControl.h"
#include "arena/ArenaProcedure.h"
#include "arena/battle/ArenaBattleDungeonPlayingUI.h"
#include "battle/widgets/ManaGauge.h"
#include "data/constants/VornhollowConstants.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/run/ModuleDungeonControllerBase.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "dungeons/run/StageShow.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/Party.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>
#include <limits>

namespace inn {

using Arena = ArenaBattleDungeonController;

// ReadyBothSides gives each hero the passive party buffs of its whole side; when one falls, its
// share is taken off every member that still has an actor.
static void TakePartyBuffs(const Arena::Actors& side, const HeroData& fallen) {
    for (const Ref<HeroActor>& member : side)
        if (member)
            member->HeroData->Parameters.RemovePartyBuffPassiveSkillValue(fallen);
}

// --- The clock

void Arena::OnUpdate() {
    if (!isPlaying)
        return;
    battleRemainTime -= Time().Delta();
    // The time stays below the threshold for the rest of the fight, so the flag is what makes the
    // banner begin only once.
    if (!suddenDeathBegin &&
        battleRemainTime < static_cast<float>(VornhollowConstants.ArenaSuddenDeathBeginTimeInSeconds)) {
        suddenDeathBegin = true;
        Screen().BeginSuddenDeath();
    }
    // The last frame usually overshoots: 0.01 seconds left less a frame of 0.016 would show a
    // negative time.
    Screen().ShowTime(std::max(battleRemainTime, 0.f));
    if (battleRemainTime <= 0)
        OnTimeOver();
}

// Equal damage is a defeat.
void Arena::OnTimeOver() {
    const bool isAhead = GetSumOfDamages(ActorFoeType::Friend) > GetSumOfDamages(ActorFoeType::Enemy);
    // No result is set here. The losers are struck down, and the handlers for a side's last death
    // then lead to victory or defeat. Until StopTheClock runs, OnUpdate comes back here each
    // frame, and those no longer in battle are skipped.
    for (const Ref<HeroActor>& loser : isAhead ? EnemiesList : PlayerHeroList)
        if (loser && loser->Status.IsInBattle())
            StageShow::StrikeDown(*loser);
}

// Both endings call this first, so that time cannot run out while the last fall and the closing
// camera are still playing.
void Arena::StopTheClock() {
    isPlaying = false;
    ModuleDungeonControllerBase::CloseWindowsIfWatched();
    Screen().HideTopBar();
    Screen().HideExitButton();
}

// --- The tally

const ArenaAnalysisMap* Arena::GetAnalysisMap(ActorFoeType foeType) const {
    // Null stands for a foe type that belongs to neither side; GetSumOfDamages counts it as 0 and
    // OnAnalysis tallies nothing for it.
    return foeType == ActorFoeType::Friend  ? &players.AnalysisMap
           : foeType == ActorFoeType::Enemy ? &enemies.AnalysisMap
                                            : nullptr;
}

int Arena::GetSumOfDamages(ActorFoeType foeType) const {
    const ArenaAnalysisMap* const damages = GetAnalysisMap(foeType);
    return damages ? SumOfDamages(*damages) : 0;
}

float Arena::Side::LifeLeft() const {
    // MaxHP is the side's life as measured at the start, so 300 left of 1200 gives 0.25. Before it
    // is measured it may be 0, which must not be divided by.
    return MaxHP > 0 ? static_cast<float>(ArenaProcedure::GetCurrentHPSum(Heroes)) / static_cast<float>(MaxHP)
                     : 0;
}

void Arena::OnAnalysis(HeroData& attacker, HeroData&, int damage) {
    if (GetAnalysisMap(attacker.FoeType)) {
        int& dealt =
            (attacker.FoeType == ActorFoeType::Friend ? players : enemies).AnalysisMap[attacker.InstanceID];
        // The sum is made in 64 bits and capped: 2147483000 plus 1000 stays at 2147483647 instead
        // of overflowing. Negative damage counts by its size, and widening it first keeps abs
        // defined for the lowest int.
        dealt = static_cast<int>(
            std::min<std::int64_t>(dealt + std::abs(std::int64_t{damage}), std::numeric_limits<int>::max()));
    }
    Screen().ShowLife(players.LifeLeft(), enemies.LifeLeft());
}

void Arena::OnManaAccumulating(HeroData& attacker, HeroData& defender, float attackerValue,
                               float defenderValue) {
    if (&attacker == Game().User.get())
        return;
    // An opponent's hero gains mana both by striking and by being struck. With values 8 and 3, it
    // gets 3 when one of the player's heroes hits it and 8 when it is the attacker.
    const bool isStruck = attacker.FoeType == ActorFoeType::Friend;
    HeroData& hero = isStruck ? defender : attacker;
    // The executor exists by now, because ReadyBothSides makes it before Listen binds this
    // handler.
    if (ManaGauge* const gauge = enemySkillExecuter->GaugeOf(hero)) {
        gauge->AccumMana(isStruck ? defenderValue : attackerValue);
        enemySkillExecuter->TryExecuteSkill(hero);
    }
}

void Arena::OnPartyMemberDied(LevelData& lvData, HeroData& hero) {
    TakePartyBuffs(lvData.FriendActors, hero);
}
void Arena::OnEnemyDied(LevelData& lvData, HeroData& enemy) { TakePartyBuffs(lvData.EnemyActors, enemy); }

Routine Arena::WaitUsingActiveSkill() {
    return StageShow::WaitUsingActiveSkill(Level().FriendActors, &cameraMoveControl);
}

// --- Victory

void Arena::OnAllEnemyDied(LevelData&, HeroData& lastEnemy) {
    GlobalEffectSoundManager::PlayDungeonVictorySound();
    StopTheClock();
    // The routine outlasts this call, so it takes shared ownership of the hero whose fall it
    // watches.
    Start(WaitRealEndingAndClear(lastEnemy.shared_from_this()));
}

Routine Arena::WaitRealEndingAndClear(std::shared_ptr<HeroData> lastEnemy) {
    StageShow::ClearHPGauges(Level());
    Screen().DisableSkillButtons();
    co_await WaitUsingActiveSkill();
    while (StageShow::IsStillFalling(*lastEnemy))
        co_await Seconds(0.2f);
    // The party may have fallen during the waits above. Whichever routine sets its flag first
    // decides the fight, and the other one gives up.
    if (allPartyDied)
        co_return;
    StageShow::LineUpForVictory(Level());
    // Camera and lock are for a player who is looking; otherwise the victory follows at once.
    if (IsWatched()) {
        LockScreen();
        StageShow::SetWallFG(Level(), true);
        co_await cameraMoveControl.PlayDungeonClearCamera();
        StageShow::SetWallFG(Level(), false);
        UnlockScreen();
    }
    OnStageCleared();
}

void Arena::OnStageCleared() {
    // Asked again, since the party's defeat may have been settled while the camera was moving.
    if (isStageCleared || allPartyDied)
        return;
    isStageCleared = true;
    Screen().ShowVictoryUI();
}

// --- Defeat

void Arena::OnAllPartyMemberDied(LevelData& lvData, HeroData& hero) {
    StopTheClock();
    Start(WaitDead(hero.shared_from_this()));
    // Walks a copy, so the level's own list may change meanwhile.
    for (const Ref<HeroActor>& winner : Actors(lvData.EnemyActors))
        if (winner && winner->AmIAlive) {
            // Tactics are stopped first, or they could order a new move over the battle cry.
            winner->HeroData->StopTactics();
            winner->moveControl->Stop();
            winner->ChangeState(HeroActorStateType::BattleCry);
        }
}

Routine Arena::WaitDead(std::shared_ptr<HeroData> hero) {
    co_await Until([hero] { return !StageShow::IsStillFalling(*hero); });
    if (isStageCleared)
        co_return;
    // Set before the camera is awaited, so that a victory routine still waiting sees it in time.
    allPartyDied = true;
    Screen().ShowFailUI(Level());
    Screen().DisableSkillButtons();
    co_await cameraMoveControl.PlayDeathCamera();
}

// --- Removal

void Arena::SendReturnToInnInfo() {
    isPlaying = false;
    // Once the fight has been removed the stage is empty, and a further call closes nothing.
    if (stage)
        CloseBattle();
}

void Arena::CloseBattle() {
    // A fight that is left before OnStageCleared has run is reported as not cleared.
    ArenaProcedure::ReportAndShowResult(
        {isStageCleared, isHonorArena, players.Info, enemies.Info, players.AnalysisMap, enemies.AnalysisMap});
    Level().OnDungeonCleared();
    MainViewTargetGroupController::Instance->ShowBottomMenu();
}

void Arena::OnDungeonCleared(LevelData& lvData) {
    // Ignores the end of any other level, and a second call for one already removed.
    if (!stage || &lvData != stage->LevelData.get())
        return;
    // lvData is only a reference and the stage is given up below, so this keeps the level alive
    // until the end of the method.
    const auto held = lvData.shared_from_this();
    ScenarioDungeonView& view = *MainViewTargetGroupController::Instance->ScenarioDungeonView;
    isPlaying = isStageReady = false;
    // The order matters from here on. Listening stops before heroes are removed, so their going
    // cannot reach the tally or the gauges. ReleaseHeroes still needs Level(), and the camera
    // routine reads the stage every frame, so both are done with before the stage is given up.
    StopListening();
    view.ShowWorldMap();
    UnlockScreen();
    UIController->TerminateUI();
    ReleaseHeroes();
    StopRoutines();
    StageShow::RemoveLevels(*std::exchange(stage, {}));
    SceneObjects().CameraManager->DungeonCameraController->ReturnToRest();
    view.TurnOffCamera();
}

void Arena::ReleaseHeroes() {
    SetPvPStatus(std::exchange(PlayerHeroList, {}), false);
    SetPvPStatus(std::exchange(EnemiesList, {}), false);
    // The opponent's heroes were made for this fight and go entirely, while the player's lose only
    // their actors below.
    for (const auto& [cell, enemy] : std::exchange(enemies.Formation, {})->Heroes.Copy())
        HeroProcedure::RemoveHero(*enemy);
    enemies.Heroes.clear();
    // The gauges are kept for the next fight; a target left behind could still be found by
    // GaugeOf.
    for (const Ref<ManaGauge>& gauge : enemyManaGauges)
        gauge->TargetHero.reset();

    for (const auto& hero : std::exchange(players.Heroes, {})) {
        HeroProcedure::RemoveHeroActorOnly(*hero);
        hero->Parameters.InitBuffs(); // after its actor, whose buffs take their values off as they end
        HeroProcedure::ReadyForBattle(*hero);
        hero->ActionType.ClearActionType(HeroActionType::PvP);
    }
    players.Formation.reset();
    Level().RemoveAllFriends();
}

} // namespace inn
