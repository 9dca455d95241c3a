/*
 * Finds the stage a player can fight next on the way to a quest's goal, and leads there. LeadFrom
 * stores the goal and colours the button, and OnClicked walks the way again, so progress made in
 * between counts.
 */
#include "quests/main/windows/StageWayButton.h"

#include "app/GameInstance.h"
#include "data/SpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/progress/StageLocks.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/selection/StageSelection.h"
#include "engine/core/Bindable.h"
#include "quests/main/MainQuestProcedure.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(StageWayButton, Component, OnClicked);

static bool IsOpen(const StageSpec& stage) { return Game().StageClearInfoManager->IsOpened(stage); }

// Or one that is closed too, where more than a victory is missing.
static const ScenarioDungeonStageSpec& NextOnTheWayTo(const ScenarioDungeonStageSpec& goal) {
    const ScenarioDungeonStageSpec* next = &goal;
    // Walks back while the stage is closed and the one before it is not yet won. If 12 and 11 are
    // closed and 10 is open but not won, the result is 10. Had 10 been won, the walk would stop at
    // the closed 11. It does not cross into another difficulty or go below index 1.
    while (!IsOpen(*next) && next->StageIndex > 1) {
        const auto& previous = Specs().ScenarioDungeonStageSpec->FindByIndex(next->StageIndex - 1);
        if (previous.Difficulty != next->Difficulty || Game().StageClearInfoManager->IsCleared(previous))
            break;
        next = &previous;
    }
    return *next;
}

void StageWayButton::LeadFrom(const PubRequestSpec* request) {
    stage = request ? QuestStageSpecSearchProcedure::FindStageOf(*request) : nullptr;
    Owner().SetActive(stage);
    if (stage)
        ButtonSpriteProcedure::SetReady(*Owner().Get<Sprite>(), IsOpen(NextOnTheWayTo(*stage)));
}

void StageWayButton::OnClicked() {
    // The stage is not null here, because LeadFrom deactivates the button without one.
    const ScenarioDungeonStageSpec& next = NextOnTheWayTo(*stage);
    if (!IsOpen(next)) {
        UiWinSimpleNotification::CreateA1(StageLocks::WhyStageIsLocked(next));
        return;
    }
    // The windows close before the view changes, and the selection is created last, once the map
    // is known to be shown.
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    MainViewTargetGroupController& views = *MainViewTargetGroupController::Instance;
    views.ChangeViewTo(ScreenType::ScenarioDungeon);
    if (views.ScenarioDungeonView->WorldMap->IsShown()) // and no fight
        UiWinPopUpScenarioStageSelection::Create(next);
}

} // namespace inn
