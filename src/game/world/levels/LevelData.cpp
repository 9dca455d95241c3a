// A level's kind, its battle events, and what is seen of it. Its actors are in LevelDataActors.cpp.
#include "world/levels/LevelData.h"

#include "app/sound/GlobalEffectSoundManager.h"
#include "heroes/HeroData.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/levels/ui/LevelBaseUI.h"
#include "world/markers/HeadEvent.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"

namespace inn {

// The level keeps a pointer to the spec, not a copy, so the spec must outlive it.
std::shared_ptr<LevelData> LevelData::Create(std::int64_t instanceId, const LevelActorSpec& spec) {
    auto level = std::make_shared<LevelData>();
    level->InstanceID = instanceId;
    level->Spec = &spec;
    level->Name = spec.UniqueName;
    return level;
}

bool LevelData::IsRestrictedRandomAccess() const {
    return Spec->Type == LevelType::InnOwnerRoom || (LvRendering && LvRendering->IsLevelLocked());
}

// Here Inn is the answer for whatever is not a stage outside the inn, whereas IsMyScreen tests for
// each screen and can refuse both.
ScreenType LevelData::ScreenType() const {
    return IsStage() && !IsInnLevel() ? ScreenType::ScenarioDungeon : ScreenType::Inn;
}

bool LevelData::IsMyScreen(inn::ScreenType screen) const {
    switch (screen) {
    case ScreenType::ScenarioDungeon: return IsStage();
    case ScreenType::Inn: return IsInnLevel() || IsHuntingDungeonLevel();
    default: return false;
    }
}

void LevelData::RemoveAllAttachments() const {
    if (RewardProp)
        RewardProp->Owner().Destroy();
}

// --- Battle. A handler may remove the level, so it holds itself meanwhile.

static bool IsDungeonWatched() {
    return MainUiConnector::Instance->CurrentView == ScreenType::ScenarioDungeon;
}

void LevelData::OnFriendKilled(HeroData& hero) {
    const auto self = shared_from_this();
    OnPartyMemberDiedEvent(*this, hero);
    // Counted after the first event, since its handlers may change the list. The fallen hero must
    // already read as dead, or the last death would not bring the count to 0. Without a listener
    // for the party's end there is no sound either.
    if (LiveFriendCount() > 0 || OnAllPartyMemberDiedEvent.IsEmpty())
        return;
    OnAllPartyMemberDiedEvent(*this, hero);
    if (IsDungeonWatched())
        GlobalEffectSoundManager::PlayDungeonFailedSound();
}

void LevelData::OnEnemyKilled(HeroData& hero) {
    const auto self = shared_from_this();
    // A boss is reported first as a boss and then, below, as an ordinary enemy.
    if (hero.HeroSpec->IsBoss && !OnBossEnemyDiedEvent.IsEmpty()) {
        OnBossEnemyDiedEvent();
        if (IsDungeonWatched() && TypeOfStage != StageType::Infinite) // there the run goes on
            GlobalEffectSoundManager::PlayDungeonVictorySound();
    }
    OnEnemyDiedEvent(*this, hero);
    // Living enemies that are not in battle do not hold up the end of a wave: with two dead and a
    // third still waiting, the count is 0. The killed one must itself have been in battle.
    if (GetLiveEnemyInBattleCount() == 0 && hero.Actor && hero.Actor->Status.IsInBattle())
        OnAllWaveEnemyDiedEvent(*this, hero);
}

// The temporary shared pointer lasts until the statement ends, and so keeps the level through the
// handlers.
void LevelData::OnDungeonCleared() { OnDungeonClearedEvent(*shared_from_this()); }

// --- What is seen of it

void LevelData::TellSceneObject(void (LevelActor::*hook)(inn::ScreenType), inn::ScreenType screen) {
    if (LvRendering)
        (*LvRendering.*hook)(screen);
    // Marked even without a scene object, because the actors and widgets are still to be brought
    // up to date.
    Status.IsDirty = true;
}

void LevelData::OnFirstAppeared(inn::ScreenType firstScreen) {
    if (IsMyScreen(firstScreen))
        TellSceneObject(&LevelActor::OnFirstAppeared, firstScreen);
}
void LevelData::OnSwipeInBegin(inn::ScreenType screen) {
    TellSceneObject(&LevelActor::OnSwipeInBegin, screen);
}
void LevelData::OnSwipeInEnd(inn::ScreenType screen) { TellSceneObject(&LevelActor::OnSwipeInEnd, screen); }
void LevelData::OnSwipeOutBegin(inn::ScreenType screen) {
    TellSceneObject(&LevelActor::OnSwipeOutBegin, screen);
}
void LevelData::OnSwipeOutEnd(inn::ScreenType screen) { TellSceneObject(&LevelActor::OnSwipeOutEnd, screen); }

void LevelData::SetIsMainCamVisible(bool visible) {
    Status.SetIsMainCamVisible(visible);
    // Showing the level also takes back TurnOffLevelUIOnly, so its widgets return with the model.
    Status.SetIsOnlyModelVisible(!visible);
    if (LinkedLevelData)
        LinkedLevelData->Status.SetIsMainCamVisible(visible);
    if (visible)
        UpdateRenderState();
}

void LevelData::TurnOffLevelUIOnly() {
    if (LevelUi)
        LevelUi->SetEnabled(false);
    ShowMarkers(false);
    // Hiding alone would last only until the next UpdateRenderState; the flag makes that leave the
    // widgets off too.
    Status.SetIsOnlyModelVisible(true);
}

void LevelData::CloseCurtain() {
    if (LevelUi) {
        LevelUi->Owner().SetActive(true);
        LevelUi->CloseLevel();
    }
    Status.SetIsCurtainClosed(true);
}

// Follows the chain of linked levels, each with its own flag, so the chain must not lead back to
// its start.
void LevelData::Update() {
    for (LevelData* level = this; level; level = level->LinkedLevelData.get())
        if (level->Status.IsDirty) {
            level->UpdateRenderState();
            // Cleared last, so that what SetRenderState writes into Status does not by itself ask
            // for another pass.
            level->Status.IsDirty = false;
        }
}

// Each part needs the one before it: no widgets without the model, no markers without widgets.
// Seen by the main camera but with its curtain closed, a level gets true, true, false.
void LevelData::UpdateRenderState() {
    const bool model = Status.IsMainCamVisible();
    const bool widget = model && !Status.IsOnlyModelVisible();
    SetRenderState(model, widget, widget && !Status.IsCurtainClosed());
}

void LevelData::SetRenderState(bool model, bool lvUI, bool indicator) {
    ForEachActor([model](HeroActor& actor) { model ? actor.TurnOnRendering() : actor.TurnOffRendering(); });
    if (LvRendering)
        model ? LvRendering->TurnOnRendering() : LvRendering->TurnOffRendering();
    Status.SetIsLevelRendered(model);
    if (LevelUi)
        LevelUi->SetEnabled(lvUI);
    ShowMarkers(indicator);
}

void LevelData::ShowMarkers(bool isShown) const {
    ForEachActor([isShown](HeroActor& actor) { actor.TavernHeadEvent->SetVisibility(isShown); });
}

} // namespace inn
