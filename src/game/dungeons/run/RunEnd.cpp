// How a run is won, lost and removed.
#include "constants/Names.h"
#include "dungeons/run/ModuleDungeonControllerBase.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/stages/DungeonMode.h"
#include "data/world/PropActorSpecManager.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/run/InsistOnEnd.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "dungeons/run/StageShow.h"
#include "dungeons/waves/WaveControl.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/PartyDataManager.h"
#include "net/NetworkAPI.h"
#include "quests/banners/UiSysMsgRequestClear.h"
#include "wire/Dungeons.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

using StageShow::IsStillFalling;

// --- Victory

void ModuleDungeonControllerBase::BeginEnding(std::shared_ptr<HeroData> lastEnemy) {
    // Only the latest ending may go on. Two running side by side would both play the clear camera
    // and both come to OnStageCleared.
    ending.Stop();
    ending = Start(WaitRealEndingAndClear(std::move(lastEnemy)));
    Screen().HideExitButton();
}

// The way of a victory: wait for skills and for the last enemy's fall, make sure that somebody
// still lives, play the clip with the treasure box, and only then report the clear through
// OnStageCleared.
Routine ModuleDungeonControllerBase::WaitRealEndingAndClear(std::shared_ptr<HeroData> lastEnemy) {
    CloseWindowsIfWatched();
    IsBossDefeated = true;
    TurnOffHPGaugeOfHeroes();
    Screen().DisableSkillButtons();
    co_await WaitUsingActiveSkill();
    while (lastEnemy && IsStillFalling(*lastEnemy))
        co_await Seconds(0.2f);
    // A party that has fallen with the boss has lost, and the server has heard so.
    if (LevelData().LiveFriendCount() == 0)
        co_return;
    Screen().CloseWaveGauge();
    LineUpForVictory();

    // Kept for the whole clip, since the player may change the view meanwhile. What is locked
    // before the clip has to be unlocked after it, whatever is watched by then.
    const bool isWatched = IsWatched();
    if (isWatched) { // the camera's clip brings the box
        LockScreen();
        ShowDungeonWallFG();
    } else {
        // Without a watcher the box is made and opened right here. Opening needs the box that the
        // first call puts into RewardProp.
        ShowTreasureBox();
        OpenTreasureBox();
    }
    co_await cameraMoveControl.PlayDungeonClearCamera();
    if (isWatched) {
        HideDungeonWallFG();
        UnlockScreen();
    }
    if (LevelData().LiveFriendCount() == 0) // to what was still in the air
        co_return;

    // Taken before the clear is reported, so that the message needs no second look at the stage.
    const StageSpec& cleared = *stage->StageSpec;
    OnStageCleared();
    // A party that gave up during the clip has sent no clear, so it gets no message either.
    if (!AllPartyDied && type != StageType::GuildRaid)
        UiSysMsgRequestClear::CreateAndPushMessage(cleared);
}

Routine ModuleDungeonControllerBase::WaitUsingActiveSkill() {
    return StageShow::WaitUsingActiveSkill(AllFriendList(), &cameraMoveControl);
}

void ModuleDungeonControllerBase::LineUpForVictory() const { StageShow::LineUpForVictory(LevelData()); }

void ModuleDungeonControllerBase::ShowTreasureBox() {
    const auto props = Specs().PropActorSpec->GetAllSpecs();
    const auto box =
        std::ranges::find(props, Text(ClientConstants::TreasureBoxPropName), &PropActorSpec::UniqueName);
    const Ref<Object> place = LevelData().LvRendering->BoxConnector->TreasureBoxPosition;
    // A box that is already there is kept, so a second call adds none. Without the prop's spec or
    // a place in the level, there is no box and OpenTreasureBox does nothing.
    if (box != props.end() && place && !LevelData().RewardProp)
        LevelData().RewardProp = PropProcedure::GenUnattachedPropAt(*box, place->Position(),
                                                                    place->EulerAngles(), stage->LevelData);
}

void ModuleDungeonControllerBase::OpenTreasureBox() {
    if (const Ref<PropActor> box = LevelData().RewardProp) {
        box->actionControl->EndBegin();
        box->ShowMainEffect();
    }
}

void ModuleDungeonControllerBase::OnStageCleared() {
    // Victory and defeat shut each other out, and whichever flag is set first holds. It is set
    // before sending, so that a second call sends nothing and later deaths are no longer reported.
    if (IsStageCleared || AllPartyDied)
        return;
    IsStageCleared = true;
    SendClearedInfo();
}

void ModuleDungeonControllerBase::ShowVictory() {
    isRewardDue = true;
    Screen().ShowVictoryUI();
    CountForQuests();
}

void ModuleDungeonControllerBase::CollectReward() {
    // The exchange lets one call through for each ShowVictory; a second click finds false.
    // Removing the dungeon clears the flag too.
    if (!std::exchange(isRewardDue, false))
        return;
    CloseWindowsIfWatched();
    OpenRewardPopUp();
}

// Now, as the server has: the reward may wait while the player accepts another quest.
void ModuleDungeonControllerBase::CountForQuests() const {
    if (type == StageType::Scenario || type == StageType::Weekly)
        Deeds::Tell(*stage->StageSpec);
}

// --- Defeat

void ModuleDungeonControllerBase::OnAllPartyMemberDied(inn::LevelData&, HeroData& hero) {
    if (AllPartyDied) // it has given up
        return;
    // The routine shares ownership of the hero, whose fall it watches over many frames.
    Start(WaitDead(hero.shared_from_this()));
    Screen().HideExitButton();
}

Routine ModuleDungeonControllerBase::WaitDead(std::shared_ptr<HeroData> hero) {
    CloseWindowsIfWatched();
    co_await Until([hero] { return !IsStillFalling(*hero); });
    // Asked after the fall, because the clear may have been sent meanwhile, and then the run
    // counts as won.
    if (IsStageCleared)
        co_return;
    AllPartyDied = stage->isAllDied = true;
    Screen().ShowFailUI(LevelData());
    Screen().CloseWaveGauge();
    Screen().DisableSkillButtons();
    co_await cameraMoveControl.PlayDeathCamera();
}

// Once the clear is sent, this does nothing and whenAnswered is not called.
void ModuleDungeonControllerBase::GiveUp(std::function<void()> whenAnswered) {
    if (IsStageCleared)
        return;
    AllPartyDied = true; // a victory that comes meanwhile is none
    const PartyData& party = RunParty();
    Game().Network().DungeonHeroDeath.AllHeroDeath(
        {.PartyType = party.TargetDungeonType, .PartyID = party.InstanceID}, std::move(whenAnswered),
        InsistOnEnd());
}

void ModuleDungeonControllerBase::ReturnFromLoss(std::int64_t partyID, int staminaBack) {
    if (staminaBack > 0)
        AccountProcedure::IncreaseStamina(staminaBack);
    // The stage is checked first, because RunParty() throws when the party has been removed.
    if (!stage || RunParty().InstanceID != partyID) // it was asked for twice
        return;
    LevelData().OnDungeonCleared();
    MainViewTargetGroupController::Instance->ShowBottomMenu();
}

// --- Removal

void ModuleDungeonControllerBase::OnDungeonCleared(inn::LevelData& lvData) {
    // Ignores a second call, and a level that isn't the one of the current run.
    if (!stage || &lvData != stage->LevelData.get())
        return;
    // Dropping the stage below may release the last other owner of the level's data, which is
    // still in use here.
    const auto held = lvData.shared_from_this();
    MainViewTargetGroupController::Instance->ScenarioDungeonView->ShowWorldMap();
    // Has to come before TerminateUI, after which ShowUI does nothing, and before the level goes,
    // which the unlocking needs.
    if (isScreenLocked)
        UnlockScreen();
    UIController->TerminateUI();
    lvData.RemoveAllEnemies();
    if (waveControl)
        waveControl->Clear();
    RemoveDungeonAndHeroActors(lvData);
    if (OnDungeonDestroyed)
        OnDungeonDestroyed();
}

void ModuleDungeonControllerBase::RemoveDungeonAndHeroActors(inn::LevelData& lvData) {
    isStageReady = isRewardDue = false;
    ReleaseParty(lvData);
    DestroyAllActiveDungeonLevels();
    SceneObjects().CameraManager->DungeonCameraController->ReturnToRest();
    MainViewTargetGroupController::Instance->ScenarioDungeonView->TurnOffCamera();
}

void ModuleDungeonControllerBase::ReleaseParty(inn::LevelData& lvData) {
    PartyDataManager& parties = *Player().PartyManager;
    if (const std::shared_ptr<PartyData> party = parties.FindPartyData(DungeonMode::Of(type).Party)) {
        // Walks a copy, as the loop takes the heroes out of the list itself.
        for (const std::int64_t id : party->HeroInstanceIdList.Copy()) {
            const std::shared_ptr<HeroData> hero = Player().HeroManager->FindById(id);
            party->RemoveFromParty(*hero);
            HeroProcedure::RemoveHeroActorOnly(*hero);
            hero->Parameters.InitBuffs(); // after its actor, whose buffs take their values off as they end
            HeroProcedure::ReadyForBattle(*hero);
            hero->ActionType.ClearActionType(HeroActionType::Dungeon);
        }
        parties.RemoveParty(party->InstanceID);
    }
    lvData.RemoveAllFriends();
}

void ModuleDungeonControllerBase::DestroyAllActiveDungeonLevels() {
    // Routines hosted here read the level between their waits, so they end before it is removed.
    StopRoutines();
    // The member is empty before the removal begins, so whoever asks meanwhile finds no run. The
    // old stage lives until the call returns. There must be one, which OnDungeonCleared has
    // checked.
    StageShow::RemoveLevels(*std::exchange(stage, {}));
}

} // namespace inn
