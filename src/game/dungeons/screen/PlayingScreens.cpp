/*
 * Adapts the common battle screen to the campaign and to the other dungeons, mostly by running the
 * base version of a step and then adding to it. The campaign's screen keeps the automatic retry's
 * mark in step with the run. The other one handles the wave caption, the score's holder and
 * revival, which goes from ClickedRebirth through a confirmation to ConfirmRebirth, then to the
 * controller, and comes back in OnServerResponse. The base Init has to run first, since it decides
 * which groups show.
 */
#include "dungeons/screen/PlayingScreens.h"

#include "app/GlobalObjectHolder.h"
#include "data/texts/ConstString.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/modes/BattleDungeonController.h"
#include "engine/animation/StatedTween.h"
#include "engine/core/Bindable.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(ScenarioDungeonPlayingUI, ModuleDungeonPlayingUIBase);
BINDABLE(BattleDungeonPlayingUI, ModuleDungeonPlayingUIBase, ScoreHolder, RebirthButton, WaveGroup,
         CurrentWaveLabel, WaveNumberLabel, HelpItemHolderButton, HelpItemRemainTimeSprite,
         HeroTagCoolTimeSprite, HeroTagCoolTimeLabelBG, HelpItemPlus, HeroTagFader, HelpItemEffect,
         HelpItemEffectLabel, HeroTagCoolTimeLabel, RemainLabel, ClickedRebirth, OnHeroTagButtonClicked);

// --- The campaign

void ScenarioDungeonPlayingUI::Init(StageData& stage) {
    ModuleDungeonPlayingUIBase::Init(stage);
    SceneObjects().AutoRetryScenarioDungeonManager->OnScenarioDungeonEntering(stage.StageSpec);
    PlaceReturnButton(false);
}

// Returning to the inn in the middle of a fight does not pass through HideFightControls, so the
// mark is hidden here as well.
void ScenarioDungeonPlayingUI::Reset() {
    ModuleDungeonPlayingUIBase::Reset();
    SceneObjects().AutoRetryScenarioDungeonManager->Hide();
}

void ScenarioDungeonPlayingUI::HideFightControls() {
    ModuleDungeonPlayingUIBase::HideFightControls();
    SceneObjects().AutoRetryScenarioDungeonManager->Hide();
}

// While a tutorial plays, no wait is started at victory, and the panel stays until
// ClickedGetReward is called.
bool ScenarioDungeonPlayingUI::CollectsRewardByItself() const {
    return !SceneObjects().TutorialManager->IsPlayingTutorial();
}

// --- The other dungeons

bool BattleDungeonPlayingUI::IsInfinite() const { return TypeOfStage() == StageType::Infinite; }

void BattleDungeonPlayingUI::Init(StageData& stage) {
    ModuleDungeonPlayingUIBase::Init(stage);
    ReturnToInnLabel->Text = ConstString.UI_ScenarioDungeon_ReturnToInn;
    // With no rebirth button beside it, the infinite dungeon's return button stands in the middle.
    PlaceReturnButton(IsInfinite());
    RebirthButton->SetActive(!IsInfinite());
    ScoreHolder->SetActive(true);
    // Caption, score and number are cleared before InitInfiniteGroup, which may write the last two
    // again; the other way round its texts would be lost.
    TurnOffWaveGroup();
    ClearScore();
    WaveNumberLabel->Text = "";
    // The base Init has switched this group on for the infinite dungeon and the guild raid, so
    // both get the reserves' controls.
    if (InfiniteGroup->IsSelfActive())
        InitInfiniteGroup();
}

void BattleDungeonPlayingUI::HideCommonUI() {
    ModuleDungeonPlayingUIBase::HideCommonUI();
    ScoreHolder->SetActive(false);
}

void BattleDungeonPlayingUI::RestoreCommonUI() {
    ModuleDungeonPlayingUIBase::RestoreCommonUI();
    ScoreHolder->SetActive(true);
}

void BattleDungeonPlayingUI::HideFightControls() {
    // Windows are closed only while this screen is the current view. Otherwise the player would
    // lose what he has opened in another one.
    if (IsWatched())
        MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    ModuleDungeonPlayingUIBase::HideFightControls();
    InfiniteGroup->SetActive(false);
    TurnOffWaveGroup();
}

void BattleDungeonPlayingUI::ClickedRebirth() {
    if (!IsInfinite())
        UiWinSimpleConfirmUseGem::Create(BattleDungeonController::RebirthGemCost(),
                                         ConstString.UI_WinDungeonRebirthConfirmMsg,
                                         Bind(this, &BattleDungeonPlayingUI::ConfirmRebirth));
}

void BattleDungeonPlayingUI::ConfirmRebirth() {
    // Asked again, because the confirmation can still be open when its run is over.
    if (!CurrentStage || IsInfinite())
        return;
    // The cast yields null for a controller of another kind, and then no revival is requested.
    if (auto* const run = dynamic_cast<BattleDungeonController*>(&Controller()))
        run->Revive(Bind(this, &BattleDungeonPlayingUI::OnServerResponse));
    PlaceReturnButton(true);
    ReturnToInnLabel->Text = ConstString.UI_BattleDungeon_ReturnToInn;
}

void BattleDungeonPlayingUI::OnServerResponse() {
    ShowFightControls();
    // ShowFightControls has just shown the exit button again, so it can be hidden only after that
    // call. Skill buttons and wave gauge are not brought back in this case.
    if (ModuleDungeonControllerBase::Of(TypeOfStage()).IsBossDefeated) // only the victory is left
        return HideExitButton();
    EnableSkillButtons();
    AppearedMonsterCountSetting();
    ShowWaveGauge();
}

void BattleDungeonPlayingUI::SetCurrentWaveLabel(int currentWave, bool isBonus) {
    CurrentWaveLabel->Text =
        Format(isBonus ? ConstString.UI_Battle_BonusWave : ConstString.UI_Battle_Wave, currentWave);
    CurrentWaveLabel->Tint = isBonus ? Colour{} : Colour{1, 0, 0, 1};
    CurrentWaveLabel->Outline = isBonus ? 4 : 0;
    // A bonus wave leaves the number alone: after wave 7 the label still reads 7 while the caption
    // announces the bonus.
    if (!isBonus)
        WaveNumberLabel->Text = Format(ConstString.UI_Infinite_CurrentWaveFormat, currentWave);
    TurnOnWaveGroup();
}

void BattleDungeonPlayingUI::TurnOnWaveGroup() { PlayTweensBelow(WaveGroup->Owner()); }

void BattleDungeonPlayingUI::TurnOffWaveGroup() {
    // A tween still running would set the alpha again after it has been cleared.
    KillTweensOf(WaveGroup->Owner());
    WaveGroup->Alpha = 0;
}

} // namespace inn
