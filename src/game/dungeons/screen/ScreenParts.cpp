/*
 * Moves the icon of an approaching wave along its gauge, and runs the button that gives a battle
 * up. The button stores the screen's callback at Init and hands it to a confirmation when clicked,
 * so nothing is given up before the player agrees.
 */
#include "dungeons/screen/ScreenParts.h"

#include "app/GlobalObjectHolder.h"
#include "battle/IDungeonController.h"
#include "data/texts/ConstString.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "engine/core/Bindable.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"

namespace inn {

BINDABLE(UiWaveIcon, Component, MonsterCountLabel);
BINDABLE(ExitButtonControl, Component, ExitButtonObject, OnExitButtonClicked);

void UiWaveIcon::Init(int count) {
    MonsterCountLabel->Text = std::to_string(count);
    Owner().SetLocalPosition({HalfMaxOfGauge, 0, 0});
}

void UiWaveIcon::SetPosition(float cur, float max) {
    Vec3 place = Owner().LocalPosition();
    // Maps the share of time left to -230 up to 230: with 15 of 60 seconds left, 0.25 * 460 - 230
    // = -115. Nothing is clamped, and max must not be zero.
    place.x = cur / max * 2 * HalfMaxOfGauge - HalfMaxOfGauge;
    Owner().SetLocalPosition(place);
}

void ExitButtonControl::Init(std::function<void()> callback) {
    if (SceneObjects().TutorialManager->IsPlayingTutorial())
        return Hide();
    ExitCallback = std::move(callback);
    Show();
}

void ExitButtonControl::OnExitButtonClicked() {
    // Tested again although Init hides the button, because Show can bring it back during a
    // tutorial.
    if (SceneObjects().TutorialManager->IsPlayingTutorial())
        return;
    const IDungeonController* const infinite = ModuleDungeonControllerProcedure::Find(StageType::Infinite);
    UiWinSimpleConfirm::CreateB1(infinite && infinite->IsPlaying() ? ConstString.UI_Infinite_GiveUpBattle
                                                                   : ConstString.UI_GiveUpBattle,
                                 ExitCallback);
}

void ExitButtonControl::OnUpdate() {
    // Switches a separate object, not the owner, whose state belongs to Show and Hide.
    ExitButtonObject->SetActive(
        !SceneObjects().AutoRetryScenarioDungeonManager->IsPlayingAutoRetryInScenarioDungeon());
}

} // namespace inn
