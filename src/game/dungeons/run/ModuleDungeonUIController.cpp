/*
 * Picks the screen that suits a stage, shows or hides it, and passes it the frame time while a run
 * plays. InitUI has to come first: before it, and again after TerminateUI, Screen() gives an empty
 * screen and SetShown does nothing.
 */
#include "dungeons/run/ModuleDungeonUIController.h"

#include "battle/BattleScreen.h"
#include "dungeons/run/StageData.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "world/views/MainViewTargetGroupController.h"
#include "world/views/ScenarioDungeonView.h"

namespace inn {

BINDABLE(ModuleDungeonUIController, Component);

RunScreen* RunScreen::Playing() { return dynamic_cast<RunScreen*>(BattleScreen::Playing()); }

RunScreen& ModuleDungeonUIController::Screen() {
    return IsPlaying && PlayingUI ? *As<RunScreen>(*PlayingUI) : unseen;
}

void ModuleDungeonUIController::InitUI(const std::shared_ptr<StageData>& stage) {
    PlayingUI =
        MainViewTargetGroupController::Instance->ScenarioDungeonView->ScreenFor(stage->StageSpec->Type);
    // Set before Screen() is used below, or the stage would go to the empty screen.
    IsPlaying = true;
    isShown = true;
    PlayingUI->Owner().SetActive(true); // its view hides it while another is shown
    Screen().CurrentStage = stage;
    Screen().Init(*stage);
}

void ModuleDungeonUIController::SetShown(bool show) {
    if (!IsPlaying)
        return;
    isShown = show;
    PlayingUI->Owner().SetActive(isShown);
    isShown ? Screen().RestoreCommonUI() : Screen().HideCommonUI();
}

void ModuleDungeonUIController::TerminateUI() {
    // Resetting and hiding both need IsPlaying, which is therefore cleared last.
    Screen().Reset();
    HideUI();
    Screen().CurrentStage.reset();
    IsPlaying = false;
}

void ModuleDungeonUIController::OnUpdate() {
    if (IsPlaying)
        Screen().UpdateContents(Time().Delta());
}

} // namespace inn
