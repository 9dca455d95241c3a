/*
 * Keeps a dungeon's selected difficulty: Init and the buttons all go through Select, which ignores
 * the current choice, refuses a closed one with a message, and otherwise repaints the buttons and
 * tells the listeners.
 */
#include "dungeons/selection/ScenarioDungeonDifficultyControl.h"

#include "app/GameInstance.h"
#include "data/SpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/progress/StageProgress.h"
#include "engine/core/Bindable.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(ScenarioDungeonDifficultyControl, Component, EasySprite, NormalSprite, HardSprite,
         OnEasyButtonClicked, OnNormalButtonClicked, OnHardButtonClicked);

void ScenarioDungeonDifficultyControl::Init(const ScenarioDungeonStageSpec& spec) {
    // Set before Select, because IsOpen looks up the stages by it.
    dungeonIndex = spec.DungeonIndex;
    if (spec.Difficulty >= DifficultyType::Easy && spec.Difficulty <= DifficultyType::Hard)
        Select(spec.Difficulty);
}

void ScenarioDungeonDifficultyControl::Select(DifficultyType difficulty) {
    if (difficulty == selected)
        return;
    if (!IsOpen(difficulty)) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_ScenarioDungeon_DifficultySealedMsg);
        return;
    }
    // Changed first: the sprites compare with it, and listeners of the event can read it through
    // SelectedDifficulty.
    selected = difficulty;
    SetButtonSprite(*EasySprite, DifficultyType::Easy);
    SetButtonSprite(*NormalSprite, DifficultyType::Normal);
    SetButtonSprite(*HardSprite, DifficultyType::Hard);
    OnDifficultyChanged();
}

bool ScenarioDungeonDifficultyControl::IsOpen(DifficultyType difficulty) const {
    const auto stages = Specs().ScenarioDungeonStageSpec->GetStageList(dungeonIndex, difficulty);
    // Easy is open even without stages; for the others, the test for an empty list keeps front()
    // from being called on nothing.
    return difficulty == DifficultyType::Easy ||
           (!stages.empty() && Game().StageClearInfoManager->IsOpened(*stages.front()));
}

void ScenarioDungeonDifficultyControl::SetButtonSprite(Sprite& button, DifficultyType difficulty) const {
    ButtonSpriteProcedure::SetSmallChoice(button, difficulty == selected, IsOpen(difficulty));
}

} // namespace inn
