/*
 * Turns the account's stamina into a number of runs of one stage, and starts the automatic retry
 * once the player agrees. Create stores the stage and the handler before it shows the window,
 * because the open event reads the stage. The count worked out there is the one the start button
 * checks.
 */
#include "dungeons/results/AutoRetryConfirm.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/ConstString.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "engine/core/Bindable.h"
#include "ui/procedures/CommonProcedure.h"

namespace inn {

BINDABLE(UiWinPopUpScenarioDungeonAutoRetryConfirm, UiWindow, CountLabel, StaminaCountLabel, OnClickedStart);

using RetryConfirm = UiWinPopUpScenarioDungeonAutoRetryConfirm;

Ref<RetryConfirm> RetryConfirm::Create(const ScenarioDungeonStageSpec& targetSpec,
                                       std::function<void()> okHandler) {
    const auto window = Push<RetryConfirm>(
        "UI2/Window/DungeonSelection/ScenarioDungeon/WinPopUpScenarioDungeonAutoRetryConfirm");
    // Only the address is kept, so the spec has to outlive the window.
    window->targetSpec = &targetSpec;
    window->okHandler = std::move(okHandler);
    window->Show();
    return window;
}

void RetryConfirm::OnOpenEvent(bool) {
    const int staminaCount = Player().AccountData.Stamina;
    // The lower bound of 1 avoids a division by zero for a stage without a cost. With 47 stamina
    // and a cost of 10 this gives 4 runs, and the second label reads 47/40.
    retryCount = staminaCount / std::max(targetSpec->RequireActingpower, 1);
    CountLabel->Text = Format(ConstString.UI_AutoRetryScenarioCountMsg, retryCount);
    StaminaCountLabel->Text =
        Format("{0:n0}/{1:n0}", staminaCount, retryCount * targetSpec->RequireActingpower);
}

void RetryConfirm::OnClickedStart() {
    if (retryCount < 1)
        return CommonProcedure::CreateNotEnoughStaminaPopUp();
    Hide();
    if (!okHandler)
        return;
    // The manager learns the stage before the handler enters it. Without a handler the window has
    // just closed, and no retry begins.
    SceneObjects().AutoRetryScenarioDungeonManager->OnScenarioDungeonEntering(targetSpec);
    okHandler();
}

} // namespace inn
