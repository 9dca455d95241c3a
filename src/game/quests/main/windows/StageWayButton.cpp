#include "quests/main/windows/StageWayButton.h"

#include "app/GameInstance.h"
#include "data/stages/StageSpecs.h"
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

void StageWayButton::LeadFrom(const PubRequestSpec* request) {
    stage = request ? QuestStageSpecSearchProcedure::FindStageOf(*request) : nullptr;
    Owner().SetActive(stage);
    if (stage)
        ButtonSpriteProcedure::SetReady(*Owner().Get<Sprite>(), IsOpen(*stage));
}

void StageWayButton::OnClicked() {
    const ScenarioDungeonStageSpec& goal = *stage; // this button goes with its window
    if (!IsOpen(goal)) {
        UiWinSimpleNotification::CreateA1(StageLocks::WhyStageIsLocked(goal));
        return;
    }
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    MainViewTargetGroupController& views = *MainViewTargetGroupController::Instance;
    views.ChangeViewTo(ScreenType::ScenarioDungeon);
    if (views.ScenarioDungeonView->WorldMap->IsShown()) // and no fight
        UiWinPopUpScenarioStageSelection::Create(goal);
}

} // namespace inn
